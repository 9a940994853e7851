import { z } from 'zod';
import {
  Id,
  Ids,
  InvitingOutcome,
  LongText,
  Name,
  paged,
  Paging,
  PeopleByPhone,
  ShortText,
  UploadedImage,
} from './common';
import { GroupMemberRoles } from './constants';
import { Done, method } from './define';
import { TagMemberRow, TagRecord } from './units';

const Unit = z.object({ teamId: Id });
const UnitPerson = Unit.extend({ userId: Id });
const Tag = z.object({ tagId: Id });
const TagPeople = Tag.extend({ userIds: Ids });

const Invitation = Unit.extend({ message: LongText.nullish() });
const users = Ids.min(1);
const groupIds = Ids;

/** Null removes a picture; one that is no upload, such as a path on the device, changes nothing. */
const EditedImage = z
  .union([UploadedImage, z.object({ uri: ShortText.nullable() }), z.string()])
  .nullish();

export const unitAdminMethods = {
  /** Answers the new unit's id. */
  'v2:teams.create': method(
    [z.object({ name: Name, description: LongText, accountId: Id.optional() })],
    Id,
  ),
  /** Fields that are missing stay as they are. */
  'admin.teams.update': method(
    [
      Id,
      z.object({
        name: Name.optional(),
        description: LongText.optional(),
        avatar: EditedImage,
        coverImage: EditedImage,
      }),
    ],
    Done,
  ),
  /** The second argument is ignored. `hideMembersList` 1 closes the list to all but admins. */
  'team.updateTeam': method(
    [
      Id,
      z.unknown(),
      z.object({
        avatar: UploadedImage.optional(),
        hideMembersList: z.literal([0, 1]).optional(),
      }),
    ],
    Done,
  ),
  /** An empty text means no terms. Without the flag, terms are required. */
  'team.updateAgreement': method(
    [Unit.extend({ customAgreement: LongText, customAgreementRequired: z.boolean().optional() })],
    Done,
  ),
  /** Units have admins and no coordinator, so the answer is always null. */
  'team.coordinatorDetails': method([z.unknown()], z.null()),
  'v2:teams.leave': method([Unit], Done),

  'v2:teams.promoteAdmin': method([UnitPerson], Done),
  'v2:teams.demoteAdmin': method([UnitPerson], Done),
  'v2:teams.removeUser': method([UnitPerson], Done),

  /** Adds members of the unit to groups at once. */
  'v2:groups.inviteUsersManyGroups': method([Unit.extend({ users, groupIds })], InvitingOutcome),
  /** Role 10 invites to administer the unit, and may name no group. */
  'v2:groups.inviteContactsManyGroups': method(
    [
      Invitation.extend({
        groupIds,
        role: z.literal(GroupMemberRoles.ADMIN).optional(),
        users: PeopleByPhone,
      }),
    ],
    InvitingOutcome,
  ),
  'v2:teams.inviteAdminsFromContacts': method(
    [Invitation.extend({ users: PeopleByPhone })],
    InvitingOutcome,
  ),
  'v2:teams.inviteAdminsFromUsers': method([Invitation.extend({ users })], InvitingOutcome),
  /** Invites members of another unit to groups. */
  'v2:teams.inviteFromUnit': method([Invitation.extend({ users, groupIds })], InvitingOutcome),

  /** Without a unit there are none. */
  'v2:tags.list': method([Paging.extend({ teamId: Id.nullish() })], paged(TagRecord)),
  'v2:tags.single': method([Tag], TagRecord),
  'v2:tags.listMembers': method([Paging.extend(Tag.shape)], paged(TagMemberRow)),
  /** People of the unit who are not in the tag. */
  'v2:tags.listNonMembers': method([Paging.extend(Tag.shape)], paged(TagMemberRow)),
  'v2:tags.create': method([Unit.extend({ label: Name })], Id),
  'v2:tags.update': method([Tag.extend({ label: Name })], Done),
  'v2:tags.delete': method([Tag], Done),
  'v2:tags.addUsers': method([TagPeople], Done),
  'v2:tags.removeUsers': method([TagPeople], Done),
};
