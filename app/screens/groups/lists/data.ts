import { defineList, type ListId } from '@/api';

type Method =
  | 'v2:groups.listLikes'
  | 'v2:groups.listForAdmin'
  | 'v2:groups.listForUser'
  | 'v2:groups.listForUserPending';

type Kind = 'Favorites' | 'Admin' | 'Member' | 'Pending';

interface Search {
  searchValue: string;
}

/** How many groups a section of the tab shows. */
export const SECTION_SIZE = 6;

/** The section of one kind on the tab, and the screen that lists them all. */
const listsOf = (kind: Kind, name: Method, filter?: { excludeForAdmin: true }) => ({
  section: defineList<Method>({
    key: `Groups.${kind}.List`,
    name,
    params: { ...filter, limit: SECTION_SIZE },
    refreshOnScreen: 'GroupsRoot',
  }),
  listing: defineList<Method, Search>({
    key: `Groups.List.${kind}`,
    name,
    params: ({ searchValue }) => ({ ...filter, keyword: searchValue || undefined }),
    refreshOnScreen: `Groups${kind}`,
    autoRefresh: 25_000,
  }),
});

/** The person's groups by what they are to them, by the screen that lists them. */
export const groupKinds = {
  GroupsFavorites: {
    title: 'groups.list.favorites',
    icon: 'Star',
    ...listsOf('Favorites', 'v2:groups.listLikes'),
  },
  GroupsAdmin: {
    title: 'groups.list.administrator_of',
    icon: 'UnitAdmin',
    ...listsOf('Admin', 'v2:groups.listForAdmin'),
  },
  GroupsMember: {
    title: 'system.member_of',
    icon: 'Ribbon',
    ...listsOf('Member', 'v2:groups.listForUser', { excludeForAdmin: true }),
  },
  GroupsPending: {
    title: 'system.waiting_approval',
    icon: 'Clock',
    ...listsOf('Pending', 'v2:groups.listForUserPending'),
  },
} as const;

export type GroupKind = keyof typeof groupKinds;

/** All groups of the person with the word in their name. */
export const foundGroups = defineList<'v2:groups.listForUser', Search>({
  key: 'Groups.Search',
  name: 'v2:groups.listForUser',
  params: ({ searchValue }) => ({ keyword: searchValue || undefined }),
});

/** Wherever groups are listed, for actions that change what stands there. */
export const groupLists: ListId[] = [
  'Groups.List',
  'Groups.Discover',
  foundGroups,
  ...Object.values(groupKinds).flatMap(({ section, listing }) => [section, listing]),
];
