/*
 * Takes a phone number through sign-up to a logged-in account. Redeeming the code gives a
 * temporary user and a secret token, later calls store the answers on that user, and the last one
 * creates the account from them. The id and the token from the first step must come with the later
 * ones, where requireRegistration compares the token's hash with the stored one. The terms must
 * have been agreed to before the account is made.
 */
import type { Context, MethodHandlers } from '../../context';
import { conflict, notAllowed } from '../../lib/errors';
import { readLocale } from '../../lib/language';
import { requirePhone } from '../../lib/phone';
import { ownPicture } from '../../lib/pictures';
import { hashOf, randomToken } from '../../lib/secrets';
import { redeemCode } from './codes';
import { createAccount, isEmail, requireFreeEmail, tempUserFor } from './people';
import { logIn } from './tokens';

/** The temporary user whose secret this is. */
export function requireRegistration({ db }: Context, userId: string, token: string) {
  const tempUser = db.tempUsers.get(userId);
  // An unknown id leaves tempUser undefined, which matches no hash, so it ends in the same refusal
  // as a wrong token.
  if (tempUser?.tokenHash !== hashOf(token)) throw notAllowed('No such registration');
  return tempUser;
}

export const registrationMethods: MethodHandlers = {
  verifyPhoneNewUser(context, typed, code) {
    const phone = requirePhone(typed, context.user?.phone);
    redeemCode(context, 'login', phone, code);
    // Asked only after the code is redeemed, so that nobody learns whether a number has an account
    // without holding its code.
    if (context.db.users.has({ phone })) throw conflict('The number has an account');
    const token = randomToken();
    const userId = tempUserFor(context, phone)._id;
    // Only the hash is stored; the token itself leaves in the answer and can't be read back later.
    // A hash already on this temporary user is replaced, and the token it came from stops working.
    context.db.tempUsers.update(userId, { tokenHash: hashOf(token) });
    return { userId, token };
  },

  'tempUser.update'(context, userId, token, { email, locale, agreed, ...fields }) {
    const { db, now } = context;
    requireRegistration(context, userId, token);
    // The spread must come first: the avatar that ownPicture returns then replaces the raw one
    // from the client. The address is checked against other people's, with this user's own id
    // passed along.
    db.tempUsers.update(userId, {
      ...fields,
      avatar: ownPicture(context, fields.avatar),
      email: email === undefined ? undefined : requireFreeEmail(db, email, userId),
      locale: locale === undefined ? undefined : readLocale(locale),
      agreedToTermsAt: agreed ? now : undefined,
    });
    return true;
  },

  validateEmail: (_context, address) => ({ isValid: isEmail(address) }),

  loginNewUserWithToken(context, userId, token) {
    const { db, caller, user } = context;
    // The account keeps the temporary user's id, so a double tap finds the work done.
    if (user?._id === userId && user.registeredWith === hashOf(token)) {
      // The app keeps only the second login; the first would outlive the logout.
      if (caller.loginId) db.logins.remove(caller.loginId);
      return logIn(context, userId);
    }
    // The hash and the creation time are taken out so that they don't travel on among the answers.
    // The hash goes to the account as registeredWith, which is what the branch above compares when
    // the call is repeated.
    const { tokenHash, createdAt, ...answers } = requireRegistration(context, userId, token);
    if (!answers.agreedToTermsAt) throw notAllowed('The terms were not agreed to');
    // Somebody else may have taken the address since it was typed.
    requireFreeEmail(db, answers.email ?? '', userId);
    createAccount(context, { ...answers, registeredWith: tokenHash });
    return logIn(context, userId);
  },
};
