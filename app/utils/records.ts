/** A plain object, as a literal or JSON makes it: no list, date or instance of a class. */
export function isRecord(value: unknown): value is Record<string, unknown> {
  if (typeof value !== 'object' || value === null) return false;
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === null || Object.getPrototypeOf(prototype) === null;
}

/** Compares lists and plain records by content, dates by time, everything else by identity. */
export function deepEqual(a: unknown, b: unknown): boolean {
  if (a === b || Object.is(a, b)) return true;
  if (Array.isArray(a) && Array.isArray(b)) {
    return a.length === b.length && a.every((item, index) => deepEqual(item, b[index]));
  }
  if (a instanceof Date && b instanceof Date) return Object.is(a.getTime(), b.getTime());
  if (!isRecord(a) || !isRecord(b)) return false;
  const keys = Object.keys(a);
  return (
    keys.length === Object.keys(b).length &&
    keys.every((key) => key in b && deepEqual(a[key], b[key]))
  );
}

/**
 * What a person has changed in a form since it was opened. Only this is sent, so that saving leaves
 * alone what somebody else has written meanwhile.
 */
export const changedFields = <Fields extends object>(opened: Fields, now: Fields) =>
  Object.fromEntries(
    Object.entries(now).filter(
      ([field, value]) => !deepEqual(value, opened[field as keyof Fields]),
    ),
  ) as Partial<Fields>;

/** The value at a dotted path, such as "profile.name". */
export function valueAt(record: unknown, path: string): unknown {
  return path
    .split('.')
    .reduce((value, key) => (value == null ? undefined : Object(value)[key]), record);
}

/** A copy without the fields that hold nothing or empty text; 0 and false stay. */
export function removeEmpty<T extends object>(record: T) {
  const filled = Object.entries(record).filter(([, value]) => value != null && value !== '');
  return Object.fromEntries(filled) as { [Key in keyof T]?: NonNullable<T[Key]> };
}

/** Tells each row whether it is the first and whether it is the last. */
export function mapFirstLast<T extends object>(items: readonly T[]) {
  return items.map((item, index) => ({
    ...item,
    first: index === 0,
    last: index === items.length - 1,
  }));
}

/** Sorts in place, ascending, as the input range of an interpolation must be. */
export function growingArray(numbers: number[]): number[] {
  'worklet';
  return numbers.sort((a, b) => a - b);
}

export function clamp(value: number, min: number, max: number): number {
  'worklet';
  return Math.min(max, Math.max(min, value));
}
