/*
 * Shows the people who like one notice, as a list under a header that shares its scroll value. The
 * route's params feed the `likes` definition, `useDataFetch` loads the rows, and `mapFirstLast`
 * prepares them for `LikedListItem`. With no rows the scroll indicator is hidden.
 */
import { StyleSheet } from 'react-native';

import { defineList, type ListRow, useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { StackHeader } from '@/Interface/Header';
import { Illustration } from '@/Interface/Illustrations';
import { ListItemPlaceholder, ListUserItem, type ListUserItemProps } from '@/Interface/ListItem';
import { MainView, MainViewStaticDataList, useOwnScrollValue } from '@/Interface/MainView';
import type { ScreenProps } from '@/navigation';
import { mapFirstLast } from '@/utils';

import { CloseAction } from './CloseAction';

const likes = defineList({
  key: 'Notices.Likes.List',
  name: 'v2:notices.listLikes',
  // Picks out the notice id, so nothing else in the route's params reaches the request.
  params: ({ noticeId }: { noticeId: string }) => ({ noticeId }),
  pageSize: 40,
});

/**
 * A row is the record from the server together with the two props that tell the list item its
 * place.
 */
type LikedRow = ListRow<'v2:notices.listLikes'> & Pick<ListUserItemProps, 'first' | 'last'>;

/**
 * Takes the two place props off the row, so that `person` holds the record alone and the item gets
 * them separately.
 */
function LikedListItem({ first, last, ...person }: LikedRow) {
  return <ListUserItem user={person} {...{ first, last }} />;
}

/** The people who like a post. */
export function Liked({ route }: ScreenProps<'Liked'>) {
  const list = useDataFetch(likes, route.params);
  const animatedValue = useOwnScrollValue();
  return (
    <MainView>
      <StackHeader
        title={__('shared.liked.title')}
        alwaysShowTitle
        animatedValue={animatedValue}
        rightComponent={<CloseAction />}
      />
      <MainViewStaticDataList
        skipHeader
        {...{ list, animatedValue }}
        data={mapFirstLast(list.data)}
        ItemComponent={LikedListItem}
        ItemPlaceholderComponent={ListItemPlaceholder}
        emptyState={{ illustration: <Illustration.Cat />, title: __('likes.count', { count: 0 }) }}
        showsVerticalScrollIndicator={list.data.length > 0}
        contentContainerStyle={styles.content}
      />
    </MainView>
  );
}

const styles = StyleSheet.create({ content: { paddingTop: 6 } });
