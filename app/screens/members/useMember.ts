import type { MemberProfileRecord } from '@protocol';
import { useState } from 'react';

import { MemberProfile, usePub } from '@/api';
import { useUserId } from '@/core/store';
import { useBackToFocusEffect } from '@/hooks';
import { useIsStalled } from '@/Interface/MainView';

/** A person as seen in a unit, a group, both or neither: `[record, loading, error, restart]`. */
export const useMember = (userId?: string, teamId?: string, groupId?: string) =>
  usePub({
    name: 'v2:users.single',
    params: { userId, ...(teamId && { teamId }), ...(groupId && { groupId }) },
    collection: MemberProfile,
    id: userId,
  });

/** The person that a route's `_id` names, and whether that is the viewer. */
export function usePersonOfRoute(_id: string) {
  const ownId = useUserId();
  const userId = _id === 'loggedUser' ? ownId : _id;
  return { userId, isOwn: userId === ownId };
}

/** A page's record. It is fetched again at each return, and stays on the screen meanwhile. */
export function useShownMember(userId?: string, teamId?: string, groupId?: string) {
  const [loaded, loading, error, restart] = useMember(userId, teamId, groupId);
  useBackToFocusEffect(() => void restart());

  const [kept, keep] = useState<MemberProfileRecord>();
  const member = kept?._id === userId ? kept : undefined;
  if (loaded && loaded.updatedAt.getTime() !== member?.updatedAt.getTime()) keep(loaded);

  const isWaiting = loading && !member;
  const { isStalled, restart: waitAgain } = useIsStalled(isWaiting);
  function retry() {
    waitAgain();
    restart();
  }

  return { member, loading: isWaiting && !isStalled, isStalled, error, retry };
}
