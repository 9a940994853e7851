// Path data on the 24-unit grid: borrowed from Tabler Icons (MIT) and Lucide (ISC), or built from
// simple shapes. Every path starts with an absolute move, so `+` joins two of them.
import { readFileSync } from 'node:fs';
import svgpath from 'svgpath';

type SvgNode = [tag: string, attributes: Record<string, string>];

function library(file: string) {
  const icons: Record<string, SvgNode[]> = JSON.parse(readFileSync(require.resolve(file), 'utf8'));
  return (name: string, ...parts: number[]) => {
    const nodes = icons[name];
    if (!nodes) throw new Error(`No icon "${name}" in ${file}`);
    return nodes
      .filter((_, index) => parts.length === 0 || parts.includes(index))
      .map(toPath)
      .join('');
  };
}

function toPath([tag, attributes]: SvgNode) {
  const number = (name: string) => Number(attributes[name] ?? 0);
  if (attributes.d) return svgpath(attributes.d).abs().toString();
  if (tag === 'circle') return circle(number('cx'), number('cy'), number('r'));
  if (tag === 'line') return `M${number('x1')} ${number('y1')}L${number('x2')} ${number('y2')}`;
  if (tag === 'rect') {
    return box(number('x'), number('y'), number('width'), number('height'), number('rx'));
  }
  throw new Error(`Cannot turn <${tag}> into a path`);
}

/** A Tabler icon, or only its parts at the given positions. */
export const tabler = library('@tabler/icons/tabler-nodes-outline.json');
export const lucide = library('lucide-static/icon-nodes.json');

/** Lucide draws one unit nearer to the edge than Tabler; this gives it the same margin. */
export const inset = (path: string) => shrink(path, 0.9);

/** Runs anticlockwise: inside a filled clockwise outline it leaves a hole. */
export const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

/** Runs clockwise. */
export function box(x: number, y: number, width: number, height: number, r: number) {
  const corner = (dx: number, dy: number) => `a${r} ${r} 0 0 1 ${dx} ${dy}`;
  return (
    `M${x + r} ${y}H${x + width - r}${corner(r, r)}V${y + height - r}${corner(-r, r)}` +
    `H${x + r}${corner(-r, -r)}V${y + r}${corner(r, -r)}z`
  );
}

const onRim = (degrees: number, r: number) => {
  const angle = (degrees * Math.PI) / 180;
  return `${12 + r * Math.sin(angle)} ${12 - r * Math.cos(angle)}`;
};

/** Part of a centred circle, in degrees clockwise from 12 o'clock. */
export const arc = (from: number, to: number, r = 9) =>
  `M${onRim(from, r)}A${r} ${r} 0 ${to - from > 180 ? 1 : 0} 1 ${onRim(to, r)}`;

/** `count` dashes of `length` degrees, evenly spread between two angles. */
export const dashes = (from: number, to: number, count: number, length: number) =>
  Array.from({ length: count }, (_, index) => {
    const middle = from + ((to - from) * (index + 1)) / (count + 1);
    return arc(middle - length / 2, middle + length / 2);
  }).join('');

export const dot = (x: number, y: number) => `M${x} ${y}h.01`;
export const minus = (x: number, y: number, r: number) => `M${x - r} ${y}h${2 * r}`;
export const plus = (x: number, y: number, r: number) => `${minus(x, y, r)}M${x} ${y - r}v${2 * r}`;
export const cross = (x: number, y: number, r: number) =>
  `M${x - r} ${y - r}l${2 * r} ${2 * r}M${x + r} ${y - r}l${-2 * r} ${2 * r}`;

export const move = (path: string, x: number, y: number) =>
  svgpath(path).translate(x, y).toString();
export const turn = (path: string, degrees: number) =>
  svgpath(path).rotate(degrees, 12, 12).toString();
export const mirror = (path: string) => svgpath(path).matrix([-1, 0, 0, 1, 24, 0]).toString();

/** Scales a path and puts what was the middle of the grid at `x`, `y`. */
export const shrink = (path: string, factor: number, x = 12, y = 12) =>
  svgpath(path).translate(-12, -12).scale(factor).translate(x, y).toString();

/** The short form that ships. */
export const compact = (path: string) =>
  svgpath(path)
    .rel()
    .round(2)
    .toString()
    .replace(/(?<![\d.])0\./g, '.');
