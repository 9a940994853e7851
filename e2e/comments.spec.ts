/*
 * Browser journeys through comments, likes and the list of those who have seen a post. Most open a
 * demo post with openPost, write with send and check what the comments locator finds. Where timing
 * or loss matters, a journey steps in between: it holds back or swallows WebSocket messages,
 * aborts uploads, or stops the server through stage. A WebSocket route must be set before the page
 * is opened, since a socket that already exists is not caught by it.
 */
import type { Page } from '@playwright/test';
import { Resvg } from '@resvg/resvg-js';

import { demoId } from '../server/demo/ids';
import { button, choose, expect, open, test } from './support';
import { actAs } from './support/wire';

const UMBRELLA = demoId('N1'); // No comments.
const TREES = demoId('N5'); // Twelve comments.
const PARTY = demoId('N6'); // 41 likes.

/**
 * The whole text has to match, or "2 comments" would also be found in "12 comments". A regular
 * expression is used as it stands, whatever exact says.
 */
const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true });
const field = (page: Page) => page.getByRole('textbox', { name: 'Write a comment' });
/**
 * Without hasText this finds every comment. A string matches any part of the text, so "Plums" also
 * finds "Plums and pears".
 */
const comments = (page: Page, hasText?: string) => page.getByRole('article').filter({ hasText });

async function openPost(page: Page, postId: string, name?: string) {
  await open(page, `/posts/${postId}`, name);
  // The field shows that the post is drawn, so callers can count comments or write at once.
  await expect(field(page)).toBeVisible();
}

async function send(page: Page, text: string) {
  await field(page).fill(text);
  await button(page, 'Send').click();
}

test('two people comment at once, one on a slow line, and both find the same order', async ({
  page: anna,
  browser,
}) => {
  const omar = await browser.newPage();
  // The promise runs its function at once, so arrive is the real resolver before anything can call
  // it.
  let arrive = () => {};
  const delay = new Promise<void>((resolve) => (arrive = resolve));
  await omar.routeWebSocket('**/websocket', (app) => {
    const server = app.connectToServer();
    app.onMessage(async (message) => {
      // Only the new comment is held back. Other messages pass at once, so Omar's page can log in
      // and hear of Anna's comment meanwhile. Once arrive is called the promise stays resolved,
      // and nothing waits any more.
      if (String(message).includes('comments.create')) await delay;
      server.send(message);
    });
  });
  await Promise.all([openPost(anna, UMBRELLA), openPost(omar, UMBRELLA, 'Omar Ali')]);

  // Omar presses first, but Anna's comment arrives first.
  await send(omar, 'It hangs by the door');
  await send(anna, 'Not me');
  // Omar's comment is let go only when Anna's is counted, which settles the order.
  await expect(shown(anna, '1 comment')).toBeVisible();
  arrive();
  // A count of one also fails if his comment stands twice, once as he sent it and once as it came
  // back.
  await expect(comments(omar, 'It hangs by the door')).toHaveCount(1);
  await expect(shown(omar, '2 comments')).toBeVisible();

  for (const page of [anna, omar]) {
    // The reload drops what each page has put together by itself, so the order now comes from the
    // server. The list of two patterns checks number and order at once.
    await page.reload();
    await expect(comments(page)).toHaveText([/Not me/, /It hangs by the door/]);
    await expect(shown(page, '2 comments')).toBeVisible();
  }
  await omar.context().close();
});

test('a comment that cannot be sent is back in the field, with what was typed since', async ({
  page,
  stage,
}) => {
  await openPost(page, TREES);
  // Twelve are stored and ten are drawn: the rest wait behind "Load more comments...".
  await expect(comments(page)).toHaveCount(10);

  await stage.stopServer();
  await send(page, 'Plums');
  // The field empties at the press, even with no server. When the sending fails, the text comes
  // back in front of what has been typed since, on a line of its own.
  await expect(field(page)).toHaveValue('');
  await field(page).fill('or pears');
  await expect(field(page)).toHaveValue('Plums\nor pears');
  await expect(comments(page, 'Plums')).toHaveCount(0);

  await stage.restartServer();
  await button(page, 'Send').click();
  await expect(comments(page).last()).toContainText('or pears');
  await expect(comments(page).last()).toBeInViewport();
  // 12 and 1 make 13, so the failed try has not left a comment of its own.
  await expect(shown(page, '13 comments')).toBeVisible();
});

