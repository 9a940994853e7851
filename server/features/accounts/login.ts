/*
 * Logs people in by a phone code, resumes or ends a login, and lets test accounts in without a
 * code. Logins are stored under the hash of their token, so resuming hashes what the client sent
 * and looks that up. requestPhoneVerification comes before verifyPhone, which redeems the code
 * sent under the same 'login' purpose.
 */
import type { MethodHandlers } from '../../context';
import { demoPeople } from '../../demo/demoPeople';
import { noLogin, notFound } from '../../lib/errors';
import { requirePhone } from '../../lib/phone';
import { hashOf } from '../../lib/secrets';
import { redeemCode, sendCode } from './codes';
import { tempUserFor } from './people';
import { logIn, userOfLogin } from './tokens';

export const loginMethods: MethodHandlers = {
  login(context, { resume: token }) {
    const loginId = hashOf(token);
    const user = userOfLogin(context, loginId);
    if (!user) throw noLogin();
    context.caller.switchLogin(loginId);
    return { id: user._id, token, tokenExpires: context.db.logins.require(loginId).expiresAt };
  },

  logout({ db, caller }) {
    if (caller.loginId) db.logins.remove(caller.loginId);
    caller.switchLogin(undefined);
    return null;
  },

  requestPhoneVerification(context, typed, language) {
    const phone = requirePhone(typed, context.user?.phone);
    sendCode(context, 'login', phone, language);
    if (context.db.users.has({ phone })) return { newUser: false };
    // A number without an account keeps its one temporary user, so asking for a second code gives
    // the same tempUserId.
    return { newUser: true, tempUserId: tempUserFor(context, phone)._id };
  },

  verifyPhone(context, typed, code) {
    const phone = requirePhone(typed, context.user?.phone);
    // The code first: without it nobody learns here whether the number has an account.
    redeemCode(context, 'login', phone, code);
    const user = context.db.users.findOne({ phone });
    if (!user) throw notFound('No account with this number');
    return logIn(context, user._id);
  },

  autoLoginTestUser(context, { userId }) {
    const user = context.db.users.get(userId);
    // The check on deletedBy is needed: removePersonalData leaves the test flag as it was, so a
    // deleted test account would otherwise still get in.
    if (!user?.test || user.deletedBy) throw notFound();
    return logIn(context, userId);
  },

  'v2:users.listTesters': ({ db }) =>
    demoPeople.filter(({ _id }) => db.users.get(_id)?.deletedBy === null),
};
