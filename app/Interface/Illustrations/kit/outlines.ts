import { fill, type Point } from './shapes';

export const xy = ([x, y]: Point) => `${+x.toFixed(1)} ${+y.toFixed(1)}`;

/** Clockwise degrees from straight up. */
export const heading = (from: Point, to: Point) =>
  (Math.atan2(to[0] - from[0], from[1] - to[1]) * 180) / Math.PI;

/** The curve from one point to the next of a smooth line. */
function curve(before: Point, from: Point, to: Point, after: Point) {
  const leave: Point = [from[0] + (to[0] - before[0]) / 6, from[1] + (to[1] - before[1]) / 6];
  const enter: Point = [to[0] - (after[0] - from[0]) / 6, to[1] - (after[1] - from[1]) / 6];
  return `C${xy(leave)} ${xy(enter)} ${xy(to)}`;
}

/** The curve commands that lead smoothly from the first point through all the others. */
function through(points: Point[]) {
  const curves = points.map((to, index) => {
    const from = points[index - 1];
    return from ? curve(points[index - 2] ?? from, from, to, points[index + 1] ?? to) : '';
  });
  return curves.join('');
}

/** A closed outline that runs smoothly through its points. A point given twice is a corner. */
export function loop(points: Point[]) {
  const at = (index: number) => points[(index + points.length) % points.length] ?? [0, 0];
  const curves = points.map((from, index) => {
    const to = at(index + 1);
    return xy(from) === xy(to) ? '' : curve(at(index - 1), from, to, at(index + 2));
  });
  return `M${xy(at(0))}${curves.join('')}Z`;
}

export type Bones = readonly [start: Point, joint: Point, end: Point];

const STEPS = 8;

/** Where a limb is at `t` between 0 and 1, and its way there. It rounds off the joint. */
function along([start, joint, end]: Bones, t: number) {
  const [first, last] = [(1 - t) ** 2.6, t ** 2.6];
  const [leaving, arriving] = [(1 - t) ** 1.6, t ** 1.6];
  const at = (axis: 0 | 1) =>
    joint[axis] + first * (start[axis] - joint[axis]) + last * (end[axis] - joint[axis]);
  const way = (axis: 0 | 1) =>
    leaving * (joint[axis] - start[axis]) + arriving * (end[axis] - joint[axis]);
  const length = Math.hypot(way(0), way(1));
  return { x: at(0), y: at(1), dx: way(0) / length, dy: way(1) / length };
}

type LimbOptions = {
  /** Ends flat, like a cuff, after this share of the way. Without it the end is round. */
  cut?: number;
};

/** An arm, a leg, a finger or a tail: bent at the joint, tapering from one width to another. */
export function limb(color: string, bones: Bones, [from, to]: Point, { cut }: LimbOptions = {}) {
  const radius = (t: number) => (from + (to - from) * t) / 2;
  const edge = (t: number, side: number): Point => {
    const { x, y, dx, dy } = along(bones, t);
    return [x + dy * radius(t) * side, y - dx * radius(t) * side];
  };
  const end = cut ?? 1;
  const steps = Array.from({ length: STEPS + 1 }, (_, step) => (step / STEPS) * end);
  const cap = (t: number) => `A${radius(t) - 0.1} ${radius(t) - 0.1} 0 0 1 `;
  return fill(
    color,
    `M${xy(edge(0, 1))}${through(steps.map((t) => edge(t, 1)))}` +
      `${cut ? 'L' : cap(end)}${xy(edge(end, -1))}` +
      `${through(steps.map((t) => edge(end - t, -1)))}${cap(0)}${xy(edge(0, 1))}Z`,
  );
}
