/*
 * Builds what a client is shown of a unit, and decides who may see its members and who still owes
 * its terms. The short form grows into a row with a head count, and the row into the full record
 * with flags for one person. The flags are worked out from the store at each call, so the same
 * unit gives different records to different people.
 */
import type { UnitRecord, UnitRow } from '@protocol';
import { GroupInviteStatus } from '@protocol/constants';
import type { Store, StoredUnit } from '../../store';
import { administers, shortUnit } from './membership';

/**
 * The count is taken from the membership rows each time, so entering or leaving needs no counter
 * to be kept in step.
 */
export const unitRow = (db: Store, unit: StoredUnit): UnitRow => ({
  ...shortUnit(unit),
  facesCount: db.unitMemberships.find({ teamId: unit._id }).length,
});

/** The unit demands terms, and the person has not accepted their present version. */
export const owesTerms = (db: Store, { _id: teamId, terms }: StoredUnit, userId: string) =>
  Boolean(
    terms?.required &&
    !db.unitMemberships.has({ userId, teamId, acceptedAgreementVersion: terms.version }),
  );

/** Its admins always, its members unless the list is hidden from them. */
export const seesMembersOf = (
  db: Store,
  { _id: teamId, hideMembersList }: StoredUnit,
  userId: string,
) =>
  administers(db, userId, teamId) ||
  (!hideMembersList && db.unitMemberships.has({ teamId, userId }));

/**
 * An empty list gives false. Rows of other kinds fit as long as they carry a groupId, as the
 * collaborations below do.
 */
export const ownsAGroup = (db: Store, userId: string, groups: readonly { groupId: string }[]) =>
  groups.some(({ groupId }) => db.groupOwners.has({ groupId, userId }));

/** The unit's own people who see its list, and the owners of its groups. */
export const listsMembersOf = (db: Store, unit: StoredUnit, userId: string) =>
  seesMembersOf(db, unit, userId) ||
  ownsAGroup(db, userId, db.collaborations.find({ teamId: unit._id }));

export function unitRecord(db: Store, unit: StoredUnit, userId: string): UnitRecord {
  const teamId = unit._id;
  const canEdit = administers(db, userId, teamId);
  // More admins are suggested to a sole admin while no invitation to administer the unit is new.
  // With a second admin the count is 2 and the flag falls. Missing terms become an empty text that
  // is not required.
  return {
    ...unitRow(db, unit),
    description: unit.description,
    coverImage: unit.coverImage,
    accounts: unit.accountIds.map((_id) => ({ _id, name: db.organisations.require(_id).name })),
    customAgreement: unit.terms?.text ?? '',
    customAgreementRequired: unit.terms?.required ?? false,
    canEdit,
    canListMembers: listsMembersOf(db, unit, userId),
    showInviteMoreAdmins:
      canEdit &&
      db.unitMemberships.find({ teamId, isAdmin: true }).length === 1 &&
      !db.invites.has({ teamId, kind: 'toAdministerUnit', status: GroupInviteStatus.NEW_INVITE }),
  };
}
