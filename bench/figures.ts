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

export async function medianOf(times: number, measure: () => Promise<number>) {
  const values: number[] = [];
  while (values.length < times) values.push(await measure());
  return median(values);
}

export const whole = (value: number) => Math.round(value).toLocaleString('en');

export const ms = (value: number) => `${value < 10 ? value.toFixed(2) : whole(value)} ms`;

/** A duration that may be at most `factor` times that of its yardstick. */
export const timeBeside = (what: string, own: number, bare: number, factor: number): Figure => ({
  what,
  measured: `${ms(own)} (${(own / bare).toFixed(1)} ×)`,
  yardstick: ms(bare),
  goal: `${factor} × or less`,
  met: own / bare <= factor,
});

export const timeWithin = (what: string, own: number, limit: number): Figure => ({
  what,
  measured: ms(own),
  goal: `${limit} ms or less`,
  met: own <= limit,
});
