import type { InviteStatus, Paging, Person, TempPerson } from '@protocol';
import { GroupInviteStatus, GroupMemberRoles } from '@protocol/constants';
import type { Context, UserContext } from '../../context';
import { conflict, notFound } from '../../lib/errors';
import { matching } from '../../lib/paging';
import { personWithId } from '../../lib/people';
import { randomId } from '../../lib/secrets';
import { shortCodeFor } from '../../outside/shortLinks';
import type { Store, StoredInvite } from '../../store';
import { phoneFor } from '../accounts';
import { isGroupAdminOf } from '../groups';
import { withdrawNews } from '../notifications';
import { administers } from '../units';

const { NEW_INVITE, ACCEPTED, REJECTED, CAMPAIGN_LINK, DISMISSED, DELETED } = GroupInviteStatus;

/** The app address that opens an invitation or a link. */
export const pathOf = ({ _id, kind }: Pick<StoredInvite, '_id' | 'kind'>) =>
  kind === 'toAdministerUnit' ? `/units/invites/${_id}` : `/invites/${_id}`;

export function addInvite(
  context: Context,
  fields: Pick<StoredInvite, 'kind' | 'invitedBy'> & Partial<StoredInvite>,
) {
  const { kind, _id = randomId() } = fields;
  const isOpenedByAddress = ['toGroup', 'toAdministerUnit', 'link'].includes(kind);
  return context.db.invites.insert({
    _id,
    status: NEW_INVITE,
    role: GroupMemberRoles.MEMBER,
    groupId: null,
    teamId: null,
    groupIds: [],
    userId: null,
    tempUserId: null,
    message: '',
    createdAt: context.now,
    authorizedAt: null,
    authorizedBy: null,
    shortCode: isOpenedByAddress ? shortCodeFor(context, pathOf({ _id, kind })) : null,
    link: null,
    ...fields,
  });
}

/** Gives it its end or its answer; nobody needs to be told of it any more. */
export function settleInvite(
  { db, now }: Context,
  { _id }: StoredInvite,
  status: InviteStatus,
  authorizedBy: string | null = null,
) {
  db.invites.update(_id, { status, authorizedBy, authorizedAt: authorizedBy ? now : null });
  withdrawNews(db, _id);
}

/** Of what has happened; there is nothing to answer. */
export const isNote = ({ kind }: Pick<StoredInvite, 'kind'>) =>
  kind === 'addedToGroup' || kind === 'unitAdded';

interface Where {
  groupId?: string;
  teamId?: string | null;
  userId?: string;
}

/** What can still bring somebody in, links included. */
export const openInvites = (db: Store, where: Where) =>
  [NEW_INVITE, CAMPAIGN_LINK].flatMap((status) => db.invites.find({ ...where, status }));

export function deleteOpenInvites(context: Context, where: Where) {
  for (const invite of openInvites(context.db, where)) settleInvite(context, invite, DELETED);
}

/** Nothing brings somebody back who has left, not even a rejected request, accepted after all. */
export function forgetLeaver(context: Context, who: Where & { userId: string }) {
  deleteOpenInvites(context, who);
  const rejected = { ...who, kind: 'requestToJoin', status: REJECTED } as const;
  for (const invite of context.db.invites.find(rejected)) settleInvite(context, invite, DELETED);
}

/** Whoever was removed comes back by nothing older, through whatever unit and in whatever role. */
export function forgetRemoved(
  context: Context,
  { groupId, userId, isRemoved }: { groupId: string; userId: string; isRemoved: boolean },
) {
  if (!isRemoved) return;
  const { db } = context;
  forgetLeaver(context, { groupId, userId });
  for (const { _id, groupIds } of db.invites.find({ userId, groupIds: groupId })) {
    db.invites.update(_id, { groupIds: groupIds.filter((id) => id !== groupId) });
  }
}

