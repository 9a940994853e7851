import { useEffect } from 'react';

import { appStore } from '@/core/store';
import { useDebouncedValue } from '@/hooks';

import { threadsSearch } from '../search';

const PAUSE = 500;

/** The search that is in force: the typed words once they rest, and none as soon as they are gone. */
export function useKeyword() {
  const typed = threadsSearch.useSelector(({ searchValue }) => searchValue);
  const settled = useDebouncedValue(typed, PAUSE);
  return typed && settled;
}

/** The search field turns its magnifier into a spinner meanwhile. */
export function useSearchSpinner(isSearching: boolean) {
  useEffect(() => {
    appStore.dispatch(threadsSearch.actions.setIsSearching(isSearching));
  }, [isSearching]);
}
