import { z } from 'zod';
import {
  Id,
  Ids,
  LongText,
  MemberSort,
  MongoLocation,
  Name,
  Named,
  paged,
  Paging,
  Person,
  ShortText,
  UploadedImage,
  Verification,
} from './common';
import { Done, method } from './define';
import { ExpiryDuration, GroupAccess, PersonInGroup, RequestOptions } from './groups';

export const GroupMemberRecord = PersonInGroup.extend({
  isAdmin: z.boolean(),
  removeUserOptions: z.object({
    permissions: z.array(z.enum(['RemoveAll', 'RemoveOwner', 'RemovePermitted'])),
    teams: z.array(Named),
  }),
});
export type GroupMemberRecord = z.infer<typeof GroupMemberRecord>;

export const GroupVisibility = z.enum(['PRIVATE', 'PUBLIC']);
export type GroupVisibility = z.infer<typeof GroupVisibility>;

/** What the removal of a unit would end in the group. */
export const RemoveCollabWarning = z.object({
  membersCount: z.int(),
  unclosedRequestsCount: z.int(),
  closedRequestsCount: z.int(),
  invitesCount: z.int(),
  futureEventsCount: z.int(),
  /** Who will have deleted the open requests. */
  admin: Person,
});
export type RemoveCollabWarning = z.infer<typeof RemoveCollabWarning>;

const Group = z.object({ groupId: Id });
const UnitInGroup = Group.extend({ teamId: Id });
const flag = z.boolean().optional();

const MemberFilter = Paging.extend({
  ...Group.shape,
  sort: MemberSort.nullish(),
  /** With both, a person must have both. */
  permissions: z.array(z.enum(['CAN_REQUEST', 'CAN_CONTRIBUTE'])).nullish(),
  /** In through one of these units; none mean no filter. */
  teams: Ids.nullish(),
});
const MemberPage = paged(GroupMemberRecord).extend({
  data: z.object({
    /** Without filter and keyword. */
    visibleMembersCount: z.int(),
    /** Units whose people the viewer may not see. */
    hiddenMembersTeams: z.array(Named),
  }),
});

/** All three together, or the switch alone. Null, null and false delete the post. */
const welcomePost = {
  welcomeNotice: LongText.nullish(),
  welcomeNoticeAuthorId: Id.nullish(),
  welcomeNoticeEnabled: flag,
};

const unitPermissions = {
  canRequest: flag,
  canContribute: flag,
  canCreateEvents: flag,
  canCreateNotices: flag,
};

export const groupAdminMethods = {
  'v2:groups.create': method(
    [z.object({ title: Name, accountId: Id, visibility: GroupVisibility })],
    Id,
  ),
  /** Fields that are missing stay as they are. */
  'v2:groups.update': method(
    [
      Group.extend({
        title: Name.optional(),
        description: LongText.nullish(),
        placeholderText: LongText.nullish(),
        location: MongoLocation.nullish(),
        coverImage: UploadedImage.nullish(),
        visibility: GroupVisibility.optional(),
        /** Unknown ones, and those that the organisation does not allow, are dropped. */
        enabledFeatures: z.array(ShortText).optional(),
        contact: Id.nullish(),
        expiryDuration: ExpiryDuration.optional(),
        trackRequestDuration: flag,
        allowSelfRegistration: flag,
        requestOptions: RequestOptions.optional(),
        ...welcomePost,
      }),
    ],
    Id,
  ),
  'v2:groups.delete': method([Group], Done),

  'v2:groups.listMembers': method([MemberFilter], MemberPage),
  /** Owners and group admins; with `teams` only the admins of these units. */
  'v2:groups.listAdmins': method([MemberFilter], MemberPage),
  'v2:groups.listOwners': method([Group], z.object({ items: z.array(Person) })),
  'v2:groups.addAdmins': method([UnitInGroup.extend({ userIds: Ids })], Done),
  'v2:groups.removeUser': method(
    [
      Group.extend({
        userId: Id,
        teamIds: Ids.nullish(),
        removeAsMember: z.boolean().nullish(),
        removeAsAdmins: z.boolean().nullish(),
        removeAsOwner: z.boolean().nullish(),
      }),
    ],
    Done,
  ),

  /** The answer names the unit. */
  'v2:groups.addCollab': method(
    [UnitInGroup.extend({ contact: Id, ...unitPermissions })],
    z.array(z.object({ _id: Id })),
  ),
  'v2:groups.updateCollabPermissions': method(
    [
      UnitInGroup.extend({
        ...unitPermissions,
        idVerifications: z.array(Verification).optional(),
        requestDelay: z.number().optional(),
        contact: Id.optional(),
      }),
    ],
    Done,
  ),
  'v2:groups.updateCollabSettings': method(
    [
      UnitInGroup.extend({
        description: LongText.optional(),
        access: GroupAccess.optional(),
        showMembers: flag,
        canRequestAsTeamProfile: flag,
        ...welcomePost,
      }),
    ],
    Done,
  ),
  'v2:groups.removeCollabWarning': method([UnitInGroup], RemoveCollabWarning),
  'v2:groups.removeCollab': method([UnitInGroup], Done),
};
