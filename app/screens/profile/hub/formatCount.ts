import { formatNumber } from '@/utils';

/** A count that fits a tile: whole up to four digits, then as "12.3K". */
export const formatCount = (count: number) => String(count < 10_000 ? count : formatNumber(count));
