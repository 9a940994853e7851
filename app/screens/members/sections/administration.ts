import type { MemberProfileRecord } from '@protocol';

/** The units whose notes and tags on the person the viewer may see. */
export const administeredUnits = ({ groupUserTeams }: MemberProfileRecord) =>
  (groupUserTeams ?? []).filter(
    ({ canViewDetails, canCreateInternalNote, teamUserTags }) =>
      canViewDetails && (canCreateInternalNote || teamUserTags),
  );
