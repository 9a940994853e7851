import type { Page } from '@playwright/test';

import { addresses } from '../test/addresses';
import { expect, logIn, open, test } from './support';

const NEEDS_LOGIN = 'Oops! You must be logged in to access this part of Tuvo';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const expectControls = (page: Page) =>
  expect(page.getByRole('tab').or(page.getByRole('button')).first()).toBeVisible();

/** With a query that the app drops, so that the bar is only right once the app has written it. */
const visit = (page: Page, address: string) =>
  page.goto(`${address}${address.includes('?') ? '&' : '?'}from=mail`);

/** The app lays out the browser's history a frame after it shows; no hand is quicker than that. */
async function reload(page: Page) {
  await page.waitForFunction(() => history.state !== null);
  await page.reload();
}

test('each tab keeps its screens, and only unit admins have "Your units"', async ({ page }) => {
  await logIn(page, 'Anna Berg');
  await expect(page.getByRole('tab')).toHaveText([/Home/, /Groups/, /Your units/, /Messages/]);

  await page.goto('/groups/G');
  await tab(page, 'Messages').click();
  await expect(page).toHaveURL('/messages');
  await expect(page).toHaveTitle('Messages · Tuvo');
  await tab(page, 'Groups').click();
  await expect(page).toHaveURL('/groups/G');
});

test('a plain member has three tabs', async ({ page }) => {
  await logIn(page, 'Omar Ali');
  await expect(page.getByRole('tab')).toHaveText([/Home/, /Groups/, /Messages/]);
});

test("the browser's Back is the app's Back, also after a reload, and Forward undoes it", async ({
  page,
}) => {
  await logIn(page);
  await visit(page, '/groups/G/collaborators/invite');
  await expect(page).toHaveURL('/groups/G/collaborators/invite');
  await reload(page);
  await expectControls(page);

  // The tabs lie beneath the modal, where the keyboard must not get.
  await expect(page.locator('[inert] [role=tablist]')).toBeAttached();
  await page.goBack();
  await expect(tab(page, 'Groups')).toHaveAttribute('aria-selected', 'true');
  await expect(page).toHaveURL('/groups/G');

  await page.goBack();
  await page.goBack();
  await expect(tab(page, 'Home')).toHaveAttribute('aria-selected', 'true');
  await page.goForward();
  await expect(tab(page, 'Groups')).toHaveAttribute('aria-selected', 'true');
  await expect(page).toHaveURL('/groups');

  await page.goto('/no/such/page');
  await expect(page).toHaveURL('/home');
});

/** A tab, how many screens lie on it, whether a modal does, and whether the bar shows another address. */
const shapeOf = ([, screens, shownAs]: (typeof addresses)[number]) =>
  `${screens.replace(/\(.*?\)/g, '').replace(/\w+/g, 'x')} ${Boolean(shownAs)}`;

test('an address of each shape opens, and a visitor may see an event', async ({ page }) => {
  test.slow();
  await page.goto('/events/E');
  await expectControls(page);
  await expect(page.getByText(NEEDS_LOGIN)).toBeHidden();
  await expect(page).toHaveURL('/events/E');

  await logIn(page);
  const examples = new Map(addresses.map((example) => [shapeOf(example), example]));
  for (const [address, , shownAs = address] of examples.values()) {
    await visit(page, address);
    await expect(page).toHaveURL(shownAs);
    await expectControls(page);
  }
});

test('a visitor who is asked to log in stays there on a reload and has a way back', async ({
  page,
}) => {
  await page.goto('/groups/G');
  await expect(page.getByText(NEEDS_LOGIN)).toBeVisible();
  await reload(page);
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByText(NEEDS_LOGIN)).toBeHidden();
  await expect(page).toHaveURL('/');
});

test('on a narrow phone nothing sticks out by which the app could be pushed sideways', async ({
  page,
}) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await logIn(page);
  const pushedBy = await page.getByRole('tab', { name: /^Messages/ }).evaluate((tab) => {
    let sum = 0;
    for (let box = tab.parentElement; box; box = box.parentElement) {
      box.scrollLeft = 100;
      sum += box.scrollLeft;
    }
    return sum;
  });
  expect(pushedBy).toBe(0);
});

test('a tap right after a screen has closed does nothing, the next one works', async ({ page }) => {
  await page.clock.install();
  await open(page, '/groups/G');
  const box = (await tab(page, 'Messages').boundingBox())!;
  const place = [box.x + 20, box.y + 20] as const;
  // By place, since a locator would wait until the tap can do something.
  const tapMessages = () => page.mouse.click(...place);
  const takesTaps = () =>
    page.evaluate(([x, y]) => !!document.elementFromPoint(x, y)?.closest('[role=tab]'), place);

  await page.clock.pauseAt(Date.now() + 60_000);
  await page.goBack();
  // The browser changes the address before the app has gone back.
  await expect.poll(takesTaps).toBe(false);
  await tapMessages();
  await page.clock.runFor(400);
  await expect(page).toHaveURL('/groups');
  await tapMessages();
  await page.clock.resume();
  await expect(page).toHaveURL('/messages');
});
