/*
 * Puts a small build in a temporary folder, serves it on free ports and asks for six addresses
 * over real HTTP. Status and cache header together show which way a request went: to the app's
 * page, to a file of the build, or to a refusal.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { freePorts } from './ports';
import { serveWeb } from './webServer';

test('an address gets the page, and a file that is not of this build is missing', async () => {
  const folder = mkdtempSync(path.join(tmpdir(), 'tuvo-web-'));
  mkdirSync(path.join(folder, 'scripts'));
  writeFileSync(path.join(folder, 'index.html'), '<head></head>');
  writeFileSync(path.join(folder, 'scripts', 'new.js'), 'run()');
  const ports = await freePorts();
  const close = await serveWeb(folder, ports);

  const seen: unknown[] = [];
  const paths = [
    '/',
    '/home?a=b.c',
    '/groups/a.b',
    '/scripts/new.js',
    '/scripts/old.js',
    '/old.png',
  ];
  for (const url of paths) {
    const { status, headers } = await fetch(`http://localhost:${ports.WEB_PORT}${url}`);
    seen.push([url, status, headers.get('Cache-Control')]);
  }
  close();
  rmSync(folder, { recursive: true });
  // Where no file is found, the first segment decides: `/groups/a.b` gets the page despite its
  // dot, while `scripts` is a name in the folder, so `/scripts/old.js` is refused.
  expect(seen).toEqual([
    ['/', 200, 'no-cache'],
    ['/home?a=b.c', 200, 'no-cache'],
    ['/groups/a.b', 200, 'no-cache'],
    ['/scripts/new.js', 200, 'public,max-age=31536000,immutable'],
    ['/scripts/old.js', 404, 'no-store'],
    ['/old.png', 404, 'no-store'],
  ]);
});
