import { id as randomId } from '@/core/base/id';

import type { CacheName, ListItem, ListMeta, ListMethod } from './descriptor';
import { changeItems, readEntry, writeEntry } from './entries';
import type { ListKey } from './keys';
import type { ListLoader } from './ListLoader';
import { allLoaders, dropAllEntries, dropList, isShown, loadersOf } from './registry';

/** A list key, a cache name or a descriptor. With the last two the compiler checks the fields. */
export type ListId<Name extends ListMethod = ListMethod> =
  ListKey | CacheName<Name> | { key: ListKey; name: Name };

const listsOf = (id: ListId) => loadersOf(typeof id === 'string' ? id : id.key);

const cacheNamesOf = (id: ListId) => listsOf(id).map(({ request }) => request.cacheName);

const reloadList = (loader: ListLoader, forceFetch = false) =>
  loader.fetch({ reload: true, background: true, forceFetch });

async function refresh(loaders: ListLoader[]) {
  // What only lingers is out of date now, and not worth a request.
  loaders.filter((loader) => !isShown(loader)).forEach(dropList);
  await Promise.all(loaders.filter(isShown).map((loader) => reloadList(loader)));
}

/** How actions reach the lists that screens show. An id that names no list does nothing. */
export const DataFetch = {
  /** Reloads quietly. The promise never rejects and need not be waited for. */
  reload: (...ids: ListId[]) => refresh([...new Set(ids.flatMap(listsOf))]),

  /** Reloads quietly after a change that any list may show, such as a blocked person. */
  reloadAll: () => refresh(allLoaders()),

  /** Shows an item before the server lists it. It replaces one with the same `_id`. */
  addItem<Name extends ListMethod>(
    id: ListId<Name>,
    item: Partial<ListItem<NoInfer<Name>>> & { _id?: string },
    addAsLast = false,
  ) {
    const added = { temp: true, ...item, _id: item._id ?? randomId() };
    for (const cacheName of cacheNamesOf(id)) {
      changeItems(cacheName, (items) => {
        const others = items.filter(({ _id }) => _id !== added._id);
        return addAsLast ? [...others, added] : [added, ...others];
      });
    }
  },

  updateItem<Name extends ListMethod>(
    id: ListId<Name>,
    itemId: string,
    fields: Partial<ListItem<NoInfer<Name>>>,
  ) {
    for (const cacheName of cacheNamesOf(id)) {
      changeItems(cacheName, (items) =>
        items.map((item) => (item._id === itemId ? { ...item, ...fields } : item)),
      );
    }
  },

  removeItem(id: ListId, itemId: string) {
    for (const cacheName of cacheNamesOf(id)) {
      changeItems(cacheName, (items) => items.filter(({ _id }) => _id !== itemId));
    }
  },

  /** Changes what the server has said about a list as a whole. */
  updateMeta<Name extends ListMethod>(
    id: ListId<Name>,
    change: (meta: ListMeta<NoInfer<Name>>) => ListMeta<NoInfer<Name>>,
  ) {
    for (const cacheName of cacheNamesOf(id)) {
      const entry = readEntry(cacheName);
      if (entry) writeEntry(cacheName, { ...entry, data: change(Object(entry.data)) });
    }
  },

  /** The item as the most recently registered list that has it holds it. */
  getItem<Name extends ListMethod>(id: ListId<Name>, itemId: string) {
    const items = cacheNamesOf(id).flatMap((cacheName) => readEntry(cacheName)?.items ?? []);
    return items.findLast(({ _id }) => _id === itemId) as ListItem<Name> | undefined;
  },

  /** Forgets all items and every answer on its way. Lists that are still shown load afresh. */
  resetAll() {
    dropAllEntries();
    for (const loader of allLoaders()) void reloadList(loader);
  },

  /** After a reconnection: every shown list reloads at once. */
  forceRetryAllPending() {
    for (const loader of allLoaders().filter(isShown)) void reloadList(loader, true);
  },

  /** Reloads the lists that the server refused lately, unless it keeps refusing them. */
  forceRetryFailedHandlers({ maxRetries = 3, maxAge = 30 * 60 * 1000 } = {}) {
    for (const loader of allLoaders()) {
      const { failure } = loader;
      if (!failure || failure.count > maxRetries) continue;
      if (performance.now() - failure.timestamp > maxAge) loader.failure = undefined;
      else void reloadList(loader, true);
    }
  },

  getFailedHandlersStats() {
    const failed = allLoaders().flatMap(({ request, failure }) => {
      if (!failure) return [];
      const { error, timestamp, count } = failure;
      const detail = { error: error.message, age: performance.now() - timestamp, retries: count };
      return [[request.cacheName, detail] as const];
    });
    const details = Object.fromEntries(failed);
    return { total: failed.length, caches: Object.keys(details), details };
  },
};
