/*
 * Runs the chat screen in two modes, chosen by whether the route has an `_id`: an existing thread
 * with its messages, or a preview of a chat not yet begun. The first message goes through `start`,
 * whose thread id is then written into the route params, turning the same screen into the existing
 * mode. The input bar stays mounted in both, with its draft key following the mode.
 */
import type { Person } from '@protocol';
import { ErrorCode } from '@protocol/constants';
import { useState } from 'react';

import { errorCode, Tracking, useTrackingWhenFocused } from '@/api';
import { __ } from '@/i18n';
import type { NavigatorHeaderProps } from '@/Interface/Header';
import { MainView, StalledState, useIsStalled } from '@/Interface/MainView';
import { ErrorCard, NotFound } from '@/Interface/States';
import { useTheme } from '@/Interface/Theme';
import type { ScreenProps } from '@/navigation';
import { KeyboardBarLayout } from '@/screens/comments';

import { newMessage, sendText } from '../sending';
import { ChatHeader } from './ChatHeader';
import { ChatInput } from './ChatInput';
import { ChatList } from './ChatList';
import { NewChat } from './NewChat';
import { prepareChat } from './startChat';
import { useMessages, useReading, useThread } from './useChat';

/**
 * One shared array, so the default keeps its identity from render to render.
 */
const NOBODY: Person[] = [];

/**
 * A request takes precedence over the people. Without one, the ids a and b give "NEW-a;b", so
 * their order matters; with neither there is no key.
 */
const draftKeyOf = (requestId: string | undefined, people: readonly Person[]) => {
  if (requestId) return `REQUST-${requestId}`;
  return people.length > 0 ? `NEW-${people.map(({ _id }) => _id).join(';')}` : undefined;
};

/** A conversation, or one that its first message will begin. */
export function Chat({ route, navigation }: ScreenProps<'Chat'>) {
  const { _id, requestId, participants = NOBODY } = route.params ?? {};
  const [thread, , error] = useThread(_id);
  const { main } = useTheme();
  // Created once per mounted screen, so further sends use the same `start`. It keeps the
  // participants and request of the first render.
  const [start] = useState(() => prepareChat({ participants, requestId }));
  useReading(_id);
  useTrackingWhenFocused(() => Tracking.MessagesViewed({ threadId: _id }));

  // An existing thread returns nothing to wait for. A new one returns a promise of a function that
  // switches the route, which leaves the moment of switching to the input.
  function send(text: string) {
    if (_id) {
      Tracking.NewMessageCreated({ threadId: _id });
      void sendText(_id, newMessage(text));
      return undefined;
    }
    return start(text).then(
      (threadId) => () => navigation.setParams({ _id: threadId, newChat: false, participants: [] }),
    );
  }

  // An error replaces the whole page, including the input bar.
  if (error) {
    return errorCode(error) === ErrorCode.NOT_FOUND ? (
      <NotFound />
    ) : (
      <ErrorCard body={__('errors.no_access')} />
    );
  }
  return (
    <KeyboardBarLayout
      backgroundColor={main.backgroundColor}
      bar={
        <ChatInput
          draftKey={_id ?? draftKeyOf(requestId, participants)}
          threadId={_id}
          onSend={send}
        />
      }
    >
      {_id ? (
        <Messages key={_id} threadId={_id} thread={thread} />
      ) : (
        <NewChat participants={participants} requestId={requestId} />
      )}
    </KeyboardBarLayout>
  );
}

interface MessagesProps {
  threadId: string;
  thread: ReturnType<typeof useThread>[0];
}

/**
 * Mounted with the thread id as its key, so moving to another thread starts with fresh state.
 */
function Messages({ threadId, thread }: MessagesProps) {
  const { messages, hasMore, isLoading, loadOlder, refresh } = useMessages(
    threadId,
    thread?.updatedAt,
  );
  // Waiting counts as stalled only with nothing to show; loading more beneath visible messages
  // does not.
  const { isStalled, restart } = useIsStalled(isLoading && messages.length === 0);

  if (isStalled) {
    return (
      <MainView>
        <StalledState
          onRetry={() => {
            // The wait begins anew together with the fetch.
            restart();
            refresh();
          }}
        />
      </MainView>
    );
  }
  return (
    <ChatList
      messages={messages}
      groupId={thread?.boardTemplate?._id}
      isLoading={isLoading}
      loadOlder={hasMore ? loadOlder : undefined}
    />
  );
}

// Reads the id from the route, so the header picks up the thread once `setParams` has stored it.
Chat.navigationOptions = ({ route }: ScreenProps<'Chat'>) => ({
  header: (props: NavigatorHeaderProps) => <ChatHeader {...props} threadId={route.params?._id} />,
});
