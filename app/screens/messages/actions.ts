/*
 * Holds the server actions for conversations and keeps the cached thread lists in step with them.
 * Most go through `runAction` and reload the main lists afterwards, whereas reading and unreading
 * patch the cached rows directly. Creating a conversation can take two server steps, so its
 * progress is kept in a `NewThread` that the caller holds across attempts.
 */
import type { Person } from '@protocol';

import {
  alreadyTold,
  confirmStep,
  DataFetch,
  ErrorAlert,
  reasonOr,
  runAction,
  serverClient,
} from '@/api';
import { __ } from '@/i18n';
import { displayName } from '@/utils';

import { allThreadLists, mainThreadLists, unreadThreads } from './data';
import { persistently } from './sending';

/** Marks the row in all lists; the count on the tab follows the server's badge. */
function markRows(threadId: string, hasUpdates: boolean) {
  for (const list of allThreadLists) {
    // A list that doesn't hold the row is passed over; marking never adds a conversation to a
    // list.
    const row = DataFetch.getItem(list, threadId);
    // The unread mark is an attribute on the first element of the composed subject tree. A row
    // whose tree is empty or begins with another kind of node is left as it is.
    const [subject] = row?.subjectThread.elements ?? [];
    if (!row || subject?.type !== 'element') continue;
    // Builds new objects instead of changing the cached ones in place.
    const marked = { ...subject, attributes: { ...subject.attributes, hasUpdates } };
    DataFetch.updateItem(list, threadId, { subjectThread: { elements: [marked] } });
  }
}

/**
 * Joins several people into the placeholders of one text: first names Ann and Bo give "Ann, Bo".
 */
const namesOf = (people: readonly Person[]) => ({
  firstname: people.map(({ firstname }) => firstname).join(', '),
  name: people.map((person) => displayName(person)).join(', '),
});

/** A conversation to come, with what has been done to make it; a second try goes on from there. */
export interface NewThread {
  /**
   * One person leads to a direct chat, any other number to a group channel.
   */
  participants: readonly Person[];
  /**
   * Filled in by `createNewThread` once the channel exists. A retry has to pass the same object,
   * or this progress is lost.
   */
  threadId?: string;
}

export const threadServerActions = {
  /** Makes the conversation, or finds the one of two people, with its first message in it. */
  async createNewThread(thread: NewThread, text: string, messageId: string) {
    const userIds = thread.participants.map(({ _id }) => _id);
    // The default only satisfies the type: `userId` is used solely in the branch where there is
    // exactly one id.
    const [userId = ''] = userIds;
    return runAction({
      async call() {
        // With one other person a single call both opens the chat and delivers the text, so there
        // is no intermediate state to remember.
        if (userIds.length === 1) {
          return persistently(() =>
            serverClient.call('contacts.startChannel', userId, text, messageId),
          );
        }
        // The id is stored on the caller's object as soon as the channel is made. If sending the
        // message then fails, the next attempt finds `threadId` set, skips this call and doesn't
        // create a second group. If the creation itself fails, nothing is stored and the next
        // attempt starts here.
        const threadId = (thread.threadId ??= await persistently(() =>
          serverClient.call('channel.create', userIds, {}, true),
        ));
        // Repeated attempts carry the same `messageId`, so they all refer to one message.
        await persistently(() =>
          serverClient.call('message.create2', threadId, { text }, messageId),
        );
        return threadId;
      },
      error: reasonOr(__('messages.server_actions.create_new_thread.error')),
      reload: mainThreadLists,
    });
  },

  async read(threadId: string) {
    // The server goes first; if it rejects, the rows and the unread list stay as they were.
    await serverClient.call('v2:threads.read', { threadId });
    markRows(threadId, false);
    // A read conversation no longer belongs among the unread ones, so its row is dropped there,
    // not just unmarked.
    DataFetch.removeItem(unreadThreads, threadId);
  },

  async unread(threadId: string) {
    await serverClient.call('v2:threads.unread', { threadId });
    // Marks only rows that are already cached; nothing is inserted into `unreadThreads` here.
    markRows(threadId, true);
  },

  /** Into the archive, or back to the inbox. The lists that it comes into find it as they reload. */
  archive: (threadId: string, archive: boolean) =>
    runAction({
      async call() {
        await serverClient.call('v2:threads.archive', { threadId, archive });
        // Rows go only once the server has accepted the move. The reload in `finally` runs after a
        // failure as well, so the lists are fetched afresh either way.
        for (const list of allThreadLists) DataFetch.removeItem(list, threadId);
      },
      error: ErrorAlert,
    }).finally(() => void DataFetch.reload(...allThreadLists)),

  rename: (threadId: string, subject: string) =>
    runAction({
      call: () => serverClient.call('channel.updateSubject', threadId, subject),
      error: ErrorAlert,
      reload: mainThreadLists,
    }),

  addUsers: (threadId: string, userIds: string[]) =>
    runAction({
      call: () => serverClient.call('channel.addUsers', threadId, userIds),
      error: ErrorAlert,
      reload: mainThreadLists,
    }),

  /** Resolves with nothing when the person said no. */
  leave: (threadId: string) =>
    runAction({
      confirm: {
        title: __('system.leave_chat'),
        body: __('messages.group.settings.leave_thread.confirmation_description'),
        action: __('system.leave'),
      },
      call: () => serverClient.call('channel.leave', threadId),
      error: ErrorAlert,
      reload: mainThreadLists,
    }),

  async addModerators(threadId: string, people: readonly Person[]) {
    const names = namesOf(people);
    // The question is asked before `runAction` starts. A refusal ends with undefined, and neither
    // the call nor the reload happens.
    const goesAhead = await confirmStep({
      title: __('messages.group.settings.set_as_administrator.confirmation_title', names),
      body: __('messages.group.settings.set_as_administrator.confirmation_description', names),
      action: __('system.confirm'),
    });
    if (!goesAhead) return undefined;
    const userIds = people.map(({ _id }) => _id);
    return runAction({
      call: () => serverClient.call('channel.addModerators', threadId, userIds),
      error: ErrorAlert,
      reload: mainThreadLists,
    });
  },

  async removeModerator(threadId: string, person: Person) {
    // Both `namesOf` and the server call take several people, so the one person is wrapped in an
    // array.
    const names = namesOf([person]);
    const goesAhead = await confirmStep({
      title: __('messages.group.settings.remove_as_administrator.confirmation_title', names),
      body: __('messages.group.settings.remove_as_administrator.confirmation_description', names),
      action: __('system.confirm'),
    });
    if (!goesAhead) return undefined;
    return runAction({
      call: () => serverClient.call('channel.removeModerators', threadId, [person._id]),
      error: ErrorAlert,
      reload: mainThreadLists,
    });
  },

  // Here the confirmation is handed to `runAction` instead of being awaited beforehand.
  removeUser: (threadId: string, person: Person) =>
    runAction({
      confirm: {
        title: __(
          'messages.group.settings.remove_from_messages.confirmation_title',
          namesOf([person]),
        ),
        body: __(
          'messages.group.settings.remove_from_messages.confirmation_description',
          namesOf([person]),
        ),
        action: __('system.remove'),
      },
      call: () => serverClient.call('channel.removeUsers', threadId, [person._id]),
      error: ErrorAlert,
      reload: mainThreadLists,
    }),
};

/** Reads quietly: the mark simply stays when that fails. */
export const readQuietly = (threadId: string) =>
  void threadServerActions.read(threadId).catch(alreadyTold);
