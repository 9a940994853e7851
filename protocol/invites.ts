import { z } from 'zod';
import {
  Email,
  Id,
  Ids,
  InvitingOutcome,
  LongText,
  Named,
  OneLine,
  Organisation,
  paged,
  Paging,
  Person,
  PeopleByPhone,
  Phone,
  ShortGroup,
  ShortText,
  ShortUnit,
  TempPerson,
  Titled,
  UploadedImage,
} from './common';
import { GroupInviteStatus, GroupMemberRoles } from './constants';
import { Done, method, restCall } from './define';
import { GroupCollaboratorRecord, GroupRole } from './groups';
import { UnitInviteRecord, UnitInviteRow } from './units';

export const InviteStatus = z.enum(GroupInviteStatus);
export type InviteStatus = z.infer<typeof InviteStatus>;

/** Whose cover a recruitment link shows. */
export const ImageRef = z.enum(['GROUPS_COVER_IMAGE', 'UNITS_COVER_IMAGE']);
export type ImageRef = z.infer<typeof ImageRef>;

const flag = z.boolean().optional();
const answer = { authorizedAt: z.date().optional(), authorizedBy: Person.optional() };

/** A row of the viewer's own invitations; one of the `is...` flags tells its kind. */
export const ReceivedInviteRow = z.object({
  _id: Id,
  inviteType: z.enum(['TeamsInvite', 'GroupsInvite']),
  isInviteToJoin: flag,
  isAdminInviteToUnit: flag,
  isAddedToGroup: flag,
  isAddedToCollab: flag,
  isRequestToJoin: flag,
  role: GroupRole,
  canDismiss: z.boolean(),
  invitedBy: Person,
  group: ShortGroup.nullable(),
  team: Named.nullable(),
  account: Organisation.nullable(),
});
export type ReceivedInviteRow = z.infer<typeof ReceivedInviteRow>;

/** Somebody who is invited to a group; `_id` is the invitation's. */
export const InvitedRow = z.object({
  _id: Id,
  isInviteToJoin: z.literal(true),
  role: GroupRole,
  team: Named.optional(),
  user: Person.extend({ phone: Phone.optional() }).optional(),
  tempUser: TempPerson.optional(),
});
export type InvitedRow = z.infer<typeof InvitedRow>;

export const JoinRequestRow = z.object({
  _id: Id,
  user: Person.optional(),
  tempUser: TempPerson.optional(),
  team: ShortUnit,
  group: Titled,
  message: z.string().optional(),
  createdAt: z.date(),
  ...answer,
});
export type JoinRequestRow = z.infer<typeof JoinRequestRow>;

export const RecruitmentLinkRecord = Titled.extend({
  shortUrl: z.string(),
  account: Organisation,
  coverImage: UploadedImage.nullish(),
  /** Of the circle that stands in for a missing picture. */
  color: z.string(),
});
export type RecruitmentLinkRecord = z.infer<typeof RecruitmentLinkRecord>;

/** The details of an invitation, a request to join or a recruitment link. */
export const GroupInviteRecord = z.object({
  _id: Id,
  status: InviteStatus,
  role: GroupRole,
  message: z.string(),
  invitedBy: Person,
  isInviteToJoin: z.boolean(),
  group: ShortGroup.extend({
    featureNoticesEnabled: z.boolean(),
    featureEventsEnabled: z.boolean(),
    featureRequestsEnabled: z.boolean(),
    sharedWithGroups: z.array(
      GroupCollaboratorRecord.pick({
        teamId: true,
        access: true,
        canCreateNotices: true,
        canCreateEvents: true,
        verifyByIdPortenRequired: true,
        verifyByEntraRequired: true,
      }),
    ),
  }),
  /** Missing for an invitation as owner. */
  team: ShortUnit.extend({
    coverImage: UploadedImage.nullable(),
    customAgreementRequired: z.boolean(),
  }).optional(),
  account: Organisation,
  coverImage: UploadedImage.nullish(),
  canRequest: z.boolean(),
  canContribute: z.boolean(),

  // Links only
  title: z.string().optional(),
  imageRef: ImageRef.optional(),
  requiresApproval: flag,
  hideInviteeMessage: flag,
  shortUrl: z.string().optional(),
  canEdit: flag,
  /** The viewer's request through it still waits for an answer. */
  hasRequestedToJoin: flag,

  // Only for those who may answer or revoke it
  user: Person.extend({ phone: Phone.nullable(), emails: z.array(Email) }).optional(),
  tempUser: TempPerson.optional(),
  isTempUser: flag,
  unitId: Id.optional(),
  createdAt: z.date().optional(),
  ...answer,
});
export type GroupInviteRecord = z.infer<typeof GroupInviteRecord>;

