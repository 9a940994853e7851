/*
 * Checks in a browser what people see and reach while screens scroll, the server goes away or the
 * focus moves. Opacity, colours and boxes are measured from the page, because a title or picture
 * that has faded out is still in the document. A value that may take a moment to settle is polled
 * rather than read once. The gallery tests go straight to an address, while the others log a demo
 * person in first.
 */
import type { Locator, Page } from '@playwright/test';
import axe, { type AxeResults } from 'axe-core';

import { demoId } from '../server/demo/ids';
import { button, expect, logIn, open, press, test } from './support';

async function scrollBy(page: Page, points: number) {
  // The wheel turns what lies under the pointer, so the pointer is first put over the content.
  // Without this the scroll would go to wherever it was last.
  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, points);
}

/** How opaque something is drawn, counting all that it lies in. */
const opacityOf = (locator: Locator) =>
  locator.evaluate((start) => {
    let opacity = 1;
    // A child of a faded box still reports 1 for itself, so the factors are multiplied on the way
    // up: 0.5 inside 0.5 gives 0.25, and a single 0 gives 0.
    for (let node: Element | null = start; node; node = node.parentElement) {
      opacity *= Number(getComputedStyle(node).opacity);
    }
    return opacity;
  });

/** The colour of the nearest box around something that has one, of those less than 100 high. */
const barBehind = (locator: Locator) =>
  locator.evaluate((start) => {
    // The climb ends at the first box of 100 or more instead of skipping it, so the colour of a
    // whole screen behind a clear header isn't taken for that of a bar.
    for (
      let node: Element | null = start;
      node && node.clientHeight < 100;
      node = node.parentElement
    ) {
      const color = getComputedStyle(node).backgroundColor;
      if (!color.endsWith(', 0)')) return color;
    }
    return 'none';
  });

test('a banner under the header tells of a lost server and of its return', async ({
  page,
  stage,
}) => {
  const lost = page.getByText(
    /Oops! No internet connection\. Make sure Wi-Fi or cellular data is turned on\./,
  );
  const back = page.getByText('You are connected to the internet!');
  await logIn(page);

  await stage.stopServer();
  await expect(lost).toBeVisible();
  const title = await page.getByRole('heading', { name: /^(Home|Hello, Anna)$/ }).boundingBox();
  // The banner has to start below the heading's lower edge: with a heading at 20 and 30 high, its
  // top must be beyond 50. A banner without a box gives undefined, which fails too.
  expect((await lost.boundingBox())?.y).toBeGreaterThan(title!.y + title!.height);

  // Long enough for several tries to reconnect, none of which may count as a return.
  await expect(lost.waitFor({ state: 'hidden', timeout: 5000 })).rejects.toThrow();

  await stage.restartServer();
  // The good news is awaited before anything is checked for absence. It goes away again, and
  // `toBeHidden` would also pass if it had never come.
  await back.waitFor();
  await expect(lost).toBeHidden();
  await expect(back).toBeHidden();
});

