import fs from 'node:fs';

import { buildSync } from 'esbuild';

const FILE = 'dist/server.js';
let isBuilt = false;

/** The arguments with which Node starts the server: as one file it is up in half the time. */
export function serverBuild() {
  if (!isBuilt) {
    // Under a name of its own first, since another process may be starting the server just now.
    const draft = `dist/server-${process.pid}.js`;
    buildSync({
      entryPoints: ['server/main.ts'],
      outfile: draft,
      bundle: true,
      platform: 'node',
      external: ['libsql', 'sharp'],
      sourcemap: 'inline',
    });
    fs.renameSync(draft, FILE);
    isBuilt = true;
  }
  return ['--enable-source-maps', FILE];
}
