/**
 * The part of the ICU message syntax that our texts use: `{name}`, `plural` and `selectordinal`
 * with the cases `=N`, `one` and `other`, `#`, and nesting. Apostrophes and tags are plain text.
 */

/** A parameter that is missing shows as nothing and counts as 0. */
export type TextParams = Readonly<Record<string, string | number | null | undefined>>;

export type MessagePart = string | Placeholder | Plural;

interface Placeholder {
  name: string;
  cases?: undefined;
}

interface Plural {
  name: string;
  cases: Map<number | 'one' | 'other', MessagePart[]>;
}

const PLACEHOLDER = /\{\s*(\w+)\s*\}/y;
const PLURAL_START = /\{\s*(\w+)\s*,\s*(?:plural|selectordinal)\s*,/y;
const CASE_START = /\s*(=\d+|one|other)\s*\{/y;
const CLOSE = /\s*\}/y;
const TEXT = /[^{}]+/y;
const TEXT_IN_CASE = /[^{}#]+/y;
const HASH = /#/y;

/** Throws a SyntaxError at the first thing that it doesn't understand. */
export function parseMessage(text: string): MessagePart[] {
  let position = 0;

  /** Steps over the pattern if it stands next, and gives its group or else all that it matched. */
  function take(pattern: RegExp) {
    pattern.lastIndex = position;
    const match = pattern.exec(text);
    if (match) position = pattern.lastIndex;
    return match?.[1] ?? match?.[0];
  }

  function fail(): never {
    throw new SyntaxError(`Broken message at ${position}: ${text}`);
  }

  /** `counted` is the parameter that `#` stands for here. */
  function nextPart(counted?: string): MessagePart | undefined {
    if (counted && take(HASH)) return { name: counted };
    const placeholder = take(PLACEHOLDER);
    if (placeholder) return { name: placeholder };
    const plural = take(PLURAL_START);
    if (plural) return { name: plural, cases: readCases(plural) };
    return take(counted ? TEXT_IN_CASE : TEXT);
  }

  function readParts(counted?: string) {
    const parts: MessagePart[] = [];
    for (let part = nextPart(counted); part; part = nextPart(counted)) parts.push(part);
    return parts;
  }

  function readCases(counted: string) {
    const cases: Plural['cases'] = new Map();
    for (let label = take(CASE_START); label; label = take(CASE_START)) {
      const selector = label === 'one' || label === 'other' ? label : Number(label.slice(1));
      cases.set(selector, readParts(counted));
      if (!take(CLOSE)) fail();
    }
    return take(CLOSE) && cases.has('other') ? cases : fail();
  }

  const parts = readParts();
  return position === text.length ? parts : fail();
}

function render(parts: MessagePart[], params: TextParams): string {
  let result = '';
  for (const part of parts) {
    if (typeof part === 'string') result += part;
    else if (part.cases) result += render(pickCase(part, params), params);
    else result += params[part.name] ?? '';
  }
  return result;
}

// In all our languages "one" means exactly 1.
function pickCase({ name, cases }: Plural, params: TextParams) {
  const count = Number(params[name] ?? 0);
  return cases.get(count) ?? (count === 1 ? cases.get('one') : null) ?? cases.get('other') ?? [];
}

const compiled = new Map<string, MessagePart[]>();

/** Fills in a message. Each text is prepared and parsed once, the first time it is asked for. */
export function formatMessage(
  text: string,
  params: TextParams = {},
  prepare = (message: string) => message,
): string {
  let parts = compiled.get(text);
  if (!parts) compiled.set(text, (parts = parseMessage(prepare(text))));
  return render(parts, params);
}
