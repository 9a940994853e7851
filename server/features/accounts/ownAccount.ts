/*
 * Stores what people change about their own account. The methods write to the caller's user
 * record, or to presence for updateIdle, and answer true; the new values reach the client through
 * the documents built in ownDocuments.ts.
 */
import type { MethodHandlers } from '../../context';
import { notAllowed } from '../../lib/errors';
import { readLocale } from '../../lib/language';
import { ownPicture } from '../../lib/pictures';
import { requireFreeEmail } from './people';

export const ownAccountMethods: MethodHandlers = {
  'user.settings'({ db, now, user }, { email, bio, agreeToTerms, ...fields }, userId) {
    if (userId && userId !== user._id) throw notAllowed();
    const { firstname = user.firstname, lastname = user.lastname } = fields;
    // A field left undefined keeps its stored value, whereas null or a blank address clears it. So
    // agreeToTerms: false does not withdraw an earlier consent, and requireNewName, once false,
    // never comes back here.
    db.users.update(user._id, {
      ...fields,
      bio: bio === null ? '' : bio,
      email: email === undefined ? undefined : requireFreeEmail(db, email, user._id),
      agreedToTermsAt: agreeToTerms ? now : undefined,
      requireNewName: user.requireNewName && !(firstname.trim() && lastname.trim()),
    });
    return true;
  },

  'user.updateAvatar'(context, avatar) {
    context.db.users.update(context.user._id, { avatar: ownPicture(context, avatar) });
    return true;
  },

  'user.setLocale'({ db, user }, language) {
    db.users.update(user._id, { locale: readLocale(language) });
    return true;
  },

  'user.updateIdle'({ db, now, user }, { online }) {
    // Callers without a login are answered too, but leave no trace.
    if (user) db.presence.put({ _id: user._id, online, lastSeenAt: now });
    return true;
  },

  'v2:users.tracking'({ db, user }, { optIn }) {
    db.users.update(user._id, { enableTracking: optIn });
    return true;
  },

  'v2:users.leave'({ db, now, user }) {
    // Asking again keeps the date of the first wish.
    db.users.update(user._id, { wishedToLeaveAt: user.wishedToLeaveAt ?? now });
    return true;
  },
};
