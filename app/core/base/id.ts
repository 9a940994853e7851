// Without the characters that are easily confused: 0, 1, I, O, U, V and l.
const ALPHABET = '23456789ABCDEFGHJKLMNPQRSTWXYZabcdefghijkmnopqrstuvwxyz';

/** A random id in the server's form. Unique enough for rows and sessions, but no secret. */
export function id(length = 17): string {
  const pick = () => ALPHABET.charAt(Math.floor(Math.random() * ALPHABET.length));
  return Array.from({ length }, pick).join('');
}
