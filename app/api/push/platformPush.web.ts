/*
 * Fills the push facility with answers that do nothing, so callers need no check for the browser.
 * Without a token, none is registered.
 */
import { NO_PERMISSIONS, type PushFacility } from './PushFacility';

const nothing = async () => undefined;

/** A browser gets no push notifications. */
export const platformPush: PushFacility = {
  listen: nothing,
  requestToken: nothing,
  abandonToken: nothing,
  checkPermissions: async () => NO_PERMISSIONS,
  requestPermissions: async () => NO_PERMISSIONS,
  popInitialNotification: () => undefined,
  cancelAll: nothing,
  setIconBadge: nothing,
  describeDevice: async () => ({}),
};
