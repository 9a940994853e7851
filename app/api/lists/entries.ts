import { appStore, dataActions, type DataCacheEntry } from '@/core/store';
import { deepEqual } from '@/utils';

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

/** Where the next rows begin on the server. */
const loadedRows = ({ page, pageSize, removed = 0 }: DataCacheEntry) =>
  (page + 1) * pageSize - removed;

export const hasNextPage = (entry: DataCacheEntry) =>
  entry.pageSize > 0 && loadedRows(entry) < entry.total && entry.items.length < entry.total;

/** The page after the last, and before it those out of which rows have moved up. */
export function nextPages(entry: DataCacheEntry) {
  if (!hasNextPage(entry)) return [];
  const { page, pageSize, total } = entry;
  const first = Math.floor(loadedRows(entry) / pageSize);
  const last = Math.min(page + 1, Math.ceil(total / pageSize) - 1);
  return Array.from({ length: last - first + 1 }, (_, index) => first + index);
}

/** Stores an entry. What has not changed keeps its identity, so that nothing redraws for it. */
export function writeEntry(cacheName: string, next: Omit<DataCacheEntry, 'timestamp'>) {
  const stored = readEntry(cacheName);
  const entry = {
    total: next.total,
    page: next.page,
    pageSize: next.pageSize,
    items: reuseItems(stored?.items ?? [], next.items),
    data: keep(stored?.data, next.data),
    removed: next.removed,
  };
  const fields = ['total', 'page', 'pageSize', 'items', 'data', 'removed'] as const;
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
  const removed = (entry.removed ?? 0) + Math.max(0, -change);
  writeEntry(cacheName, { ...entry, items, total, removed });
}

export function removeEntries(cacheNames: string[]) {
  if (cacheNames.length) appStore.dispatch(dataActions.removeCaches(cacheNames));
}
