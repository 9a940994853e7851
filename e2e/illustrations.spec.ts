/*
 * Watches two animations of the gallery page, the confetti and the request that leaves its series,
 * for their course, their repetition and their end. Positions and presence are polled, since both
 * change by themselves while a test looks on.
 */
import type { Page } from '@playwright/test';

import { expect, test } from './support';

const celebrate = (page: Page) => page.getByRole('button', { name: 'Celebrate' });

/** Confetti is hidden from screen readers, so it is found by its place over the button. */
const confetti = (page: Page) => celebrate(page).locator('xpath=following-sibling::*');

test('confetti lets touches through and leaves nothing behind', async ({ page }) => {
  await page.goto('/gallery/illustrations');
  await celebrate(page).click();
  await expect(confetti(page)).toBeVisible();
  // A trial does all the checks of a click without pressing, and fails if something else would
  // receive the press.
  await celebrate(page).click({ trial: true });
  await expect(confetti(page)).toBeVisible();
  await expect(confetti(page)).toHaveCount(0);
});

test('a request leaves its series, and does so again at a press', async ({ page }) => {
  await page.goto('/gallery/illustrations');
  const animation = page.getByRole('button', { name: 'Play again' });
  // A card without a box gives NaN, which passes no comparison, so the poll goes on.
  const topOf = async (card: number) =>
    (await animation.locator('svg').nth(card).boundingBox())?.y ?? NaN;
  // The distance by which card 1 stands lower than the last one, as y grows downwards: 200 and 140
  // give 60, which is over 50.
  const rise = async () => (await topOf(1)) - (await topOf(-1));

  await expect.poll(rise).toBeGreaterThan(50);
  await animation.click();
  await expect.poll(rise, { intervals: [50] }).toBeLessThan(10);
  await expect.poll(rise).toBeGreaterThan(50);
});

test('there is no confetti for people who asked for less motion', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.goto('/gallery/illustrations');
  await celebrate(page).click();
  // Counted once and at once, because an expectation that waits would also pass after confetti had
  // come and gone.
  expect(await confetti(page).count()).toBe(0);
});
