import fs from 'node:fs';
import path from 'node:path';

import { webBuild } from '../../scripts/lib/webBuild';

const NAME = /(?<=-)[0-9a-f]{32}(?=\.js)/g;

/** The same app as a build of its own: none of its scripts is called as before. */
export async function nextBuild(folder: string) {
  fs.cpSync(await webBuild(), folder, {
    recursive: true,
    filter: (file) => !file.endsWith('.br'),
  });
  const renamed = (text: string) =>
    text.replace(NAME, (hash) => Array.from(hash).reverse().join(''));
  const scripts = path.join(folder, '_expo/static/js/web');
  for (const name of fs.readdirSync(scripts)) {
    const code = fs.readFileSync(path.join(scripts, name), 'utf8');
    fs.rmSync(path.join(scripts, name));
    fs.writeFileSync(path.join(scripts, renamed(name)), renamed(code));
  }
  const page = path.join(folder, 'index.html');
  fs.writeFileSync(page, renamed(fs.readFileSync(page, 'utf8')));
  return folder;
}
