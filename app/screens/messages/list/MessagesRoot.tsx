/*
 * Shows the inbox with its search field, unread filter and header buttons. The screen and its
 * header are separate trees, so they share the keyword and the filter through the threadsSearch
 * slice and not through props. The header writes to the slice, and the screen reads it to choose a
 * tab and to fetch. The inbox reports back whether a search is still waiting, which turns the
 * field's icon into a spinner.
 */
import Animated from 'react-native-reanimated';
import { StyleSheet, View } from 'react-native';

import { useDataFetch } from '@/api';
import { useIsNewUser } from '@/core/store';
import { __ } from '@/i18n';
import { InputSearch } from '@/Interface/Controls';
import {
  type NavigatorHeaderProps,
  RootStackHeader,
  RootStackHeaderAction,
} from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { ActivitySpinner } from '@/Interface/Loading';
import { MainView, MainViewListSearchContainer, MainViewTab } from '@/Interface/MainView';
import { useArchivePop } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography, useFit } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

import { threadsList, unreadThreads } from '../data';
import { threadsSearch } from '../search';
import { EmptyThreads, NoThreadFound } from './EmptyThreads';
import { UnreadThreadRow } from './ThreadRow';
import { ThreadsList } from './ThreadsList';
import { useKeyword, useSearchSpinner } from './useSearch';

/** The person's conversations; the filter in the header leaves only the unread ones. */
export function MessagesRoot() {
  // Exactly one of the two tabs is active at a time. Both stay in the tree here, so switching the
  // filter changes their active flag and doesn't swap the elements.
  const onlyUnread = threadsSearch.useSelector(({ unread }) => unread);
  return (
    <MainView>
      <MainViewTab active={!onlyUnread}>
        <Threads />
      </MainViewTab>
      <MainViewTab active={onlyUnread}>
        <UnreadThreads />
      </MainViewTab>
    </MainView>
  );
}

function Threads() {
  const keyword = useKeyword();
  const list = useDataFetch(threadsList, { keyword });
  // Asks for the spinner while there is a keyword and the total is still negative. A search that
  // finds nothing has a total of 0, so it ends the spinner and shows the empty state.
  useSearchSpinner(!!keyword && list.total < 0);
  return (
    <ThreadsList
      list={list}
      emptyState={
        keyword ? (
          <NoThreadFound keyword={keyword} />
        ) : (
          <EmptyThreads
            variant="Threads"
            title={__('messages.threads.empty.title')}
            body={__('messages.threads.empty.body')}
          />
        )
      }
    />
  );
}

/**
 * Fetches without the keyword, so what stands in the search field doesn't narrow this list. The
 * count in its header is kept at 0 or above, since the total can be negative: -1 would show as 0.
 */
function UnreadThreads() {
  const list = useDataFetch(unreadThreads);
  return (
    <ThreadsList
      list={list}
      ItemComponent={UnreadThreadRow}
      header={<UnreadHeader count={Math.max(list.total, 0)} />}
      emptyState={
        <EmptyThreads
          variant="Unread"
          title={__('messages.unread.empty.title')}
          body={__('messages.unread.empty.body')}
        />
      }
    />
  );
}

/**
 * The count goes into one translation, and its result is then set into the "filter by" sentence,
 * so both texts have to fit together in each language. Clearing the filter leads back to the inbox
 * tab.
 */
function UnreadHeader({ count }: { count: number }) {
  const { setUnread } = threadsSearch.useActions();
  const filters = __('messages.unread.filter_unread', { count });
  const fit = useFit();
  return (
    <View style={styles.filter}>
      <Typography
        {...fit}
        variant="Description"
        color="SecondaryGrey"
        numberOfLines={1}
        style={styles.grows}
      >
        {__('system.filter by', { filters })}
      </Typography>
      <TouchablePush variant="Transparent" hitSlop={8} onPress={() => setUnread(false)}>
        <Typography variant="DescriptionSemibold" color="ActionBlue">
          {__('system.clear_filter')}
        </Typography>
      </TouchablePush>
    </View>
  );
}

/**
 * The filter button is a toggle: it writes the opposite of what the slice holds, and its colour,
 * icon and pressed state follow from that value. New users don't get the button for a new message.
 */
function HeaderActions() {
  const isNewUser = useIsNewUser();
  const onlyUnread = threadsSearch.useSelector(({ unread }) => unread);
  const { setUnread } = threadsSearch.useActions();
  // This style is on the wrapper of the archive button alone, so the other buttons stay still when
  // it animates.
  const pop = useArchivePop();
  return (
    <>
      <RootStackHeaderAction
        variant={onlyUnread ? 'Dark' : 'Secondary'}
        aria-label={__('system.filter')}
        aria-pressed={onlyUnread}
        onPress={() => setUnread(!onlyUnread)}
      >
        {onlyUnread ? <Icons.Close /> : <Icons.Filter />}
      </RootStackHeaderAction>
      <Animated.View style={pop}>
        <RootStackHeaderAction
          aria-label={__('messages.archive.title')}
          onPress={() => void Navigate.to('Archive')}
        >
          <Icons.Archive />
        </RootStackHeaderAction>
      </Animated.View>
      {!isNewUser && (
        <RootStackHeaderAction
          variant="Primary"
          aria-label={__('system.new_message')}
          onPress={() => void Navigate.to('ChatCreate')}
        >
          <Icons.Pencil />
        </RootStackHeaderAction>
      )}
    </>
  );
}

/**
 * The spinner and the clear button take turns. While "ann" is being searched the spinner shows and
 * clearing is hidden; once the search is done it is the other way round. An empty field shows
 * neither, unless a search is still marked as running.
 */
function SearchField() {
  const { searchValue, isSearching } = threadsSearch.useSelector();
  const { setSearchValue } = threadsSearch.useActions();
  return (
    <MainViewListSearchContainer compact>
      <InputSearch
        placeholder={__('messages.threads.search')}
        value={searchValue}
        onChangeText={setSearchValue}
        showClear={!!searchValue && !isSearching}
        onClear={() => setSearchValue('')}
        icon={isSearching ? <ActivitySpinner style={styles.spinner} /> : undefined}
        style={styles.grows}
      />
    </MainViewListSearchContainer>
  );
}

MessagesRoot.navigationOptions = () => ({
  title: __('nav.messages'),
  // The header is drawn by the navigator and not inside MessagesRoot, so it can't get the screen's
  // state as props. Its parts read the slice themselves.
  header: (props: NavigatorHeaderProps) => (
    <RootStackHeader {...props} title={__('nav.messages')} rightComponent={<HeaderActions />}>
      <SearchField />
    </RootStackHeader>
  ),
});

const styles = StyleSheet.create({
  filter: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  grows: { flex: 1 },
  spinner: { marginRight: 4 },
});
