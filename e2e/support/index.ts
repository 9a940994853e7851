import { test as base, expect, type Page } from '@playwright/test';

import type { Environment } from '../../scripts/lib/processes';
import { openStage, type Stage } from '../../scripts/lib/stage';

export { expect };

/** Every journey has its own server with fresh demo data, and fails on an uncaught error. */
export const test = base.extend<{ settings: Environment; stage: Stage }>({
  settings: [{}, { option: true }],

  async stage({ settings }, use, { parallelIndex }) {
    const stage = await openStage(settings, parallelIndex);
    await use(stage);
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

/** Logs a demo person in and waits for the tabs. */
export async function logIn(page: Page, name = 'Anna Berg') {
  await page.goto('/');
  await page.getByRole('button', { name }).click();
  await expect(page.getByRole('tablist')).toBeVisible();
}