test('a comment whose page goes while it is on its way is back in the field, and stands once', async ({
  page,
}) => {
  let isMended = false;
  let lose = () => {};
  const loss = new Promise<void>((resolve) => (lose = resolve));
  await page.routeWebSocket('**/websocket', (app) => {
    const server = app.connectToServer();
    // Kept for each socket: the reload opens a new one, which hears the server again until a
    // comment is sent over it.
    let isSent = false;
    app.onMessage((message) => {
      // Passed on before the flag is set, so the comment does reach the server and only what
      // follows from there is swallowed.
      server.send(message);
      isSent ||= String(message).includes('comments.create');
    });
    // The server stores it, and nobody hears of it.
    server.onMessage((message) => (isMended || !isSent ? app.send(message) : lose()));
  });
  await openPost(page, UMBRELLA);
  await send(page, 'I bring the soup');
  // Resolves with the first message that is swallowed, so the reload does not come before the
  // server has spoken.
  await loss;
  await page.reload();
  // The page never heard that the comment was stored, so it keeps the text, while the list from
  // the server already has it.
  await expect(field(page)).toHaveValue('I bring the soup');
  await expect(comments(page)).toHaveCount(1);

  isMended = true;
  // The same text is sent a second time, yet one comment must remain after the next reload.
  await button(page, 'Send').click();
  await expect(field(page)).toHaveValue('');
  // The field empties at the press and so tells nothing about the answer. The reload waits for
  // this button as well.
  await expect(button(page, 'Add image')).toBeEnabled();
  await page.reload();
  await expect(comments(page)).toHaveText([/I bring the soup/]);
  await expect(field(page)).toHaveValue('');

  // The socket is new since the last reload, so answers are lost again only from the next comment
  // on.
  isMended = false;
  await send(page, 'Who has bowls?');
  await field(page).fill('And spoons?');
  await page.reload();
  await expect(field(page)).toHaveValue('Who has bowls?\nAnd spoons?');
});

