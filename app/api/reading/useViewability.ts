import type { ItemReference, ItemType } from '@protocol';
import { itemTypes } from '@protocol/constants';
import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { Platform } from 'react-native';

import { appStore, coreStateActions } from '@/core/store';
import { useStableCallback } from '@/hooks';
import { afterInteractions } from '@/utils';

import { coreApiActions } from '../coreApiActions';

const viewabilityConfig = {
  viewAreaCoveragePercentThreshold: 20,
  // A list in a browser does not take the wheel for an interaction, and would wait for ever.
  waitForInteraction: Platform.OS !== 'web',
  minimumViewTime: 1000,
};

const SERVER_ID =
  /^([\da-f]{24}|[\da-z]{17}|[\da-f]{8}-[\da-f]{4}-[1-5][\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12})$/i;

/** False for the rows that a list makes up itself: headers, weeks, tips. */
const isValidItemId = (id: string) => SERVER_ID.test(id) && !/^(TipBox|Show)/.test(id);

interface Row {
  _id?: string;
  feedItemType?: string;
  seenByUser?: boolean;
}

function unseen(rows: Row[], defaultType: ItemType | undefined): ItemReference[] {
  const { seenItems } = appStore.getState();
  return rows.flatMap(({ _id: itemId = '', feedItemType = defaultType, seenByUser }) => {
    const itemType = itemTypes.find((type) => type === feedItemType);
    const isNew = !seenByUser && !seenItems.includes(itemId);
    return itemType && isNew && isValidItemId(itemId) ? [{ itemId, itemType }] : [];
  });
}

/** Marks the rows that were visible for a second as seen. Spread the result on the list view. */
export function useViewability({ itemType }: { itemType?: ItemType } = {}) {
  const navigation = use(NavigationContext);

  const onViewableItemsChanged = useStableCallback(
    async ({ viewableItems }: { viewableItems: { item: Row }[] }) => {
      await afterInteractions();
      const rows = viewableItems.map(({ item }) => item);
      const items = unseen(rows, itemType);
      if (items.length === 0 || navigation?.isFocused() === false) return;

      // After a failure the rows are sent again with the next report.
      if (await coreApiActions.seenBulk(items).catch(() => false)) {
        appStore.dispatch(
          coreStateActions.setSeenItems({ items: items.map(({ itemId }) => itemId) }),
        );
      }
    },
  );

  return { viewabilityConfig, onViewableItemsChanged };
}
