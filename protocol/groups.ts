import { z } from 'zod';
import {
  GroupFeature,
  Id,
  Ids,
  LongText,
  MongoLocation,
  Named,
  Organisation,
  paged,
  Paging,
  Person,
  Phone,
  searchPosition,
  ShortGroup,
  ShortUnit,
  UploadedImage,
  Verification,
  verificationMarks,
} from './common';
import { expiryDurations, GroupMemberAccess, GroupMemberRoles } from './constants';
import { Done, method, publication } from './define';

export const GroupRole = z.enum(GroupMemberRoles);
export type GroupRole = z.infer<typeof GroupRole>;

export const GroupAccess = z.enum(GroupMemberAccess);
export type GroupAccess = z.infer<typeof GroupAccess>;

export const ExpiryDuration = z.literal(expiryDurations);
export type ExpiryDuration = z.infer<typeof ExpiryDuration>;

export const RequestOptions = z.object({
  allowAgreementLimit: z.boolean(),
  allowStartDate: z.boolean(),
  allowPublishDate: z.boolean(),
  allowRepeats: z.boolean(),
  allowDirectAgreements: z.boolean(),
});
export type RequestOptions = z.infer<typeof RequestOptions>;

const welcomePost = {
  welcomeNotice: z.string().nullable(),
  welcomeNoticeAuthor: Person.nullable(),
  welcomeNoticeEnabled: z.boolean(),
};

const members = { faces: z.array(Person), facesCount: z.int() };

/** One unit in one group. */
export const GroupCollaboratorRecord = z.object({
  teamId: Id,
  team: ShortUnit.extend({
    description: z.string(),
    coverImage: UploadedImage.nullable(),
    /** False for a viewer who has accepted the present terms. */
    customAgreementRequired: z.boolean(),
  }),
  contact: Person.nullable(),
  canRequest: z.boolean(),
  canContribute: z.boolean(),
  canCreateEvents: z.boolean(),
  canCreateNotices: z.boolean(),
  idVerifications: z.array(Verification),
  /** Seconds until a new help request reaches the unit's people; 0 and -1 mean at once. */
  requestDelay: z.number(),
  description: z.string(),
  access: GroupAccess,
  showMembers: z.boolean(),
  canRequestAsTeamProfile: z.boolean(),
  ...welcomePost,
  ...members,

  // Worked out for the viewer
  canRequestToJoin: z.boolean(),
  canJoinAsAdmin: z.boolean(),
  canInviteMembers: z.boolean(),
  canUpdateSettings: z.boolean(),
  canCreateRequest: z.boolean(),
  verifyByIdPortenRequired: z.boolean(),
  verifyByEntraRequired: z.boolean(),
});
export type GroupCollaboratorRecord = z.infer<typeof GroupCollaboratorRecord>;

const GroupBase = ShortGroup.extend({
  account: Organisation,
  isMember: z.boolean(),
  isOwner: z.boolean(),
  isAdmin: z.boolean(),
  likedByUser: z.boolean(),
});

export const GroupRow = GroupBase.extend({
  hasRequestedToJoin: z.boolean(),
  requestsToJoinCount: z.int(),
  /** In the list for the push switches: a unit through which the viewer is in the group. */
  team: z.object({ name: z.string() }).optional(),
});
export type GroupRow = z.infer<typeof GroupRow>;

/** A group of a unit, with what the unit's members may do there. */
export const UnitGroupRow = GroupRow.extend({
  canRequest: z.boolean(),
  canContribute: z.boolean(),
  /** In the unit's own list: whether the viewer can come in as its admin. */
  canJoinAsAdmin: z.boolean().optional(),
});
export type UnitGroupRow = z.infer<typeof UnitGroupRow>;

