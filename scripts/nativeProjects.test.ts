/*
 * Has Expo write the native projects into a temporary folder and reads the settings that come out,
 * since these are what Xcode and Gradle build from. Each test gets a fresh folder, calls
 * `nativeSettings` with its environment, and checks the texts of the Android manifest and the iOS
 * property lists.
 */
import { copyFileSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { EXPO, run } from './lib/processes';

// Each test has the whole of both projects written, which takes a busy machine a minute.
jest.setTimeout(300_000);

const root = path.join(__dirname, '..');
let folder: string;

beforeEach(() => {
  folder = mkdtempSync(path.join(tmpdir(), 'tuvo-native-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

/** Writes the projects for Xcode and Gradle beside this checkout, and gives their settings. */
async function nativeSettings(env: Record<string, string>) {
  // The big folders are only linked, which saves copying them; `prebuild` writes its `android` and
  // `ios` folders beside the links, in the temporary folder.
  for (const name of ['app', 'modules', 'node_modules']) {
    symlinkSync(path.join(root, name), path.join(folder, name));
  }
  for (const name of ['app.config.ts', 'package.json', 'tsconfig.json']) {
    copyFileSync(path.join(root, name), path.join(folder, name));
  }
  const command = `cd "${folder}" && node "${EXPO}" prebuild --no-install`;
  const { ok, output } = await run(command, { EXPO_OFFLINE: '1', CI: '1', ...env });
  if (!ok) throw new Error(output);

  const read = (file: string) => readFileSync(path.join(folder, file), 'utf8');
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  // `asked` holds the last part of each permission's name, as `CAMERA` for
  // `android.permission.CAMERA`. An entry with "remove" later on its line is passed over, since it
  // takes a permission away.
  return {
    manifest,
    plist: read('ios/Tuvo/Info.plist'),
    norwegian: read('ios/Tuvo/Supporting/nb.lproj/InfoPlist.strings'),
    asked: [
      ...manifest.matchAll(/<uses-permission android:name="[\w.]+\.(\w+)"(?!.*"remove")/g),
    ].map(([, name]) => name),
  };
}

test('the native projects ask for what the app uses, each in words of its own', async () => {
  const { asked, manifest, norwegian, plist } = await nativeSettings({});
  expect(asked.sort()).toEqual([
    'ACCESS_COARSE_LOCATION',
    'ACCESS_FINE_LOCATION',
    'CAMERA',
    'INTERNET',
    'READ_CALENDAR',
    'READ_CONTACTS',
    'READ_EXTERNAL_STORAGE',
    'READ_MEDIA_VISUAL_USER_SELECTED',
    'VIBRATE',
    'WRITE_CALENDAR',
    'WRITE_EXTERNAL_STORAGE',
  ]);
  expect(manifest).toContain('usesCleartextTraffic="true"');
  expect(plist).toContain('UIApplicationSceneManifest');
  // An iPad has to allow at least four orientations.
  expect(plist).toMatch(/~ipad<\/key>\s*<array>(\s*<string>\w+<\/string>){4}/);

  // Compares only the names of the questions, in sorted order: a question added to the app without
  // a Norwegian text fails here.
  const questions = (text: string) => text.match(/NS\w+UsageDescription/g)?.sort();
  expect(questions(norwegian)).toEqual(questions(plist));
  // Expo's own plugins begin their standard questions like this, so finding it means that a text
  // of the app's own is lacking.
  expect(plist).not.toContain('Allow $(PRODUCT_NAME)');
});

test('an app for a secure server sends nothing in the clear', async () => {
  const { manifest } = await nativeSettings({ TUVO_BASE: 'https://tuvo.example' });
  expect(manifest).not.toContain('usesCleartextTraffic="true"');
});