test('a cover gives way to a solid bar with the title, and comes back', async ({ page }) => {
  const picture = page.locator('img[src^="data:image/svg"]');
  const back = page.getByRole('button', { name: 'Back' });
  const title = page.getByRole('heading', { name: 'Fjord walk' });

  async function expectCover() {
    await expect.poll(() => opacityOf(picture)).toBe(1);
    await expect.poll(() => barBehind(back)).toBe('none');
    await expect(title).toBeHidden();
  }

  await page.goto('/gallery/cover-screen');
  await expectCover();

  await scrollBy(page, 300);
  await expect(title).toBeVisible();
  // A solid colour is reported as rgb(...), a see-through one as rgba(...), so a bar that is still
  // half faded doesn't match yet.
  await expect.poll(() => barBehind(back)).toMatch(/^rgb\(/);
  await expect.poll(() => opacityOf(picture)).toBe(0);

  await scrollBy(page, -300);
  await expectCover();
  await back.click();
  await expect(page.getByRole('heading', { name: 'Gallery' })).toBeVisible();
});

test("a list's large title hands over to the header, and rows far down can be pressed", async ({
  page,
}) => {
  await page.goto('/gallery/long-list');
  const large = page.getByRole('heading', { name: 'Members' });
  // The small title is hidden from roles and has to be found by its text. That is also why the
  // heading role above gives the large one.
  const small = page.locator('[aria-hidden="true"]').getByText('Members', { exact: true });
  await expect.poll(() => opacityOf(small)).toBe(0);

  await scrollBy(page, 100);
  await expect.poll(() => opacityOf(small)).toBe(1);
  // Not polled: once the small title is fully there, the large one must already be gone.
  expect(await opacityOf(large)).toBe(0);

  const row = page.getByRole('button', { name: /Member 80$/ });
  // The row isn't in the document until the list has come near it. Each failed count leads to
  // another 400 points after 100 ms, which gives the list time to draw.
  await expect(async () => {
    await scrollBy(page, 400);
    expect(await row.count()).toBe(1);
  }).toPass({ intervals: [100] });
  await row.click();
  await expect(page.getByRole('img', { name: 'Chosen' })).toHaveCount(1);
  expect(await page.getByRole('button').count()).toBeLessThan(120);
});

test('a rich header trades the controls on its band for those of a compact bar', async ({
  page,
}) => {
  const title = page.getByRole('heading', { name: 'Anna Berg' });
  const edit = page.getByRole('button', { name: 'Edit cover photo' });
  const close = page.getByRole('button', { name: 'Close' });

  await page.goto('/gallery/rich-header');
  await edit.click();
  // The button keeps its accessible name in both places, but has text in the compact bar alone.
  // The text therefore tells which of the two is showing.
  await expect(close).toHaveText('');
  expect(await opacityOf(title)).toBe(0);

  await scrollBy(page, 300);
  await expect.poll(() => opacityOf(title)).toBe(1);
  await expect(edit).toHaveCount(0);
  await expect(close).toHaveText('Close');
  await close.click();
  await expect(page.getByRole('heading', { name: 'Gallery' })).toBeVisible();
});

/** What a screen reader would stumble over: what has no name, or a role that doesn't fit there. */
async function obstacles(page: Page) {
  // This defines `axe` in the page. It is done before each run, since a navigation throws the
  // page's globals away.
  await page.evaluate(axe.source);
  const { violations } = await page.evaluate<AxeResults>(
    `axe.run({ runOnly: ['wcag2a', 'best-practice'] })`,
  );
  // One line for each element, with the rule and its HTML, so that a failed comparison with the
  // empty list prints what to look for. Lesser impacts are left out.
  return violations
    .filter(({ impact }) => impact === 'critical' || impact === 'serious')
    .flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
}

test('a screen reader finds names and roles on screens, drawers and menus', async ({ page }) => {
  await open(page, '/home');
  // The screen must have come before it is examined: an empty page would have no obstacles either.
  await expect(button(page, /^Requests, /)).toBeVisible();
  expect(await obstacles(page)).toEqual([]);

  await press(page, 'Create');
  await expect(page.getByRole('dialog', { name: 'Create' })).toBeVisible();
  expect(await obstacles(page)).toEqual([]);

  await open(page, '/me/myProfile/edit');
  await expect(button(page, 'Remove')).toBeAttached();
  expect(await obstacles(page)).toEqual([]);

  await press(page, 'Change image');
  await expect(page.getByRole('dialog', { name: 'Photo' }).getByRole('menu')).toBeVisible();
  expect(await obstacles(page)).toEqual([]);

  await open(page, '/settings');
  await press(page, /^Language/);
  await expect(page.getByRole('radio', { name: 'English' })).toBeChecked();
  expect(await obstacles(page)).toEqual([]);
});

test('what the keyboard has got to stays clear of the tab bar', async ({ page }) => {
  await open(page, '/home');
  await expect(button(page, 'Offer help')).toBeVisible();
  const bar = await page.getByRole('tablist').last().boundingBox();
  const lowestPoint = () =>
    page.evaluate(() => document.activeElement?.getBoundingClientRect().bottom);
  for (let stop = 0; stop < 30; stop++) {
    await page.keyboard.press('Tab');
    // Polled because the page may still be scrolling after the key. If the bar has no box the
    // limit is 0, so a missing bar can't pass unnoticed.
    await expect.poll(lowestPoint).toBeLessThanOrEqual(bar?.y ?? 0);
  }
});

for (const [what, address] of [
  ["a cover's header", `/groups/${demoId('G1')}`],
  ['the heading of a section', `/groups/${demoId('G1')}/membershipRequests`],
  ['a header that folds', '/requests'],
] as const) {
  test(`on its way back the keyboard gets to nothing under ${what}`, async ({ page }) => {
    await page.setViewportSize({ width: 390, height: 640 });
    await open(page, address);
    await expect(page.getByRole('button', { name: /^(Offer help|Accept)$/ }).first()).toBeVisible();
    const isCovered = () =>
      page.evaluate(() => {
        const focused = document.activeElement;
        const { x, y, width, height } = focused!.getBoundingClientRect();
        // The topmost element at the middle of the focused one. For a button at (20, 100) that is
        // 60 by 40, the point is (50, 120).
        const top = document.elementFromPoint(x + width / 2, y + height / 2);
        // A label inside the control or a box around it doesn't count as a cover. Outside the
        // window the topmost element is null, which counts as covered.
        return !focused?.contains(top) && !top?.contains(focused);
      });
    // The way down is not checked. It brings the focus far enough that going back scrolls controls
    // in from above, where a header can lie over them.
    for (let stop = 0; stop < 25; stop++) await page.keyboard.press('Tab');
    for (let stop = 0; stop < 25; stop++) {
      await page.keyboard.press('Shift+Tab');
      await expect.poll(isCovered).toBe(false);
    }
  });
}
