import { GroupInviteStatus, GroupMemberAccess } from '@protocol/constants';
import type { Context, MethodHandlers, UserContext } from '../../context';
import { notAllowed, Refusal, termsRequired, verificationRequired } from '../../lib/errors';
import type { StoredCollaboration } from '../../store';
import {
  enterGroup,
  isOpenTo,
  lacksAnyCheck,
  managerIdsOf,
  requireGroup,
  roadThrough,
} from '../groups';
import { notify } from '../notifications';
import { owesTerms } from '../units';
import { inviteNews } from './news';
import { addInvite, settleInvite } from './record';

const { NEW_INVITE, ACCEPTED, DELETED } = GroupInviteStatus;

/** Whatever road leads into a group, the unit's terms and its identity check lie on it. */
export function requireConditions(
  { db, user }: UserContext,
  unit: StoredCollaboration,
  agreedToTeamTerms: boolean | null | undefined,
) {
  if (!agreedToTeamTerms && owesTerms(db, db.units.require(unit.teamId), user._id)) {
    throw termsRequired();
  }
  if (lacksAnyCheck(user, unit)) throw verificationRequired();
}

/** A person has at most one open request for each unit of a group. */
export function askToJoin(
  context: UserContext,
  place: { groupId: string; teamId: string },
  message: string | null | undefined,
) {
  const { db, user } = context;
  const request = { ...place, kind: 'requestToJoin', userId: user._id } as const;
  if (db.invites.has({ ...request, status: NEW_INVITE })) return;
  const invite = addInvite(context, {
    ...request,
    invitedBy: user._id,
    message: message ?? '',
  });
  notify(context, managerIdsOf(db, place), inviteNews(db, invite));
}

/** What else was open for this way into the group has served its purpose. */
export function settleOpenInvites(
  context: Context,
  place: { groupId: string; userId: string; teamId: string | null },
) {
  const open = context.db.invites.find({ ...place, status: NEW_INVITE });
  for (const invite of open) {
    if (invite.kind === 'toGroup') settleInvite(context, invite, ACCEPTED, place.userId);
    if (invite.kind === 'requestToJoin') settleInvite(context, invite, DELETED);
  }
}

export const joiningMethods: MethodHandlers = {
  'v2:groups.requestToJoin'(context, { groupId, teams }) {
    const { db, user } = context;
    const group = requireGroup(context, groupId);

    function join({ teamId, agreedToTeamTerms, message }: (typeof teams)[number]) {
      const place = { groupId, teamId };
      if (db.groupMemberships.has({ ...place, userId: user._id })) return;
      const unit = db.collaborations.findOne(place);
      if (!unit) throw notAllowed();
      const { access, asAdmin } = roadThrough(db, unit, user._id);
      if (!asAdmin && !isOpenTo(group, unit)) throw notAllowed();
      requireConditions(context, unit, agreedToTeamTerms);
      if (asAdmin || access === GroupMemberAccess.PUBLIC_OPEN) {
        const acceptsTerms = Boolean(agreedToTeamTerms);
        enterGroup(context, { ...place, userId: user._id }, { acceptsTerms });
      } else {
        askToJoin(context, place, message);
      }
    }

    const refusals = teams.flatMap((wish) => {
      try {
        join(wish);
        return [];
      } catch (failure) {
        if (failure instanceof Refusal) return failure;
        throw failure;
      }
    });
    if (refusals.length === teams.length) throw refusals[0];
    return true;
  },
};
