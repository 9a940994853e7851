// The data model. Stored records never travel as they are: features compose the protocol's forms.
import type * as accounts from './accounts';
import type * as events from './events';
import type * as groups from './groups';
import type * as messages from './messages';
import type * as notices from './notices';
import type * as requests from './requests';
import type * as system from './system';
import type * as units from './units';

export type * from './accounts';
export type * from './events';
export type * from './groups';
export type * from './messages';
export type * from './notices';
export type * from './requests';
export type * from './system';
export type * from './units';

/** Gives a table its type; there is nothing else to say about one. */
const of = <Doc extends { _id: string }>(): Doc[] => [];

const tables = {
  users: of<accounts.StoredUser>(),
  tempUsers: of<accounts.StoredTempUser>(),
  presence: of<accounts.StoredPresence>(),
  logins: of<accounts.StoredLogin>(),
  codes: of<accounts.StoredCode>(),
  codeBudgets: of<accounts.StoredCodeBudget>(),
  provenNumbers: of<accounts.StoredProvenNumber>(),
  identities: of<accounts.StoredIdentity>(),
  mergeTokens: of<accounts.StoredMergeToken>(),
  userSettings: of<accounts.StoredUserSetting>(),
  badgeDates: of<accounts.StoredBadgeDates>(),
  pushRegistrations: of<accounts.StoredPushRegistration>(),
  notifications: of<accounts.StoredNotification>(),
  blocks: of<accounts.StoredBlock>(),
  notes: of<accounts.StoredNote>(),
  customFields: of<accounts.StoredCustomFields>(),

  organisations: of<units.StoredOrganisation>(),
  units: of<units.StoredUnit>(),
  unitMemberships: of<units.StoredUnitMembership>(),
  tags: of<units.StoredTag>(),

  groups: of<groups.StoredGroup>(),
  collaborations: of<groups.StoredCollaboration>(),
  groupMemberships: of<groups.StoredGroupMembership>(),
  groupOwners: of<groups.StoredGroupOwner>(),
  removals: of<groups.StoredRemoval>(),
  invites: of<groups.StoredInvite>(),

  notices: of<notices.StoredNotice>(),
  comments: of<notices.StoredComment>(),
  marks: of<notices.StoredMark>(),

  requests: of<requests.StoredRequest>(),
  series: of<requests.StoredSeries>(),
  offers: of<requests.StoredOffer>(),

  events: of<events.StoredEvent>(),
  tickets: of<events.StoredTicket>(),

  threads: of<messages.StoredThread>(),
  participants: of<messages.StoredParticipant>(),
  messages: of<messages.StoredMessage>(),

  demoParts: of<system.StoredDemoPart>(),
  pictures: of<system.StoredPicture>(),
  secrets: of<system.StoredSecret>(),
  tries: of<system.StoredTry>(),
  shortLinks: of<system.StoredShortLink>(),
  grants: of<system.StoredGrant>(),
  usageEvents: of<system.StoredUsageEvent>(),
};

export type Records = { [Name in keyof typeof tables]: (typeof tables)[Name][number] };

export const tableNames = Object.keys(tables);
