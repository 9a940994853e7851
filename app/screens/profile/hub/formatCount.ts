const UNITS = [
  [1e12, 'T'],
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
] as const;

/** A count that fits a tile: whole up to four digits, then as "12.3K". */
export function formatCount(count: number) {
  const unit = count >= 10_000 && UNITS.find(([size]) => size <= count);
  return unit ? (count / unit[0]).toFixed(1) + unit[1] : String(count);
}
