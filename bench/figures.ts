import type { Frames } from './scrolling';

/** One row of the table. */
export interface Figure {
  what: string;
  measured: string;
  /** The same without Tuvo, from the same run. */
  yardstick?: string;
  goal: string;
  met: boolean;
}

export const median = (values: number[]) =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;

export async function repeat<Result>(times: number, measure: () => Promise<Result>) {
  const results: Result[] = [];
  while (results.length < times) results.push(await measure());
  return results;
}

export const medianOf = async (times: number, measure: () => Promise<number>) =>
  median(await repeat(times, measure));

export const whole = (value: number) => Math.round(value).toLocaleString('en');

const ms = (value: number) => `${value < 10 ? value.toFixed(2) : whole(value)} ms`;

/** A duration that may be at most `factor` times that of its yardstick. */
export const timeBeside = (what: string, own: number, bare: number, factor: number): Figure => ({
  what,
  measured: `${ms(own)} (${(own / bare).toFixed(1)} ×)`,
  yardstick: ms(bare),
  goal: `${factor} × or less`,
  met: own / bare <= factor,
});

/** `bare` is only shown beside it. */
export const timeWithin = (what: string, own: number, limit: number, bare?: number): Figure => ({
  what,
  measured: ms(own),
  yardstick: bare === undefined ? undefined : ms(bare),
  goal: `${limit} ms or less`,
  met: own <= limit,
});

/** The median run's longest frame. It counts only if the list kept up with the scrolling. */
export function longestFrame(what: string, runs: Frames[]): Figure {
  const typical = (key: keyof Frames) => median(runs.map((run) => run[key]));
  const figure = timeWithin(what, Math.round(typical('longest')), 50);
  const rarity = `${whole(typical('long'))} of ${whole(typical('count'))} over`;
  return {
    ...figure,
    measured: `${figure.measured} (${rarity}, at ${whole(100 * typical('keptUp'))} % pace)`,
    met: figure.met && typical('keptUp') >= 0.9,
  };
}
