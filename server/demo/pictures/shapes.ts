// The few words of SVG that the demo pictures are written in.

export interface Drawing {
  width: number;
  height: number;
  /** Lets the page shine through. */
  isTransparent?: boolean;
  draw(): Art;
}

export type Art = string | false | undefined | Art[];

export const markup = (art: Art): string =>
  Array.isArray(art) ? art.map(markup).join('') : art || '';

export const shape = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;

export const line = (d: string, color: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

export const oval = (x: number, y: number, rx: number, ry: number, fill: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;

export const dot = (x: number, y: number, r: number, fill: string) => oval(x, y, r, r, fill);

export const box = (x: number, y: number, w: number, h: number, fill: string, corner = 0) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${corner}" fill="${fill}"/>`;

export const placed = (x: number, y: number, scale: number, art: Art, turn = 0) =>
  `<g transform="translate(${x} ${y}) scale(${scale}) rotate(${turn})">${markup(art)}</g>`;

export const faded = (opacity: number, art: Art) => `<g opacity="${opacity}">${markup(art)}</g>`;

export const times = (count: number, draw: (index: number) => Art) =>
  Array.from({ length: count }, (_, index) => draw(index));

/** The list's items round and round. */
export const inTurn = <Item>(items: readonly Item[], index: number) =>
  items[index % items.length] as Item;

/** Looks like chance between 0 and 1, and is the same at every start. */
export const scatter = (seed: number) => Math.abs(Math.sin(seed * 12.9898) * 43758.5453) % 1;

/** A band across the picture whose colours run from top to bottom. */
export function wash(top: number, height: number, ...colors: string[]) {
  const stops = colors.map(
    (color, index) => `<stop offset="${index / (colors.length - 1)}" stop-color="${color}"/>`,
  );
  const gradient = `<linearGradient id="wash${top}" x2="0" y2="1">${stops.join('')}</linearGradient>`;
  return gradient + box(0, top, 1600, height, `url(#wash${top})`);
}
