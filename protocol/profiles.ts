import { z } from 'zod';
import {
  Email,
  Id,
  Ids,
  LongText,
  Named,
  paged,
  Paging,
  Person,
  Phone,
  ShortText,
  ShortUnit,
  Titled,
  UploadedImage,
  verificationMarks,
} from './common';
import { customFieldNames } from './constants';
import { Done, method, publication } from './define';
import { GroupRole, UnitGroupRow } from './groups';
import { RequestRow } from './requests';

export const CustomFieldName = z.enum(customFieldNames);
export type CustomFieldName = z.infer<typeof CustomFieldName>;

export const CustomFieldConfig = z.object({
  field: CustomFieldName,
  displayName: z.string().optional(),
  description: z.string().optional(),
  enabled: z.boolean(),
});
export type CustomFieldConfig = z.infer<typeof CustomFieldConfig>;

const Tags = z.object({ items: z.array(z.object({ _id: Id, label: z.string() })) });
const text = z.string().optional();

/** A person as one viewer sees them, perhaps within a group, a unit or both. */
export const MemberProfileRecord = Person.extend({
  /** The only signal on which the page takes a document over. */
  updatedAt: z.date(),
  phone: Phone.nullable(),
  emails: z.array(Email).nullable(),
  joinedAt: z.date(),
  /** "now", "5 min ago", "yesterday" */
  lastSeen: z.string().nullable(),
  ...verificationMarks,
  userData: z.object({ bio: z.string().nullable() }),

  // Only when a group was asked for
  groupDetails: Titled.extend({ joinedAt: z.date() }).nullish(),
  groupUserTeams: z
    .array(
      ShortUnit.extend({
        role: GroupRole,
        canRequest: z.boolean(),
        canContribute: z.boolean(),
        canViewDetails: z.boolean(),
        canCreateInternalNote: z.boolean(),
        /** For the unit's admins only: even an empty one counts as the right to administer. */
        teamUserTags: Tags.optional(),
      }),
    )
    .nullish(),
  groupUserRequests: z.object({ items: z.array(RequestRow), hasMore: z.boolean() }).nullish(),

  // Only when a unit was asked for that the viewer administers
  teamDetails: ShortUnit.extend({ joinedAt: z.date().optional() }).nullish(),
  teamUserTags: Tags.nullish(),
  teamUserGroups: z.array(UnitGroupRow).nullish(),
  customFields: z
    .array(
      z.object({
        _id: Id,
        EmployeeId: text,
        CustomField1: text,
        CustomField2: text,
        CustomField3: text,
      }),
    )
    .nullish(),
  customFieldConfigs: z.array(CustomFieldConfig).nullish(),
});
export type MemberProfileRecord = z.infer<typeof MemberProfileRecord>;

/** What the admins of a unit have noted about a person. */
export const NoteRecord = z.object({
  _id: Id,
  author: Person,
  message: z.string(),
  updatedAt: z.date(),
  team: Named,
  userId: Id.nullable(),
  canEdit: z.boolean(),
});
export type NoteRecord = z.infer<typeof NoteRecord>;

export const NotificationRecord = z.object({
  _id: Id,
  createdAt: z.date(),
  status: z.enum(['NEW', 'READ']),
  readAt: z.date().optional(),
  title: z.object({ body: z.string() }).optional(),
  body: z.object({ body: z.string() }),
  /** The person who speaks; with `teamObj` the unit's picture. */
  avatar: z.union([Person, UploadedImage]).nullable(),
  teamObj: ShortUnit.optional(),
  payload: z.object({ href: z.string() }),
});
export type NotificationRecord = z.infer<typeof NotificationRecord>;

/** An account, or a number without one. */
const aboutPerson = { userId: Id.nullish(), tempUserId: Id.nullish() };

export const profileMethods = {
  'v2:users.profileStats': method(
    [z.object({}).nullish()],
    z.object({ requests: z.int(), agreements: z.int(), invites: z.int() }),
  ),
  /** The people to whom the caller can write. */
  'v2:users.listContacts': method([Paging], paged(Person)),
  'admin.users.updateStats': method([Id], Done),

  /** What a unit's admins have noted about a person. Without a unit there is nothing. */
  'v2:users.listNotes': method(
    [Paging.extend({ ...aboutPerson, teamId: Id.nullish() })],
    paged(NoteRecord),
  ),
  'v2:users.createNote': method(
    [z.object({ ...aboutPerson, teamId: Id, groupId: Id.nullish(), message: LongText })],
    Id,
  ),
  'v2:users.updateNote': method([z.object({ noteId: Id, message: LongText })], Done),
  'v2:users.deleteNote': method([z.object({ noteId: Id })], Done),
  /** An empty value removes the field; unknown fields are skipped. */
  'v2:users.updateCustomField': method(
    [
      z.object({
        forUserId: Id,
        teamIds: Ids.min(1),
        fields: z.array(z.object({ field: ShortText, value: ShortText })).max(100),
      }),
    ],
    Done,
  ),

  'notifications.list': method([Paging], paged(NotificationRecord)),
  'notifications.read': method([Id], Done),
  'v2:notifications.readAll': method([], Done),
  /** The inbox was opened. */
  'notifications.seen': method([], Done),

  'user.block': method([Id], Done),
  'user.unblock': method([Id], Done),
  'v2:users.listBlocked': method([Paging], paged(Person.extend({ phone: Phone.nullish() }))),
};

export const profilePublications = {
  'v2:users.single': publication(
    [z.object({ userId: Id, groupId: Id.nullish(), teamId: Id.nullish() })],
    'userContextualProfile',
  ),
};
