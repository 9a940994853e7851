import { ErrorCode, pushSwitches } from '@protocol/constants';
import { announce, type Context } from '../../context';
import { invalid, Refusal } from '../../lib/errors';
import type { PersonalData, Store, StoredTempUser, StoredUser } from '../../store';
import { forgetPicture } from './forgetPicture';

const nothingKnown: PersonalData = {
  firstname: '',
  lastname: '',
  avatar: null,
  locale: null,
  email: null,
  location: null,
  agreedToTermsAt: null,
  enableTracking: null,
};

export function createAccount(context: Context, fields: Partial<StoredUser>) {
  const { db, now } = context;
  const user = db.users.insert({
    ...nothingKnown,
    createdAt: now,
    phone: null,
    bio: '',
    requireNewName: false,
    verifyByIdPorten: null,
    verifyByEntra: null,
    test: false,
    beta: false,
    wishedToLeaveAt: null,
    deletedBy: null,
    ...fields,
  });
  // The app never clears its switches: on a phone that somebody else has used, only these do.
  for (const key of pushSwitches) {
    db.userSettings.insert({ userId: user._id, key, groupId: null, value: true });
  }
  db.badgeDates.insert({ _id: user._id, notificationsVisitedAt: now });
  if (user.phone) claimNumber(context, user.phone, user._id);
  return user;
}

/** Ends the number's temporary user; what waited for it passes to the account. */
export function claimNumber(context: Context, phone: string, userId: string) {
  const tempUser = context.db.tempUsers.findOne({ phone });
  if (!tempUser) return;
  announce(context, 'numberClaimed', { tempUserId: tempUser._id, userId });
  context.db.tempUsers.remove(tempUser._id);
}

/** The one temporary user of a number without an account; `fields` count only for a new one. */
export function tempUserFor({ db, now }: Context, phone: string, fields?: Partial<StoredTempUser>) {
  return (
    db.tempUsers.findOne({ phone }) ??
    db.tempUsers.insert({ ...nothingKnown, createdAt: now, tokenHash: null, ...fields, phone })
  );
}

export const isEmail = (address: string) =>
  /^[^\s@<>(),;:"]+@([\p{L}\d]+(-+[\p{L}\d]+)*\.)+\p{L}{2,}$/u.test(address.trim());

/** The address as it is stored, if it is free for this person. Blank means none. */
export function requireFreeEmail(db: Store, address: string, userId: string) {
  const email = address.trim().toLowerCase();
  if (!email) return null;
  if (!isEmail(email)) throw new Refusal(ErrorCode.INVALID_EMAIL, 'The address is not valid');
  if (db.users.find({ email }).some((holder) => holder._id !== userId)) {
    throw invalid('The address belongs to another account');
  }
  return email;
}

/** Leaves a tombstone, since other records may point at the person, and nothing to log in with. */
export function removePersonalData(context: Context, userId: string) {
  const { db } = context;
  const { avatar } = db.users.require(userId);
  db.users.update(userId, {
    ...nothingKnown,
    phone: null,
    bio: '',
    verifyByIdPorten: null,
    verifyByEntra: null,
    deletedBy: userId,
    registeredWith: null,
  });
  for (const table of [db.logins, db.identities, db.userSettings, db.pushRegistrations]) {
    table.removeAll({ userId });
  }
  for (const table of [db.presence, db.provenNumbers, db.badgeDates]) table.remove(userId);
  db.mergeTokens.removeAll({ fromUserId: userId });
  if (avatar) forgetPicture(context, avatar);
}
