/*
 * Gathers the actions that work on items of several kinds, along with reporting users, render
 * times and the server connection. Likes, seen marks, reports and blocks go through `runAction`,
 * which gets the server call as a function; reports and blocks add a confirmation and the texts
 * for success and failure. Blocking then also takes the item out of the app's lists. Render times
 * and the connection calls go past `runAction`.
 */
import type { ItemReference, ItemType } from '@protocol';
import { Platform } from 'react-native';

import { appStore, coreStateActions } from '@/core/store';
import { __ } from '@/i18n';

import { DataFetch, type ListKey } from './lists';
import { runAction } from './runAction';
import { serverClient } from './serverClient';

type BlockableType = 'Requests' | 'Notices' | 'Events';

const FEEDS = ['Home.Feed', 'Group.Feed'] as const;

/**
 * `blockContent` goes through these keys after a block, so a list missing here would keep the
 * blocked item. The `Record` type demands an entry for each blockable kind.
 */
const LISTS_WITH: Record<BlockableType, ListKey[]> = {
  Requests: [...FEEDS, 'Requests.Unscheduled.List', 'Requests.List.Scheduled'],
  Notices: [...FEEDS, 'Notices.List', 'Notices.Archive.List'],
  Events: [...FEEDS, 'Events.Upcoming.List', 'Events.History.List', 'Events.Yours.List'],
};

/**
 * Picks the server method by kind, since each of the four named kinds has its own method with its
 * own name for the id.
 */
function sendReport(itemType: ItemType, itemId: string) {
  switch (itemType) {
    case 'Requests':
      return serverClient.call('v2:requests.report', { requestId: itemId });
    case 'Notices':
      return serverClient.call('v2:notices.report', { noticeId: itemId });
    case 'Events':
      return serverClient.call('v2:events.report', { eventId: itemId });
    case 'Messages':
      return serverClient.call('v2:messages.report', { messageId: itemId });
    default:
      // The remaining kinds share one method, which therefore needs the type beside the id.
      return serverClient.call('v2:users.reportContent', { itemType, itemId });
  }
}

/**
 * The three cases cover `BlockableType`, so there is no default. A kind added to that type needs a
 * case here and an entry in `LISTS_WITH`.
 */
function sendBlock(itemType: BlockableType, itemId: string) {
  switch (itemType) {
    case 'Requests':
      return serverClient.call('v2:requests.block', { requestId: itemId });
    case 'Notices':
      return serverClient.call('v2:notices.block', { noticeId: itemId });
    case 'Events':
      return serverClient.call('v2:events.block', { eventId: itemId });
  }
}

/**
 * Takes a list, so that many items cost one request; `seen` wraps its single item to use the same
 * path.
 */
const seenBulk = (items: ItemReference[]) =>
  runAction({ silent: true, call: () => serverClient.call('v2:users.itemsSeenBy', { items }) });

/** What can be done with an item of any kind. Offline they reject without a snackbar. */
export const coreApiActions = {
  seen: (itemType: ItemType, itemId: string) => seenBulk([{ itemId, itemType }]),
  seenBulk,

  like: (itemType: ItemType, itemId: string) =>
    runAction({
      silent: true,
      call: () => serverClient.call('v2:users.like', { itemId, itemType }),
    }),

  unlike: (itemType: ItemType, itemId: string) =>
    runAction({
      silent: true,
      call: () => serverClient.call('v2:users.unlike', { itemId, itemType }),
    }),

  reportContent: (itemType: ItemType, itemId: string) =>
    runAction({
      silent: true,
      confirm: {
        title: __('system.report_as_inapproriate'),
        body: __('system.report_confirmation'),
        action: __('system.report'),
      },
      // Wrapped in a function, so that building these options does not yet send the report.
      call: () => sendReport(itemType, itemId),
      success: __('system.reported_thank_you'),
      error: __('system.report_content.error'),
    }),

  reportUser: (userId: string) =>
    runAction({
      silent: true,
      confirm: {
        title: __('system.report_as_inapproriate'),
        body: __('system.report_user.confirmation.description'),
        action: __('system.report_user.title'),
      },
      call: () => serverClient.call('v2:users.report', { userId }),
      success: __('system.report_user.success'),
      error: __('system.report_user.error'),
    }),

  async blockContent(itemType: BlockableType, itemId: string) {
    const blocked = await runAction({
      silent: true,
      confirm: {
        title: __('system.block_confirmation_title'),
        body: __('system.block_confirmation'),
        action: __('system.block'),
      },
      call: () => sendBlock(itemType, itemId),
      success: __('system.block_content.success'),
      error: __('system.block_content.error'),
    });
    // Without a truthy result the item stays in the lists, and the caller gets undefined.
    if (!blocked) return undefined;

    // For an event this means five lists: the two feeds and the three event lists.
    for (const key of LISTS_WITH[itemType]) DataFetch.removeItem(key, itemId);
    return blocked;
  },

  measureRenderTime(route: string, duration: number) {
    // The sample goes into the store before it is sent, so it is kept there even when the request
    // fails. On iOS with the staging server the tags include `os:ios` and `env:staging`; an
    // unknown app version leaves `version:` with nothing behind it.
    appStore.dispatch(coreStateActions.addRenderTime({ route, renderTime: duration }));
    const { device, debug } = appStore.getState();
    const tags = [
      `os:${Platform.OS}`,
      `version:${device.appVersion ?? ''}`,
      `env:${debug.server.toLowerCase()}`,
    ];
    // A lost sample is nobody's problem.
    serverClient.call('logPerfData', { name: route, duration, tags }).catch(() => undefined);
  },

  /** Without an address: again to the server that was in use. */
  connect: (address?: string) =>
    address ? serverClient.connect(address) : serverClient.reconnect(),
  disconnect: () => serverClient.disconnect(),
};
