import fs from 'node:fs';
import path from 'node:path';

import { portsOf } from './lib/localServer';
import { isListening } from './lib/ports';

/** Removes the server's data; the next start brings the demo data back. */
export async function main() {
  if (await isListening(portsOf(process.env).TUVO_PORT)) {
    throw new Error('The server is still running. End it with Ctrl-C, then reset.');
  }
  const folder = process.env.TUVO_DATA ?? 'data';
  if (!fs.existsSync(path.join(folder, 'tuvo.db'))) {
    return console.log(`There is no Tuvo data in ${folder}, so nothing was removed.`);
  }
  fs.rmSync(folder, { recursive: true, force: true });
  console.log(`Removed ${folder}. The next start begins with fresh demo data.`);
}
