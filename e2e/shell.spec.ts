/*
 * Tests what surrounds the screens: the splash, the tab badges, the forced update, the debug tools
 * and the question about analytics. Changes by other people, and a look at what the server has
 * stored, go through `actAs` on a connection of their own, while the page stays open and has to
 * follow. Where a press reloads the page or starts a download, the wait for that event is set up
 * first, since an event that came earlier would be missed.
 */
import type { Page } from '@playwright/test';

import { button, expect, logIn, open, test } from './support';
import { actAs } from './support/wire';

const debugBar = (page: Page) => page.getByRole('toolbar', { name: 'Debug bar' });

async function swipeTabs(page: Page, travel: number) {
  const { x = 0, y = 0 } = (await page.getByRole('tablist').boundingBox()) ?? {};
  // The start leaves the pointer on the bar in both directions. With the bar at 760, a travel of
  // -80 goes from 800 up to 720, and one of 80 from 764 down to 844.
  const start = y + (travel < 0 ? 40 : 4);
  await page.mouse.move(x + 60, start);
  await page.mouse.down();
  // Ten moves in between make this a drag that can be followed, not a single leap.
  await page.mouse.move(x + 60, start + travel, { steps: 10 });
  await page.mouse.up();
}

test('the logo shows on the theme’s ground until the scripts have come', async ({ page }) => {
  for (const [theme, ground] of [
    ['default', 'rgb(255, 247, 240)'],
    ['dark', 'rgb(28, 28, 28)'],
  ] as const) {
    // Storage belongs to an origin, so a page of it must be open before the theme can be set. This
    // one doesn't start the app, which then finds the theme at its first load.
    await page.goto('/metadata.json');
    await page.evaluate((name) => localStorage.setItem('defaults/tuvo:theme', name), theme);
    let answer = () => {};
    const held = new Promise<void>((resolve) => (answer = resolve));
    await page.route('**/*.js', (route) => held.then(() => route.continue()));

    // The usual wait for the load event would not end here, because the scripts it waits for are
    // held until `answer` is called.
    await page.goto('/', { waitUntil: 'commit' });
    await expect(page.locator('#splash')).toBeInViewport();
    await expect(page.locator('#root')).toHaveCSS('background-color', ground);
    answer();
    await expect(page.locator('#splash')).toBeHidden();
    await expect(page.locator('html')).toHaveCSS('background-color', ground);
    await page.unroute('**/*.js');
  }
});

test('a tab follows its badge by itself', async ({ page, stage }) => {
  await logIn(page);
  const home = page.getByRole('tab', { name: /Home/ });
  await expect(home).toHaveAccessibleName(/\d/);

  const post = await actAs(stage.socketUrl, 'Anna Berg', async (anna) => {
    await anna.call('v2:notifications.readAll');
    const { items } = await anna.call('v2:notices.list', { page: 0, pageSize: 50 });
    // A post of Anna's own, so that the comment by somebody else further down is news to her.
    return items.find(({ author }) => author?._id === anna.userId());
  });
  // A plain string has to match the whole name, so this means that no number is left. The count
  // then starts from nothing, and one comment makes it 1.
  await expect(home).toHaveAccessibleName('Home');

  await actAs(stage.socketUrl, 'Kari Nordmann', (kari) =>
    kari.call('v2:comments.create', {
      itemType: 'Notices',
      itemId: post?._id ?? '',
      message: 'Count me in',
    }),
  );
  await expect(home).toHaveAccessibleName('Home, 1');
});

test('an unsupported version shows only the way to the update', async ({ page, stage }) => {
  await logIn(page);

  await stage.restartServer({ TUVO_MIN_VERSION_ANDROID: '99.0.0' });
  await expect(page.getByText('New update available ⭐️')).toBeVisible();
  // The list has one entry, so a second button anywhere on the screen would fail this.
  await expect(page.getByRole('button')).toHaveText(['Update']);
  await expect(page.getByRole('tablist')).toBeHidden();

  await stage.restartServer();
  await page.reload();
  await expect(page.getByRole('tablist')).toBeVisible();
});

test('a tester turns debug mode on and moves to another server', async ({ page }) => {
  await open(page, '/settings');
  await page.getByRole('switch', { name: 'Enable debug mode' }).click();
  await expect(debugBar(page)).toContainText(/ver\. \d+\.\d+\.\d+/);

  await button(page, 'Devtools').click();
  await expect(button(page, /^Logged in as Anna Berg/)).toBeVisible();
  await button(page, 'Connected to Develop').click();
  const restarted = page.waitForEvent('load');
  await button(page, 'Staging').click();
  await restarted;

  await button(page, 'Devtools').click();
  await expect(button(page, 'Connected to Staging')).toBeVisible();
  await expect(page.getByText('You are logged out')).toBeVisible();

  await button(page, 'Overwrite language').click();
  const restartedAgain = page.waitForEvent('load');
  await button(page, 'Norwegian').click();
  await restartedAgain;
  await expect(button(page, 'Neste')).toBeVisible();
});

test('a tester records what happens when the line drops, and exports it', async ({ page }) => {
  await logIn(page);
  await swipeTabs(page, -80);
  await button(page, 'Start recording').click();
  await button(page, 'Disconnect').click();
  await button(page, 'Connect').click();
  // The button is named after what it would do next. Its old name is back once the line is up
  // again, so the log has both the drop and the return.
  await expect(button(page, 'Disconnect')).toBeVisible();

  await swipeTabs(page, 80);
  await expect(debugBar(page)).toBeHidden();
  await button(page, 'Recording verbose logs').click();
  await button(page, 'Stop').click();
  const download = page.waitForEvent('download');
  await button(page, 'Yes').click();

  // The stream comes in chunks, which are joined before the search because a chunk may end in the
  // middle of the word.
  const log = await (await (await download).createReadStream()).toArray();
  expect(log.join('')).toContain('[Connection]');
});

test('somebody undecided about analytics is asked, and the answer is kept', async ({
  page,
  stage,
}) => {
  await logIn(page, 'Sara Moen');
  await button(page, 'Do not share analytics').click();
  await expect(page.getByRole('dialog')).toBeHidden();

  // Asked of the server rather than the page, which could have closed the dialog without storing
  // the answer.
  const sara = await actAs(stage.socketUrl, 'Sara Moen', async (client) => client.user());
  expect(sara).toMatchObject({ enableTracking: false, showTrackingConsent: false });
});
