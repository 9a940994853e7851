import { z } from 'zod';
import {
  Email,
  Id,
  Named,
  Organisation,
  Person,
  Phone,
  ShortGroup,
  ShortUnit,
  TempPerson,
  Titled,
  UploadedImage,
} from './common';
import { GroupInviteStatus } from './constants';
import { GroupCollaboratorRecord, GroupRole } from './groups';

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

  // Only for those who may answer or revoke it
  user: Person.extend({ phone: Phone.nullable(), emails: z.array(Email) }).optional(),
  tempUser: TempPerson.optional(),
  isTempUser: flag,
  unitId: Id.optional(),
  createdAt: z.date().optional(),
  ...answer,
});
export type GroupInviteRecord = z.infer<typeof GroupInviteRecord>;

export const inviteMethods = {};
