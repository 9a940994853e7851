/*
 * Looks over the component gallery: first each linked page for texts that leave their column and
 * for console complaints, in a few pairs of theme and width, then the snapping list for how it
 * moves and what it reports. `textsCutOff` runs inside the browser and returns the offending texts
 * themselves, so that a failure names them.
 */
import type { Page } from '@playwright/test';

import { expect, test } from './support';

/** The texts that stick out of the app's column, other than those in a sideways scroller. */
function textsCutOff(page: Page) {
  return page.evaluate(() => {
    // Above 560 pixels the app is taken as a centred column of 480. At 768 the margin is 144, so
    // texts must lie between 144 and 624, give or take one pixel; at 320 the whole width counts.
    const margin = innerWidth > 560 ? (innerWidth - 480) / 2 : 0;
    // Climbs through the ancestors until one scrolls sideways or none is left.
    const scrollsSideways = (element: Element | null): boolean =>
      !!element &&
      (/auto|scroll/.test(getComputedStyle(element).overflowX) ||
        scrollsSideways(element.parentElement));

    return Array.from(document.querySelectorAll('[dir="auto"]'))
      .filter((text) => {
        const { left, right, width } = text.getBoundingClientRect();
        const sticksOut = width > 0 && (left < margin - 1 || right > innerWidth - margin + 1);
        return sticksOut && !text.closest('[aria-hidden="true"]') && !scrollsSideways(text);
      })
      .map((text) => text.textContent);
  });
}

test('every page of the gallery fits each width and draws in both themes', async ({ page }) => {
  test.slow();
  // Collected from before the first page loads until the end of the test, so a warning from any
  // visited page fails it.
  const complaints: string[] = [];
  page.on('console', (message) => {
    if (['error', 'warning'].includes(message.type())) complaints.push(message.text());
  });
  await page.goto('/gallery');
  await expect(page.getByRole('heading', { name: 'Gallery' })).toBeVisible();

  // `all()` does not wait for links to appear, hence the heading is awaited before it. The links
  // are found again by position after each return, so the list has to keep its order.
  for (const entry of await page.getByRole('link').all()) {
    await entry.click();
    await expect(page).toHaveURL(/gallery\/./);
    await expect(page.getByRole('heading', { name: 'Gallery', exact: true })).toBeHidden();

    for (const [theme, width] of [
      ['Dark', 320],
      ['Dark', 768],
      ['Light', 390],
    ] as const) {
      await page.setViewportSize({ width, height: 844 });
      await page.getByRole('radio', { name: theme, exact: true }).last().check();
      // Polling gives the layout time to settle after the change of size and theme.
      await expect.poll(() => textsCutOff(page), `${page.url()} at ${width}`).toEqual([]);
    }
    await page.goBack();
  }
  expect(complaints).toEqual([]);
});

test('a snapping list turns its pages by swipe, key and mouse, and says where it rests', async ({
  page,
}) => {
  await page.goto('/gallery/snapping-list');
  const settled = page.getByRole('status');
  const pager = page.getByText('Week 0', { exact: true });
  await expect(pager).toBeInViewport({ ratio: 1 });
  await expect(page.getByRole('heading', { name: 'Week 1', exact: true })).toHaveCount(0);

  const next = page.getByRole('button', { name: 'Next' }).last();
  await next.click();
  // The second press doesn't wait for the first to settle, and both have to count.
  await next.click();
  await expect(settled).toHaveText('Settled on week 2');
  await page.keyboard.press('ArrowLeft');
  await expect(settled).toHaveText('Settled on week 1');

  // The wheel acts where the mouse is, so the pointer must be over the list first.
  await page.getByText('Week 1', { exact: true }).hover();
  await page.mouse.wheel(-300, 0);
  await expect(settled).toHaveText('Settled on week 0');

  await next.click();
  await expect(settled).toHaveText('Settled on week 1');
  await page.getByRole('button', { name: 'Today' }).click();
  await expect(pager).toBeInViewport({ ratio: 1 });
  // Today brings week 0 back into view, but the status is expected to keep the last week it
  // reported.
  await expect(settled).toHaveText('Settled on week 1');
});
