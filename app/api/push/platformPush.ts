/*
 * Carries out the push facility on a phone with expo-notifications. Tokens, received pushes and
 * taps arrive at the library's listeners and are handed to the two callbacks in one common shape.
 * Permission answers of both platforms are likewise brought down to three booleans.
 */
import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';

import { isRecord } from '@/utils';

import { describeDevice } from './describeDevice';
import type { PushFacility, PushNotification } from './PushFacility';

function toPush(
  { request }: Notifications.Notification,
  userInteraction: boolean,
): PushNotification {
  // A push that comes straight from the platform's service has its fields on the trigger.
  const trigger: unknown = request.trigger;
  // The fields sit under `remoteMessage.data` or under `payload`, depending on the platform.
  // Anything that is not a record adds nothing to the spread below.
  const sent =
    isRecord(trigger) && isRecord(trigger.remoteMessage)
      ? trigger.remoteMessage.data
      : isRecord(trigger) && trigger.payload;
  // The content's own data comes last and wins: sent {a: 1, b: 2} with content {b: 3} gives {a: 1,
  // b: 3}.
  return { data: { ...(isRecord(sent) && sent), ...request.content.data }, userInteraction };
}

/**
 * Only iOS tells the three apart. Elsewhere, or where iOS gives null, the general answer stands
 * for each.
 */
const toPermissions = ({ granted, ios }: Notifications.NotificationPermissionsStatus) => ({
  alert: ios?.allowsAlert ?? granted,
  badge: ios?.allowsBadge ?? granted,
  sound: ios?.allowsSound ?? granted,
});

/**
 * Lives as long as the module, so a new start of the app may ask again.
 */
let hasAsked = false;

export const platformPush: PushFacility = {
  async listen({ onToken, onNotification }) {
    // The subscriptions are not kept and cannot be removed; a second call to `listen` would report
    // each push twice.
    Notifications.addPushTokenListener(({ data }) => onToken(String(data)));
    Notifications.addNotificationReceivedListener((received) =>
      onNotification(toPush(received, false)),
    );
    Notifications.addNotificationResponseReceivedListener(({ notification }) =>
      onNotification(toPush(notification, true)),
    );

    if (Platform.OS !== 'android') return;
    // Android keeps the sound and importance of a channel once it exists, so changing them here
    // has no effect on installed apps unless the id changes too.
    await Notifications.setNotificationChannelAsync('tuvo-android-channel-v1', {
      name: 'Messages and events',
      description: 'Messages and events from Tuvo',
      sound: 'notification.wav',
      importance: Notifications.AndroidImportance.HIGH,
      enableVibrate: true,
    });
  },

  requestToken: async () => String((await Notifications.getDevicePushTokenAsync()).data),
  abandonToken: Notifications.unregisterForNotificationsAsync,

  checkPermissions: () => Notifications.getPermissionsAsync().then(toPermissions),
  // Once a start. On Android the question sends the app to the background, even when it is settled
  // and nothing shows, and the shell asks again at each return: it would never end.
  requestPermissions() {
    if (hasAsked) return platformPush.checkPermissions();
    // Set before the question is answered, so a second call in the meantime reads the settings and
    // does not ask again.
    hasAsked = true;
    return Notifications.requestPermissionsAsync({
      ios: { allowAlert: true, allowBadge: true, allowSound: true },
    }).then(toPermissions);
  },

  popInitialNotification() {
    const response = Notifications.getLastNotificationResponse();
    // The library would go on returning the same response; clearing it makes a second call give
    // undefined.
    Notifications.clearLastNotificationResponse();
    return response ? toPush(response.notification, true) : undefined;
  },

  async cancelAll() {
    await Notifications.cancelAllScheduledNotificationsAsync();
    // The call above covers only notifications still to come; this one removes those already
    // shown.
    await Notifications.dismissAllNotificationsAsync();
  },

  setIconBadge: async (count) => void (await Notifications.setBadgeCountAsync(count)),
  describeDevice,
};