/** Dismissed, expired or deleted. */
export const isOver = ({ status }: StoredInvite) => status >= DISMISSED;

/** Once it is accepted, taking it back would take nobody out. A request's row can always go. */
export function requireRevocable({ kind, status }: StoredInvite) {
  if (status === ACCEPTED && kind !== 'requestToJoin') throw conflict('The person has joined');
}

/** The one place that says what a person may do with an invitation, a request or a link. */
export function rightsOn(db: Store, invite: StoredInvite, userId: string) {
  const { kind, groupId, teamId, invitedBy } = invite;
  const isReceiver = invite.userId === userId;
  const isInvitation = kind === 'toGroup' || kind === 'toAdministerUnit';
  const managesUnit = isInvitation
    ? teamId !== null && administers(db, userId, teamId)
    : groupId !== null && isGroupAdminOf(db, { groupId, teamId }, userId);
  /** May revoke or answer it. */
  const manages = managesUnit || (groupId !== null && db.groupOwners.has({ groupId, userId }));
  return {
    isReceiver,
    manages,
    sees: kind === 'link' || isReceiver || manages || (isInvitation && invitedBy === userId),
  };
}

/** Also one that is over, so that a second tap can succeed. */
export function findInvite({ db, user }: UserContext, id: string, kinds: StoredInvite['kind'][]) {
  const invite = db.invites.get(id);
  if (!invite || !kinds.includes(invite.kind)) throw notFound();
  const { sees, ...rights } = rightsOn(db, invite, user._id);
  if (!sees) throw notFound();
  return { invite, ...rights };
}

/** One that can still be opened. Who has declined an invitation has none any more. */
export function requireInvite(context: UserContext, id: string, kinds: StoredInvite['kind'][]) {
  const found = findInvite(context, id, kinds);
  const { invite, isReceiver } = found;
  const isDeclined = invite.kind !== 'requestToJoin' && invite.status === REJECTED;
  const leadsNowhere = context.db.groups.get(invite.groupId)?.removed;
  if (isOver(invite) || leadsNowhere || (isDeclined && isReceiver)) throw notFound();
  return found;
}

/** For the kinds that always lead into a unit's part of a group. */
export function placeOf({ _id, groupId, teamId }: StoredInvite) {
  if (!groupId || !teamId) throw new Error(`${_id} leads into no unit's part of a group`);
  return { groupId, teamId };
}

/** Whom it is for, or who asks, in the form that rows carry. */
export function receiverOf(
  db: Store,
  { userId, tempUserId }: StoredInvite,
): { user?: Person; tempUser?: TempPerson } {
  if (userId) return { user: personWithId(db, userId) };
  if (!tempUserId) return {};
  const { _id, firstname, lastname, phone } = db.tempUsers.require(tempUserId);
  return { tempUser: { _id, firstname, lastname, phone: { number: phone } } };
}

/** The person's own number for those who may have it; others know the one that the sender typed. */
export function phoneOf(db: Store, viewerId: string, invite: StoredInvite) {
  const account = db.users.get(invite.userId);
  const typed = invite.phone ?? db.tempUsers.get(invite.tempUserId)?.phone;
  return (account && phoneFor(db, viewerId, account)) ?? (typed ? { number: typed } : undefined);
}

/**
 * A filter by what the viewer sees of the invited person: the name, or the number with or without its
 * blanks.
 */
export function isFor({ db, user }: UserContext, keyword: Paging['keyword']) {
  const isNumber = /^[\s\d+()-]+$/.test(keyword ?? '');
  return matching(isNumber ? keyword?.replace(/[\s()-]/g, '') : keyword, (invite: StoredInvite) => {
    const person = db.users.get(invite.userId) ?? db.tempUsers.get(invite.tempUserId);
    const phone = phoneOf(db, user._id, invite);
    return person ? [`${person.firstname} ${person.lastname}`, phone?.number ?? ''] : [];
  });
}
