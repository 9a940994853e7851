import type { ServerComposition } from '@protocol';

import { findActionElements } from '@/utils';

/** The offers of the tree in which the server sums up a help request for its reader. */
export function offersOf(summary?: ServerComposition | null) {
  const [root] = findActionElements(summary?.elements, { name: 'offers' });
  return findActionElements(root?.elements, { name: 'offer' });
}

export const isRequestExpired = (summary?: ServerComposition | null) =>
  offersOf(summary)[0]?.attributes?.status === 'expired';
