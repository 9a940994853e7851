import { ErrorAlert, runAction, serverClient, Tracking } from '@/api';
import { appStore, settingsStateActions } from '@/core/store';

export const settingsActions = {
  /** The switch shows the value before the server answers, and goes back if that refuses it. */
  setSettings: (key: string, value: boolean) =>
    runAction({
      error: ErrorAlert,
      call() {
        const show = (shown: boolean) =>
          appStore.dispatch(settingsStateActions.setSettings(key, shown));
        show(value);
        return serverClient.call('settings.set', key, value, false, null, null).catch((error) => {
          show(!value);
          throw error;
        });
      },
    }),

  async setAnalytics(optIn: boolean) {
    await runAction({
      error: ErrorAlert,
      call: () => serverClient.call('v2:users.tracking', { optIn }),
    });
    const { user } = appStore.getState();
    if (optIn && user) Tracking.Login({ ...user, enableTracking: true });
  },

  requestDeleteCode: () =>
    runAction({ error: ErrorAlert, call: () => serverClient.call('v2:users.requestDeleteCode') }),

  /** A refusal is the caller's to show. After a success the server ends the session. */
  confirmDelete: (code: string) =>
    runAction({ call: () => serverClient.call('v2:users.confirmDelete', { code }) }),
};
