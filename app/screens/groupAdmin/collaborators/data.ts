import { defineList } from '@/api';

/** Those who could answer for a unit in a group. */
export const unitAdminList = defineList({
  key: 'UnitMembers.List.Admins',
  name: 'v2:teams.listAdmins',
  params: ({ unitId, pageSize }: { unitId: string; pageSize?: number }) => ({
    teamId: unitId,
    pageSize,
  }),
});

/** Those who do answer for it. */
export const groupUnitAdminList = defineList({
  key: 'Groups.Units.Admins.List',
  name: 'v2:groups.listAdmins',
  params: ({ groupId, unitId }: { groupId: string; unitId: string }) => ({
    groupId,
    teams: [unitId],
  }),
});

/** The units of a group's organisation. */
export const organizationUnitList = defineList({
  key: 'Units.My.Admin',
  name: 'v2:teams.listForAccounts',
  params: ({ accountId, keyword }: { accountId: string; keyword: string }) => ({
    accounts: [accountId],
    keyword,
  }),
});
