/*
 * The list that the inbox, the unread filter and the archive have in common. Each caller brings
 * its own data, empty state and, where needed, row component and header. Tapping a row opens its
 * chat by id.
 */
import type { ThreadRow as ThreadRecord } from '@protocol';
import type { ComponentType, ReactElement } from 'react';

import { type ServerList, Tracking, useTrackingWhenFocused } from '@/api';
import { MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { Navigate } from '@/navigation';

import { ThreadRow } from './ThreadRow';
import { ThreadRowPlaceholder } from './ThreadRowPlaceholder';

interface ThreadsListProps {
  list: ServerList<'v2:threads.list' | 'v2:threads.listUnread' | 'v2:threads.listArchives'>;
  /**
   * Left out, it is the plain ThreadRow; the archive and the unread list pass variants that preset
   * a flag.
   */
  ItemComponent?: ComponentType<RowProps<ThreadRecord>>;
  header?: ReactElement;
  emptyState: ReactElement;
}

export function ThreadsList({
  list,
  ItemComponent = ThreadRow,
  header,
  emptyState,
}: ThreadsListProps) {
  useTrackingWhenFocused(Tracking.ThreadsListingViewed);
  return (
    <MainViewStaticDataList
      list={list}
      data={list.data}
      ListHeaderComponent={header}
      ItemComponent={ItemComponent}
      ItemPlaceholderComponent={ThreadRowPlaceholder}
      onPress={({ _id }) => void Navigate.to('Chat', { _id })}
      emptyState={emptyState}
    />
  );
}
