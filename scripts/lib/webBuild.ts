import { createHash } from 'node:crypto';
import fs from 'node:fs';
import path from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';

import { EXPO, run } from './processes';

const BUILDS = 'dist/web';
const DAY = 24 * 60 * 60 * 1000;
/** A tenth larger than the best, in a tenth of the time. */
const packing = { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } };

function fingerprint() {
  const inFolder = (folder: string) =>
    fs.readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((f) => path.join(folder, f));
  const sources = [
    ...['index.ts', 'app.config.ts', 'babel.config.js', 'metro.config.js'],
    ...['package.json', 'package-lock.json'],
    ...['app', 'protocol', 'public'].flatMap(inFolder),
  ].filter((file) => fs.statSync(file).isFile() && !file.includes('.test.'));

  const hash = createHash('sha1');
  for (const file of sources.sort()) hash.update(file).update(fs.readFileSync(file));
  return hash.digest('hex').slice(0, 12);
}

/** Not at once: a preview that is still running may serve an older build. */
function removeOldBuilds() {
  for (const name of fs.readdirSync(BUILDS)) {
    const folder = path.join(BUILDS, name);
    if (Date.now() - fs.statSync(folder).mtimeMs > DAY) fs.rmSync(folder, { recursive: true });
  }
}

/** Once with the build, not at each request: a packed copy beside each script, style sheet and font. */
export async function pack(folder: string) {
  const files = fs.readdirSync(folder, { recursive: true, encoding: 'utf8' });
  const worthIt = files.filter((name) => /\.(js|css|ttf)$/.test(name));
  await Promise.all(
    worthIt.map(async (name) => {
      const file = path.join(folder, name);
      const packed = await promisify(brotliCompress)(fs.readFileSync(file), packing);
      fs.writeFileSync(`${file}.br`, packed);
    }),
  );
}

/** The folder of the finished web build; builds it when the sources have changed. */
export async function webBuild() {
  if (process.env.TUVO_WEB_BUILD) return process.env.TUVO_WEB_BUILD;
  const folder = path.join(BUILDS, fingerprint());
  if (fs.existsSync(folder)) return folder;

  console.log('Building the web app ...');
  const draft = `${folder}-${process.pid}`;
  const { ok, output } = await run(`node "${EXPO}" export --platform web --output-dir ${draft}`);
  if (!ok) throw new Error(`${output}\nThe web app could not be built.`);
  await pack(draft);

  // Another preview may have built the same sources meanwhile.
  if (fs.existsSync(folder)) fs.rmSync(draft, { recursive: true });
  else fs.renameSync(draft, folder);
  removeOldBuilds();
  return folder;
}
