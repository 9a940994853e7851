import { createHash, randomBytes, randomInt } from 'node:crypto';

const ALPHABET = '23456789ABCDEFGHJKLMNPQRSTWXYZabcdefghijkmnopqrstuvwxyz';

/** Cannot be guessed, so an id may open something by itself: an invitation, a link, a ticket. */
export function randomId(length = 17) {
  return Array.from({ length }, () => ALPHABET[randomInt(ALPHABET.length)]).join('');
}

/** Always the same id for the same parts, and as hard to guess as they are. */
export function idFrom(parts: unknown[]) {
  const bytes = createHash('sha256').update(JSON.stringify(parts)).digest().subarray(0, 17);
  return Array.from(bytes, (byte) => ALPHABET[byte % ALPHABET.length]).join('');
}

export const randomToken = () => randomBytes(32).toString('base64url');

/** The form in which tokens and codes are stored. */
export const hashOf = (secret: string) => createHash('sha256').update(secret).digest('base64url');
