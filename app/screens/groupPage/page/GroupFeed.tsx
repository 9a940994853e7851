/*
 * Fetches a group's feed and draws it under a header that the page hands in. The list definition
 * says what is sent and when to load again, and the component feeds it with the group's id and the
 * membership. Visitors get the header over an empty list. A feed that is long enough also gets a
 * heading and a footer that leads back to the top.
 */
import type { FeedItem } from '@protocol';
import type { Ref } from 'react';
import { View } from 'react-native';

import { defineList, useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import {
  type ListHandle,
  MainViewStaticDataList,
  type MainViewStaticDataListProps,
  type RowProps,
} from '@/Interface/MainView';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { FeedCard } from '@/screens/feed';
import { FeedListFooter } from '@/screens/groups';

interface FeedReader {
  groupId: string;
  isMember: boolean;
}

const groupFeed = defineList({
  key: 'Group.Feed',
  name: 'v2:groups.feed',
  // Only the id is sent. The membership stays on this side and serves the comparison below, which
  // loads the list again when it changes.
  forceParams: ({ groupId }: FeedReader) => ({ groupId }),
  // Somebody was let in, or taken out, while the page was open.
  shouldReloadOnUpdate: ({ props, prevProps }) => props.isMember !== prevProps.isMember,
  refreshOnScreen: 'Group',
  autoRefresh: 25_000,
});

/** With fewer items the feed has no heading and no end of its own. */
const LONG_FEED = 4;

interface GroupFeedProps
  extends
    FeedReader,
    Omit<MainViewStaticDataListProps<FeedItem>, 'list' | 'data' | 'ItemComponent'> {
  /**
   * Not picked out by the component, so it travels to the list among the remaining props.
   */
  ref?: Ref<ListHandle>;
  scrollToTop: () => void;
}

/** What is new in a group, under the group's own card. */
export function GroupFeed({
  groupId,
  isMember,
  scrollToTop,
  ListHeaderComponent,
  ...props
}: GroupFeedProps) {
  const styles = useStyles(themed);
  const list = useDataFetch(groupFeed, { groupId, isMember });
  // The hook runs for visitors too, as hooks may not be called conditionally, but whatever it
  // holds is withheld from them. The total of 0 below agrees with the empty data.
  const data = isMember ? list.data : [];
  // Three items give a plain list, and the fourth brings the heading and the footer.
  const isLong = data.length >= LONG_FEED;

  return (
    <MainViewStaticDataList
      {...props}
      {...{ list, data }}
      {...(!isMember && { total: 0 })}
      ListHeaderComponent={
        <>
          {ListHeaderComponent}
          {isLong && (
            <View style={styles.heading}>
              <Icons.Latest />
              <Typography role="heading" aria-level={2} variant="HeaderS">
                {__('groups.details.latest_highlights')}
              </Typography>
            </View>
          )}
        </>
      }
      ItemComponent={GroupFeedRow}
      ListFooterComponent={
        isLong ? (
          <View style={styles.ground}>
            <FeedListFooter scrollToTop={scrollToTop} />
          </View>
        ) : undefined
      }
      initialNumToRender={4}
    />
  );
}

/** The list lies over the cover, which must not shine through its rows. */
function GroupFeedRow(row: RowProps<FeedItem>) {
  const styles = useStyles(themed);
  return (
    <View style={styles.ground}>
      <FeedCard {...row} />
    </View>
  );
}

/**
 * The heading has the same background as the rows, since it too lies over the cover.
 */
const themed = createStyles(({ theme: { main } }) => ({
  ground: { backgroundColor: main.backgroundColor },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingTop: 8,
    paddingHorizontal: 24,
    paddingBottom: 12,
    backgroundColor: main.backgroundColor,
  },
}));