export const GroupRecord = GroupBase.extend({
  description: z.string().nullable(),
  account: Organisation.extend({
    logo: UploadedImage.nullable(),
    enabledFeatures: z.array(GroupFeature),
  }),
  location: MongoLocation.nullable(),
  /** Who created it; once they lead it no more, somebody who does. */
  author: Person.nullable(),
  /** Owners and group admins. While there are none, nobody answers requests to join. */
  leadersCount: z.int(),
  contact: Person.nullable(),
  userPendingRequestsToJoin: z.array(z.object({ _id: Id, team: Named })),
  canEdit: z.boolean(),
  canInviteMembers: z.boolean(),
  canRemoveMembers: z.boolean(),
  canListInvites: z.boolean(),
  /** Owns it, and administers a unit that could take part and doesn't yet. */
  canAddOwnUnit: z.boolean(),
  canRequest: z.boolean(),
  canCreateEvent: z.boolean(),
  canCreateNotice: z.boolean(),
  featureRequestsEnabled: z.boolean(),
  featureEventsEnabled: z.boolean(),
  featureNoticesEnabled: z.boolean(),
  isPrivate: z.boolean(),
  enabledVerifications: z.array(Verification),
  placeholderText: z.string().nullable(),
  expiryDuration: ExpiryDuration,
  trackRequestDuration: z.boolean(),
  allowSelfRegistration: z.boolean(),
  requestOptions: RequestOptions,
  permissionsLabel: z.string().nullable(),
  ...welcomePost,
  ...members,
  requestsCount: z.int(),
  eventsCount: z.int(),
  newNoticesCount: z.int(),
  /** Every collaborating unit. */
  sharedWithGroups: z.array(GroupCollaboratorRecord),
  /** Those through which the viewer acts or could act. */
  sharedWithTeams: z.array(GroupCollaboratorRecord),
});
export type GroupRecord = z.infer<typeof GroupRecord>;

/** A person with their place in a group, as member lists and seen-by lists show them. */
export const PersonInGroup = Person.extend({
  phone: Phone.optional(),
  ...verificationMarks,
  teams: z.array(ShortUnit.extend({ isAdmin: z.boolean() })),
  isOwner: z.boolean(),
});
export type PersonInGroup = z.infer<typeof PersonInGroup>;

const Group = z.object({ groupId: Id });

export const groupMethods = {
  'v2:groups.single': method([Group], GroupRecord),

  /** The viewer's favourites. */
  'v2:groups.listLikes': method([Paging], paged(GroupRow)),
  /** Groups that the viewer owns, or in which they are group admin. */
  'v2:groups.listForAdmin': method([Paging], paged(GroupRow)),
  /** The groups that the viewer is in. */
  'v2:groups.listForUser': method(
    [Paging.extend({ excludeForAdmin: z.boolean().nullish() })],
    paged(GroupRow),
  ),
  /** Groups that the viewer has asked to join. */
  'v2:groups.listForUserPending': method([Paging], paged(GroupRow)),
  /**
   * Every group that the viewer may see, their own first. With both `exclude` flags those that are
   * new to them and that they could join.
   */
  'v2:groups.list': method(
    [
      Paging.extend({
        ...searchPosition,
        excludeForAdmin: z.boolean().nullish(),
        excludeForUser: z.boolean().nullish(),
        /** Exactly these groups. */
        ids: Ids.nullish(),
      }),
    ],
    paged(GroupRow),
  ),

  /** Succeeds when at least one of the units lets the person in or takes the request. */
  'v2:groups.requestToJoin': method(
    [
      Group.extend({
        teams: z
          .array(
            z.object({
              teamId: Id,
              agreedToTeamTerms: z.boolean().nullish(),
              message: LongText.nullish(),
            }),
          )
          .min(1)
          .max(1000),
      }),
    ],
    Done,
  ),
  /** Units through which the person is not in the group are ignored. */
  'v2:groups.leave': method(
    [
      Group.extend({
        teamIds: Ids.default([]),
        removeAsAdmins: z.boolean().nullish(),
        removeAsMember: z.boolean().nullish(),
        removeAsOwner: z.boolean().nullish(),
      }),
    ],
    Done,
  ),
  'v2:groups.leaveFromMany': method([z.object({ groupIds: Ids })], Done),
};

export const groupPublications = {
  'v2:groups.single': publication([Group], 'boardTemplates'),
};
