import type { NoticeRecord } from '@protocol';
import { StyleSheet } from 'react-native';

import { type ListState, Tracking, useTrackingWhenFocused, useViewability } from '@/api';
import { __ } from '@/i18n';
import { Illustration } from '@/Interface/Illustrations';
import { MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { TalkingState } from '@/Interface/States';
import { Navigate } from '@/navigation';

import { CardNotice } from '../card/CardNotice';
import { CardNoticePlaceholder } from '../card/CardNoticePlaceholder';

interface NoticesListProps {
  list: ListState & { data: NoticeRecord[] };
  groupId?: string;
}

/** Posts as cards. Paging, refreshing, waiting and failing come with the list. */
export function NoticesList({ list, groupId }: NoticesListProps) {
  const seenMarking = useViewability({ itemType: 'Notices' });
  useTrackingWhenFocused(() => Tracking.PostsListingViewed({ groupId }), [groupId]);

  return (
    <MainViewStaticDataList
      {...seenMarking}
      list={list}
      data={list.data}
      ItemComponent={NoticesListItem}
      ItemPlaceholderComponent={CardNoticePlaceholder}
      onPress={({ _id }) => Navigate.to('Notice', { _id })}
      emptyState={
        <TalkingState
          title={__('notices.list.empty_state_title')}
          drawing={<Illustration.Reading />}
        >
          {__(groupId ? 'notices.list.empty_state_from_group' : 'notices.list.empty_state')}
        </TalkingState>
      }
      // Cards are tall, and some hold a video player: they are drawn one at a time.
      initialNumToRender={6}
      maxToRenderPerBatch={1}
      // Early enough for the next page to be there before the placeholders are seen.
      onEndReachedThreshold={1}
      showsVerticalScrollIndicator={list.data.length > 0}
      contentContainerStyle={styles.content}
    />
  );
}

const NoticesListItem = (row: RowProps<NoticeRecord>) => <CardNotice {...row} showUnreadBadge />;

const styles = StyleSheet.create({ content: { paddingTop: 6 } });
