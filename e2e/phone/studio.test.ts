/*
 * Follows an avatar's picture file from the studio, which hands over a path, through the upload,
 * which must delete the file afterwards.
 */
import { Buffer } from 'node:buffer';

import { File } from 'expo-file-system';

import { userServerActions } from '@/core/session';
import { appStore } from '@/core/store';
import type { PickedPicture } from '@/Interface/Pickers';

import { drawMore, open, press, startAs } from './app';

beforeAll(() => startAs('Anna'));

test('Anna makes an avatar, and its picture goes up and leaves no file behind', async () => {
  // For the stand-in of the file system, which reads base64 with it.
  Object.assign(globalThis, { Buffer });
  const onSave = jest.fn<void, [PickedPicture]>();
  await open('AvatarStudio', { onSave });
  await press('Haircut 9');
  await press('Save');
  // Saving draws the picture first; each turn gives the app time until the callback has its path.
  while (!onSave.mock.lastCall) await drawMore();

  const [{ path }] = onSave.mock.lastCall;
  expect(new File(path).exists).toBe(true);
  await userServerActions.update({ avatar: path });
  expect(new File(path).exists).toBe(false);
  // toMatch accepts only a string, so this also fails when the user has no picture address at all.
  expect(appStore.getState().user?.avatar?.secure_url).not.toMatch(/face/);
});
