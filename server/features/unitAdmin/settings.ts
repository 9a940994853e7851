/*
 * Creates units and edits their names, pictures, privacy and terms. Every edit of an existing unit
 * passes requireAdministered first, while founding one asks instead for a place in the
 * organisation. Fields left undefined stay as they are in the store, so the methods can pass on
 * partial changes, and null clears a picture.
 */
import type { MethodArgs, UploadedImage } from '@protocol';
import type { MethodHandlers, UserContext } from '../../context';
import { isDoubleTap } from '../../lib/doubleTap';
import { notAllowed } from '../../lib/errors';
import { makeOnce } from '../../lib/makeOnce';
import { withoutScripts } from '../../lib/markup';
import { ownPicture } from '../../lib/pictures';
import { randomId } from '../../lib/secrets';
import { createUnit, enterUnit, organisationsOf } from '../units';
import { requireAdministered } from './rights';

type Edited = MethodArgs<'admin.teams.update'>[1]['avatar'];

/** The picture to store: null for none, nothing for no change. */
function storablePicture(context: UserContext, edited: Edited): UploadedImage | null | undefined {
  if (edited === null) return null;
  if (edited === undefined || typeof edited === 'string') return undefined;
  if ('uri' in edited) return edited.uri === null ? null : undefined;
  return ownPicture(context, edited);
}

export const settingsMethods: MethodHandlers = {
  'v2:teams.create'(context, given) {
    const { db, user } = context;
    const { name, description } = given;
    // Falls back to the user's first organisation if none is given. A user without any is refused,
    // as is one who names an organisation not his own.
    function chosenOrganisation() {
      const own = organisationsOf(db, user._id);
      const chosen = given.accountId ?? own[0];
      if (!chosen || !own.includes(chosen)) throw notAllowed();
      return chosen;
    }
    return makeOnce(context, db.units, given, {
      make(teamId) {
        const accountIds = [chosenOrganisation()];
        // The unit is made before its founder enters as admin, so it starts out with one.
        createUnit(context, { _id: teamId, name, description, accountIds });
        enterUnit(context, { teamId, userId: user._id }, { asAdmin: true });
      },
      change(teamId, { accountId, ...changes }) {
        requireAdministered(context, teamId);
        // accountId is kept out of the other changes, because the unit stores a list of
        // organisations, and the choice is checked again here.
        const accountIds = accountId === undefined ? undefined : [chosenOrganisation()];
        db.units.update(teamId, { ...changes, accountIds });
      },
    });
  },

  'admin.teams.update'(context, teamId, { name, description, avatar, coverImage }) {
    requireAdministered(context, teamId);
    context.db.units.update(teamId, {
      name,
      description,
      avatar: storablePicture(context, avatar),
      coverImage: storablePicture(context, coverImage),
    });
    return true;
  },

  'team.updateTeam'(context, teamId, _ignored, { avatar, hideMembersList }) {
    requireAdministered(context, teamId);
    // The app sends a number: 1 hides the list, any other number shows it, and a missing value
    // leaves it alone.
    context.db.units.update(teamId, {
      avatar: storablePicture(context, avatar),
      hideMembersList: hideMembersList === undefined ? undefined : hideMembersList === 1,
    });
    return true;
  },

  'team.coordinatorDetails': () => null,

  // A new version has everybody asked again, but for the admin who wrote it.
  'team.updateAgreement'(context, { teamId, customAgreement, customAgreementRequired = true }) {
    const { db, now, user } = context;
    const { terms } = requireAdministered(context, teamId);
    const text = withoutScripts(customAgreement);
    // Compares the cleaned text, which is what was stored. Without this a double tap would make a
    // second version and ask everybody twice.
    const isSecondTap = terms?.text === text && isDoubleTap(terms.changedAt, now);
    if (isSecondTap) return true;
    const changed = {
      text,
      required: customAgreementRequired,
      version: randomId(),
      changedAt: now,
    };
    // An empty text removes the terms altogether.
    db.units.update(teamId, { terms: text ? changed : null });
    enterUnit(context, { teamId, userId: user._id }, { acceptsTerms: true });
    return true;
  },
};
