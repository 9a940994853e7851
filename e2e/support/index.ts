import { spawnSync } from 'node:child_process';
import { cpus } from 'node:os';

import { test as base, expect, type Page } from '@playwright/test';

import type { Environment } from '../../scripts/lib/processes';
import { openStage, type Stage } from '../../scripts/lib/stage';
import moment from '../../test/moment.json';
import { storedLogin } from './storedLogin';

export * from './finding';
export { logOut } from './logOut';
export { expect };

/** The server of the journey that is running; a worker runs one at a time. */
let socketUrl: string;

/**
 * Every journey has its own server with fresh demo data, and fails on an uncaught error. For server
 * and pages it begins `now`.
 */
export const test = base.extend<
  { now: string; settings: Environment; stage: Stage },
  { ownCore: undefined }
>({
  // With a worker for each core, each stays on its own, and so do its browser and its server. On a
  // virtual machine, where the threads of a program hold each other up, that saves a third of the time.
  ownCore: [
    async ({}, use, { config, parallelIndex }) => {
      if (config.workers === cpus().length) {
        spawnSync('taskset', ['-acp', `${parallelIndex}`, `${process.pid}`]);
      }
      await use(undefined);
    },
    { scope: 'worker', auto: true },
  ],

  now: [moment.now, { option: true }],
  settings: [{}, { option: true }],

  async stage({ browser, now, settings }, use, { parallelIndex }) {
    const ahead = Date.parse(now) - Date.now();
    const stage = await openStage({ TUVO_CLOCK_AHEAD: `${ahead}`, ...settings }, parallelIndex);
    socketUrl = stage.socketUrl;
    await use(stage);
    // The pages of further people would go on into the worker's next journeys.
    for (const context of browser.contexts()) await context.close();
    await stage.close();
  },

  baseURL: ({ stage }, use) => use(stage.webUrl),

  async page({ page }, use) {
    const errors: Error[] = [];
    page.on('pageerror', (error) => errors.push(error));
    await use(page);
    expect(errors).toEqual([]);
  },
});

/** Opens the app as a demo person, past the login screens. */
export async function open(page: Page, path: string, name = 'Anna Berg') {
  const { user, storage } = await storedLogin(socketUrl, name);
  // A page without the app, which would store its own state over this. Of an earlier one nothing is left.
  const body = `<script>
    for (const key of Object.keys(localStorage)) if (/^state/.test(key)) delete localStorage[key];
    Object.assign(localStorage, ${JSON.stringify(storage)});
    location.replace('${path}');
  </script>`;
  const contentType = 'text/html; charset=utf-8';
  await page.route('**/log-in', (route) => route.fulfill({ contentType, body }), { times: 1 });
  await page.goto('/log-in', { waitUntil: 'commit' });
  await page.waitForURL(({ pathname }) => pathname !== '/log-in');
  return user;
}

/** Opens the app at its start. Waits for the tabs if they are due. */
export async function logIn(page: Page, name?: string) {
  const user = await open(page, '/', name);
  if (user?.requireNewPhone || user?.requireNewName || user?.requireAcceptTerms) return;
  // A question that is asked at once hides the rest from roles.
  await expect(page.getByRole('tablist', { includeHidden: true }).first()).toBeVisible();
}
