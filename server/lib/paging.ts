import type { Paging } from '@protocol';

export { fold, matching } from '@protocol/search';

const USUAL_PAGE_SIZE = 20;
const EVERY_ROW = [0, 999];

/**
 * Cuts one page out of all sorted matches; only its rows are composed by `toItem`.
 * A list that gives every row unless told otherwise passes `{ pageSize: 0, ...paging }`.
 */
export function pageOf<Row, Item>(
  rows: readonly Row[],
  { page = 0, limit = 0, pageSize = Math.max(USUAL_PAGE_SIZE, limit) }: Paging,
  toItem: (row: Row) => Item,
) {
  const size = EVERY_ROW.includes(pageSize) ? rows.length : pageSize;
  const start = page * size;
  const end = start + (limit > 0 ? Math.min(limit, size) : size);
  return { items: rows.slice(start, end).map(toItem), total: rows.length, page, pageSize };
}

/** For a list that is mostly wanted whole: a caller who names a page gets pages all the same. */
export const wholeUnlessPaged = (paging: Paging): Paging => ({
  pageSize: paging.page === undefined ? 0 : undefined,
  ...paging,
});

const alphabet = new Intl.Collator('en', { numeric: true });

/** An order that is the same at every call, since `_id` settles ties. Negate a number to descend. */
export function by<Row extends { _id: string }>(...keys: ((row: Row) => string | number)[]) {
  return (first: Row, second: Row) => {
    for (const key of keys) {
      const [a, b] = [key(first), key(second)];
      const order = typeof a === 'string' ? alphabet.compare(a, String(b)) : a - Number(b);
      if (order) return order;
    }
    return first._id < second._id ? -1 : 1;
  };
}
