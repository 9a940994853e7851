/*
 * Handles requests to join a group through one or more of its units. For each unit, the person is
 * let in at once or a request is left for those who manage the place, once the unit's conditions
 * are met. A second request updates the open one, and settleOpenInvites clears away what is still
 * waiting when somebody has got in.
 */
import { GroupInviteStatus, GroupMemberAccess } from '@protocol/constants';
import type { Context, MethodHandlers, UserContext } from '../../context';
import {
  conflict,
  notAllowed,
  Refusal,
  termsRequired,
  verificationRequired,
} from '../../lib/errors';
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
  // Consent given with the call settles the matter without a look at what is owed. Terms come
  // before the identity check, so somebody who lacks both hears of the terms first.
  if (!agreedToTeamTerms && owesTerms(db, db.units.require(unit.teamId), user._id)) {
    throw termsRequired();
  }
  if (lacksAnyCheck(user, unit)) throw verificationRequired();
}

/** A person has at most one open request for each unit of a group; its latest words count. */
export function askToJoin(
  context: UserContext,
  place: { groupId: string; teamId: string },
  message: string | null | undefined,
) {
  const { db, user } = context;
  // The same fields search for an open request and fill a new one, which is what holds it to one
  // per unit.
  const request = { ...place, kind: 'requestToJoin', userId: user._id } as const;
  const open = db.invites.findOne({ ...request, status: NEW_INVITE });
  // An empty message becomes undefined, so it does not wipe out the earlier words. The readers are
  // not notified again.
  if (open) return void db.invites.update(open._id, { message: message || undefined });
  const readers = managerIdsOf(db, place);
  // Checked before anything is stored, because a request without readers would wait for ever.
  if (readers.length === 0) throw conflict('Nobody leads the group');
  const invite = addInvite(context, {
    ...request,
    invitedBy: user._id,
    message: message ?? '',
  });
  notify(context, readers, inviteNews(db, invite));
}

/** Whoever has got in waits for nobody else's yes, and has no use for an invitation to the same place. */
export function settleOpenInvites(
  context: Context,
  { teamId, ...person }: { groupId: string; userId: string; teamId: string | null },
) {
  // The unit is left out of the search on purpose. After entry through T1, requests through T1 and
  // T3 are both deleted, but only an invitation to T1 counts as accepted. An owner's invitation
  // has a null unit and matches only a null teamId.
  for (const invite of context.db.invites.find({ ...person, status: NEW_INVITE })) {
    const { kind } = invite;
    if (kind === 'requestToJoin') settleInvite(context, invite, DELETED);
    if (kind === 'toGroup' && invite.teamId === teamId) {
      settleInvite(context, invite, ACCEPTED, person.userId);
    }
  }
}

export const joiningMethods: MethodHandlers = {
  'v2:groups.requestToJoin'(context, { groupId, teams }) {
    const { db, user } = context;
    const group = requireGroup(context, groupId);

    function join({ teamId, agreedToTeamTerms, message }: (typeof teams)[number]) {
      const place = { groupId, teamId };
      // Being in already counts as success, not as a refusal.
      if (db.groupMemberships.has({ ...place, userId: user._id })) return;
      const unit = db.collaborations.findOne(place);
      if (!unit) throw notAllowed();
      // A road as admin passes a closed unit and needs nobody's yes, but the conditions below
      // still hold for it.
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

    // Each unit is tried on its own. With two wishes and one refusal the call still returns true;
    // if both are refused, the first refusal is thrown. A failure of another sort stops everything
    // at once.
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
