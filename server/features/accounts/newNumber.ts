// An account from an identity provider has no phone number yet. Its holder proves one; when that
// is the number of an older account, the two can become one.
import type { NumberTakenDetails } from '@protocol';
import type { MethodHandlers, UserContext } from '../../context';
import { later, MINUTE } from '../../lib/clock';
import { conflict, notAllowed } from '../../lib/errors';
import { personOf } from '../../lib/people';
import { requirePhone } from '../../lib/phone';
import { hashOf, randomToken } from '../../lib/secrets';
import type { StoredUser } from '../../store';
import { redeemCode, sendCode } from './codes';
import { deleteAccount } from './deletion';
import { claimNumber } from './people';
import { markVerified } from './providers';
import { logIn } from './tokens';

/**
 * How long both a proven number and an offer to merge hold.
 */
const PROOF_LIFE = 10 * MINUTE;

function requireNoNumber(user: StoredUser) {
  if (user.phone) throw notAllowed('The account has a number');
}

/**
 * Returns the refusal for the caller to throw. The client gets the plain token inside it, while
 * the store keeps the hash, tied to both accounts.
 */
function offerMerge({ db, now, user }: UserContext, holder: StoredUser) {
  const token = randomToken();
  // Throwing the refusal undoes what the method has written, so the offer is inserted after that;
  // a plain insert here would be lost with the rest.
  db.afterRollback(() =>
    db.mergeTokens.insert({
      _id: hashOf(token),
      fromUserId: user._id,
      toUserId: holder._id,
      expiresAt: later(now, PROOF_LIFE),
    }),
  );
  const details: NumberTakenDetails = {
    existingUser: { ...personOf(holder), mergeExternalToken: token },
  };
  return conflict('The number belongs to another account', { details });
}

export const newNumberMethods: MethodHandlers = {
  verifyPhoneNumber(context, { phone, locale }) {
    requireNoNumber(context.user);
    sendCode(context, 'login', requirePhone(phone), locale);
    return { sent: true };
  },

  verifyPhoneCode(context, { phone: typed, code }) {
    const { db, now, user } = context;
    requireNoNumber(user);
    const phone = requirePhone(typed);
    redeemCode(context, 'login', phone, code);
    // Stored under the user's id, so a newly proven number replaces the one before. The account
    // itself gets the number in v2:users.updatePhone.
    db.provenNumbers.put({ _id: user._id, phone, at: now });
    return { verified: true };
  },

  'v2:users.updatePhone'(context, { phone: typed }) {
    const { db, now, user } = context;
    const phone = requirePhone(typed, user.phone);
    if (user.phone === phone) return true;
    const proof = db.provenNumbers.get(user._id);
    // The proof must be for this very number and less than ten minutes old: one from 12:00 still
    // counts at 12:09 and no longer at 12:10. With no proof at all, the first comparison already
    // refuses.
    if (proof?.phone !== phone || later(proof.at, PROOF_LIFE) <= now) {
      throw notAllowed('The number was not proven');
    }
    const holder = db.users.findOne({ phone });
    if (holder) throw offerMerge(context, holder);
    db.users.update(user._id, { phone });
    // A proof serves for one change.
    db.provenNumbers.remove(user._id);
    claimNumber(context, phone, user._id);
    return true;
  },

  'v2:users.mergeExternalWith'(context, { targetUserId, token }) {
    const { db, now, user } = context;
    const offer = db.mergeTokens.get(hashOf(token));
    const target = db.users.get(targetUserId);
    // The token alone is not enough: the offer must run from the caller to exactly this target.
    const isOffered =
      offer?.fromUserId === user._id && offer.toUserId === targetUserId && offer.expiresAt > now;
    if (!isOffered || !target || target.deletedBy) throw notAllowed('No such offer');
    // Asked again because the account may have got a number since the offer was made.
    requireNoNumber(user);

    // Identities move before the account goes, because removePersonalData deletes those still
    // listed under a user, and the provider login would then no longer lead to the older account.
    for (const identity of db.identities.find({ userId: user._id })) {
      db.identities.update(identity._id, { userId: targetUserId });
      markVerified(context, targetUserId, identity.provider);
    }
    deleteAccount(context, user._id);
    return logIn(context, targetUserId);
  },
};
