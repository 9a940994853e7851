// Takes away what Node has and a phone has not. `document`, `localStorage` and `location` are absent
// from the start.
const lacking: [object, string][] = [
  [Array, 'fromAsync'],
  [Array.prototype, 'toSorted'],
  [Object.getPrototypeOf(Int8Array.prototype), 'toSorted toReversed with'],
  [Object, 'groupBy'],
  [Map, 'groupBy'],
  [globalThis, 'Iterator'],
  [
    Object.getPrototypeOf(Object.getPrototypeOf([].values())),
    'map filter take drop flatMap reduce toArray forEach some every find',
  ],
  [
    Intl,
    'PluralRules RelativeTimeFormat ListFormat DisplayNames Segmenter Locale supportedValuesOf',
  ],
  [globalThis, 'crypto Buffer FinalizationRegistry SharedArrayBuffer Atomics WebAssembly'],
  [globalThis, 'BroadcastChannel MessageChannel CompressionStream DecompressionStream'],
];
for (const [owner, names] of lacking) {
  for (const name of names.split(' ')) Reflect.deleteProperty(owner, name);
}

export {};
