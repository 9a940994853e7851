import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useUserId } from '@/core/store';
import { ActivitySpinner } from '@/Interface/Loading';
import { type ListHandle, MainViewFlatList } from '@/Interface/MainView';

import { isSameDay } from '../dates';
import { isFromHere } from '../sending';
import { ChatRow } from './ChatRow';
import type { ChatMessage } from './useChat';

interface ChatListProps {
  /** Stands in the header until there is a conversation, which has a title of its own. */
  title?: string;
  /** Newest first. */
  messages: readonly ChatMessage[];
  groupId?: string;
  isLoading?: boolean;
  loadOlder?: () => void;
}

/** Grows upwards from the bar under it: the newest message stands at the bottom. */
export function ChatList({ title, messages, groupId, isLoading, loadOlder }: ChatListProps) {
  const userId = useUserId();
  const [openedAt] = useState(() => new Date());
  const list = useRef<ListHandle>(null);

  const newest = messages[0]?._id;
  const sent = newest && isFromHere(newest) ? newest : undefined;
  // Who reads further up sees what they have just sent.
  useEffect(() => {
    if (sent) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [sent]);

  return (
    <MainViewFlatList
      ref={list}
      title={title}
      inverted
      data={messages}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item, index }) => {
        const older = messages[index + 1];
        const newer = messages[index - 1];
        // While older ones are still to come, the oldest has no day and name over it: they would go again
        // with the next page, and the text under them would jump.
        return (
          <ChatRow
            message={item}
            isOwn={item.from === userId}
            startsDay={older ? !isSameDay(older.createdAt, item.createdAt) : !loadOlder}
            startsRun={older ? older.from !== item.from : !loadOlder}
            endsRun={newer?.from !== item.from}
            isNew={item.createdAt > openedAt}
            groupId={groupId}
          />
        );
      }}
      initialNumToRender={15}
      onEndReachedThreshold={0.5}
      onEndReached={loadOlder}
      keyboardDismissMode="interactive"
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
      ListHeaderComponent={<View />}
      ListFooterComponent={
        isLoading ? (
          <View style={styles.loading}>
            <ActivitySpinner />
          </View>
        ) : undefined
      }
    />
  );
}

const styles = StyleSheet.create({
  // The list stands on its head.
  content: { paddingTop: 8, paddingBottom: 8 },
  loading: { alignItems: 'center', padding: 16 },
});
