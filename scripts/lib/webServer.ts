import { once } from 'node:events';
import fs from 'node:fs';
import { createServer } from 'node:http';
import path from 'node:path';

import sirv from 'sirv';

import { readSettings } from '@/core/base/settings';

import { portsOf } from './localServer';
import { moveClock } from './moveClock';
import type { Environment } from './processes';

/** Serves a web build: its files, and for every address of the app its one page with the settings. */
export async function serveWeb(folder: string, env: Environment) {
  const settings = JSON.stringify(readSettings(env)).replaceAll('<', '\\u003c');
  const ahead = Number(env.TUVO_CLOCK_AHEAD);
  const script = `${ahead ? `(${moveClock})(${ahead});` : ''}TUVO_SETTINGS = ${settings}`;
  const page = fs
    .readFileSync(path.join(folder, 'index.html'), 'utf8')
    .replace('</head>', () => `<script>${script}</script></head>`);
  const files = sirv(folder, {
    brotli: true,
    extensions: [],
    immutable: true,
    maxAge: 365 * 24 * 60 * 60,
  });

  const names = fs.readdirSync(folder);
  /** The app's addresses begin with a plain word. */
  function isFile(url: string) {
    const [, first = ''] = url.split(/[/?]/);
    return first.includes('.') || names.includes(first);
  }

  const server = createServer((request, response) => {
    const { url = '/' } = request;
    const sendPage = () =>
      void response
        .writeHead(200, { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-cache' })
        .end(page);
    // A page of an older build asks for that one's files, and would take this page for one of them.
    const refuse = () => void response.writeHead(404, { 'Cache-Control': 'no-store' }).end();
    if (url.startsWith('/index.html')) sendPage();
    else files(request, response, isFile(url) ? refuse : sendPage);
  });
  await once(server.listen(portsOf(env).WEB_PORT, env.TUVO_HOST ?? '127.0.0.1'), 'listening');

  return function close() {
    server.close();
    server.closeAllConnections();
  };
}
