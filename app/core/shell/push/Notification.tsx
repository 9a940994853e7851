import { useEffect, useState } from 'react';

import { getApiBaseUrl, NotificationService } from '@/api';
import { AppDefaults } from '@/core/base/AppDefaults';
import { VerboseLog } from '@/core/base/VerboseLog';
import { useSelector } from '@/core/store';
import { useAppState } from '@/hooks';

import { createTapHandler, payloadOf } from './createTapHandler';
import { setPushEndpoint } from './pushEndpoint';

/** Lets the first screen settle before the notification that opened the app replaces it. */
const OPENING_DELAY = 1000;

/** Keeps push working for the logged-in person, and acts on the notifications that they tap. */
export function Notification({ userId }: { userId: string }) {
  const [handleTap] = useState(createTapHandler);
  const server = useSelector((state) => state.debug.server);
  const loginState = useSelector((state) => state.rehydrated);
  const appState = useAppState();

  useEffect(() => {
    setPushEndpoint(`${getApiBaseUrl()}/push-received/${userId}`);
    return () => setPushEndpoint('');
  }, [userId, server]);

  useEffect(() => {
    void NotificationService.requestPermissions();
    const token = AppDefaults.getPushToken();
    // The login state is unset during a logout, which has just taken the token back.
    if (token && loginState) NotificationService.registerAction(token);
  }, [appState, loginState]);

  useEffect(() => {
    NotificationService.onHandleNotification(({ data, userInteraction }) => {
      const payload = payloadOf(data);
      VerboseLog.debug('Notification', 'Notification received:', { userInteraction, payload });
      if (userInteraction && payload) void handleTap(payload);
    });

    const timer = setTimeout(() => {
      const payload = payloadOf(NotificationService.popInitialNotification()?.data);
      if (payload) void handleTap(payload);
    }, OPENING_DELAY);

    return () => {
      NotificationService.onHandleNotification(undefined);
      clearTimeout(timer);
      // The platform remembers the last tap; the next handler must not act on it again.
      NotificationService.popInitialNotification();
    };
  }, [handleTap]);

  return null;
}
