import { Navigate } from './Navigate';

interface Member {
  userId?: string;
  profileId?: string;
  groupId?: string;
  unitId?: string;
}

/** A press handler that opens a person's page, by their member profile where they have one. */
export function useGoToMemberAction({ userId, profileId, groupId, unitId }: Member) {
  return () => {
    const _id = profileId || userId;
    if (!_id) return;
    const seenIn = { ...(groupId && { groupId }), ...(unitId && { unitId }) };
    void Navigate.to(profileId ? 'MemberProfile' : 'Member', { _id, ...seenIn });
  };
}
