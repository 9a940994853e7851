const kindOf = (value: unknown) => Object.prototype.toString.call(value);

/**
 * Whether a stored value is built like a slice's initial state, as far as that tells. It is not
 * after damage, or when another version of the app wrote it.
 */
export function fitsShape(stored: unknown, initial: unknown): boolean {
  if (initial === null || initial === undefined) return true;
  if (kindOf(stored) !== kindOf(initial)) return false;
  if (typeof initial !== 'object' || Array.isArray(initial)) return true;

  // Plain fields may come and go, as a form's do. Lists and records are what code reaches into.
  const fields = stored as Record<string, unknown>;
  return Object.entries(initial).every(
    ([key, value]) => typeof value !== 'object' || fitsShape(fields[key], value),
  );
}
