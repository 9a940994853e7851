type Fields = Record<string, unknown>;

export const isObject = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null;

/** Deep equality of JSON values and dates. A key that holds `undefined` counts as missing. */
export function isSame(a: unknown, b: unknown): boolean {
  if (a === b) return true;
  if (!isObject(a) || !isObject(b) || Array.isArray(a) !== Array.isArray(b)) return false;
  if (a instanceof Date || b instanceof Date) return a.valueOf() === b.valueOf();
  for (const key in a) if (!isSame(a[key], b[key])) return false;
  for (const key in b) if (a[key] === undefined && b[key] !== undefined) return false;
  return true;
}

/** The fields that have a value. */
export const defined = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(
    Object.entries(fields).filter(([, value]) => value !== undefined),
  ) as Partial<Fields>;

/** Works out each answer at its first question. For the length of one call, not for good. */
export function once<Key, Value>(compute: (key: Key) => Value) {
  const known = new Map<Key, Value>();
  return (key: Key) => {
    const value = known.has(key) ? (known.get(key) as Value) : compute(key);
    known.set(key, value);
    return value;
  };
}

export function deepFreeze<Value>(value: Value): Readonly<Value> {
  if (!isObject(value) || Object.isFrozen(value)) return value;
  for (const key in value) deepFreeze(value[key]);
  return Object.freeze(value);
}

// On the socket and in the data file a date is {"$date": ms}. Walking the value by hand is several
// times faster than a replacer or reviver, which take JSON off its fast path.

function withDatesAsRecords(value: unknown): unknown {
  if (!isObject(value)) return value;
  if (value instanceof Date) return { $date: value.getTime() };
  if (Array.isArray(value)) return value.map(withDatesAsRecords);
  const copy = { ...value };
  for (const key in copy) if (isObject(copy[key])) copy[key] = withDatesAsRecords(copy[key]);
  return copy;
}

/** Keeps every function that walks a value, here and in the app, far from the stack's end. */
const DEEPEST_NESTING = 64;

/** Sums with a date beyond these soon end in none, and series are counted through from their start. */
const [EARLIEST, LATEST] = [Date.UTC(1900, 0), Date.UTC(3000, 0)];

const isMoment = (value: unknown): value is number =>
  typeof value === 'number' && value >= EARLIEST && value <= LATEST;

function reviveDates(holder: Fields, depth: number) {
  if (depth > DEEPEST_NESTING) throw new SyntaxError('Nested too deeply');
  for (const key in holder) {
    const value = holder[key];
    if (!isObject(value)) continue;
    if (isMoment(value.$date)) holder[key] = new Date(value.$date);
    else reviveDates(value, depth + 1);
  }
}

export const encode = (value: object) => JSON.stringify(withDatesAsRecords(value));

/** Throws unless the text is a JSON object. */
export function decode(text: string): Fields {
  const value: unknown = JSON.parse(text);
  if (!isObject(value)) throw new SyntaxError('Not an object');
  reviveDates(value, 0);
  return value;
}
