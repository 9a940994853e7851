import type { UserRecord } from '@protocol';
import { groupPushSwitches, pushSwitches } from '@protocol/constants';

import { serverClient, UserSettings } from '@/api';
import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore, settingsStateActions, watchStore } from '@/core/store';

import { refreshLocale } from './language';
import { storeUser } from './userRecord';

const PER_GROUP = new Set<string>(groupPushSwitches);
const MIRRORED = new Set([
  ...pushSwitches,
  ...PER_GROUP,
  'channelsWelcomeMessage',
  'boardNotifications',
  'messageNotifications',
]);

/** Mirrors the user's switches from the server into the `settings` slice. */
export function Settings() {
  function mirror() {
    const { user, settings } = appStore.getState();
    for (const { userId, key, teamId, value } of UserSettings.all()) {
      if (userId !== user?._id || !MIRRORED.has(key)) continue;
      const name = PER_GROUP.has(key) && teamId ? `${key}.${teamId}` : key;
      if (settings[name] !== value)
        appStore.dispatch(settingsStateActions.setSettings(name, value));
    }
  }

  mirror();
  // At a login the documents arrive before the store holds their user.
  const stops = [UserSettings.onChange(mirror), watchStore((state) => state.user?._id, mirror)];
  return () => stops.forEach((stop) => stop());
}

/** Merges what the server says about the logged-in user into the `user` slice. */
export function DataListeners() {
  return serverClient.on('document', (message) => {
    if (message.collection !== 'users' || message.msg === 'removed') return;
    const { user } = appStore.getState();
    if (user?._id !== message.id) return;

    const fields: Partial<UserRecord> = message.fields;
    if (fields.locale && fields.locale !== user.locale) {
      VerboseLog.info('DataListeners', `The user's language is now ${fields.locale}`);
      refreshLocale(fields.locale);
    }
    storeUser({ ...user, ...fields });
  });
}
