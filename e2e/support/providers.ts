import type { Page } from '@playwright/test';

/** Presses a button of ours, and then one in the provider's window. */
export async function throughProvider(page: Page, ours: string, choice: string) {
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: ours, exact: true }).click();
  const provider = await opened;
  const closed = provider.waitForEvent('close', { timeout: 30_000 });
  await provider.getByRole('button', { name: choice }).click({ noWaitAfter: true });
  await closed;
}
