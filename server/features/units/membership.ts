/*
 * Keeps who belongs to a unit and who administers it, and derives from that what a person may
 * reach. The readers go through the membership rows, while enterUnit and setAdmin change them and
 * announce the change afterwards. Entering as an admin who is already a member passes through
 * setAdmin, so the change of role is announced from one place.
 */
import type { ShortUnit } from '@protocol';
import { announce, type Context } from '../../context';
import { by } from '../../lib/paging';
import type { Store, StoredUnit } from '../../store';

export const shortUnit = ({ _id, name, avatar }: StoredUnit): ShortUnit => ({ _id, name, avatar });

export const administers = (db: Store, userId: string, teamId: string) =>
  db.unitMemberships.has({ userId, teamId, isAdmin: true });

export const unitIdsOf = (db: Store, userId: string) =>
  db.unitMemberships.find({ userId }).map(({ teamId }) => teamId);

/** By name. */
export const administeredUnits = (db: Store, userId: string) =>
  db.unitMemberships
    .find({ userId, isAdmin: true })
    .map(({ teamId }) => db.units.require(teamId))
    .sort(by(({ name }) => name));

/** Where a person may found units and groups. Plain members of a unit get none through it. */
export function organisationsOf(db: Store, userId: string) {
  const listed = db.organisations.find({ userIds: userId }).map(({ _id }) => _id);
  const administered = db.unitMemberships
    .find({ userId, isAdmin: true })
    .flatMap(({ teamId }) => db.units.require(teamId).accountIds);
  // Somebody listed in O1 who administers a unit of O1 and O2 gets O1, O2: the listed ones first,
  // each once.
  return [...new Set([...listed, ...administered])];
}

export function createUnit(
  { db, now }: Context,
  fields: Pick<StoredUnit, 'name' | 'accountIds'> & Partial<StoredUnit>,
) {
  // The given fields are spread last and win over the defaults, even a key that is present with
  // the value undefined.
  return db.units.insert({
    createdAt: now,
    description: '',
    avatar: null,
    coverImage: null,
    terms: null,
    hideMembersList: false,
    customFieldConfigs: [],
    ...fields,
  });
}

/** Who is in the unit already stays what they are, and gains what the options give. */
export function enterUnit(
  context: Context,
  { teamId, userId }: { teamId: string; userId: string },
  { asAdmin = false, acceptsTerms = false } = {},
) {
  const { db, now } = context;
  // Stays undefined when no terms are accepted or the unit has none; a new membership then stores
  // null, which owesTerms counts as not accepted.
  const version = acceptsTerms ? db.units.require(teamId).terms?.version : undefined;
  const known = db.unitMemberships.findOne({ teamId, userId });
  if (known) {
    db.unitMemberships.update(known._id, { acceptedAgreementVersion: version });
    if (asAdmin) setAdmin(context, { teamId, userId }, true);
    return;
  }
  // The joining moment is set here and not touched when a member enters again, so seniority
  // survives a second entry.
  db.unitMemberships.insert({
    teamId,
    userId,
    isAdmin: asAdmin,
    joinedAt: now,
    acceptedAgreementVersion: version ?? null,
  });
  announce(context, 'enteredUnit', { teamId, userId });
}

/** Makes a member the unit's admin, or a plain member again. */
export function setAdmin(
  context: Context,
  place: { teamId: string; userId: string },
  isAdmin: boolean,
) {
  // Searching for the opposite role finds nothing for a stranger or for somebody who has the role
  // already, so neither causes a write or an announcement.
  const membership = context.db.unitMemberships.findOne({ ...place, isAdmin: !isAdmin });
  if (!membership) return;
  context.db.unitMemberships.update(membership._id, { isAdmin });
  announce(context, 'adminChanged', place);
}
