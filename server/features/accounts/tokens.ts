/*
 * Creates logins and finds the user behind one. A login is stored under the hash of its token, so
 * the plain token exists only in the answer to the client.
 */
import type { LoginResult } from '@protocol';
import type { Caller, Context } from '../../context';
import { DAY, later } from '../../lib/clock';
import { hashOf, randomToken } from '../../lib/secrets';

const LOGIN_LIFE = 90 * DAY;

export function userOfLogin({ db, now }: Context, loginId: string | undefined) {
  const login = db.logins.get(loginId);
  // A login that expires exactly now is already over.
  if (!login || login.expiresAt.getTime() <= now.getTime()) return undefined;
  const user = db.users.get(login.userId);
  // An account marked as deleted counts as no user, even with a running login.
  return user?.deletedBy ? undefined : user;
}

/** The end of every login method: a new token, and the connection is this person's. */
export function logIn(
  { db, now, caller }: Context & { caller: Caller },
  userId: string,
): LoginResult {
  // Clears out this person's expired logins only; running ones stay, so other devices remain
  // logged in.
  for (const old of db.logins.find({ userId })) if (old.expiresAt <= now) db.logins.remove(old._id);
  const token = randomToken();
  const login = db.logins.insert({ _id: hashOf(token), userId, expiresAt: later(now, LOGIN_LIFE) });
  caller.switchLogin(login._id);
  return { id: userId, token, tokenExpires: login.expiresAt };
}
