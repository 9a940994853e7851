import type { Page } from '@playwright/test';

/** Logs out from the settings, in English. The demo people are testers, and stay so. */
export async function logOut(page: Page) {
  await page.goto('/settings');
  for (const name of ['Log out', 'Log me out', 'Keep']) {
    await page.getByRole('button', { name, exact: true }).click();
  }
}
