/*
 * Brings units into a group as collaborations and changes what a unit may do there and how it
 * shows. The three methods written here begin with requireOwned or requireManagedUnit, which
 * supply the group or the unit's entry that the later steps compare with. A person named as
 * contact must administer the unit, and is passed to addToGroup as well as stored. The methods for
 * taking units out are spread in from removalMethods.
 */
import type { MethodHandlers, UserContext } from '../../context';
import { conflict, invalid, notAllowed, verificationRequired } from '../../lib/errors';
import { isSame } from '../../lib/values';
import type { StoredCollaboration, StoredGroup } from '../../store';
import { addCollaboration, isGroupAdminOf } from '../groups';
import { addToGroup, noteUnitAdded } from '../invites';
import { administers } from '../units';
import { removalMethods } from './removal';
import { requireManagedUnit, requireOwned } from './rights';
import { storableWelcome } from './welcome';

/** An identity check that the unit is about to demand. */
function requireOffered(
  { db, user }: UserContext,
  group: StoredGroup,
  wanted: StoredCollaboration['idVerifications'],
) {
  const { enabledVerifications } = db.organisations.require(group.accountId);
  // At most one check can be demanded, and it must be among those the organisation has enabled; an
  // empty list passes and demands nothing.
  if (wanted.length > 1 || wanted.some((check) => !enabledVerifications.includes(check))) {
    throw invalid('The organisation does not offer this identity check');
  }
  // Otherwise the first to be shut out would be whoever switched it on.
  if (wanted.includes('ID_PORTEN_NO') && !user.verifyByIdPorten) throw notAllowed();
}

export const unitMethods: MethodHandlers = {
  ...removalMethods,

  'v2:groups.addCollab'(context, { groupId, teamId, contact, ...permissions }) {
    const { db } = context;
    const group = requireOwned(context, groupId);
    if (!db.units.get(teamId)?.accountIds.includes(group.accountId)) {
      throw invalid('The unit is not of the group’s organisation');
    }
    if (!administers(db, contact, teamId)) throw invalid('The contact is no admin of the unit');

    // A unit that is in already is what was wanted; the last words on what it may do count.
    const known = db.collaborations.findOne({ groupId, teamId });
    // The row calls the contact contactId, so the argument is renamed here; the remaining
    // arguments are stored under their own names.
    const fields = { contactId: contact, ...permissions };
    if (known) db.collaborations.update(known._id, fields);
    else addCollaboration(context, { groupId, teamId, ...fields });
    // For a new unit known is undefined, so its contact goes through addToGroup as well; sending a
    // known unit again with the same contact skips it.
    if (contact !== known?.contactId) addToGroup(context, { groupId, teamId, userId: contact });
    if (!known) noteUnitAdded(context, { groupId, teamId }, contact);
    return [{ _id: teamId }];
  },

  // Also sent with the value that is stored already.
  'v2:groups.updateCollabPermissions'(context, { groupId, teamId, contact, ...given }) {
    const { db } = context;
    const { group, unit, isOwner } = requireManagedUnit(context, { groupId, teamId });
    const { idVerifications } = given;
    // The contact was split off from given above, so whoever manages the unit without owning the
    // group can still change the contact. Keys that are present but undefined do not count as a
    // change.
    if (!isOwner && Object.values(given).some((value) => value !== undefined)) throw notAllowed();
    // Only a changed list is tested against the organisation. Sending back the stored one passes
    // even if the organisation has stopped offering that check since.
    if (idVerifications && !isSame(idVerifications, unit.idVerifications)) {
      requireOffered(context, group, idVerifications);
    }
    if (contact) {
      if (!administers(db, contact, teamId)) throw invalid('The contact is no admin of the unit');
      addToGroup(context, { groupId, teamId, userId: contact });
      // Asked only after addToGroup, because administering the unit is not enough by itself: the
      // contact must also count as group admin for this entry.
      if (!isGroupAdminOf(db, unit, contact)) throw verificationRequired();
    }
    db.collaborations.update(unit._id, { ...given, contactId: contact });
    return true;
  },

  'v2:groups.updateCollabSettings'(context, { groupId, teamId, ...given }) {
    const { db } = context;
    const { group, unit } = requireManagedUnit(context, { groupId, teamId });
    const { description, access, showMembers, canRequestAsTeamProfile } = given;
    // Sending the stored access again is accepted in a private group; only a different value is a
    // conflict.
    if (group.isPrivate && access !== undefined && access !== unit.access) {
      throw conflict('People come into a private group by invitation only');
    }
    // The fields are picked by name because the welcome arguments in given are not columns of the
    // entry. storableWelcome turns them into one value, and if it throws, none of the other fields
    // are written either.
    db.collaborations.update(unit._id, {
      description,
      access,
      showMembers,
      canRequestAsTeamProfile,
      welcomePost: storableWelcome(given, unit.welcomePost, (userId) =>
        isGroupAdminOf(db, unit, userId),
      ),
    });
    return true;
  },
};
