export { DataFetch, type ListId } from './DataFetch';
export {
  type CacheName,
  type DataFetchOptions,
  defineList,
  generateCacheName,
  type ListItem,
  type ListMeta,
  type ListMethod,
  type ListRow,
} from './descriptor';
export type { ListKey } from './keys';
export type { FetchOptions } from './ListLoader';
export { useData, useDataMeta } from './useData';
export { type ListState, type ServerList, useDataFetch } from './useDataFetch';
