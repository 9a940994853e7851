type NamesIn<Pattern extends string> = Pattern extends `${string}:${infer Rest}`
  ? Rest extends `${infer Name}/${infer Tail}`
    ? Bare<Name> | NamesIn<Tail>
    : Bare<Rest>
  : never;
type Bare<Name extends string> = Name extends `${infer Word}${'(' | ')'}` ? Word : Name;

/** The parameters of a pattern; those inside its parentheses may be missing. */
export type PathParams<Pattern extends string> =
  Pattern extends `${infer Before}(${infer Optional})${infer After}`
    ? Record<NamesIn<`${Before}${After}`>, string> & Partial<Record<NamesIn<Optional>, string>>
    : Record<NamesIn<Pattern>, string>;

export type Texts = Record<string, string | undefined>;

function decode(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** Compiles literal words, `:parameters` and `(optional parts)` to a test of a whole path. */
export function compilePattern(pattern: string) {
  const names = (pattern.match(/:\w+/g) ?? []).map((name) => name.slice(1));
  const source = pattern.replace(/:\w+|[()]/g, (token) =>
    token === '(' ? '(?:' : token === ')' ? ')?' : '([^/]+)',
  );
  const expression = new RegExp(`^${source}/?$`);

  return (path: string): Texts | undefined => {
    const match = expression.exec(path);
    if (!match) return undefined;
    const found = names.flatMap((name, index) => {
      const text = match[index + 1];
      return text ? [[name, decode(text)]] : [];
    });
    return Object.fromEntries(found);
  };
}

/** Takes "/path?key=value#fragment" apart. Keys without a value count as absent. */
export function splitAddress(address: string): { path: string; query: Texts } {
  const [, path = '', search = ''] = /^([^?#]*)(?:\?([^#]*))?/.exec(address) ?? [];
  const pairs = [...search.matchAll(/([^&=]+)=([^&]+)/g)];
  return {
    path,
    query: Object.fromEntries(pairs.map(([, key, value = '']) => [key, decode(value)])),
  };
}
