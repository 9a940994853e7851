// What app and server say to each other. A record's schema and its type share one name;
// the app imports the types alone. A feature's methods stand in its file and join the tables here.
import type { z } from 'zod';
import {
  accountMethods,
  accountPublications,
  UserBadgesRecord,
  UserRecord,
  UserSettingRecord,
} from './accounts';
import { contactMethods } from './contacts';
import { contentMethods } from './content';
import { eventMethods, eventRestCalls } from './events';
import { groupAdminMethods } from './groupAdmin';
import { groupMethods, groupPublications, GroupRecord } from './groups';
import { homeMethods, homeRestCalls } from './home';
import { inviteMethods, inviteRestCalls } from './invites';
import { messageMethods, messagePublications, ThreadRecord } from './messages';
import { noticeMethods } from './notices';
import { MemberProfileRecord, profileMethods, profilePublications } from './profiles';
import { requestMethods, requestPublications, RequestRecord } from './requests';
import { systemMethods, systemRestCalls } from './system';
import { unitAdminMethods } from './unitAdmin';
import { unitMethods, unitPublications, UnitRecord } from './units';

export * from './accounts';
export * from './common';
export * from './contacts';
export * from './content';
export * from './events';
export * from './groupAdmin';
export * from './groups';
export * from './home';
export * from './invites';
export * from './messages';
export * from './notices';
export * from './profiles';
export * from './requests';
export * from './socket';
export * from './trees';
export * from './units';

/**
 * A later spread silently replaces an earlier entry of the same name, so names must be unique
 * across all features. The prefix does not tell the file: `v2:groups.` names come from groups,
 * groupAdmin, invites and home alike.
 */
export const methods = {
  ...systemMethods,
  ...accountMethods,
  ...profileMethods,
  ...contactMethods,
  ...contentMethods,
  ...unitMethods,
  ...unitAdminMethods,
  ...groupMethods,
  ...groupAdminMethods,
  ...inviteMethods,
  ...noticeMethods,
  ...homeMethods,
  ...requestMethods,
  ...eventMethods,
  ...messageMethods,
};

/**
 * Kept apart from `methods` because a name may stand in both: `v2:groups.single` is a method and a
 * publication.
 */
export const publications = {
  ...accountPublications,
  ...profilePublications,
  ...unitPublications,
  ...groupPublications,
  ...requestPublications,
  ...messagePublications,
};

/**
 * The verb is part of the key, so `GET /v2:groups.inviteDetails` does not clash with the method
 * `v2:groups.inviteDetails`.
 */
export const restCalls = {
  ...systemRestCalls,
  ...homeRestCalls,
  ...eventRestCalls,
  ...inviteRestCalls,
};

/** The documents that travel live, by the name of their collection on the wire. */
export const collections = {
  users: UserRecord,
  userSettings: UserSettingRecord,
  userBadges: UserBadgesRecord,
  userContextualProfile: MemberProfileRecord,
  teams: UnitRecord,
  boardTemplates: GroupRecord,
  posts: RequestRecord,
  channels: ThreadRecord,
};

/**
 * Taken from the value, so a new entry is typed without further work. Annotating `methods` with a
 * wide record type would lose the single names and with them the lookups below.
 */
export type Methods = typeof methods;
export type MethodName = keyof Methods;
/**
 * The input side is what a caller writes, before defaults apply: `v2:groups.leave` may omit
 * `teamIds`, which parsing turns into an empty list.
 */
export type MethodArgs<Name extends MethodName> = z.input<Methods[Name]['args']>;
/**
 * The output side is what stands after parsing, with defaults filled in.
 */
export type MethodResult<Name extends MethodName> = z.output<Methods[Name]['result']>;

export type Collections = { [Name in CollectionName]: z.output<(typeof collections)[Name]> };
export type CollectionName = keyof typeof collections;

export type Publications = typeof publications;
export type PublicationName = keyof Publications;
export type PublicationArgs<Name extends PublicationName> = z.input<Publications[Name]['args']>;
/**
 * Goes from publication to collection name to document: `v2:groups.single` names `boardTemplates`,
 * which gives `GroupRecord`. A publication whose collection has no entry in `collections` fails to
 * compile here.
 */
export type PublicationDocument<Name extends PublicationName> =
  Collections[Publications[Name]['collection']];

export type RestCalls = typeof restCalls;
/** "VERB /path/:parameter" */
export type RestName = keyof RestCalls;
/**
 * Input and output sides are split as for methods, but here `input` is one schema, not an argument
 * list.
 */
export type RestInput<Name extends RestName> = z.input<RestCalls[Name]['input']>;
export type RestResult<Name extends RestName> = z.output<RestCalls[Name]['result']>;
