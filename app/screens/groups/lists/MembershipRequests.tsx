/*
 * Lists the groups with open requests to join, from two sources. The badges in the store say which
 * groups wait and how many requests each has; `v2:groups.list` supplies the groups themselves for
 * those ids. Both meet in `groups`, which is paired into rows, and a press on a card opens the
 * requests of that group.
 */
import { StyleSheet } from 'react-native';

import { Tracking, useMethod, useTrackingWhenFocused } from '@/api';
import { useSelector } from '@/core/store';
import { __ } from '@/i18n';
import type { HeaderOptions } from '@/Interface/Header';
import { MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { Navigate } from '@/navigation';

import { GroupPair, GroupPairPlaceholder, type GroupPairRow, toPairs } from './GroupPair';

/** The groups in which requests to join wait for this person's answer. */
export function GroupsMembershipRequests() {
  const waiting = useSelector(({ badges }) => badges.groupsRequestsToJoin.groups);
  const ids = waiting.map(({ groupId }) => groupId);
  const { result, err, loading, fetch } = useMethod('v2:groups.list', {
    ids,
    limit: 999,
    pageSize: 999,
  });
  useTrackingWhenFocused(Tracking.GroupsMembershipsViewed);

  // The badge is live: it tells the counts, and what is answered leaves at once.
  const counts = new Map(
    waiting.map(({ groupId, requestsToJoinCount }) => [groupId, requestsToJoinCount]),
  );
  // The last answer may still hold a group that the badge has dropped. If A and B were fetched and
  // B leaves the badge, `counts` has only A, and B's card goes without waiting for a new answer.
  const groups = (result?.items ?? [])
    .filter(({ _id }) => counts.has(_id))
    .map((group) => ({ ...group, requestsToJoinCount: counts.get(group._id) ?? 0 }));

  // No ids means a total of 0, whatever the method returned; -1 stands for a total not known yet.
  // Loading and errors are passed on only while there are no groups to display.
  return (
    <MainViewStaticDataList
      data={toPairs(groups)}
      total={ids.length === 0 ? 0 : result ? groups.length : -1}
      loading={loading && groups.length === 0}
      error={groups.length === 0 ? err : undefined}
      reloadData={() => void fetch()}
      ItemComponent={WaitingPair}
      contentContainerStyle={styles.content}
      ItemPlaceholderComponent={GroupPairPlaceholder}
      emptyState={{
        title: __('groups.membership_request.new_list.empty.title'),
        body: __('groups.membership_request.new_list.empty.body'),
      }}
    />
  );
}

const WaitingPair = (row: RowProps<GroupPairRow>) => (
  <GroupPair {...row} onPressGroup={(_id) => Navigate.to('GroupMembershipRequests', { _id })} />
);

GroupsMembershipRequests.navigationOptions = (): HeaderOptions => ({
  title: __('groups.membership_request.title'),
  alwaysShowTitle: true,
});

// The counts stand over the upper edge of the cards.
const styles = StyleSheet.create({ content: { paddingTop: 12 } });
