/** The bundler turns an imported picture into something that an `Image` takes as its source. */
declare module '*.png' {
  const source: number;
  export default source;
}
