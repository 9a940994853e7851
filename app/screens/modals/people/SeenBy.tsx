/*
 * Shows who has and who has not seen a post or a request, as two lists behind one segmented
 * control. The chosen segment lives in the route's `filter` param and not in local state, so a
 * caller can open the screen on either list. Each list has its own scroll value, and the header
 * follows the one in view.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { SegmentedControl } from '@/Interface/Controls';
import { StackHeader } from '@/Interface/Header';
import { MainView, useOwnScrollValue } from '@/Interface/MainView';
import type { ScreenProps } from '@/navigation';

import { CloseAction } from './CloseAction';
import { SeenByList } from './SeenByList';
import type { SeenFilter, SeenSubject } from './seenByLists';

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    SeenBy: SeenSubject & { filter?: SeenFilter };
  }
}

/**
 * The notice id wins when both ids are given, and with neither the general title is used.
 */
function titleOf({ noticeId, requestId }: SeenSubject) {
  if (noticeId) return __('shared.seen_by.title_notice');
  return __(requestId ? 'shared.seen_by.title_request' : 'shared.seen_by.title');
}

/** Who has seen a post or a help request, and who has not. */
export function SeenBy({ route, navigation }: ScreenProps<'SeenBy'>) {
  const { noticeId, requestId, searchValue, filter } = route.params;
  // Leaves `filter` out, since each list is given its own as a prop and must not change with the
  // segment.
  const subject = { noticeId, requestId, searchValue };
  // A missing filter counts as seen.
  const showsSeen = filter !== 'NOT_SEEN';
  const seenScroll = useOwnScrollValue();
  const notSeenScroll = useOwnScrollValue();

  // The second list is loaded when it is first asked for, and then kept.
  const [hasSecond, setHasSecond] = useState(false);
  // Setting state while rendering makes React render again before it goes on to the children, and
  // the flag itself stops a further round. A screen opened on NOT_SEEN thus mounts both lists from
  // the start.
  if (!showsSeen && !hasSecond) setHasSecond(true);

  return (
    <MainView>
      <StackHeader
        title={titleOf(subject)}
        alwaysShowTitle
        animatedValue={showsSeen ? seenScroll : notSeenScroll}
        rightComponent={<CloseAction />}
      >
        <SegmentedControl
          values={[__('shared.seen_by.seen.title'), __('system.has_not_seen')]}
          selectedIndex={showsSeen ? 0 : 1}
          onChange={(index) => navigation.setParams({ filter: index ? 'NOT_SEEN' : 'SEEN' })}
          style={styles.segments}
        />
      </StackHeader>
      <View style={styles.pages}>
        <SeenByList subject={subject} filter="SEEN" active={showsSeen} animatedValue={seenScroll} />
        {hasSecond && (
          <SeenByList
            subject={subject}
            filter="NOT_SEEN"
            active={!showsSeen}
            animatedValue={notSeenScroll}
          />
        )}
      </View>
    </MainView>
  );
}

const styles = StyleSheet.create({
  segments: { marginHorizontal: 16, marginBottom: 12 },
  pages: { flex: 1 },
});
