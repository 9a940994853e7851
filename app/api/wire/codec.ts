import type { ClientMessage, DocumentFields as Fields, ServerMessage } from '@protocol';

const isObject = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

// Dates travel as {"$date": ms}. A replacer or reviver would take JSON off its fast path for every
// message, so both directions look first whether there is a date at all.

function holdsDate(value: unknown): boolean {
  if (!isObject(value)) return false;
  if (value instanceof Date) return true;
  for (const key in value) if (holdsDate(value[key])) return true;
  return false;
}

function writeDate(this: Fields, key: string, value: unknown) {
  const original = this[key];
  return original instanceof Date ? { $date: original.getTime() } : value;
}

function reviveDates(holder: Fields) {
  for (const key in holder) {
    const value = holder[key];
    if (!isObject(value)) continue;
    if (typeof value.$date === 'number') holder[key] = new Date(value.$date);
    else reviveDates(value);
  }
}

export const encode = (value: ClientMessage | unknown[]) =>
  JSON.stringify(value, holdsDate(value) ? writeDate : undefined);

/** Gives nothing for a frame that is no JSON object. */
export function decode(frame: string): ServerMessage | undefined {
  try {
    const message = JSON.parse(frame);
    if (typeof message?.msg !== 'string') return undefined;
    if (frame.includes('"$date"')) reviveDates(message);
    return message;
  } catch {
    return undefined;
  }
}

/** Arguments left out at the end stay out; JSON would turn them into null, which means "clear". */
export function positional(args: unknown[]) {
  let length = args.length;
  while (length > 0 && args[length - 1] === undefined) length--;
  return length === args.length ? args : args.slice(0, length);
}
