/*
 * Declares the paged lists of a group's people, each pairing a server method with a function that
 * shapes its parameters. Members and admins share one such function, while invitations are
 * narrowed by keyword alone.
 */
import { defineList } from '@/api';

import { type MembersFilter, permissionChoices } from './filter';

interface Wanted extends MembersFilter {
  groupId: string;
  keyword: string;
}

const PAGE = 40;

/**
 * Whatever narrows nothing is sent as undefined: an empty keyword, no permission choice, no units.
 * The choices are readonly, so BOTH is copied into a new array of CAN_REQUEST and CAN_CONTRIBUTE.
 */
const filtered = ({ groupId, keyword, sort, permissions, units }: Wanted) => ({
  groupId,
  keyword: keyword || undefined,
  sort,
  permissions: permissions ? [...permissionChoices[permissions]] : undefined,
  teams: units.length > 0 ? units : undefined,
});

export const memberList = defineList({
  key: 'GroupMembers.List.Members',
  name: 'v2:groups.listMembers',
  pageSize: PAGE,
  params: filtered,
});

/** The owners, and the admins of the group's units. */
export const adminList = defineList({
  key: 'GroupMembers.List.Admins',
  name: 'v2:groups.listAdmins',
  pageSize: PAGE,
  params: filtered,
});

export const invitedList = defineList({
  key: 'GroupMembers.List.Invited',
  name: 'v2:groups.listNewInvites',
  pageSize: PAGE,
  params: ({ groupId, keyword }: Pick<Wanted, 'groupId' | 'keyword'>) => ({
    groupId,
    keyword: keyword || undefined,
  }),
});
