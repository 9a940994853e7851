/*
 * Tries the app's paged lists on a debug page while the server stops, data changes or the network
 * goes. Each row's text begins with its place and ends with its id, so a test can tell which rows
 * came and in what order. The status line tells how many rows are loaded and whether more are
 * awaited. Most tests wait for the first 20 rows before they disturb anything, so that it is a
 * later page that gets into trouble.
 */
import type { Page } from '@playwright/test';

import { demoId } from '../server/demo/ids';
import { expect, open, press, test } from './support';
import { addCrowd } from './support/crowd';
import { actAs } from './support/wire';

/**
 * The last 17 characters of a row's text are its id.
 */
const ID_LENGTH = 17;
const OFFLINE = 'Please connect your device to the internet and try again.';

const status = (page: Page) => page.getByRole('status', { name: 'List' });
const rows = (page: Page) => page.getByRole('listitem');

async function openListTest(page: Page) {
  await open(page, '/debug/lists');
  await expect(status(page)).toHaveText(/^20 of \d+ rows$/);
}

async function choose(page: Page, list: string) {
  await press(page, 'Choose list');
  await press(page, list);
  await expect(page.getByRole('dialog')).toBeHidden();
}

test('a list of 100 is whole at its end, though the server restarts', async ({ page, stage }) => {
  const contacts = () =>
    actAs(stage.socketUrl, 'Anna Berg', (client) =>
      client.call('v2:users.listContacts', { page: 0, pageSize: 100 }),
    );
  // Fills the contacts up to 100: if there are 30 already, 70 are added.
  await addCrowd(stage, 100 - (await contacts()).items.length);
  const { items } = await contacts();
  await openListTest(page);

  // Only the rows near the window are drawn, so they are gathered on the way, by their place.
  const ids: string[] = [];
  // Scrolls and gathers until the status matches and place `count` has been met. The length of
  // `ids` is the highest place met, not the number gathered, so a gap shows only in the comparison
  // at the end.
  const scrollUntil = (state: RegExp, count = 0) =>
    expect(async () => {
      // No further than is drawn, or a slow machine would scroll past rows.
      await rows(page)
        .last()
        .evaluate((row) => row.scrollIntoView());
      for (const text of await rows(page).allTextContents()) {
        // A text that begins with "12." gives 12, and its id goes to index 11. Meeting a row again
        // writes the same place.
        ids[parseInt(text) - 1] = text.slice(-ID_LENGTH);
      }
      expect(await status(page).innerText()).toMatch(state);
      expect(ids.length).toBeGreaterThanOrEqual(count);
    }).toPass({ intervals: [100] });

  // With 20 rows loaded, the scrolling has to ask for a page that cannot come yet.
  await stage.stopServer();
  await scrollUntil(/loading|waiting/);
  await stage.restartServer();
  await scrollUntil(/rows$/, items.length);

  expect(ids).toEqual(items.map(({ _id }) => _id));
  await expect(status(page)).toHaveText('100 of 100 rows');
});

test('a post that somebody deletes takes no other out of the list', async ({ page, stage }) => {
  // Takes its parameter type from `actAs`, so the result of `act` keeps its type.
  const anna = <Result>(act: Parameters<typeof actAs<Result>>[2]) =>
    actAs(stage.socketUrl, 'Anna Berg', act);
  const post = { groupId: demoId('G1'), teamIds: [], commentsEnabled: true, image: null };
  const newest = await anna(async (client) => {
    for (let number = 1; number <= 45; number++) {
      await client.call('v2:notices.create', { ...post, message: `Post ${number}` });
    }
    return (await client.call('v2:notices.list', { pageSize: 45 })).items.map(({ _id }) => _id);
  });
  await openListTest(page);
  await choose(page, 'Posts');
  await expect(status(page)).toHaveText(/^20 of \d+ rows$/);
  await anna(async (client) => {
    // `splice` gives the posts at places 6 to 8 for deletion and takes them out of `newest`, which
    // keeps the 42 that must still be met. They lie within the first 20, so later posts move up by
    // three, and a next page counted from place 20 would skip three.
    for (const noticeId of newest.splice(5, 3))
      await client.call('v2:notices.delete', { noticeId });
  });

  const met = new Set<string>();
  await expect(async () => {
    await rows(page)
      .last()
      .evaluate((row) => row.scrollIntoView());
    for (const text of await rows(page).allTextContents()) met.add(text.slice(-ID_LENGTH));
    // Other posts may be met as well, in any order; what counts is that none of `newest` is
    // absent.
    expect([...met]).toEqual(expect.arrayContaining(newest));
  }).toPass({ intervals: [100] });
});

test('a late page appears where its placeholders were', async ({ page, stage }) => {
  await openListTest(page);
  await stage.stopServer();
  await page.mouse.move(150, 300);
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    // Once row 19 is out of sight, the window stands at or near the places of the page that has
    // not come.
    await expect(page.getByText(/^19\. /)).not.toBeInViewport({ timeout: 500 });
  }).toPass();

  await stage.restartServer();
  // The 20 rows from before and one late page of 20.
  await expect(status(page)).toHaveText(/^40 of \d+ rows$/);
  // How far the wheel went depends on when the placeholders came.
  const firstInSight = () =>
    rows(page).evaluateAll((all) =>
      parseInt(all.find((row) => row.getBoundingClientRect().top > 0)?.textContent ?? ''),
    );
  await expect.poll(firstInSight).toBeGreaterThan(19);
});

test('offline, a change says so once, and lists fill when all is back', async ({
  page,
  context,
  stage,
}) => {
  await openListTest(page);
  await context.setOffline(true);
  await stage.stopServer();
  await choose(page, 'Groups');
  // Nothing of this list had been loaded before, so there is nothing to show in its place.
  await expect(status(page)).toContainText('No rows yet');

  const triedAt = Date.now();
  // Two presses make two failed changes, which may give no more than one message.
  await page.getByRole('button', { name: 'Mark inbox seen' }).dblclick();
  await expect(page.getByText(OFFLINE)).toBeVisible();
  // The message may not come at once: at least 3 seconds pass after the press.
  expect(Date.now() - triedAt).toBeGreaterThanOrEqual(3000);
  // Both expectations fail at once if the text is there twice.
  await expect(page.getByText(OFFLINE)).toBeHidden();

  await stage.restartServer();
  await context.setOffline(false);
  // The rows come without any press, as soon as server and network are back.
  await expect(rows(page).first()).toBeVisible();
  await press(page, 'Mark inbox seen');
  await expect(page.getByText('The inbox is marked as seen')).toBeVisible();
});

test('after a reload without a server the lists show what they had', async ({ page, stage }) => {
  await openListTest(page);
  await press(page, 'Choose list');
  // The parameters belong to what must be remembered: after the reload the narrowed list has to
  // return, not the full one.
  await page.getByLabel('Parameters').fill('{"keyword": "dalen"}');
  await press(page, 'Show');
  await expect(rows(page).first()).toContainText('Dalen');
  const shown = await rows(page).allTextContents();

  await stage.stopServer();
  await page.reload();

  await expect.poll(() => rows(page).allTextContents()).toEqual(shown);
});
