import { NotificationService } from '@/api';
import { AppDefaults } from '@/core/base/AppDefaults';
import {
  connectToServer,
  DataListeners,
  followOtherTabs,
  initConnection,
  restoreLogin,
  Settings,
  watchForFullStorage,
  watchForLostSession,
} from '@/core/session';
import { appStore, badgesActions, persistor } from '@/core/store';

import { followAppState, recordDevice } from './appConfig';
import { logToConsole } from './logToConsole';
import { followLanguage } from './pageLanguage';
import { initTracking, Logging } from './reporting';

const serverKey = () => appStore.getState().debug.server;

/** What happens once, in this order, before the first frame. What they start is never stopped. */
export const steps: (() => unknown)[] = [
  logToConsole,
  watchForFullStorage,
  persistor.restore,
  () => appStore.dispatch(badgesActions.keepCounts()),
  recordDevice,
  followAppState,
  followLanguage,
  // Before the connection opens: the client resumes the stored login by itself.
  restoreLogin,
  followOtherTabs,
  NotificationService.configure,
  AppDefaults.setSession,
  () => connectToServer(AppDefaults.getDefaultRemote()),
  initConnection,
  watchForLostSession,
  Settings,
  DataListeners,
  () => Logging(serverKey()),
  () => initTracking(serverKey()),
];
