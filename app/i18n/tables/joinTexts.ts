type Texts = Record<string, string>;
type KeysOf<Part> = Part extends Texts ? keyof Part : never;

/** One table of all its files. Spreading two thousand keys into a literal takes thrice as long. */
export const joinTexts = <Parts extends Texts[]>(
  ...parts: Parts
): Record<KeysOf<Parts[number]>, string> => Object.assign(Object.create(null), ...parts);
