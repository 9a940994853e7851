/*
 * Comments on a post from the home screen, then sends a file through the upload client.
 */
import { readFileSync } from 'node:fs';

import { File, Paths } from 'expo-file-system';

import { Cloudinary } from '@/api';

import { press, see, startAs, write } from './app';

beforeAll(() => startAs('Anna'));

test('Anna reads a post and comments on it', async () => {
  await press('Who has found a blue umbrella?');
  await write(/comment/i, 'It is mine');
  await press(/^Send/);
  await see('It is mine');
});

test('a picture goes up', async () => {
  const file = new File(Paths.cache, 'picture.png');
  file.create();
  // Real image bytes, read by a path relative to the folder that the tests run in.
  file.write(new Uint8Array(readFileSync('app/assets/favicon.png')));
  const { secure_url } = await Cloudinary.upload(file.uri);
  // Fetching the returned address shows that the picture is really served.
  expect((await fetch(secure_url)).status).toBe(200);
});
