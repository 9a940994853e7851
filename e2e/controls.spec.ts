/*
 * Browser journeys through the controls on the app's gallery pages: tips, a wizard's buttons,
 * menus, choices and tabs. They go straight to a gallery page without logging in. Positions are
 * measured with boxOf, and where something may still be moving, the measurement is repeated until
 * it fits.
 */
import type { Locator } from '@playwright/test';

import { expect, test } from './support';

async function boxOf(element: Locator) {
  const box = await element.boundingBox();
  // There is no box for an element that is not visible. Inside toPass this error only leads to
  // another try.
  if (!box) throw new Error('The element is not drawn.');
  return { ...box, right: box.x + box.width, bottom: box.y + box.height };
}

test('a tip that is collapsed or dismissed stays so after a reload', async ({ page }) => {
  const header = page.getByRole('button', { name: 'How to help' });
  const body = page.getByText('Open a request and offer your help.');
  const swipeTip = page.getByText('Swipe a row to the left');
  // Waits for a text that no tip takes away. Otherwise the checks for something hidden would pass
  // on a page not drawn yet.
  async function reload() {
    await page.reload();
    await expect(page.getByText('Anyone with the link can join.')).toBeVisible();
  }

  await page.goto('/gallery/bubbles');
  await header.click();
  await page.getByRole('button', { name: 'Dismiss' }).click();
  await expect(swipeTip).toBeHidden();
  await reload();
  await expect(header).toHaveAttribute('aria-expanded', 'false');
  await expect(body).toBeHidden();
  await expect(swipeTip).toBeHidden();

  // Opening is remembered just as collapsing is. Only "Ok, got it!" takes the whole tip away,
  // header included.
  await header.click();
  await reload();
  await expect(body).toBeVisible();
  await page.getByRole('button', { name: 'Ok, got it!' }).click();
  await expect(body).toBeHidden();
  await reload();
  await expect(header).toBeHidden();
});

test("a wizard's round button gives way to Publish at the end of the page", async ({ page }) => {
  const ring = page.getByRole('progressbar', { name: 'Progress' });
  const down = page.getByRole('button', { name: 'Scroll to the end' });
  const publish = page.getByRole('button', { name: 'Publish', exact: true });

  await page.goto('/gallery/wizard');
  // Three steps: one of three is rounded to 33 and two of three to 67. On the last step the ring
  // gives way to the button that scrolls down.
  for (const percent of ['33', '67']) {
    await expect(ring).toHaveAttribute('aria-valuenow', percent);
    await page.getByRole('button', { name: 'Next step' }).click();
  }
  await expect(ring).toBeHidden();
  await expect(publish).toBeHidden();

  await down.click();
  await expect(publish).toBeInViewport();
  await expect(down).toBeHidden();

  // Moves away from the end of the page, which must hide Publish again.
  await page.getByRole('radio', { name: '7:00', exact: true }).scrollIntoViewIfNeeded();
  await expect(publish).toBeHidden();
  await down.click();
  // The click must not scroll by itself, so it succeeds only if the press on the round button has
  // brought Publish into view.
  await publish.click({ scroll: 'none' });
  await expect(page.getByRole('heading', { name: 'Published' })).toBeVisible();
});

test('a menu follows its trigger, and closes by a tap beside it', async ({ page }) => {
  const trigger = page.getByRole('button', { name: 'Options' });
  const menu = page.getByRole('menu');
  async function offsetFromTrigger() {
    const [from, to] = [await boxOf(trigger), await boxOf(menu)];
    // Distance between the right edges, and from the trigger's lower edge to the menu's top.
    // Rounding -0.2 gives -0, which toEqual tells apart from 0, so "|| 0" makes it a plain 0.
    return [to.right - from.right, to.y - from.bottom].map((gap) => Math.round(gap) || 0);
  }

  await page.goto('/gallery/menus');
  await trigger.click();
  await expect.poll(offsetFromTrigger).toEqual([0, 4]);
  // A new width moves the trigger, and the open menu must keep its distance of 0 and 4.
  await page.setViewportSize({ width: 900, height: 844 });
  await expect.poll(offsetFromTrigger).toEqual([0, 4]);

  // A menu that has only just opened takes a tap for the second of a double tap.
  await expect(async () => {
    await page.mouse.click(20, 700);
    await expect(menu).toBeHidden({ timeout: 500 });
  }).toPass();
  await trigger.click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await expect(page.getByText('Last chosen: Delete')).toBeVisible();
  await expect(menu).toBeHidden();
});

test('a menu works by keyboard and hands the focus back', async ({ page }) => {
  const trigger = page.getByRole('button', { name: 'Options' });
  await page.goto('/gallery/menus');

  await trigger.press('Enter');
  await expect(page.getByRole('menuitem', { name: 'Edit' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(trigger).toBeFocused();

  // Goes to whatever has the focus, so it opens the menu only because Escape gave the focus back
  // to the trigger.
  await page.keyboard.press('Space');
  await expect(page.getByRole('menuitem', { name: 'Edit' })).toBeFocused();
  // Up from the first to the last, and on past the disabled one.
  for (const key of ['ArrowUp', 'ArrowUp', 'Enter']) await page.keyboard.press(key);
  await expect(page.getByText('Last chosen: Stay open')).toBeVisible();
  // "Stay open" has left the menu open, so the arrow goes on from there to Delete, which closes
  // it.
  for (const key of ['ArrowDown', 'Enter']) await page.keyboard.press(key);
  await expect(page.getByText('Last chosen: Delete')).toBeVisible();
  await expect(trigger).toBeFocused();
});

test('choices work by keyboard, and the sliding bubble follows a new width', async ({ page }) => {
  await page.goto('/gallery/choices');
  await page.getByRole('radio', { name: 'Friday' }).press('Space');
  await expect(page.getByRole('radio', { name: 'Friday' })).toBeChecked();
  await page.getByRole('switch', { name: 'Notifications' }).press('Space');
  await expect(page.getByRole('checkbox', { name: 'Reminders' })).not.toBeChecked();

  await page.getByRole('tab', { name: 'Upcoming' }).press('ArrowLeft');
  await page.keyboard.press('Enter');
  const closed = page.getByRole('tab', { name: 'Closed' });
  await expect(closed).toHaveAttribute('aria-selected', 'true');

  for (const width of [320, 480]) {
    await page.setViewportSize({ width, height: 844 });
    // The bubble slides, so it is measured again until it has arrived. The deviations of both
    // edges are added: 2 and 2 pixels pass, 3 and 3 do not.
    await expect(async () => {
      const [tab, bubble] = [await boxOf(closed), await boxOf(page.getByTestId('segment-bubble'))];
      expect(Math.abs(bubble.x - tab.x) + Math.abs(bubble.right - tab.right)).toBeLessThan(5);
    }).toPass();
  }
});

test('the tabs of a row shrink together', async ({ page }) => {
  // Too narrow for the labels at their full size.
  await page.setViewportSize({ width: 200, height: 844 });
  await page.goto('/gallery/choices');
  const labels = page.getByText(/^(Upcoming|Attending|Past)$/);
  await expect(async () => {
    const sizes = await labels.evaluateAll((found) =>
      found.map((label) => parseFloat(getComputedStyle(label).fontSize)),
    );
    // The expected list has three entries, all equal to the first size, so this also fails when a
    // label is missing.
    expect(sizes).toEqual(Array(3).fill(sizes[0]));
    // Equal sizes alone would also fit labels that have not shrunk at all.
    expect(sizes[0]).toBeLessThan(14);
  }).toPass({ timeout: 10_000 });
});
