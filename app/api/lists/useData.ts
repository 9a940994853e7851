import { type DataCacheEntry, useSelector } from '@/core/store';

import type { CacheName, ListMeta, ListMethod, ListRow } from './descriptor';

const NO_ITEMS: DataCacheEntry['items'] = [];
const NO_META = {};

// One row for each stored item, so that a row's identity changes only when its item does.
const rows = new WeakMap<object, { cacheName: string }>();

function toRow(item: object, cacheName: string) {
  const known = rows.get(item);
  if (known?.cacheName === cacheName) return known;
  const row = { ...item, cacheName };
  rows.set(item, row);
  return row;
}

/** The rows of a list; empty while nothing is loaded. */
export function useData<Name extends ListMethod>(cacheName: CacheName<Name>) {
  const items = useSelector((state) => state.data[cacheName]?.items ?? NO_ITEMS);
  return items.map((item) => toRow(item, cacheName)) as ListRow<Name>[];
}

/** What the server says about a list as a whole; empty while nothing is loaded. */
export function useDataMeta<Name extends ListMethod>(cacheName: CacheName<Name>) {
  return useSelector((state) => state.data[cacheName]?.data ?? NO_META) as ListMeta<Name>;
}
