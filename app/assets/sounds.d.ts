/** An imported sound: the number of a resource on a phone, an address in a browser. */
declare module '*.wav' {
  const source: number | string;
  export default source;
}
