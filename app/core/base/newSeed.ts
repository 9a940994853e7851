/** A form's seed for what it makes. Some ids open something by themselves, so nobody may guess it. */
export const newSeed = () => globalThis.expo.uuidv4();
