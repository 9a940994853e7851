import { useSyncExternalStore } from 'react';

import { createEmitter } from './createEmitter';
import { newBuild } from './newBuild';
import { VerboseLog } from './VerboseLog';

interface State<Part> {
  part?: Part;
  hasFailed?: boolean;
}

export interface LatePart<Part> {
  /** Fetches it once. After a failure the next call tries again. It may be left alone or awaited. */
  fetch: () => Promise<Part>;
  /** Neither there nor failed: on its way, or not asked for yet. */
  getState: () => State<Part>;
}

let failures = 0;

// What `import()` fetches scripts with. It never asks again for one that was answered, be it by a proxy's
// own page. After a failure it gets other addresses, and so asks anew.
const bundler = globalThis as { __loadBundleAsync?: (address: string) => Promise<void> };
const fetchScript = bundler.__loadBundleAsync;
if (fetchScript) {
  bundler.__loadBundleAsync = (address) =>
    fetchScript(failures ? `${address}${address.includes('?') ? '&' : '?'}${failures}` : address);
}

const changed = createEmitter();
const missing = new Set<LatePart<unknown>>();

/** Something that a browser fetches only when it is needed. A phone has it at hand. */
export function latePart<Part>(name: string, load: () => Promise<Part>): LatePart<Part> {
  let state: State<Part> = {};
  let fetched: Promise<Part> | undefined;

  function become(next: State<Part>) {
    state = next;
    changed.emit();
  }

  async function tryToLoad() {
    try {
      const part = await load();
      become({ part });
      return part;
    } catch (error) {
      VerboseLog.warn('LatePart', `Unable to load ${name}`, error);
      failures++;
      await newBuild.look();
      fetched = undefined;
      missing.add(late);
      become({ hasFailed: true });
      throw error;
    }
  }

  const late: LatePart<Part> = {
    getState: () => state,
    fetch() {
      if (fetched) return fetched;
      missing.delete(late);
      if (state.hasFailed) become({});
      fetched = tryToLoad();
      // Who only follows the state need not catch it.
      fetched.catch(() => {});
      return fetched;
    },
  };
  return late;
}

/** Follows a part, but doesn't ask for it. */
export const useLatePart = <Part>({ getState }: LatePart<Part>) =>
  useSyncExternalStore(changed.subscribe, getState);

/** Tells whenever a part has come, or can't be had. */
export const onLatePart = changed.subscribe;

/** For when the line is back. */
export const fetchMissingParts = () => [...missing].forEach((part) => void part.fetch());
