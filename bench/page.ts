import type { Browser, Page } from '@playwright/test';

import { storedLogin } from '../e2e/support/storedLogin';
import type { Stage } from '../scripts/lib/stage';

/** By how much a processor is slowed to stand for a modest phone's. */
const SLOWDOWN = 4;

export const openPage = (browser: Browser) =>
  browser.newPage({ viewport: { width: 390, height: 844 }, locale: 'en-NO' });

/** A page whose browser has Anna's login stored. The app has not run in it yet. */
export async function openPageAsAnna(browser: Browser, { socketUrl, webUrl }: Stage) {
  const { storage } = await storedLogin(socketUrl, 'Anna Berg');
  const page = await openPage(browser);
  await page.goto(`${webUrl}/metadata.json`);
  await page.evaluate((entries) => void Object.assign(localStorage, entries), storage);
  return page;
}

export async function slowedDown<Result>(page: Page, measure: () => Promise<Result>) {
  const tools = await page.context().newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const result = await measure();
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  return result;
}
