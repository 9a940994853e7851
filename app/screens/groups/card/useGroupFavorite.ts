import { useState } from 'react';

import { coreApiActions, DataFetch } from '@/api';

/** The sections of the tab, and the screens that list each kind whole. */
const STARRED = [
  'Groups.Admin.List',
  'Groups.Member.List',
  'Groups.Pending.List',
  'Groups.List.Admin',
  'Groups.List.Member',
  'Groups.List.Pending',
  'Groups.List.Favorites',
] as const;

async function saveFavorite(groupId: string, likedByUser: boolean) {
  await (likedByUser ? coreApiActions.like : coreApiActions.unlike)('Groups', groupId);
  if (!likedByUser) {
    DataFetch.removeItem('Groups.Favorites.List', groupId);
    // The next one takes its place.
    DataFetch.reload('Groups.Favorites.List');
  }
  for (const key of STARRED) DataFetch.updateItem(key, groupId, { likedByUser });
}

interface FavoriteOptions {
  groupId: string;
  /** What the server last said. The star follows it when it changes. */
  value?: boolean;
  onSuccess?: (isFavorite: boolean) => void;
}

/** A star that changes at once, and goes back without a word when the server refuses. */
export function useGroupFavorite({ groupId, value = false, onSuccess }: FavoriteOptions) {
  const [isFavorite, setIsFavorite] = useState(value);
  const [isProcessing, setIsProcessing] = useState(false);

  const [followed, setFollowed] = useState(value);
  if (value !== followed) {
    setFollowed(value);
    setIsFavorite(value);
  }

  async function toggle() {
    if (isProcessing) return;
    setIsProcessing(true);
    setIsFavorite(!isFavorite);
    await saveFavorite(groupId, !isFavorite).then(
      () => onSuccess?.(!isFavorite),
      () => setIsFavorite(isFavorite),
    );
    setIsProcessing(false);
  }

  return { isFavorite, isProcessing, toggle };
}
