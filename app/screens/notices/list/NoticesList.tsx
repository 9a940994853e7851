import type { NoticeRecord } from '@protocol';
import { StyleSheet } from 'react-native';

import { type ListState, Tracking, useTrackingWhenFocused, useViewability } from '@/api';
import { __ } from '@/i18n';
import { MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { Navigate } from '@/navigation';

import { CardNotice } from '../card/CardNotice';
import { CardNoticePlaceholder } from '../card/CardNoticePlaceholder';
import { NoticesEmptyState } from './NoticesEmptyState';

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
        <NoticesEmptyState title={__('notices.list.empty_state_title')}>
          {__(groupId ? 'notices.list.empty_state_from_group' : 'notices.list.empty_state')}
        </NoticesEmptyState>
      }
      // Cards are tall, and some hold a video player: only those near the screen are drawn.
      initialNumToRender={6}
      maxToRenderPerBatch={3}
      windowSize={5}
      showsVerticalScrollIndicator={list.data.length > 0}
      contentContainerStyle={styles.content}
    />
  );
}

const NoticesListItem = (row: RowProps<NoticeRecord>) => <CardNotice {...row} showUnreadBadge />;

const styles = StyleSheet.create({ content: { flexGrow: 1, paddingTop: 6 } });
