import fs from 'node:fs';

import type { Browser, Page } from '@playwright/test';

import { freePorts } from '../scripts/lib/ports';
import { EXPO, run } from '../scripts/lib/processes';
import { pack } from '../scripts/lib/webBuild';
import { serveWeb } from '../scripts/lib/webServer';
import { medianOf } from './figures';
import { openPage } from './page';

/** Time for a start to come to rest, so that it does not run into the next one. */
const SETTLING = 1500;

/** 10 Mbit/s each way, as the browser counts them. */
const LINE = { latency: 40, downloadThroughput: 10e6 / 8, uploadThroughput: 10e6 / 8 };

/** Builds and serves one of the small apps beside this file, packed like the real one. */
export async function serveYardstick(name: 'emptyApp' | 'bareNavigators') {
  const folder = `dist/${name}`;
  const { ok, output } = await run(
    `node "${EXPO}" export:embed --platform web --dev false --minify true ` +
      `--entry-file bench/${name}.tsx --bundle-output ${folder}/app.js`,
  );
  if (!ok) throw new Error(output);
  const page = fs.readFileSync('public/index.html', 'utf8');
  fs.writeFileSync(
    `${folder}/index.html`,
    page.replace('</body>', '<script src="/app.js" defer></script></body>'),
  );
  await pack(folder);
  const ports = await freePorts();
  return { url: `http://localhost:${ports.WEB_PORT}`, close: await serveWeb(folder, ports) };
}

/**
 * Gives a function that opens the address and tells how long it took until the frame that shows the
 * text, as the browser itself records it. `document.fonts.ready` would be too late: it waits for the
 * page to come to rest.
 */
async function prepareStart(page: Page, url: string, text: string) {
  const element = `id("root")//*[text()[contains(., "${text}")]]`;
  await page.addInitScript(`
    window.shown = new Promise((resolve) => {
      new PerformanceObserver((list) => resolve(list.getEntries()[0].renderTime)).observe({
        type: 'element',
      });
      new MutationObserver((_, observer) => {
        const found = document.evaluate('${element}', document, null, 9).singleNodeValue;
        if (!found) return;
        observer.disconnect();
        found.setAttribute('elementtiming', 'text');
      }).observe(document, { childList: true, subtree: true });
    });`);

  return async function start() {
    await page.goto(url);
    return page.evaluate<number>('window.shown');
  };
}

/** Like an installed app it starts from the cache: the first starts, which fill that, don't count. */
export async function timeToText(page: Page, url: string, text: string) {
  const start = await prepareStart(page, url, text);
  const startAndSettle = () => start().finally(() => page.waitForTimeout(SETTLING));
  await medianOf(3, startAndSettle);
  return medianOf(5, startAndSettle);
}

/** A first visit: nothing is cached, and all comes over a line of 10 Mbit/s. */
export const timeOverLine = (browser: Browser, url: string, text: string) =>
  medianOf(5, async () => {
    const page = await openPage(browser);
    const tools = await page.context().newCDPSession(page);
    await tools.send('Network.emulateNetworkConditions', { offline: false, ...LINE });
    const start = await prepareStart(page, url, text);
    return start().finally(() => page.close());
  });

/** What the page asks for by itself, in MB, as it leaves the build. */
export async function weighFirstScripts(url: string) {
  const page = await (await fetch(url)).text();
  const sizes = Array.from(page.matchAll(/<script src="([^"]+)"/g), async ([, path = '']) => {
    const script = await fetch(new URL(path, url));
    return (await script.arrayBuffer()).byteLength;
  });
  return (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0) / 1e6;
}
