/*
 * Wraps the shared viewability tracking with Home's own conditions and returns props that Feed
 * spreads onto its list. The scroll handler and the viewability handler share one flag.
 */
import { useRef } from 'react';
import type { ViewToken } from 'react-native';

import { useViewability } from '@/api';
import { useStableCallback } from '@/hooks';

import type { FeedRow } from './FeedListItem';

const isMarkable = ({ item }: ViewToken<FeedRow>) =>
  item.feedItemType === 'Requests' || item.feedItemType === 'Notices';

/** Help requests and posts count as seen once the person has scrolled and rested on them. */
export function useSeenMarking() {
  const { viewabilityConfig, onViewableItemsChanged } = useViewability();
  // A ref, since setting it must not render the list again. It is never reset while the component
  // lives.
  const hasScrolled = useRef(false);

  return {
    viewabilityConfig: { ...viewabilityConfig, viewAreaCoveragePercentThreshold: 30 },
    onScroll() {
      hasScrolled.current = true;
    },
    onViewableItemsChanged: useStableCallback(
      ({ viewableItems }: { viewableItems: ViewToken<FeedRow>[] }) => {
        // Rows that are visible on opening are not reported before the first scroll.
        if (!hasScrolled.current) return;
        void onViewableItemsChanged({ viewableItems: viewableItems.filter(isMarkable) });
      },
    ),
  };
}
