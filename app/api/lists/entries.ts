import { appStore, dataActions, type DataCacheEntry } from '@/core/store';
import { deepEqual } from '@/utils';

import type { ListRequest } from './descriptor';

type Item = DataCacheEntry['items'][number];

export const readEntry = (cacheName: string) => appStore.getState().data[cacheName];

const keep = <Value>(old: Value | undefined, next: Value) =>
  old !== undefined && deepEqual(old, next) ? old : next;

/** The items without repeats, each as the very object that is stored if it has not changed. */
function reuseItems(stored: Item[], items: Item[]) {
  const storedById = new Map(stored.map((item) => [item._id, item]));
  const unique = new Map<string, Item>();
  for (const item of items) {
    if (!unique.has(item._id)) unique.set(item._id, keep(storedById.get(item._id), item));
  }
  return keep(stored, [...unique.values()]);
}

export const hasNextPage = ({ pageSize }: ListRequest, entry?: DataCacheEntry) =>
  pageSize > 0 && !!entry && entry.items.length < entry.total;

/** The smallest page that holds the last known row and `count` rows after it. */
export function pageAfter(known: number, count: number) {
  const lastRow = Math.max(0, known - 1);
  let pageSize = count;
  while (pageSize - (lastRow % pageSize) <= count) pageSize++;
  return { page: Math.floor(lastRow / pageSize), pageSize };
}

/** Stores an entry. What has not changed keeps its identity, so that nothing redraws for it. */
export function writeEntry(cacheName: string, next: Omit<DataCacheEntry, 'timestamp'>) {
  const stored = readEntry(cacheName);
  const entry = {
    total: next.total,
    items: reuseItems(stored?.items ?? [], next.items),
    data: keep(stored?.data, next.data),
  };
  const fields = ['total', 'items', 'data'] as const;
  if (stored && fields.every((field) => stored[field] === entry[field])) return;

  appStore.dispatch(dataActions.setData({ cacheName, entry: { ...entry, timestamp: Date.now() } }));
}

/** Changes the items of a stored list; its total follows. Without an entry nothing happens. */
export function changeItems(cacheName: string, apply: (items: Item[]) => Item[]) {
  const entry = readEntry(cacheName);
  if (!entry) return;
  const items = apply(entry.items);
  const change = items.length - entry.items.length;
  const total = Math.max(0, entry.total + change);
  writeEntry(cacheName, { ...entry, items, total });
}

export function removeEntries(cacheNames: string[]) {
  if (cacheNames.length) appStore.dispatch(dataActions.removeCaches(cacheNames));
}
