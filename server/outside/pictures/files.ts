import { existsSync, mkdirSync, readdirSync, rmdirSync, rmSync, writeFileSync } from 'node:fs';
import fs from 'node:fs/promises';
import path from 'node:path';
import { drawings } from '../../demo/pictures/drawings';
import { randomId } from '../../lib/secrets';
import { isObject } from '../../lib/values';
import type { Settings } from '../../settings';

const MOST_CACHED_BYTES = 500 * 1024 * 1024;

type Place = Pick<Settings, 'dataFolder'>;

const originalsFolder = ({ dataFolder }: Place) => path.join(dataFolder, 'pictures');

export const originalFile = (settings: Place, name: string) =>
  path.join(originalsFolder(settings), name);

/** The whole folder may be deleted at any time. */
const cacheFolder = ({ dataFolder }: Place) => path.join(dataFolder, 'picture-cache');

export const cacheFile = (settings: Place, name: string) => path.join(cacheFolder(settings), name);

export const readIfThere = (file: string) =>
  fs.readFile(file).catch((error: unknown) => {
    if (isObject(error) && error.code === 'ENOENT') return undefined;
    throw error;
  });

/** Nobody ever reads half a file, not even after a crash. */
export async function writeWhole(file: string, content: Buffer) {
  const unfinished = `${file}.${randomId(8)}.part`;
  await fs.mkdir(path.dirname(file), { recursive: true });
  try {
    await fs.writeFile(unfinished, content, { flush: true });
    await fs.rename(unfinished, file);
  } catch (error) {
    // What does not fit must not take the last room either.
    await fs.rm(unfinished, { force: true });
    throw error;
  }
}

/** Removes the oldest pictures of the cache, until the others fit. */
export async function trimCache(settings: Settings, most = MOST_CACHED_BYTES) {
  const files = await Promise.all(
    (await fs.readdir(cacheFolder(settings))).map(async (name) => {
      const file = cacheFile(settings, name);
      const stats = await fs.stat(file).catch(() => undefined);
      return { file, bytes: stats?.size ?? 0, at: stats?.mtimeMs ?? 0 };
    }),
  );
  let total = 0;
  for (const { file, bytes } of files.sort((a, b) => b.at - a.at)) {
    total += bytes;
    if (total > most) await fs.rm(file, { force: true });
  }
}

/** From now on the picture is not found. The empty file also stands for one that is drawn. */
export function removePicture(settings: Place, name: string) {
  const [file, cache] = [originalFile(settings, name), cacheFolder(settings)];
  mkdirSync(path.dirname(file), { recursive: true });
  writeFileSync(file, '');
  const cached = existsSync(cache) ? readdirSync(cache) : [];
  for (const each of cached) if (each.startsWith(`${name}-`)) rmSync(path.join(cache, each));
}

/** How uploads and cached pictures are named, the unfinished ones too. */
const OWN_NAME = /^([A-Za-z0-9]{20}|[A-Za-z0-9]+-[\w-]{43}\.jpg)(\.[A-Za-z0-9]{8}\.part)?$/;

/** For a fresh start. What somebody else has put beside them stays. */
export function removeAllPictures(settings: Place) {
  for (const folder of [originalsFolder(settings), cacheFolder(settings)].filter(existsSync)) {
    for (const name of readdirSync(folder)) {
      if (OWN_NAME.test(name) || drawings.has(name)) rmSync(path.join(folder, name));
    }
    if (readdirSync(folder).length === 0) rmdirSync(folder);
  }
}
