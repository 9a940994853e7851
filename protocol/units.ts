import { z } from 'zod';
import {
  Id,
  Ids,
  MemberSort,
  Named,
  Organisation,
  paged,
  Paging,
  Person,
  Phone,
  ShortUnit,
  TempPerson,
  Titled,
  UploadedImage,
} from './common';
import { Done, method, publication } from './define';
import { GroupRole, UnitGroupRow } from './groups';

export const OrganisationDetails = Named.extend({
  featureEventsEnabled: z.boolean(),
  featureRequestsEnabled: z.boolean(),
});
export type OrganisationDetails = z.infer<typeof OrganisationDetails>;

export const UnitRow = ShortUnit.extend({ facesCount: z.int() });
export type UnitRow = z.infer<typeof UnitRow>;

export const UnitRecord = UnitRow.extend({
  description: z.string(),
  coverImage: UploadedImage.nullable(),
  accounts: z.array(Named),
  /** The membership terms as light HTML; "" when there are none. */
  customAgreement: z.string(),
  customAgreementRequired: z.boolean(),
  canEdit: z.boolean(),
  canListMembers: z.boolean(),
  showInviteMoreAdmins: z.boolean(),
});
export type UnitRecord = z.infer<typeof UnitRecord>;

export const UnitWithNewTerms = Named.extend({ customAgreementVersion: z.string() });
export type UnitWithNewTerms = z.infer<typeof UnitWithNewTerms>;

export const UnitMemberRecord = Person.extend({
  isAdmin: z.boolean(),
  role: GroupRole,
  groupsCount: z.int(),
  phone: Phone.optional(),
  units: z.array(ShortUnit),
  canBePromoted: z.boolean(),
  canBeDemoted: z.boolean(),
  tuvoUserId: Id,
});
export type UnitMemberRecord = z.infer<typeof UnitMemberRecord>;

/** An open invitation in a unit's list; `_id` is the invitation's. */
export const UnitInviteRow = z.object({
  _id: Id,
  isInviteToJoin: z.literal(true),
  isTeamsInvite: z.boolean().optional(),
  isInvite: z.boolean().optional(),
  asAdmin: z.boolean().optional(),
  role: GroupRole,
  user: Person.optional(),
  tempUser: TempPerson.optional(),
  isTempUser: z.boolean().optional(),
  phone: Phone.optional(),
  invitedBy: Person.optional(),
  group: Titled.optional(),
});
export type UnitInviteRow = z.infer<typeof UnitInviteRow>;

/** An invitation to administer a unit. */
export const UnitInviteRecord = z.object({
  _id: Id,
  team: ShortUnit.extend({
    coverImage: UploadedImage.nullable(),
    customAgreementRequired: z.boolean(),
  }),
  accounts: z.array(Named),
  isInviteToJoin: z.literal(true),
  invitedBy: Person,
  message: z.string(),
  createdAt: z.date(),
  user: Person.optional(),
  tempUser: TempPerson.optional(),
});
export type UnitInviteRecord = z.infer<typeof UnitInviteRecord>;

export const TagRecord = z.object({ _id: Id, label: z.string(), facesCount: z.int(), team: Named });
export type TagRecord = z.infer<typeof TagRecord>;

export const TagMemberRow = Person.extend({ teams: z.array(ShortUnit) });
export type TagMemberRow = z.infer<typeof TagMemberRow>;

const Unit = z.object({ teamId: Id });
const UnitMemberFilter = Paging.extend({
  ...Unit.shape,
  sort: MemberSort.nullish(),
});

export const unitMethods = {
  /** The caller's organisations by name. Without paging: all of them. */
  'v2:accounts.list': method([Paging.default({})], paged(Organisation)),
  /** Without paging: all of them. */
  'v2:teams.listForAdmin': method([Paging.default({})], paged(UnitRow)),
  'v2:accounts.details': method([z.object({ accountId: Id })], OrganisationDetails),
  /** The units of these organisations, to choose from. */
  'v2:teams.listForAccounts': method([Paging.extend({ accounts: Ids })], paged(ShortUnit)),
  /** The groups in which a unit collaborates. Without a page: all of them. */
  'v2:teams.listGroups': method(
    [
      Paging.extend({
        ...Unit.shape,
        /** Only groups to which the caller may invite through this unit. */
        canInviteMembers: z.boolean().nullish(),
      }),
    ],
    paged(UnitGroupRow),
  ),
  'v2:teams.listMembers': method(
    [
      UnitMemberFilter.extend({
        /** In at least one of these groups through the unit; none mean no filter. */
        groups: Ids.nullish(),
        excludeAdmins: z.boolean().nullish(),
      }),
    ],
    paged(UnitMemberRecord),
  ),
  'v2:teams.listAdmins': method([UnitMemberFilter], paged(UnitMemberRecord)),
  /** Units with terms that the caller has not accepted yet. */
  'v2:teams.listForNewTerms': method(
    [z.object({}).default({})],
    z.object({ items: z.array(UnitWithNewTerms) }),
  ),
  'team.acceptAgreement': method(
    [
      Unit.extend({
        /** The version that was agreed to. The present one when missing. */
        customAgreementVersion: z.string().nullish(),
      }),
    ],
    Done,
  ),
};

export const unitPublications = {
  'v2:teams.single': publication([Unit], 'teams'),
};
