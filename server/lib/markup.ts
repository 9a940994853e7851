// Texts of people that may hold light markup.

const SCRIPT = /<script\b.*?(<\/script\s*>|$)/gis;
const TAG = /<[a-z](?:=\s*"[^"]*"|=\s*'[^']*'|[^>])*?(?:>|$)/gi;
const ATTRIBUTE = /(?<![^\s/="'<>])([^\s/="'<>]+)\s*=\s*("[^"]*"|'[^']*'|[^\s>]*)/g;
/** A scheme that we know, or none; an entity before the first slash could hide one. */
const HARMLESS_ADDRESS = /^["']?\s*(?:(?:https?|mailto|tel|sms|tuvo):|[^:&/?#]*(?:[/?#]|$))/i;

function harmless(attribute: string, name: string, value: string) {
  const isAddress = /^(href|src|action|formaction|data|xlink:href)$/i.test(name);
  return /^(on|srcdoc$)/i.test(name) || (isAddress && !HARMLESS_ADDRESS.test(value))
    ? ''
    : attribute;
}

/** One that never closes is plain text, as in "a<b". */
const harmlessTag = (tag: string) => (tag.endsWith('>') ? tag.replace(ATTRIBUTE, harmless) : tag);

/** A person's text as they typed it, but for scripts, event attributes and script links. */
export function withoutScripts(text: string) {
  // What is left of a text may join into a new script.
  for (let before; before !== text;) {
    before = text;
    text = text.replace(SCRIPT, '').replace(TAG, harmlessTag);
  }
  return text;
}

export const withoutTags = (text: string) =>
  text.replace(/<\/?(?:br|p|div|li)\b[^<>]*>/gi, ' ').replace(/<\/?[a-z][^<>]*>/gi, '');

const EXCERPT_LENGTH = 100;

/** The start of a text, plain and on one line. */
export function excerpt(text: string) {
  const letters = [...withoutTags(text).replace(/\s+/g, ' ').trim()];
  return letters.slice(0, EXCERPT_LENGTH).join('') + (letters.length > EXCERPT_LENGTH ? '…' : '');
}
