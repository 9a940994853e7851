/*
 * Turns a group's counters and rights into shortcut cards for its members and draws nothing for
 * anybody else.
 */
import type { GroupRecord } from '@protocol';
import { StyleSheet } from 'react-native';

import { FeedShortcuts } from '@/screens/groups';

/** A member's ways to the group's help requests, events and posts. */
export function GroupDashboard({ group }: { group: GroupRecord }) {
  if (!group.isMember) return null;
  // A feature that is switched off yields undefined in place of its card, whatever the counter and
  // the right say. The right only tells a card whether the member may create something there.
  const { requestsCount, eventsCount, newNoticesCount } = group;
  return (
    <FeedShortcuts
      groupId={group._id}
      style={styles.row}
      cards={{
        requestSummaryCard: group.featureRequestsEnabled
          ? { requestsCount, canCreateRequest: group.canRequest }
          : undefined,
        eventsSummaryCard: group.featureEventsEnabled
          ? { upcomingEvents: eventsCount, canCreateEvent: group.canCreateEvent }
          : undefined,
        noticesSummaryCard: group.featureNoticesEnabled
          ? { newNoticesCount, canCreateNotice: group.canCreateNotice }
          : undefined,
      }}
    />
  );
}

const styles = StyleSheet.create({ row: { marginTop: 16, marginBottom: 12 } });
