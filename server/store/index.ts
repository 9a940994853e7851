export { openStore, type Store } from './openStore';
export type * from './records';
