import fs from 'node:fs';

import type { Browser, Page } from '@playwright/test';

import { freePorts } from '../scripts/lib/ports';
import { EXPO, run } from '../scripts/lib/processes';
import { serveWeb } from '../scripts/lib/webServer';
import { medianOf } from './figures';

const EMPTY_BUILD = 'dist/empty';

export async function serveEmptyApp() {
  const { ok, output } = await run(
    `node "${EXPO}" export:embed --platform web --dev false --minify true ` +
      `--entry-file bench/emptyApp.tsx --bundle-output ${EMPTY_BUILD}/app.js`,
  );
  if (!ok) throw new Error(output);
  const page = fs.readFileSync('public/index.html', 'utf8');
  fs.writeFileSync(
    `${EMPTY_BUILD}/index.html`,
    page.replace('</body>', '<script src="/app.js" defer></script></body>'),
  );
  const ports = await freePorts();
  return { url: `http://localhost:${ports.WEB_PORT}`, close: await serveWeb(EMPTY_BUILD, ports) };
}

export async function openPage(browser: Browser, slowdown = 1) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, locale: 'en-NO' });
  const tools = await page.context().newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  return page;
}

/**
 * From opening the address until the frame that shows the text. Like an installed app it starts
 * from the cache: the first starts, which fill that, are not counted.
 */
export async function timeToText(page: Page, url: string, text: string) {
  await page.addInitScript(`
    window.shown = new Promise((resolve) => {
      const observer = new MutationObserver(() => {
        if (!document.getElementById('root')?.textContent.includes(${JSON.stringify(text)})) return;
        observer.disconnect();
        requestAnimationFrame(() => setTimeout(() => resolve(performance.now())));
      });
      observer.observe(document, { childList: true, subtree: true });
    });`);

  async function start() {
    await page.goto(url);
    const time = await page.evaluate<number>('window.shown');
    await page.waitForLoadState('networkidle');
    return time;
  }

  await medianOf(3, start);
  return medianOf(5, start);
}
