import {
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';

import { useSelector } from '@/core/store';

import {
  type CacheName,
  type DataFetchOptions,
  type ListMeta,
  type ListMethod,
  type ListRow,
  toListRequest,
} from './descriptor';
import { hasNextPage } from './entries';
import { AT_REST, type FetchOptions, type ListOwner, statusChanged } from './ListLoader';
import { loaderOf, registerList } from './registry';
import { useData, useDataMeta } from './useData';
import { useRefreshInFront, useReloadOnUpdate } from './useListRefresh';

/** What a list view needs to know of a server list, whatever its rows are. */
export interface ListState {
  /** Nothing is stored yet, or a page or the connection is awaited. Not in a quiet reload. */
  isLoading: boolean;
  isRefreshing: boolean;
  isReconnecting: boolean;
  /** Why the last request failed. Look at it first: without rows `isLoading` stays true. */
  error: Error | undefined;
  /** -1 while nothing is stored. */
  total: number;
  hasNextPage: boolean;
  /**
   * `{ background }` asks for the next page, `{ reload }` is a pull to refresh, and both together
   * reload quietly. It may be called at any time and never rejects.
   */
  fetch: (options?: FetchOptions) => Promise<void>;
  /** While the person has scrolled down: no timed reloads, and other reloads keep all pages. */
  lockAutoRefresh: () => void;
  unlockAutoRefresh: () => void;
}

export interface ServerList<Name extends ListMethod> extends ListState {
  cacheName: CacheName<Name>;
  data: ListRow<Name>[];
  meta: ListMeta<Name>;
}

/** Shows a server list: loads it, keeps it fresh, and lets go of it when the screen goes. */
export function useDataFetch<Name extends ListMethod>(
  options: DataFetchOptions<Name>,
): ServerList<Name>;
export function useDataFetch<Name extends ListMethod, Props>(
  options: DataFetchOptions<Name, Props>,
  props: NoInfer<Props>,
): ServerList<Name>;
export function useDataFetch<Name extends ListMethod, Props>(
  options: DataFetchOptions<Name, Props | undefined>,
  props?: Props,
): ServerList<Name> {
  const request = toListRequest(options, props);
  const { key } = request;
  const cacheName = request.cacheName as CacheName<Name>;

  const owner = useRef<ListOwner>({ isLocked: false });
  const shownCacheName = useRef(cacheName);
  // Made once, so that a caller's timer or effect always reaches the list that is shown now.
  const [controls] = useState(() => ({
    fetch: async (how?: FetchOptions) => loaderOf(shownCacheName.current)?.fetch(how),
    lockAutoRefresh: () => void (owner.current.isLocked = true),
    unlockAutoRefresh: () => void (owner.current.isLocked = false),
  }));

  const register = useEffectEvent(() => registerList(request, owner.current));
  useLayoutEffect(() => {
    shownCacheName.current = cacheName;
    return register();
  }, [cacheName, key]);

  const [firstCacheName] = useState(cacheName);
  const delay = cacheName === firstCacheName ? options.initialDelay : 0;
  useEffect(() => {
    const load = () => void controls.fetch({ reload: true, background: true });
    if (!delay) return load();
    const timer = setTimeout(load, delay);
    return () => clearTimeout(timer);
  }, [cacheName, delay, controls]);

  function reloadUnlessLocked() {
    if (!owner.current.isLocked) void controls.fetch({ reload: true, background: true });
  }
  useRefreshInFront(options, reloadUnlessLocked);
  useReloadOnUpdate(options, props, cacheName, reloadUnlessLocked);

  const { activity, error } = useSyncExternalStore(
    statusChanged.subscribe,
    () => loaderOf(cacheName)?.status ?? AT_REST,
  );
  const total = useSelector((state) => state.data[cacheName]?.total ?? -1);
  const hasMore = useSelector(({ data }) => hasNextPage(request, data[cacheName]));
  const data = useData(cacheName);
  const meta = useDataMeta(cacheName);

  return {
    ...controls,
    cacheName,
    data,
    meta,
    total,
    hasNextPage: hasMore,
    isLoading: total < 0 || activity === 'nextPage' || activity === 'reconnecting',
    isRefreshing: activity === 'refreshing',
    isReconnecting: activity === 'reconnecting',
    error,
  };
}
