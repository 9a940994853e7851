/*
 * Defines three paged lists of a unit's people: members, admins and invited. Each turns what is
 * wanted into the params of its server method.
 */
import { defineList } from '@/api';

import type { MembersFilter } from './filter';

interface Wanted {
  teamId: string;
  keyword: string;
}

const PAGE = 40;

/**
 * An empty keyword becomes undefined, so an empty field does not count as a search text.
 */
const searched = ({ teamId, keyword }: Wanted) => ({ teamId, keyword: keyword || undefined });

export const memberList = defineList({
  key: 'UnitMembers.List.Members',
  name: 'v2:teams.listMembers',
  pageSize: PAGE,
  params: ({ sort, groups, ...wanted }: Wanted & MembersFilter) => ({
    ...searched(wanted),
    sort,
    groups,
  }),
});

export const adminList = defineList({
  key: 'UnitAdmins.List.Members',
  name: 'v2:teams.listAdmins',
  pageSize: PAGE,
  params: ({ sort, ...wanted }: Wanted & Pick<MembersFilter, 'sort'>) => ({
    ...searched(wanted),
    sort,
  }),
});

export const invitedList = defineList({
  key: 'UnitMembers.List.Invited',
  name: 'v2:teams.listInvites',
  pageSize: PAGE,
  params: searched,
});
