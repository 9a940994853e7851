/** Path data on the 24-unit grid, by the way it is painted. */
export type Glyph = {
  /** Lines. */
  stroke?: string;
  /** Lines with their inside filled, so a filled icon is exactly as large as its outline twin. */
  solid?: string;
  /** Lines cut out of `solid`: the background shows through them. */
  cut?: string;
  /** Areas without a line around them. */
  fill?: string;
};