test('a picture is never lost to a failed upload, in a new comment or an edited one', async ({
  page,
}) => {
  // Draws a plain picture of the given width and picks it as a photo. The width tells the pictures
  // apart later: 400 for the first, 600 for the one meant to replace it.
  async function pick(width: number) {
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="300">
      <path d="M0 0h${width}v300H0z" fill="teal"/></svg>`;
    const buffer = new Resvg(svg).render().asPng();
    await button(page, 'Add image').click();
    // The wait starts before the press that opens the chooser, or the event could be missed.
    const chooser = page.waitForEvent('filechooser');
    await choose(page, 'Choose from library');
    await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer });
    await expect(button(page, 'Add image')).toBeDisabled();
  }
  // The route serves one upload and is then gone, so the next try goes through.
  const breakNextUpload = () => page.route('**/image/upload', (to) => to.abort(), { times: 1 });
  // The width of the picture file, not of the image as drawn. It is 0 until the picture has
  // loaded, so callers poll.
  const shownWidth = () =>
    button(page, 'Photo')
      .locator('img')
      .evaluate((image: HTMLImageElement) => image.naturalWidth);

  await openPost(page, UMBRELLA);
  await pick(400);
  await breakNextUpload();
  await send(page, 'This one?');
  await expect(page.getByText('Unable to upload image.')).toBeVisible();
  await expect(field(page)).toHaveValue('This one?');
  await expect(comments(page)).toHaveCount(0);

  await button(page, 'Send').click();
  await expect.poll(shownWidth).toBe(400);

  await button(page, 'Edit').click();
  await choose(page, 'Edit');
  await button(page, 'Remove photo').click();
  await pick(600);
  await breakNextUpload();
  // The wait starts together with the press, and proves that the upload was tried and failed.
  await Promise.all([page.waitForEvent('requestfailed'), button(page, 'Save').click()]);
  await expect(button(page, 'Save')).toBeEnabled();
  await button(page, 'Cancel').click();
  await button(page, 'Discard').click();
  await expect(button(page, 'Save')).toBeHidden();

  await page.reload();
  await expect(comments(page)).toHaveText([/This one\?/]);
  // Still 400: neither the removal nor the picture of 600 was saved, as the edit was discarded.
  await expect.poll(shownWidth).toBe(400);
});

test('a highlighted comment is edited and removed through its copy on top', async ({
  page,
  stage,
}) => {
  // Created over the wire, because the address opened next needs the id of the comment.
  const commentId = await actAs(stage.socketUrl, 'Anna Berg', (anna) =>
    anna.call('v2:comments.create', { itemType: 'Notices', itemId: TREES, message: 'Plums' }),
  );
  await openPost(page, `${TREES}/comments/${commentId}`);
  const copy = comments(page).first();
  // Once on top and once at its place in the list. Both must follow the edit, and both must go
  // with the removal.
  await expect(comments(page, 'Plums')).toHaveCount(2);
  await expect(copy).toBeInViewport();

  await copy.getByRole('button', { name: 'Edit', exact: true }).click();
  await choose(page, 'Edit');
  // Nothing has changed yet, so there is nothing to save.
  await expect(button(page, 'Save')).toBeDisabled();
  await expect(page.getByRole('textbox', { name: 'Comment', exact: true })).toBeFocused();
  // Typed at the caret, which must stand behind "Plums" for the text to become "Plums and pears".
  await page.keyboard.type(' and pears');
  await button(page, 'Save').click();
  await expect(comments(page, 'Plums and pears')).toHaveCount(2);

  // Held for 800 ms, the press counts as a long one and opens the menu.
  await copy.getByRole('button', { name: /Plums/ }).click({ delay: 800 });
  await choose(page, 'Remove');
  await button(page, 'Confirm').click();
  await expect(comments(page, 'Plums')).toHaveCount(0);
  await expect(shown(page, '12 comments')).toBeVisible();

  // None falls between the pages, although they have moved.
  await button(page, 'Load more comments...').click();
  await expect(comments(page)).toHaveCount(12);
  await expect(comments(page).first()).toContainText('Apples!');
  await expect(button(page, 'Load more comments...')).toBeHidden();
});

test("another's comment is reported from the keyboard, and stays", async ({ page }) => {
  await openPost(page, PARTY, 'Omar Ali');
  await button(page, /rhubarb/).press('Enter');
  // A list of one is the whole menu: another's comment offers neither Edit nor Remove.
  await expect(page.getByRole('menuitem')).toHaveText(['Report']);
  await choose(page, 'Report');
  await button(page, 'Confirm').click();
  await expect(page.getByText('Comment reported.')).toBeVisible();
  await button(page, 'OK').click();
  await expect(comments(page)).toHaveCount(2);
});

test('the likes come in pages', async ({ page }) => {
  await openPost(page, PARTY, 'Kari Nordmann');
  let pages = 0;
  // Counts the requests for likes among the frames the page sends. Only sockets opened from now on
  // are heard, hence the reload below.
  page.on('websocket', (socket) =>
    socket.on('framesent', ({ payload }) => {
      if (JSON.parse(String(payload)).method === 'v2:notices.listLikes') pages++;
    }),
  );
  await page.reload();

  await shown(page, '41 likes').click();
  await page.getByText('Kari Nordmann (You)').hover();
  // Scrolls until the second page is asked for. The count never falls, so a third request would
  // keep this from passing.
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    expect(pages).toBe(2);
  }).toPass();
  await button(page, 'Close').click();
  await expect(field(page)).toBeVisible();
});

test('a member sees who has seen a post by name only for their own units', async ({ page }) => {
  await open(page, '/posts', 'Omar Ali');
  await page.getByText('Seen by 8').first().click();
  // 3 and 5 make the 8 of "Seen by 8". The five from other units are only counted, not named.
  await expect(page.getByRole('heading', { name: /^From/ })).toHaveText([
    'From your units (3)',
    'From other units (5)',
  ]);
  await expect(page.getByText('5 hidden members')).toBeVisible();

  await page.getByRole('tab', { name: 'Has not seen' }).click();
  // Finn Lien has seen the post, so his name belongs on the other tab only.
  await expect(button(page, 'Finn Lien')).toBeHidden();
  await page.getByRole('tab', { name: 'Has seen' }).click();

  await button(page, 'Finn Lien').click();
  await expect(page.getByRole('menuitem').first()).toHaveText('Send message');
  await page.getByRole('dialog').getByText('Finn Lien').click();
  await expect(page.getByText('Who has seen this post?')).toBeHidden();
  await expect(shown(page, /^Member of Tuvo since/)).toBeVisible();
});

test('the owner of the group gets every name in one list', async ({ page }) => {
  await openPost(page, demoId('N4'));
  await shown(page, 'Seen by 8').click();
  // Checked first, since a list that is not drawn yet would have no sections either.
  await expect(button(page, 'Kari Nordmann')).toBeVisible();
  await expect(page.getByText(/From (your|other) units|hidden members/)).toHaveCount(0);
});
