import fs from 'node:fs/promises';
import path from 'node:path';
import { randomId } from '../../lib/secrets';
import { isObject } from '../../lib/values';
import type { Settings } from '../../settings';

export const originalFile = ({ dataFolder }: Settings, name: string) =>
  path.join(dataFolder, 'pictures', name);

/** The whole folder may be deleted at any time. */
export const cacheFile = ({ dataFolder }: Settings, name: string) =>
  path.join(dataFolder, 'picture-cache', name);

export const readIfThere = (file: string) =>
  fs.readFile(file).catch((error: unknown) => {
    if (isObject(error) && error.code === 'ENOENT') return undefined;
    throw error;
  });

/** Nobody ever reads half a file, not even after a crash. */
export async function writeWhole(file: string, content: Buffer) {
  const unfinished = `${file}.${randomId(8)}.part`;
  await fs.mkdir(path.dirname(file), { recursive: true });
  await fs.writeFile(unfinished, content, { flush: true });
  await fs.rename(unfinished, file);
}
