import type { SearchHit } from '@protocol';
import { useRef, useState } from 'react';

import { VerboseLog } from '@/core/base/VerboseLog';
import { useUnmount } from '@/hooks';

import { recommend } from './recommend';

export const FADE = 200;
/** A request that hangs fails by itself no sooner than the platform gives it up. */
const PATIENCE = 10_000;

interface Visit {
  /** The text in the field. */
  searchValue: string;
  /** The prompt of the last search; empty once that was cancelled. */
  usedSearchValue: string;
  /** The hits of the last search that succeeded. */
  data: SearchHit[];
  hasFailed: boolean;
  /** True until the loading layer has faded away. */
  loading: boolean;
  /** Between two outcomes the screen fades through nothing. */
  showing: 'list' | 'loading' | 'nothing';
}

const start: Visit = {
  searchValue: '',
  usedSearchValue: '',
  data: [],
  hasFailed: false,
  loading: false,
  showing: 'list',
};

/** One visit of the search. It has one request and one next step at most; both end with it. */
export function useMagicSearch() {
  const [visit, setVisit] = useState(start);
  const change = (next: Partial<Visit>) => setVisit((current) => ({ ...current, ...next }));

  const request = useRef<AbortController>(undefined);
  const nextStep = useRef<ReturnType<typeof setTimeout>>(undefined);

  function stop() {
    request.current?.abort();
    clearTimeout(nextStep.current);
  }
  useUnmount(stop);

  function fadeTo(outcome: Partial<Visit>, onChanged?: () => void) {
    stop();
    change({ showing: 'nothing' });
    nextStep.current = setTimeout(() => {
      change({ ...outcome, loading: false, showing: 'list' });
      onChanged?.();
    }, FADE);
  }

  function fail(reason: unknown) {
    VerboseLog.warn('MagicSearch', 'The search failed', reason);
    fadeTo({ hasFailed: true });
  }

  function search(text: string) {
    const prompt = text.trim();
    if (!prompt) return;

    stop();
    const texts = { searchValue: prompt, usedSearchValue: prompt };
    change({ ...texts, hasFailed: false, loading: true, showing: 'loading' });

    const { signal } = (request.current = new AbortController());
    nextStep.current = setTimeout(() => fail('No answer'), PATIENCE);
    recommend(prompt, signal).then(
      (data) => signal.aborted || fadeTo({ data, searchValue: '' }),
      (error) => signal.aborted || fail(error),
    );
  }

  return {
    ...visit,
    setSearchValue: (searchValue: string) => change({ searchValue }),
    search,
    /** The prompt stays in the field, and earlier hits come back. */
    cancel: () => fadeTo({ usedSearchValue: '' }),
    /** `onCleared` runs while the list is invisible, `onShown` once it is back. */
    clearEverything: (onCleared: () => void, onShown: () => void) =>
      fadeTo(start, () => {
        onCleared();
        nextStep.current = setTimeout(onShown, FADE);
      }),
  };
}
