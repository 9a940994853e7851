import { onLostSession, serverClient } from '@/api';
import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore, NativeAlert } from '@/core/store';
import { __ } from '@/i18n';

import { warnOf } from './failures';
import { logout } from './logout';

/** A login that is being resumed gets this long to come through. */
const GRACE_TIME = 3000;
const QUIET_AFTER_LOGOUT = 1000;

let isAnnounced = false;

/** Tells the person, once, that their session is gone; OK logs out. */
export function announceLostSession() {
  if (isAnnounced || !appStore.getState().user) return;
  isAnnounced = true;
  const release = () => (isAnnounced = false);

  function onPress() {
    logout().catch(warnOf);
    setTimeout(release, QUIET_AFTER_LOGOUT);
  }
  NativeAlert.alert(
    __('lost_session.title'),
    __('lost_session.body'),
    [{ text: __('system.ok'), onPress }],
    { cancelable: true, onDismiss: release },
  );
}

/** Looks into the reports of calls that the server refused for want of a login. */
export function watchForLostSession() {
  let timer: ReturnType<typeof setTimeout> | undefined;

  function judge() {
    timer = undefined;
    if (!serverClient.user()) announceLostSession();
    else VerboseLog.warn('LostSession', 'Session has been found, no reason to logout.');
  }

  const stop = onLostSession(() => {
    if (!isAnnounced) timer ??= setTimeout(judge, GRACE_TIME);
  });
  return () => {
    stop();
    clearTimeout(timer);
  };
}
