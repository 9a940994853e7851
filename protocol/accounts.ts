import { z } from 'zod';
import {
  Email,
  Id,
  Locale,
  LongText,
  MongoLocation,
  Named,
  OneLine,
  Organisation,
  Person,
  Phone,
  ShortGroup,
  ShortText,
  ShortUnit,
  UploadedImage,
  Verification,
} from './common';
import { Done, method, openMethod, publication } from './define';

/** The logged-in person. It arrives without a subscription, and nobody else ever gets it. */
export const UserRecord = Person.extend({
  createdAt: z.date(),
  /** Null until the first login. */
  locale: Locale.nullable(),
  phone: Phone.nullable(),
  emails: z.array(Email),
  userData: z.object({
    location: MongoLocation.nullish(),
    bio: z.string().optional(),
    verifiedSkills: z.array(z.string()).optional(),
    unverifiedSkills: z.array(z.string()).optional(),
  }),
  teams: z.array(ShortUnit),
  roles: z.array(z.string()),
  accountIds: z.array(Id),
  account: Named.nullable(),
  teamsAdminCount: z.int(),
  canCreateRequest: z.boolean(),
  canCreateEvent: z.boolean(),
  canCreateNotice: z.boolean(),
  canCreateGroup: z.boolean(),
  canCreateUnit: z.boolean(),
  showMembersTab: z.boolean(),
  requireNewPhone: z.boolean(),
  requireNewName: z.boolean(),
  requireAcceptTerms: z.boolean(),
  /** Missing while the person has not decided. */
  enableTracking: z.boolean().optional(),
  showTrackingConsent: z.boolean(),
  verifyByIdPorten: z.date().nullable(),
  verifyByEntra: z.date().nullable(),
  test: z.boolean(),
  beta: z.boolean(),
});
export type UserRecord = z.infer<typeof UserRecord>;

/** A push switch; those of one group carry the group's id in `teamId`. */
export const UserSettingRecord = z.object({
  _id: Id,
  userId: Id,
  key: z.string(),
  value: z.boolean(),
  teamId: Id.optional(),
});
export type UserSettingRecord = z.infer<typeof UserSettingRecord>;

const badge = <const Name extends string, Value extends z.ZodType>(name: Name, value: Value) =>
  z.object({ badge: z.literal(name), value });

export const Badge = z.discriminatedUnion('badge', [
  badge('notifications', z.object({ new: z.int(), lastVisited: z.date() })),
  badge(
    'threads',
    // With the newest message of each, a further one in the same conversation is a change too.
    z.object({ new: z.int(), threads: z.array(Id), lastMessages: z.array(Id) }),
  ),
  badge('events', z.object({ lastVisited: z.date() })),
  badge(
    'groupsRequestsToJoin',
    z.object({
      total: z.int(),
      groups: z.array(z.object({ groupId: Id, requestsToJoinCount: z.int() })),
    }),
  ),
  badge('feed', z.object({ lastVisited: z.date(), updatedAt: z.date() })),
  badge('teamsNewTerms', z.object({ new: z.int() })),
  badge(
    'userVerifications',
    z.array(
      z.object({
        _id: Verification,
        groups: z.array(ShortGroup.extend({ account: Organisation })),
      }),
    ),
  ),
]);
export type Badge = z.infer<typeof Badge>;
export type BadgeName = Badge['badge'];
export type BadgeValues = { [Entry in Badge as Entry['badge']]: Entry['value'] };

/** Always all badges; `updatedAt` moves only when a value does. */
export const UserBadgesRecord = z.object({ _id: Id, updatedAt: z.date(), badges: z.array(Badge) });
export type UserBadgesRecord = z.infer<typeof UserBadgesRecord>;

/** The answer of every method that logs somebody in. */
export const LoginResult = z.object({ id: Id, token: z.string(), tokenExpires: z.date() });
export type LoginResult = z.infer<typeof LoginResult>;

