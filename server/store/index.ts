export { openStore, type Store } from './openStore';
export type * from './records';
export type { Table } from './table';
