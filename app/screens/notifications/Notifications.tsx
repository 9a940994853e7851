/*
 * Shows the notifications under a white header. One list definition feeds the fetch, and the
 * fetched list gives the rows, the empty state and the cache name that a press hands back when it
 * marks a row as read. Opening the screen reports the notifications as seen, which is a separate
 * call from reading one.
 */
import { View } from 'react-native';

import {
  alreadyTold,
  defineList,
  notificationServerActions,
  Tracking,
  useDataFetch,
  useTrackingWhenFocused,
} from '@/api';
import { useMount } from '@/hooks';
import { __ } from '@/i18n';
import { Illustration } from '@/Interface/Illustrations';
import { StackHeader } from '@/Interface/Header';
import { MainViewStaticDataList } from '@/Interface/MainView';
import { TalkingState } from '@/Interface/States';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Navigate } from '@/navigation';

import { NotificationsListItem, NotificationsListItemPlaceholder } from './NotificationsListItem';
import { NotificationsReadAll } from './NotificationsReadAll';
import { PushDisabledTip, useIsPushDisabled } from './PushDisabledTip';

/**
 * Defined once outside the component, so every render passes the same object to the fetch.
 */
const inbox = defineList({ key: 'Notifications.List', name: 'notifications.list' });

export function Notifications() {
  const list = useDataFetch(inbox);
  const { data, cacheName } = list;
  // The tip needs rows beneath it: with an empty list the empty state stands alone, even if push
  // is off.
  const isPushDisabled = useIsPushDisabled();
  const styles = useStyles(themed);

  // Seen is reported on mount, whereas the tracking below follows the focus.
  useMount(() => void notificationServerActions.seen().catch(alreadyTold));
  useTrackingWhenFocused(Tracking.NotificationsListingViewed);

  return (
    <View style={styles.screen}>
      <StackHeader
        alwaysShowTitle
        title={__('notifications.title')}
        variant="LargeTall"
        scheme="White"
        leftComponent="Close"
        rightComponent={<NotificationsReadAll />}
      />
      <MainViewStaticDataList
        skipHeader
        {...{ list, data }}
        ListHeaderComponent={isPushDisabled && data.length > 0 ? <PushDisabledTip /> : <></>}
        ItemComponent={NotificationsListItem}
        ItemPlaceholderComponent={NotificationsListItemPlaceholder}
        onPress={({ _id, payload }) => {
          // The cache name tells the action which list the row came from. The call is not awaited,
          // so following the link does not wait for the server.
          notificationServerActions.read(_id, { cacheName }).catch(alreadyTold);
          // A notification without an address is only marked as read.
          if (payload?.href) Navigate.navigateToUrl(payload.href);
        }}
        emptyState={
          <TalkingState
            title={__('onboarding.notifications.empty_title')}
            drawing={<Illustration.Reading />}
          >
            {__('onboarding.notifications.empty_body')}
          </TalkingState>
        }
        emptyStateStyle={styles.screen}
        showsVerticalScrollIndicator={data.length > 0}
        style={styles.screen}
        contentContainerStyle={styles.content}
      />
    </View>
  );
}

Notifications.navigationOptions = { headerShown: false, animation: 'fade' } as const;

const themed = createStyles(({ theme }) => ({
  screen: { flex: 1, backgroundColor: theme.main.alternateBackgroundColor },
  content: { flexGrow: 1 },
}));
