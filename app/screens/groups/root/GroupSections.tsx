/*
 * Gathers four short lists of the person's groups on one screen, under a title for each kind.
 * `useSection` fetches one kind, `combine` folds the list states into one for the view, and
 * sections without data are left out. The footer, which leads on to discovery, waits until at
 * least one group is known.
 */
import { useRef } from 'react';

import { type ListState, useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { type ListHandle, MainViewStaticDataList } from '@/Interface/MainView';
import { Navigate } from '@/navigation';

import { GroupsSearchTrigger } from '../GroupsSearchTrigger';
import { type GroupKind, groupKinds, SECTION_SIZE } from '../lists/data';
import { GroupPair, GroupPairPlaceholder, toPairs } from '../lists/GroupPair';
import { GroupsSectionTitle } from '../lists/GroupsSectionTitle';
import { DiscoverOthers, NoGroups } from './states';

function useSection(kind: GroupKind) {
  const { title, icon, section } = groupKinds[kind];
  const list = useDataFetch(section);
  // The section asks for at most 6 groups, so a total of 7 brings the action and a total of 6 does
  // not.
  return {
    list,
    key: kind,
    title: __(title),
    icon,
    showAll: list.total > SECTION_SIZE ? () => Navigate.to(kind) : undefined,
    data: toPairs(list.data),
  };
}

/** Four lists as one, which waits, fails and refreshes as a whole. */
function combine(lists: ListState[]) {
  // A negative total means not yet known and must not lower the sum: 4, -1, 0 and 2 give 6.
  const shown = lists.reduce((sum, { total }) => sum + Math.max(total, 0), 0);
  const isComplete = lists.every(({ total }) => total >= 0);
  const error = lists.find((list) => list.error)?.error;
  // One known group is enough to show the view: loading and error are then held back, though other
  // lists may still be missing. With nothing to show, the total is 0 only once all lists have
  // answered, and -1 until then.
  return {
    total: shown || (isComplete ? 0 : -1),
    loading: !shown && !isComplete && !error,
    refreshing: lists.some(({ isRefreshing }) => isRefreshing),
    error: shown || isComplete ? undefined : error,
    reloadData: () => lists.forEach((list) => void list.fetch({ reload: true })),
  };
}

/** The person's groups by what they are to them. */
export function GroupSections() {
  // These calls are hooks, so they stay fixed and unconditional; empty sections are dropped later,
  // when rendering.
  const sections = [
    useSection('GroupsFavorites'),
    useSection('GroupsAdmin'),
    useSection('GroupsMember'),
    useSection('GroupsPending'),
  ];
  const state = combine(sections.map(({ list }) => list));
  const view = useRef<ListHandle>(null);

  function discover() {
    view.current?.scrollToOffset({ offset: 0, animated: true });
    void Navigate.to('GroupsSearch', { tab: 'Discover' });
  }

  return (
    <MainViewStaticDataList
      ref={view}
      {...state}
      sections={sections.filter(({ data }) => data.length > 0)}
      ListHeaderComponent={<GroupsSearchTrigger />}
      SectionComponent={GroupsSectionTitle}
      ItemComponent={GroupPair}
      ItemPlaceholderComponent={GroupPairPlaceholder}
      ListFooterComponent={state.total > 0 ? <DiscoverOthers onPress={discover} /> : undefined}
      emptyState={<NoGroups />}
    />
  );
}
