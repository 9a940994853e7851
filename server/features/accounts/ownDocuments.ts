/*
 * Builds the documents people get about themselves: one user record and one document for each
 * stored setting. The record joins stored fields with what standingOf works out from units, groups
 * and organisations. Flags such as requireNewPhone are derived on each build and not stored, so
 * they follow the data they rest on.
 */
import type { UserRecord, UserSettingRecord } from '@protocol';
import type { Context } from '../../context';
import type { Store, StoredUser, StoredUserSetting } from '../../store';
import { groupIdsOf, rightsIn } from '../groups';
import { organisationsOf, shortUnit } from '../units';

/** What follows from a person's units and groups. */
export function standingOf(db: Store, userId: string) {
  const memberships = db.unitMemberships.find({ userId });
  const teamsAdminCount = memberships.filter(({ isAdmin }) => isAdmin).length;
  const accountIds = organisationsOf(db, userId);
  // Looked up apart from accountIds: this is an organisation whose own list of users names the
  // person, and without one account is null.
  const listedIn = db.organisations.findOne({ userIds: userId });
  // One set of rights for each group. A single group that grants something is enough below, and
  // without groups all of these are false.
  const rights = groupIdsOf(db, userId).map((id) => rightsIn(db, db.groups.require(id), userId));
  return {
    teams: memberships.map(({ teamId }) => shortUnit(db.units.require(teamId))),
    teamsAdminCount,
    accountIds,
    account: listedIn ? { _id: listedIn._id, name: listedIn.name } : null,
    canCreateRequest: rights.some((may) => may.canRequest),
    canCreateEvent: rights.some((may) => may.canCreateEvent),
    canCreateNotice: teamsAdminCount > 0 || rights.some((may) => may.canCreateNotice),
    canCreateGroup: accountIds.length > 0,
    canCreateUnit: accountIds.length > 0,
    showMembersTab: accountIds.length > 0,
  };
}

/**
 * A tracking choice of null means not yet answered: enableTracking is then left out and
 * showTrackingConsent is true. After a refusal it is false, and the question is not shown again.
 * The standing is spread last, so a key of the same name there would win.
 */
function userRecord(db: Store, user: StoredUser): UserRecord {
  return {
    _id: user._id,
    createdAt: user.createdAt,
    firstname: user.firstname,
    lastname: user.lastname,
    avatar: user.avatar,
    locale: user.locale,
    phone: user.phone ? { number: user.phone } : null,
    emails: user.email ? [{ address: user.email }] : [],
    userData: { location: user.location, bio: user.bio },
    roles: [],
    requireNewPhone: !user.phone,
    requireNewName: user.requireNewName,
    requireAcceptTerms: !user.agreedToTermsAt,
    enableTracking: user.enableTracking ?? undefined,
    showTrackingConsent: user.enableTracking === null,
    verifyByIdPorten: user.verifyByIdPorten,
    verifyByEntra: user.verifyByEntra,
    test: user.test,
    beta: user.beta,
    ...db.remember(standingOf, user._id),
  };
}

/**
 * The client knows the group's id as teamId. A switch for the whole account has groupId null and
 * goes out without one.
 */
function settingRecord({ _id, userId, key, value, groupId }: StoredUserSetting): UserSettingRecord {
  return { _id, userId, key, value, teamId: groupId ?? undefined };
}

/** The user comes first: the app reads it the moment a login is answered. */
export const ownDocuments = ({ db }: Context, user: StoredUser) => ({
  users: [userRecord(db, user)],
  userSettings: db.userSettings.find({ userId: user._id }).map(settingRecord),
});
