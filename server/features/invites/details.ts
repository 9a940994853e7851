/*
 * Builds the record that one viewer gets of an invitation, from the invitation itself, its group,
 * its unit and the viewer's own standing. A common part comes first; a link then adds its
 * settings, its short address and whether this person has asked already, while for other kinds a
 * manager gets the contact fields. Cover and greeting name are worked out at each read, so they
 * follow changes in the unit, the group and its managers.
 */
import type { GroupInviteRecord } from '@protocol';
import { GroupInviteStatus } from '@protocol/constants';
import type { UserContext } from '../../context';
import { personWithId } from '../../lib/people';
import { shortLinkOf } from '../../outside/shortLinks';
import type { Store, StoredInvite } from '../../store';
import { maySeeContactData } from '../accounts';
import {
  lacksCheck,
  managerIdsOf,
  organisationOf,
  shortGroup,
  successorOf,
  unitRightsIn,
} from '../groups';
import { owesTerms, shortUnit } from '../units';
import { phoneOf, placeOf, receiverOf, requireInvite } from './record';

/** A link may show its unit's cover instead of the group's. */
export function coverOf(db: Store, { groupId, teamId, link }: StoredInvite) {
  // A unit without a cover falls back to the group's, and a group without one gives null.
  const ofUnit = link?.imageRef === 'UNITS_COVER_IMAGE' ? db.units.get(teamId)?.coverImage : null;
  return ofUnit ?? db.groups.get(groupId)?.coverImage ?? null;
}

/** A link stays when whoever made it has gone; then it greets in the name of who looks after it now. */
function greeterOf(db: Store, invite: StoredInvite) {
  const { kind, invitedBy } = invite;
  // An invitation that is no link keeps its sender's name, whatever became of their role. A link
  // does too when no successor is found, so there is still a name to show.
  if (kind !== 'link' || managerIdsOf(db, placeOf(invite)).includes(invitedBy)) return invitedBy;
  return successorOf(db, placeOf(invite), invitedBy) ?? invitedBy;
}

/** Only for those who may answer or revoke it. */
function contactFields(
  { db, user: viewer }: UserContext,
  invite: StoredInvite,
): Partial<GroupInviteRecord> {
  const { userId, teamId, createdAt, authorizedAt, authorizedBy } = invite;
  const { user, tempUser } = receiverOf(db, invite);
  // Somebody invited by number may have no account, and userId is null then. The null check comes
  // first, so neither the contact rights nor the user record is asked for without an id.
  const seesMore = userId !== null && maySeeContactData(db, viewer._id, userId);
  const email = seesMore ? db.users.require(userId).email : null;
  // Fields that are optional in the record turn null into undefined, which leaves them out of the
  // JSON.
  return {
    user: user && {
      ...user,
      phone: phoneOf(db, viewer._id, invite) ?? null,
      emails: email ? [{ address: email }] : [],
    },
    tempUser,
    isTempUser: tempUser && true,
    unitId: teamId ?? undefined,
    createdAt,
    authorizedAt: authorizedAt ?? undefined,
    authorizedBy: authorizedBy ? personWithId(db, authorizedBy) : undefined,
  };
}

/** What people see before they are in the group, so there is little of the group in it. */
export function inviteDetails(context: UserContext, { inviteId }: { inviteId: string }) {
  const { db, settings, user } = context;
  // Decides whether the viewer gets anything at all; `manages` then decides how much.
  const { invite, manages } = requireInvite(context, inviteId, [
    'toGroup',
    'requestToJoin',
    'link',
  ]);
  const { _id, kind, status, message, teamId, link, shortCode } = invite;
  const group = db.groups.require(invite.groupId ?? '');
  const unit = db.units.get(teamId);
  // Used twice: for the list of units in the group, and to find the invitation's own unit for
  // unitRightsIn, which gets undefined when that unit is not among them.
  const units = db.collaborations.find({ groupId: group._id });

  const details: GroupInviteRecord = {
    _id,
    status,
    role: invite.role,
    message,
    invitedBy: personWithId(db, greeterOf(db, invite)),
    isInviteToJoin: kind === 'toGroup',
    group: {
      ...shortGroup(group),
      featureNoticesEnabled: true,
      featureEventsEnabled: group.enabledFeatures.includes('EVENTS'),
      featureRequestsEnabled: group.enabledFeatures.includes('TASK_SHARING'),
      sharedWithGroups: units.map((each) => ({
        teamId: each.teamId,
        access: each.access,
        canCreateNotices: each.canCreateNotices,
        canCreateEvents: each.canCreateEvents,
        verifyByIdPortenRequired: lacksCheck(user, each, 'ID_PORTEN_NO'),
        verifyByEntraRequired: lacksCheck(user, each, 'ENTRA_ID_PER_ACCOUNT'),
      })),
    },
    team: unit && {
      ...shortUnit(unit),
      coverImage: unit.coverImage,
      customAgreementRequired: owesTerms(db, unit, user._id),
    },
    account: organisationOf(db, group),
    coverImage: coverOf(db, invite),
    ...unitRightsIn(
      group,
      units.find((each) => each.teamId === teamId),
    ),
  };
  if (link) {
    const shortUrl = shortLinkOf(settings, shortCode ?? '');
    const asked = { kind: 'requestToJoin', groupId: group._id, teamId, userId: user._id } as const;
    // Only an open request for the same group, unit and person counts, so one made for T1 says
    // nothing about a link for T3. A link without approval gives false without a lookup.
    const hasRequestedToJoin =
      link.requiresApproval && db.invites.has({ ...asked, status: GroupInviteStatus.NEW_INVITE });
    // Later fields win: the link's own replace those of the same name in details, and the last
    // three stand above both.
    return { ...details, ...link, shortUrl, canEdit: manages, hasRequestedToJoin };
  }
  // A receiver who does not manage the invitation gets the common part alone.
  return manages ? { ...details, ...contactFields(context, invite) } : details;
}
