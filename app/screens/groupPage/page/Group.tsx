/*
 * Draws a group's main page: a cover, and over it the feed, which carries the group's own cards as
 * its list header. The route's id selects a live record, and the content mounts once that record
 * holds a group. The content makes one scroll value and hands it to the frame, the feed and the
 * cover card, so that all three follow the same movement. A handle on the list lets the feed ask
 * for a return to the top.
 */
import type { GroupRecord } from '@protocol';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Tracking, useTrackingWhenFocused } from '@/api';
import { __ } from '@/i18n';
import { StackHeader } from '@/Interface/Header';
import { CoverImage } from '@/Interface/Illustrations';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import {
  coverListProps,
  type ListHandle,
  MainViewCoverCard,
  MainViewCoverFrame,
  useOwnScrollValue,
} from '@/Interface/MainView';
import { LiveRecord } from '@/Interface/States';
import type { ScreenProps } from '@/navigation';
import { GroupJoinAction } from '@/screens/groupJoin';
import { ActionWidget, useGroup } from '@/screens/groups';

import { GroupCover } from './GroupCover';
import { GroupDashboard } from './GroupDashboard';
import { GroupDescription } from './GroupDescription';
import { GroupFeed } from './GroupFeed';
import { GroupHeader } from './GroupHeader';
import { GroupLocation } from './GroupLocation';
import { GroupMembersRow } from './GroupMembersRow';
import { GroupMenu } from './GroupMenu';

/** A group's own page. A link may hand the open screen another group. */
export function Group({ route }: ScreenProps<'Group'>) {
  const { _id } = route.params;
  const record = useGroup(_id);
  useTrackingWhenFocused(Tracking.GroupDetailsViewed);

  // The navigator's header is off for this screen, so a plain one offers the way back until there
  // is a group; then the cover frame brings its own. The key makes React mount the content afresh
  // for another id. Without it, local state such as the scroll value would carry over from the
  // former group.
  return (
    <>
      {!record[0] && <StackHeader leftComponent="Back" />}
      <LiveRecord
        key={_id}
        record={record}
        refusal={__('groups.details.error.general.title')}
        Placeholder={GroupPlaceholder}
      >
        {(group) => <GroupContent group={group} />}
      </LiveRecord>
    </>
  );
}

// The page draws its own header in every state. With the navigator's header on, two of them would
// stand one above the other.
Group.navigationOptions = { headerShown: false };

function GroupContent({ group }: { group: GroupRecord }) {
  const animatedValue = useOwnScrollValue();
  // Null until the list has mounted, which is why the call that scrolls to the top is optional.
  const list = useRef<ListHandle>(null);
  const { coverImage } = group;

  // The cards decide for themselves whether to appear: the row of faces and the dashboard return
  // null for visitors, the description and the address return null for members. The scroll value
  // comes after the spread list props, so it wins over an entry of the same name.
  return (
    <MainViewCoverFrame
      {...{ animatedValue, coverImage }}
      placeholderImage={<CoverImage text={group.title} mode="wide" />}
      title={group.title}
      leftComponent="Back"
      rightComponent={({ scheme }) => (
        <View style={styles.actions}>
          <ActionWidget {...{ group, scheme }} />
          <GroupMenu {...{ group, scheme }} />
        </View>
      )}
    >
      <GroupFeed
        ref={list}
        groupId={group._id}
        isMember={group.isMember}
        {...coverListProps}
        animatedValue={animatedValue}
        scrollToTop={() => list.current?.scrollToOffset({ offset: 0, animated: true })}
        ListHeaderComponent={
          <MainViewCoverCard
            animatedValue={animatedValue}
            imageComponent={<GroupCover group={group} />}
          >
            <GroupHeader group={group} />
            <GroupJoinAction group={group} />
            <GroupMembersRow group={group} />
            <GroupDescription group={group} />
            <GroupDashboard group={group} />
            <GroupLocation group={group} />
          </MainViewCoverCard>
        }
      />
    </MainViewCoverFrame>
  );
}

function GroupPlaceholder() {
  return (
    <PlaceholderContainer style={styles.placeholder}>
      <Placeholder style={styles.title} />
      <Placeholder style={styles.text} />
      <Placeholder style={styles.line} />
    </PlaceholderContainer>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  placeholder: { gap: 16, padding: 20 },
  title: { width: '30%', height: 30 },
  text: { height: 50 },
  line: { width: '25%', height: 17 },
});
