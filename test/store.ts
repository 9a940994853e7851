import { afresh, appStore, sliceNames, slicesReplaced } from '@/core/store/appStore';

/** Lets every slice start afresh, or with the value given for it. */
export function resetStore(slices: Record<string, unknown> = {}) {
  appStore.dispatch(slicesReplaced({ ...afresh(sliceNames()), ...slices }));
}
