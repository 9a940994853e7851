/*
 * Handles what people do with an invitation to a group, from opening it to answering or revoking
 * it. A handler loads the invitation with the kinds it takes, then checks whether the caller is
 * its receiver or manages it, and looks at the status before it writes. Accepting ends in
 * ownership, in membership or, for some links, in a request that somebody else has to approve.
 */
import { GroupInviteStatus, GroupMemberRoles } from '@protocol/constants';
import type { MethodHandlers, UserContext } from '../../context';
import { conflict, notAllowed, notFound } from '../../lib/errors';
import type { StoredInvite } from '../../store';
import { addOwner, enterGroup, managerIdsOf, wasRemoved } from '../groups';
import { notify } from '../notifications';
import { administers } from '../units';
import { inviteDetails } from './details';
import { askToJoin, requireConditions } from './joining';
import { greetingNews } from './news';
import {
  findInvite,
  isOver,
  placeOf,
  requireInvite,
  requireRevocable,
  settleInvite,
} from './record';
import { deliver } from './sending';

const { NEW_INVITE, ACCEPTED, REJECTED, DELETED } = GroupInviteStatus;

/** Is in the group already in the way that the invitation offers. */
function hasJoined({ db, user }: UserContext, invite: StoredInvite) {
  // A person can be in one group through several units, so a membership counts only for the unit
  // of the invitation: being in by T1 does not answer an invitation for T3. Ownership is looked up
  // by group and person alone.
  const { groupId, role, teamId } = invite;
  const person = { groupId: groupId ?? '', userId: user._id };
  return role === GroupMemberRoles.OWNER
    ? db.groupOwners.has(person)
    : db.groupMemberships.has({ ...person, teamId: teamId ?? '' });
}

/** What somebody writes on joining is for those who look after that part of the group. */
function passOn(context: UserContext, { groupId, teamId }: StoredInvite, words: string) {
  // Without words nobody is notified from here.
  if (!words || !groupId) return;
  const { db, user } = context;
  const readers = managerIdsOf(db, { groupId, teamId: teamId ?? '' });
  notify(context, readers, greetingNews(db, groupId, user._id, words));
}

export const answerMethods: MethodHandlers = {
  'v2:groups.inviteDetails': inviteDetails,

  // Entering the group settles the invitation too.
  'v2:groups.acceptInvite'(context, { inviteId, agreedToTeamTerms, message }) {
    const { db, user } = context;
    const { invite, isReceiver } = requireInvite(context, inviteId, ['toGroup', 'link']);
    const { groupId, kind, role, status, link } = invite;
    // A link is addressed to nobody, so whoever can open it may accept.
    if (kind !== 'link' && !isReceiver) throw notAllowed();
    const userId = user._id;
    // A message sent although the link hides the field is dropped, not refused. An invitation
    // without link data keeps its message.
    const words = (!link?.hideInviteeMessage && message) || '';
    // Has to come before the ACCEPTED check: a member who repeats the call gets the same answer
    // again, while somebody who has left gets a 404.
    if (hasJoined(context, invite)) {
      // It came to a number that the person has taken over since.
      if (status === NEW_INVITE) settleInvite(context, invite, ACCEPTED, userId);
      return { joined: true };
    }
    // Who has left the group needs a new one.
    if (status === ACCEPTED) throw notFound();

    // Ownership is settled before the unit's terms and checks are asked for.
    if (role === GroupMemberRoles.OWNER && groupId) {
      addOwner(context, { groupId, userId });
      passOn(context, invite, words);
      return { joined: true };
    }
    const place = placeOf(invite);
    const unit = db.collaborations.findOne(place);
    // The unit is no part of the group, so there is no place to enter.
    if (!unit) throw notFound();
    // Stands before the approval branch, so that even a request to join needs these conditions
    // met.
    requireConditions(context, unit, agreedToTeamTerms);
    // A unit's own admin needs nobody's word, as without a link. Who was removed always does.
    const needsApproval = link?.requiresApproval && !administers(db, userId, place.teamId);
    // An earlier removal matters only for a link; an invitation addressed to the person lets them
    // in directly.
    if (needsApproval || (link && wasRemoved(db, place, userId))) {
      askToJoin(context, place, words);
      return { joined: false };
    }
    enterGroup(context, { ...place, userId }, { acceptsTerms: Boolean(agreedToTeamTerms) });
    passOn(context, invite, words);
    return { joined: true };
  },

  'v2:groups.declineInvite'(context, { inviteId }) {
    const { invite, isReceiver } = findInvite(context, inviteId, ['toGroup', 'link']);
    // The state decides step by step: one that is over is not found, an accepted one is a
    // conflict, and a rejected one returns true without a second write.
    if (isOver(invite)) throw notFound();
    // Everybody who opens a link sees the button.
    if (invite.kind === 'link') return true;
    if (!isReceiver) throw notAllowed();
    if (invite.status === ACCEPTED) throw conflict('The invitation is accepted');
    if (invite.status === NEW_INVITE) settleInvite(context, invite, REJECTED, context.user._id);
    return true;
  },

  'v2:groups.notifyInvite'(context, { inviteId }) {
    const { invite, manages } = requireInvite(context, inviteId, ['toGroup', 'toAdministerUnit']);
    if (!manages) throw notAllowed();
    if (invite.status !== NEW_INVITE) throw conflict('The invitation is answered');
    deliver(context, invite);
    return true;
  },

  'v2:groups.deleteInvite'(context, { inviteId }) {
    const { invite, isReceiver, manages } = findInvite(context, inviteId, [
      'toGroup',
      'requestToJoin',
      'link',
    ]);
    // Who asked to join is the receiver of that request and may withdraw it. The receiver of an
    // invitation has to decline it instead.
    if (!manages && !(isReceiver && invite.kind === 'requestToJoin')) throw notAllowed();
    requireRevocable(invite);
    // One that is over already keeps its status, and the call still returns true.
    if (!isOver(invite)) settleInvite(context, invite, DELETED);
    return true;
  },
};
