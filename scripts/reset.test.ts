/*
 * Fills a data folder with the server's files and with strangers, then runs the real reset twice:
 * once while the data file is open, and once after it is closed. Comparing the folder's listing
 * shows what each run removed.
 */
import fs from 'node:fs';
import path from 'node:path';

import {
  cacheFile,
  originalFile,
  removePicture,
  writeWhole,
} from '../server/outside/pictures/files';
import { openDataFile } from '../server/store/dataFile';
import { afterTest, temporaryFolder } from '../server/testing';
import { main as reset } from './reset';

test('a reset removes what the server wrote and nothing else, and nothing while it is in use', async () => {
  const settings = { dataFolder: temporaryFolder() };
  const { TUVO_DATA } = process.env;
  afterTest(() => (process.env.TUVO_DATA = TUVO_DATA));
  // The reset takes its folder from the environment when it is called, so this has to be set
  // before.
  process.env.TUVO_DATA = settings.dataFolder;
  jest.spyOn(console, 'log').mockImplementation();
  const files = () => fs.readdirSync(settings.dataFolder, { recursive: true }).sort();

  const { close } = openDataFile(settings.dataFolder, '');
  const upload = 'AbCdEfGhJkLmNpQrStUv';
  await writeWhole(originalFile(settings, upload), Buffer.from('ours'));
  await writeWhole(cacheFile(settings, `${upload}-${'a'.repeat(43)}.jpg`), Buffer.from('ours'));
  removePicture(settings, 'face1');
  const others = ['notes.txt', path.join('pictures', 'holiday.jpg')];
  for (const name of others) fs.writeFileSync(path.join(settings.dataFolder, name), 'not ours');

  // The refusal has to come before anything is removed, so the listing must be unchanged after it.
  const before = files();
  await expect(reset()).rejects.toThrow(/Another Tuvo server is using/);
  expect(files()).toEqual(before);
  close();
  await reset();
  // The `pictures` folder stays, with the stranger's picture still in it.
  expect(files()).toEqual(['notes.txt', 'pictures', others[1]]);
});
