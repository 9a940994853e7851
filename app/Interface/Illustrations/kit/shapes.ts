// Pictures are plain data, so that the app and `npm run drawings` can both paint them.

export type Point = readonly [x: number, y: number];

export type Shape = { d: string; fill?: string; stroke?: string; strokeWidth?: number };

export type Group = { art: Art; transform?: string; clip?: string; opacity?: number };

/** Painted in order, later shapes on top. Lines have round ends and corners. */
export type Art = Shape | Group | false | undefined | Art[];

export type Drawing = {
  width: number;
  height: number;
  /** Points on the screen for one unit of the drawing, where the caller gives no size. */
  zoom?: number;
  art: () => Art;
};

export const fill = (color: string, d: string): Shape => ({ d, fill: color });

export const line = (color: string, width: number, d: string): Shape => ({
  d,
  stroke: color,
  strokeWidth: width,
});

/** A filled outline whose corners are rounded outward by `radius`. */
export const soft = (color: string, radius: number, d: string): Shape => ({
  ...line(color, radius * 2, d),
  fill: color,
});

export const ovalPath = (x: number, y: number, rx: number, ry = rx) =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0Z`;

export const oval = (color: string, x: number, y: number, rx: number, ry = rx) =>
  fill(color, ovalPath(x, y, rx, ry));

export const ring = (color: string, width: number, x: number, y: number, radius: number) =>
  line(color, width, ovalPath(x, y, radius));

export function box(color: string, x: number, y: number, width: number, height: number, r = 0) {
  const [across, down] = [width - 2 * r, height - 2 * r];
  const corner = (dx: number, dy: number) => (r ? `a${r} ${r} 0 0 1 ${dx} ${dy}` : '');
  return fill(
    color,
    `M${x + r} ${y}h${across}${corner(r, r)}v${down}${corner(-r, r)}` +
      `h${-across}${corner(-r, -r)}v${-down}${corner(r, -r)}Z`,
  );
}

export type Placement = { turn?: number; scale?: number; flip?: boolean };

/** Puts the origin of `art` at a point: mirrored, then scaled, then turned clockwise in degrees. */
export const place = (
  [x, y]: Point,
  { turn = 0, scale = 1, flip = false }: Placement,
  ...art: Art[]
): Group => ({
  transform: `translate(${x} ${y}) rotate(${turn}) scale(${flip ? -scale : scale} ${scale})`,
  art,
});

export const faint = (opacity: number, ...art: Art[]): Group => ({ opacity, art });

/** Only what lies inside the outline `d` is painted. */
export const within = (d: string, ...art: Art[]): Group => ({ clip: d, art });