/** Somebody of a unit, for the choice of people to invite to a group. */
export const InviteCandidateRow = Person.extend({
  /** In the group already. */
  isMember: z.boolean(),
  /** Of the group. */
  isOwner: z.boolean(),
  /** Of the unit. */
  isAdmin: z.boolean(),
});
export type InviteCandidateRow = z.infer<typeof InviteCandidateRow>;

const Invite = z.object({ inviteId: Id });
const InGroup = Paging.extend({ groupId: Id });
const message = LongText.nullish();
const invitedRole = z.literal([GroupMemberRoles.MEMBER, GroupMemberRoles.OWNER]).nullish();

const linkFields = {
  title: OneLine,
  message: LongText,
  requiresApproval: z.boolean(),
  hideInviteeMessage: z.boolean(),
  imageRef: ImageRef,
};

export const inviteMethods = {
  /** The viewer's open invitations, notes and own requests. */
  'v2:users.listInvites': method([Paging], paged(ReceivedInviteRow)),
  /** Takes a note such as "you were added" off the list. */
  'v2:groups.hideInvite': method([Invite], Done),

  'v2:groups.inviteDetails': method([Invite], GroupInviteRecord),
  /** `joined` is false when a link needs approval first. */
  'v2:groups.acceptInvite': method(
    [Invite.extend({ agreedToTeamTerms: z.boolean().nullish(), message })],
    z.object({ joined: z.boolean() }),
  ),
  'v2:groups.declineInvite': method([Invite], Done),
  /** Sends an open invitation again. */
  'v2:groups.notifyInvite': method([Invite], Done),
  /** Revokes an invitation, withdraws or clears a request to join, deletes a link. */
  'v2:groups.deleteInvite': method([Invite], Done),

  'v2:groups.listRequestsToJoin': method(
    [InGroup.extend({ filter: z.enum(['NEW_INVITES', 'ACCEPTED_INVITES', 'REJECTED_INVITES']) })],
    paged(JoinRequestRow),
  ),
  'v2:groups.acceptRequestToJoin': method([Invite], Done),
  'v2:groups.declineRequestToJoin': method([Invite], Done),

  'v2:groups.listNewInvites': method([InGroup], paged(InvitedRow)),
  'v2:groups.listMembersForInvites': method(
    [InGroup.extend({ teamId: Id, includeExisting: z.boolean().nullish() })],
    paged(InviteCandidateRow),
  ),
  /** `teamId` counts only for members. */
  'v2:groups.inviteContacts': method(
    [
      z.object({
        groupId: Id,
        teamId: Id.nullish(),
        message,
        role: invitedRole,
        users: PeopleByPhone,
      }),
    ],
    InvitingOutcome,
  ),
  /** People of the unit: members are added at once, owners are invited. */
  'v2:groups.inviteUsers': method(
    [z.object({ groupId: Id, teamId: Id, message, role: invitedRole, users: Ids.min(1) })],
    InvitingOutcome,
  ),

  'v2:groups.listInviteLinks': method([InGroup], paged(RecruitmentLinkRecord)),
  'v2:groups.createInviteMembersLink': method(
    [z.object({ groupId: Id, teamId: Id, ...linkFields, expiryDuration: z.literal(-1) })],
    z.array(GroupInviteRecord),
  ),
  /** Fields that are missing stay as they are. */
  'v2:groups.updateInvite': method(
    [z.object(linkFields).partial().extend(Invite.shape)],
    z.array(GroupInviteRecord),
  ),

  // Units join a group without being asked, so no server answers these two.
  'v2:groups.acceptCollab': method([Invite], Done),
  'v2:groups.declineCollab': method([Invite], Done),

  'v2:teams.listInvites': method(
    [Paging.extend({ teamId: Id, sort: ShortText.nullish() })],
    paged(UnitInviteRow),
  ),
  'v2:teams.inviteDetails': method([Invite], UnitInviteRecord),
  'v2:teams.acceptInvite': method(
    [Invite.extend({ agreedToTeamTerms: z.boolean().nullish() })],
    Done,
  ),
  'v2:teams.declineInvite': method([Invite], Done),
  'v2:teams.deleteInvite': method([Invite], Done),
};

export const inviteRestCalls = {
  'GET /v2:groups.inviteDetails': restCall({
    access: 'user',
    input: Invite,
    result: GroupInviteRecord,
  }),
};
