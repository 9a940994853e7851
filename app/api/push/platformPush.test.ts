/*
 * Checks that the native push module asks for permission once and reads the settings from then on.
 * The library is mocked, so no device is needed.
 */
import * as Notifications from 'expo-notifications';

import type { PushFacility } from './PushFacility';

jest.mock('./describeDevice', () => ({}));
// The two answers differ on purpose: false can only come from asking, true only from reading the
// settings.
jest.mock('expo-notifications', () => ({
  requestPermissionsAsync: jest.fn(async () => ({ granted: false })),
  getPermissionsAsync: jest.fn(async () => ({ granted: true })),
}));

// By its full name, or the browser's twin would answer.
const { platformPush } = jest.requireActual<{ platformPush: PushFacility }>('./platformPush.ts');

test('a phone is asked for the permission once, and later tells what its settings say', async () => {
  expect(await platformPush.requestPermissions()).toMatchObject({ alert: false });
  expect(await platformPush.requestPermissions()).toMatchObject({ alert: true });
  expect(Notifications.requestPermissionsAsync).toHaveBeenCalledTimes(1);
});
