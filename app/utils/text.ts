import { clamp } from './records';

/** For a name that begins a line: many languages write days and months in small letters. */
export const withCapital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

export function onlyNumbers(text?: string | null): string {
  return text?.replace(/\D/g, '') ?? '';
}

const EMAIL_LOCAL_PART = /^[\w!#$%&'*+/=?^`{|}~-]+(\.[\w!#$%&'*+/=?^`{|}~-]+)*$/;
const EMAIL_DOMAIN = /^[a-z\d](-*\.?[a-z\d])*\.[a-z](-?[a-z\d])+$/i;

export function validateEmail(text?: string | null): boolean {
  if (!text || text.length > 256) return false;
  const [local = '', domain = '', ...more] = text.split('@');
  return (
    more.length === 0 &&
    local.length <= 64 &&
    EMAIL_LOCAL_PART.test(local) &&
    EMAIL_DOMAIN.test(domain) &&
    domain.split('.').every((label) => label.length <= 63)
  );
}

/** An address without its scheme and host: path, query and fragment. */
export function normalizeUrl(address: string): string {
  return address.replace(/^.*\/\/[^/]+/, '');
}

const EXISTING_LINK = /<a\s[^<>]*>[\s\S]*?<\/a\s*>/;
const TAG = /<\/?[a-z][^<>]*>/;
// An escaped quotation mark or bracket ends an address, as the character itself would.
const ADDRESS =
  /\b(?:(?:https?|ftp|file):\/\/|www)(?:(?!&(?:lt|gt|quot|apos|#39);)[\w+&@#/%?=~|!:,.;-])*/;
const MARKUP_OR_ADDRESS = new RegExp(
  `${EXISTING_LINK.source}|${TAG.source}|(${ADDRESS.source})`,
  'gi',
);

/** Marks up the addresses in a text as links. Tags and existing links stay as they are. */
export function linkify(text: string): string;
export function linkify<T>(text: T): T;
export function linkify(text: unknown) {
  if (typeof text !== 'string') return text;
  return text.replace(MARKUP_OR_ADDRESS, (match, address?: string) =>
    address ? `<a href='${address}'>${address}</a>` : match,
  );
}

/** Picks a number of the range that is always the same for one text; 0 for no text. */
export function placeholderHash(
  text: string | null | undefined,
  [from, to]: readonly [number, number] = [1, 4],
): number {
  if (!text) return 0;
  let hash = 0;
  for (let index = 0; index < text.length; index++) hash = (hash * 31 + text.charCodeAt(index)) | 0;
  return Math.ceil(clamp(from + (hash * (to - from)) / 1_500_000_000, from, to));
}