/** The answers of the registration, one step a call. */
export const TempUserFields = z
  .object({
    firstname: OneLine,
    lastname: OneLine,
    email: ShortText,
    location: MongoLocation.nullable(),
    locale: ShortText,
    agreed: z.boolean(),
    enableTracking: z.boolean(),
    avatar: UploadedImage.nullable(),
  })
  .partial();
export type TempUserFields = z.infer<typeof TempUserFields>;

const PhoneNumber = ShortText;
const Code = ShortText;
const Token = z.string().max(10_000);
const AnyLanguage = ShortText.nullish();

export const accountMethods = {
  // Login
  login: openMethod([z.object({ resume: Token })], LoginResult),
  logout: openMethod([], z.null()),
  requestPhoneVerification: openMethod(
    [PhoneNumber, AnyLanguage],
    z.object({ newUser: z.boolean(), tempUserId: Id.optional() }),
  ),
  verifyPhone: openMethod([PhoneNumber, Code], LoginResult),
  /** For testers, who need no code. */
  autoLoginTestUser: openMethod([z.object({ userId: Id })], LoginResult),
  'v2:users.listTesters': openMethod(
    [],
    z.array(
      z.object({ _id: Id, name: z.string(), phone: z.string().nullable(), note: z.string() }),
    ),
  ),

  // Registration
  verifyPhoneNewUser: openMethod([PhoneNumber, Code], z.object({ userId: Id, token: z.string() })),
  'tempUser.update': openMethod([Id, Token, TempUserFields], Done),
  validateEmail: openMethod([ShortText], z.object({ isValid: z.boolean() })),
  loginNewUserWithToken: openMethod([Id, Token], LoginResult),

  // Identity providers, and the phone number that their accounts still lack
  loginViaAzure: openMethod([z.object({ token: Token })], LoginResult),
  loginViaIDPorten: openMethod([z.object({ token: Token })], LoginResult),
  verifyPhoneNumber: method(
    [z.object({ phone: PhoneNumber, locale: AnyLanguage })],
    z.object({ sent: Done }),
  ),
  verifyPhoneCode: method(
    [z.object({ phone: PhoneNumber, code: Code, locale: AnyLanguage })],
    z.object({ verified: Done }),
  ),
  'v2:users.updatePhone': method([z.object({ phone: PhoneNumber })], Done),
  'v2:users.mergeExternalWith': method([z.object({ targetUserId: Id, token: Token })], LoginResult),
  'v2:users.verify': method(
    [z.object({ service: z.literal('ID_PORTEN_NO'), token: Token, groupIds: z.array(Id) })],
    Done,
  ),

  // The own account
  'user.settings': method(
    [
      z
        .object({
          firstname: OneLine,
          lastname: OneLine,
          bio: LongText.nullable(),
          location: MongoLocation.nullable(),
          email: ShortText,
          agreeToTerms: z.boolean(),
        })
        .partial(),
      Id.nullish(),
    ],
    Done,
  ),
  'user.updateAvatar': method([UploadedImage.nullable()], Done),
  'user.setLocale': method([AnyLanguage], Done),
  'user.updateIdle': openMethod([z.object({ online: z.boolean() })], Done),
  'v2:users.tracking': method([z.object({ optIn: z.boolean() })], Done),
  'v2:users.leave': method([], Done),
  'v2:users.requestDeleteCode': method([], Done),
  /** The server closes the connection shortly after its answer. */
  'v2:users.confirmDelete': method([z.object({ code: Code })], Done),

  // Push
  /** (key, value, global, null, teamId); the switch of one group has the key "KEY.GROUPID". */
  'settings.set': method(
    [ShortText, z.boolean(), z.unknown().optional(), z.unknown().optional(), Id.nullish()],
    Done,
  ),
  /** (token, os, device facts) */
  'notifications.register.push': method([Token, ShortText, z.unknown().optional()], Done),
  'notifications.unregister.push': openMethod([Token, ShortText.nullish()], Done),
};

/** The `details` of the 409 that `v2:users.updatePhone` gives for the number of another account. */
export interface NumberTakenDetails {
  existingUser: Person & { mergeExternalToken: string };
}

export const accountPublications = {
  'users.badges': publication([z.object({}).nullish()], 'userBadges'),
};
