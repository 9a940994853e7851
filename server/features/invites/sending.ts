import type { InvitingOutcome, PersonByPhone } from '@protocol';
import { GroupInviteStatus, GroupMemberRoles } from '@protocol/constants';
import type { UserContext } from '../../context';
import { isDoubleTap } from '../../lib/doubleTap';
import { readLocale, type Translated } from '../../lib/language';
import { nameIn } from '../../lib/people';
import { requirePhone } from '../../lib/phone';
import { shortLinkOf } from '../../outside/shortLinks';
import type { StoredInvite } from '../../store';
import { hasBlocked, tempUserFor, withinReachOf } from '../accounts';
import { enterGroup, lacksAnyCheck } from '../groups';
import { notify, sendSms } from '../notifications';
import { inviteNews } from './news';
import { addInvite } from './record';

const sms: Translated<(name: string, place: string) => string> = {
  en: (name, place) => `${name} invited you to ${place}`,
  nb: (name, place) => `${name} inviterte deg til ${place}`,
  sv: (name, place) => `${name} bjöd in dig till ${place}`,
  da: (name, place) => `${name} inviterede dig til ${place}`,
  de: (name, place) => `${name} hat Sie zu ${place} eingeladen`,
};

/** Tells the invited person by SMS, and in the inbox when they have an account. */
export function deliver(context: UserContext, invite: StoredInvite) {
  const { db, settings, user } = context;
  const { userId, tempUserId, invitedBy, shortCode } = invite;
  // Also somebody else's invitation, which the caller sends again.
  // To whoever has been blocked it looks as if it had been sent.
  if (userId && hasBlocked(db, userId, user._id)) return;
  const news = inviteNews(db, invite);
  if (userId) notify(context, [userId], news);

  const receiver = db.users.get(userId) ?? db.tempUsers.get(tempUserId);
  if (!receiver?.phone || !shortCode) return;
  const inviter = db.users.require(invitedBy);
  const locale = readLocale(receiver.locale ?? inviter.locale);
  const text = sms[locale](nameIn(locale, inviter), news.title ?? '');
  sendSms(context, invitedBy, receiver.phone, `${text}: ${shortLinkOf(settings, shortCode)}`);
}

type Receiver = Pick<StoredInvite, 'userId' | 'tempUserId' | 'phone'>;

/** Whom the numbers stand for; one that cannot be read refuses them all. */
export function receiversOf(context: UserContext, people: PersonByPhone[]): Receiver[] {
  const { db, user } = context;
  const byPhone = new Map(
    people.map((person) => [requirePhone(person.selectedValue ?? '', user.phone), person]),
  );
  return Array.from(byPhone, ([phone, { firstname, lastname }]) => {
    const account = db.users.findOne({ phone });
    if (account) return { userId: account._id, tempUserId: null, phone };
    const names = { firstname: firstname ?? '', lastname: lastname ?? '' };
    return { userId: null, tempUserId: tempUserFor(context, phone, names)._id, phone };
  });
}

type Invitation = Pick<StoredInvite, 'kind' | 'role' | 'groupId' | 'teamId'> &
  Partial<Receiver & Pick<StoredInvite, 'groupIds'>>;

type Step = 'invited' | 'added';

/** Undefined steps are people for whom there was nothing to do. */
export const outcomeOf = (steps: readonly (Step | undefined)[]): InvitingOutcome => ({
  invited: steps.includes('invited'),
  added: steps.includes('added'),
});

/** The same invitation again renews the open one. */
export function sendInvite(context: UserContext, fields: Invitation, text?: string | null): Step {
  const { db, now, user } = context;
  const { kind, role, groupId, teamId, userId = null, tempUserId = null } = fields;
  // To whoever has been blocked it looks as if it had been sent.
  if (userId && hasBlocked(db, userId, user._id)) return 'invited';
  const message = text ?? '';
  const same = { kind, role, groupId, teamId, userId, tempUserId };
  const open = db.invites.findOne({ ...same, status: GroupInviteStatus.NEW_INVITE });
  if (open && open.message === message && isDoubleTap(open.createdAt, now)) return 'invited';

  const news = { ...fields, message, invitedBy: user._id, createdAt: now };
  deliver(context, open ? db.invites.update(open._id, news) : addInvite(context, news));
  return 'invited';
}

/** Puts somebody into a group at once, or invites them where the unit's identity check is missing. */
export function addToGroup(
  context: UserContext,
  place: { groupId: string; teamId: string; userId: string },
  text?: string | null,
): Step | undefined {
  const { db, user } = context;
  const { groupId, teamId, userId } = place;
  const unit = db.collaborations.findOne({ groupId, teamId });
  if (!unit || db.groupMemberships.has(place)) return undefined;
  if (lacksAnyCheck(db.users.require(userId), unit)) {
    return sendInvite(context, { ...place, kind: 'toGroup', role: GroupMemberRoles.MEMBER }, text);
  }
  if (hasBlocked(db, userId, user._id)) return 'added';
  enterGroup(context, place);
  if (userId === user._id) return 'added';
  const note = addInvite(context, {
    ...place,
    kind: 'addedToGroup',
    invitedBy: user._id,
    message: text ?? '',
  });
  notify(context, [userId], inviteNews(db, note));
  return 'added';
}

/** Tells a unit's admins that it is in a group now, where they may join as group admins. */
export function noteUnitAdded(
  context: UserContext,
  place: { groupId: string; teamId: string },
  contactId: string,
) {
  const { db, user } = context;
  const admins = db.unitMemberships.find({ teamId: place.teamId, isAdmin: true });
  const adminIds = admins.map(({ userId }) => userId);
  for (const userId of withinReachOf(db, user._id, adminIds)) {
    if (userId === user._id || userId === contactId) continue;
    const note = addInvite(context, { ...place, userId, kind: 'unitAdded', invitedBy: user._id });
    notify(context, [userId], inviteNews(db, note));
  }
}
