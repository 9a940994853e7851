export interface TextRun {
  text: string;
  /** What a press on the run opens; plain runs have none. */
  link?: { kind: 'url' | 'email' | 'phone'; address: string };
}

const WEB = /\b(?:https?:\/\/|tuvo:\/\/|www\.)[^\s<>"“”«»]+/;
const EMAIL = /[\w.%+-]{1,64}@(?:[a-z\d-]{1,63}\.){1,8}[a-z]{2,24}\b/;

// International numbers and the usual national groupings; not years, dates, times or sums.
const PHONE_FORMS = [
  /\+\d(?:[ -]?\d){7,14}/,
  /(?:\+\d{1,3} ?)?\(\d{2,4}\)(?:[ -]?\d){6,9}/,
  /(?<!\d )0\d{1,4}[ -]?\d(?: ?\d){5,8}/,
  /\d{2}(?: \d{2}){3}|\d{2}(?:-\d{2}){3}|\d{3} \d{2} \d{3}|\d{8}/,
  /(?!(?:19|20)\d{2} (?:19|20)\d{2})\d{4} \d{4}/,
  /\d{3}-\d{3}-\d{4}|\d{3}\.\d{3}\.\d{4}|(?<!\d )\d{3} (?!000)\d{3} \d{3,4}(?! \d{3})/,
  /\d{5} \d{5,7}/,
];
const CURRENCY = '(?:kr|nok|sek|dkk|eur|usd|gbp|pln|zł|[€$£])';
const PHONE =
  `(?<![\\w+/-]|${CURRENCY}\\.? ?)(?:${PHONE_FORMS.map((form) => form.source).join('|')})` +
  `(?![\\w/@-]| ?${CURRENCY})`;

const LINK = new RegExp(`(${WEB.source})|(${EMAIL.source})|${PHONE}`, 'gi');

const count = (text: string, character: string) => text.split(character).length - 1;

/** The punctuation after an address is the sentence's, and so is a bracket it didn't open. */
function withoutPunctuation(address: string) {
  let strayBrackets = count(address, ')') - count(address, '(');
  let length = address.length;
  for (; ; length--) {
    const last = address.charAt(length - 1);
    const isStray = last === ')' && strayBrackets-- > 0;
    if (!isStray && !/[.,;:!?'’\]]/.test(last)) return address.slice(0, length);
  }
}

/** Splits a plain text into its web addresses, e-mail addresses, phone numbers and the rest. */
export function findLinks(source: string): TextRun[] {
  const runs: TextRun[] = [];
  let read = 0;
  for (const match of source.matchAll(LINK)) {
    const [whole, web, email] = match;
    const text = web ? withoutPunctuation(web) : whole;
    let link: TextRun['link'] = { kind: 'phone', address: `tel:${text.replace(/[ ().-]/g, '')}` };
    if (web) link = { kind: 'url', address: text };
    else if (email) link = { kind: 'email', address: `mailto:${text}` };

    runs.push({ text: source.slice(read, match.index) }, { text, link });
    read = match.index + text.length;
  }
  runs.push({ text: source.slice(read) });
  return runs.filter(({ text }) => text);
}
