/*
 * Drives the home screen in a real browser as several people of the demo data and checks what it
 * greets with, counts and offers. The tests log in through the page itself, while `actAs` changes
 * data on the server from outside it, as another person would. Two tests put `tapWire` between the
 * app and the server, to read calls or to answer them. It has to be in place before `logIn`,
 * because a socket route catches only sockets that are opened after it.
 */
import type { Page } from '@playwright/test';

import { demoId } from '../server/demo/ids';
import { button, expect, heading, logIn, test } from './support';
import { actAs } from './support/wire';

const UMBRELLA = 'Who has found a blue umbrella?';

async function scroll(page: Page, distance: number) {
  // The wheel turns whatever lies under the mouse, so the pointer is first put over the content.
  await page.mouse.move(190, 400);
  await page.mouse.wheel(0, distance);
}

/** Gives the calls that the app makes, and answers those in `answers` in the server's place. */
async function tapWire(page: Page, answers: Record<string, object | undefined> = {}) {
  const calls: { method: string; params: unknown[] }[] = [];
  // A message handler on the page's side ends the automatic passing on to the server, so each text
  // has to be sent on by hand. The server's own messages still reach the app unaided, as nothing
  // listens to them here.
  await page.routeWebSocket('**/websocket', (socket) => {
    const server = socket.connectToServer();
    socket.onMessage((text) => {
      const { msg, id, method, params } = JSON.parse(String(text));
      if (msg === 'method') calls.push({ method, params });
      // Looked up anew at each call, so a test may change `answers` while the app runs. The `id`
      // of the call goes back with the result, which is how the app knows what was answered; the
      // server never hears of such a call.
      if (answers[method]) socket.send(JSON.stringify({ msg: 'result', id, ...answers[method] }));
      else server.send(text);
    });
  });
  // Given back while still empty, and filled as the app makes calls, so readers have to look at it
  // again each time.
  return calls;
}

test('greets, mixes the three kinds, and ends with the ways to more', async ({ page }) => {
  await logIn(page);
  await expect(heading(page, 'Hello, Anna')).toBeVisible();
  await expect(button(page, 'Notifications')).toHaveText('3');
  await expect(button(page, /^Your agreements/)).toHaveText(/1$/);
  await expect(button(page, 'Posts, 3 to read')).toBeVisible();
  await expect(page.getByText(UMBRELLA).first()).toBeVisible();
  await expect(button(page, /Anna Berg, Move a sofa/)).toBeAttached();
  await expect(button(page, /Coffee morning, Unlimited spots.*You're going/)).toBeAttached();

  // One turn of the wheel may not reach the end. Every try goes 3000 pixels further and gives the
  // button 200 ms to come into sight.
  await expect(async () => {
    await scroll(page, 3000);
    await expect(button(page, 'Back to top')).toBeInViewport({ timeout: 200 });
  }).toPass({ intervals: [50] });
  await button(page, 'Back to top').click();
  await expect(button(page, /^Your requests/)).toBeInViewport();

  await button(page, /^Events, \d+ upcoming/).click();
  await expect(page).toHaveURL(/\/events$/);
});

test("somebody's new post arrives by itself, and is read by resting on it", async ({
  page,
  stage,
}) => {
  const calls = await tapWire(page);
  const marks = () => calls.filter(({ method }) => method === 'v2:users.itemsSeenBy');
  await logIn(page);
  await expect(heading(page, 'Hello, Anna')).toBeVisible();

  const post = { groupId: demoId('G1'), message: 'Waffles at noon', commentsEnabled: true };
  const itemId = await actAs(stage.socketUrl, 'Kari Nordmann', (kari) =>
    kari.call('v2:notices.create', { ...post, teamIds: [] }),
  );
  await expect(page.getByText(post.message).first()).toBeInViewport();
  await expect(button(page, 'Posts, 4 to read')).toBeVisible();
  // To be in sight on arrival does not count as read. This looks once and does not wait.
  expect(marks()).toEqual([]);

  await scroll(page, 280);
  // In one call or in two: a row that was in sight before the scroll has its second up sooner.
  const marked = () => marks().flatMap(({ params }) => (params[0] as { items: object[] }).items);
  const posts = [itemId, demoId('N1')].map((id) => ({ itemId: id, itemType: 'Notices' }));
  await expect.poll(marked).toEqual(expect.arrayContaining(posts));

  await page.getByText(post.message).first().click();
  await expect(page).toHaveURL(new RegExp(itemId));
  await page.goBack();
  // Of the 4 to read, the new post and N1 have been marked, which leaves 2.
  await expect(button(page, 'Posts, 2 to read')).toBeAttached();
});

test('the plus offers what the person may create', async ({ page }) => {
  const entries = page.getByRole('toolbar').getByRole('button');
  await logIn(page, 'Omar Ali');

  await button(page, 'Create').click();
  await expect(entries).toHaveText(['New request', 'New post']);
  await page.keyboard.press('Escape');
  await expect(entries).toHaveCount(0);

  await button(page, 'Create').click();
  await expect(entries).toHaveCount(2);
  // A press beside the menu closes it, as Escape did above and as choosing an entry does below.
  await page.mouse.click(20, 500);
  await expect(entries).toHaveCount(0);

  await button(page, 'Create').click();
  await button(page, 'New post').click();
  await expect(heading(page, 'New post')).toBeVisible();
  await expect(entries).toHaveCount(0);
});

test('a person without a unit is welcomed and shown where to begin', async ({ page }) => {
  await logIn(page, 'Lise Dahl');
  await expect(heading(page, 'Welcome to Tuvo')).toBeVisible();
  await expect(heading(page, 'Featured')).toBeVisible();
  await expect(button(page, /Town walk/)).toBeVisible();
  // Comes after the headings are there, since on a page not yet drawn these buttons would be
  // absent too.
  await expect(button(page, /^(Create|Your requests|Posts, .*)$/)).toHaveCount(0);

  await button(page, 'Search for groups').click();
  await expect(page).toHaveURL(/\/groups\/search/);
});

test('a refused feed can be tried again, and is there at a start without a server', async ({
  page,
  stage,
}) => {
  // Kept in a variable because the test later deletes the entry, after which the same call goes to
  // the server.
  const answers: Record<string, object | undefined> = {
    'v2:users.feed': { error: { error: 500, reason: 'Internal server error' } },
  };
  await tapWire(page, answers);
  await logIn(page);
  await expect(button(page, 'Try again')).toBeVisible();
  // Just the feed is refused, so the counts have to stand beside the offer to try again.
  await expect(button(page, 'Posts, 3 to read')).toBeVisible();

  delete answers['v2:users.feed'];
  await button(page, 'Try again').click();
  await expect(page.getByText(UMBRELLA).first()).toBeVisible();

  // The feed must be in the browser's storage before the server stops, or the reload would have
  // nothing to show.
  await expect
    .poll(() => page.evaluate((id) => localStorage.getItem(`state/data ${id}`), demoId('Anna')))
    .toContain(UMBRELLA);
  await stage.stopServer();
  await page.reload();
  await expect(heading(page, 'Hello, Anna')).toBeVisible();
  // The post on the screen may have been counted as read before the server went.
  await expect(page.getByRole('button', { name: /^Posts, [23] to read$/ })).toBeVisible();
  await expect(button(page, /^Membership requests/)).toBeVisible();
  await expect(page.getByText(UMBRELLA).first()).toBeVisible();
});
