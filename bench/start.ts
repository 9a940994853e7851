import fs from 'node:fs';

import type { Page } from '@playwright/test';

import { freePorts } from '../scripts/lib/ports';
import { EXPO, run } from '../scripts/lib/processes';
import { serveWeb } from '../scripts/lib/webServer';
import { medianOf } from './figures';

/** Time for a start to come to rest, so that it does not run into the next one. */
const SETTLING = 1500;

/** Builds and serves one of the small apps beside this file. */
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
  const ports = await freePorts();
  return { url: `http://localhost:${ports.WEB_PORT}`, close: await serveWeb(folder, ports) };
}

/**
 * From opening the address until the frame that shows the text, as the browser itself records it.
 * `document.fonts.ready` would be too late: it waits for the page to come to rest. Like an installed
 * app it starts from the cache: the first starts, which fill that, are not counted.
 */
export async function timeToText(page: Page, url: string, text: string) {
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

  async function start() {
    await page.goto(url);
    const time = await page.evaluate<number>('window.shown');
    await page.waitForTimeout(SETTLING);
    return time;
  }

  await medianOf(3, start);
  return medianOf(5, start);
}

/** What the page asks for by itself, in MB, as it leaves the build. */
export async function weighFirstScripts(url: string) {
  const page = await (await fetch(url)).text();
  const sizes = Array.from(page.matchAll(/<script src="([^"]+)"/g), async ([, path = '']) => {
    const script = await fetch(new URL(path, url));
    return (await script.arrayBuffer()).byteLength;
  });
  return (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0) / 1e6;
}
