// Texts of people that may hold light markup.

import { HTML_TAG, isFormatted } from '@protocol/markup';
import { decodeHTMLStrict } from 'entities';
import sanitizeHtml from 'sanitize-html';

/** What may stand in a text that people write for others. The content of the last few goes with them. */
const ALLOWED: sanitizeHtml.IOptions = {
  allowedTags:
    `a b blockquote br div em h1 h2 h3 hr i img li ol p s span strong sub sup u ul`.split(' '),
  allowedAttributes: { a: ['href'], img: ['src', 'alt', 'width', 'height'] },
  allowedSchemes: ['http', 'https', 'mailto', 'tel', 'sms', 'tuvo'],
  nonTextTags: `audio canvas embed head iframe math noscript object option script select style svg
    template textarea title video`.split(/\s+/),
};

const TAG_OR_SIGN = new RegExp(`<!--.*?(?:-->|$)|${HTML_TAG.source}|<`, 'gis');
const HANDLER = /[\s/"']on[a-z]+\s*=/i;

/**
 * What is stored of a text that others will read: a plain one as it was typed, of a formatted one
 * the harmless tags and all words. Ask for the right to write first, since this takes its time.
 */
export function withoutScripts(text: string) {
  if (!isFormatted(text)) {
    // A browser would take the start of a tag for a whole one.
    return HANDLER.test(text) ? text.replace(/<(?=[a-z])/gi, '< ') : text;
  }
  const marked = text.replace(TAG_OR_SIGN, (found) => (found === '<' ? '&lt;' : found));
  const safe = sanitizeHtml(marked, ALLOWED);
  // Without a tag it would pass for plain, and show "&amp;".
  return isFormatted(safe) || !safe.includes('&') ? safe : `<span>${safe}</span>`;
}

/** What a person reads of a text. */
export const withoutTags = (text: string) =>
  isFormatted(text)
    ? decodeHTMLStrict(
        text.replace(HTML_TAG, (_tag, _slash, name) => (/^(br|p|div|li)$/i.test(name) ? ' ' : '')),
      )
    : text;

const EXCERPT_LENGTH = 100;

/** The start of a plain text, on one line. */
export function startOf(text: string) {
  const letters = [...text.replace(/\s+/g, ' ').trim()];
  return letters.slice(0, EXCERPT_LENGTH).join('') + (letters.length > EXCERPT_LENGTH ? '…' : '');
}

/** The start of a formatted text, plain and on one line. */
export const excerpt = (text: string) => startOf(withoutTags(text));
