/*
 * Runs conversations between real pages and checks that a text arrives once, is kept when it
 * cannot be sent, and leaves the reader where they were. Other people either have a page of their
 * own through `openAs` or write straight to the server through `write`. Failures are made on the
 * way between app and server: a socket route that drops answers, `refusals` for single calls, and
 * a stopped server. Routes and refusals are set up before `logIn`, so that the app's connection
 * already runs through them. The later tests turn to the list of chats, with its counts, archive
 * and group chats.
 */
import type { Browser, Locator, Page } from '@playwright/test';

import { Resvg } from '@resvg/resvg-js';

import type { Stage } from '../scripts/lib/stage';
import { demoId } from '../server/demo/ids';
import { randomId } from '../server/lib/secrets';
import { button, expect, logIn, test } from './support';
import { refusals } from './support/refusals';
import { slide } from './support/slide';
import { actAs } from './support/wire';

/**
 * A string has to be the whole text of an element, so '1 short' does not find '11 short'; a
 * pattern may match a part. What is in the document but out of sight is left out.
 */
const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: typeof text === 'string' }).filter({ visible: true });
const field = (page: Page) => page.getByRole('textbox', { name: 'Write here' });
/**
 * The rows in the list of chats are known by the bullet that their line begins with.
 */
const rows = (page: Page) => page.getByText(/^\s*• /).filter({ visible: true });
const tab = (page: Page) => page.getByRole('tab', { name: /^Messages/ });

const openChat = (page: Page, name: string) => page.goto(`/messages/${demoId(name)}`);

async function send(page: Page, text: string) {
  await field(page).fill(text);
  await button(page, 'Send').click();
  // The first text of a chat stays there until it has arrived, and could be taken for a message.
  await expect(field(page)).toHaveValue('');
}

/**
 * Gives the person a browser context of their own, so their login does not replace that of `page`.
 */
async function openAs(browser: Browser, name: string) {
  const page = await browser.newPage();
  await logIn(page, name);
  return page;
}

async function swipe(row: Locator) {
  // Waits until it rests, and the chat that was just closed no longer lies over it.
  await row.click({ trial: true });
  // `slide` leaves the row held 160 pixels to the left, and the function it gives lets go.
  const lift = await slide(row, { x: -160 });
  await lift();
}

test('a text is in the other’s open chat at once and stands there once; a draft waits', async ({
  page: anna,
  browser,
}) => {
  const kari = await openAs(browser, 'Kari Nordmann');
  await logIn(anna);
  // Both chats are open before anything is sent, so the text has to arrive without a reload.
  for (const page of [anna, kari]) await openChat(page, 'C1');
  await send(anna, 'Shall we sing tonight?');
  await expect(shown(kari, 'Shall we sing tonight?')).toHaveCount(1);
  // The same message is named by who looks at it: You for its author, the author's name for the
  // other.
  for (const [page, author] of [
    [anna, 'You'],
    [kari, 'Anna Berg'],
  ] as const) {
    const last = page.getByRole('article').last();
    await expect(last).toContainText('Shall we sing tonight?');
    await expect(last).toHaveAccessibleName(author);
  }

  await field(anna).fill('Half a thou');
  await button(anna, 'Back').click();
  await shown(anna, 'Kari Nordmann').first().click();
  await expect(field(anna)).toHaveValue('Half a thou');
  // The draft has already outlasted closing the chat; now it has to outlast a reload too.
  await anna.reload();
  await expect(shown(anna, 'Shall we sing tonight?')).toHaveCount(1);
  await expect(field(anna)).toHaveValue('Half a thou');
  await kari.context().close();
});

test('what was not sent says so, also in the list, and goes by itself after a restart', async ({
  page,
}) => {
  let isSent = false;
  let isMended = false;
  // Before the text goes out everything passes both ways. From then on the server's messages are
  // dropped until `isMended` is set.
  await page.routeWebSocket('**/websocket', (app) => {
    const server = app.connectToServer();
    app.onMessage((message) => {
      server.send(message);
      // Set after the message has been passed on, so the server does get the text and only its
      // answer is lost. It stays true from then on.
      isSent ||= String(message).includes('message.create2');
    });
    // The server stores it, and nobody hears of it.
    server.onMessage((message) => (isMended || !isSent) && app.send(message));
  });
  await logIn(page);
  await openChat(page, 'C6');
  // The chat has to be loaded first, as nothing more arrives from the server after the sending.
  await expect(shown(page, 'Thank you!')).toBeVisible();
  await send(page, 'Is this line any good?');
  // The app takes longer to give up than an expectation usually waits.
  await expect(shown(page, 'Not sent')).toBeVisible({ timeout: 60_000 });
  await button(page, 'Back').click();
  await expect(shown(page, 'Not sent')).toBeVisible();

  // Set before the reload, because the route also takes the new socket and would otherwise keep it
  // silent.
  isMended = true;
  await page.reload();
  // The server has stored the text and the app still holds it as unsent. The two have to become
  // one message.
  await expect(shown(page, 'Is this line any good?')).toHaveCount(1);
  await expect(shown(page, 'Not sent')).toHaveCount(0);
});

test('a text that waits in a closed tab shows in the other, and is sent by it, once', async ({
  page,
  context,
  browser,
  stage,
}) => {
  await logIn(page);
  // A second tab in the same context, which shares login and storage with the first, unlike a page
  // from `openAs`.
  const other = await context.newPage();
  for (const each of [page, other]) await openChat(each, 'C1');
  await expect(field(other)).toBeVisible();

  // From here on the text can reach the other tab only inside the browser.
  await stage.stopServer();
  await send(page, 'Who brings the lamps?');
  await expect(shown(other, 'Who brings the lamps?')).toBeVisible();
  // With its own tab gone, the text depends on the other one to send it.
  await page.close();
  await field(other).fill('A draft of this tab');
  await button(other, 'Back').click();
  // The chat now has a draft as well, and the list must still say that something was not sent.
  await expect(shown(other, 'Not sent')).toBeVisible();

  await stage.restartServer();
  const kari = await openAs(browser, 'Kari Nordmann');
  await openChat(kari, 'C1');
  for (const each of [kari, other]) {
    // Fits Kari's open chat and also the list in the other tab, where something may stand before
    // the text.
    await expect(shown(each, /Who brings the lamps\?$/)).toHaveCount(1);
  }
  await expect(shown(other, 'Not sent')).toHaveCount(0);
});

/**
 * Numbers from 1: a count of 3 with 'short' gives '1 short', '2 short' and '3 short'.
 */
const numbered = (count: number, text: string) =>
  Array.from({ length: count }, (_, index) => `${index + 1} ${text}`);

const write = (stage: Stage, author: string, texts: string[]) =>
  actAs(stage.socketUrl, author, async (client) => {
    // One after the other, each awaited, so that the chat gets them in this order. Each message
    // has a new random id.
    for (const text of texts) {
      await client.call('message.create2', demoId('C1'), { text }, randomId());
    }
  });

test('whoever scrolls to the top of a chat gets its older messages', async ({ page, stage }) => {
  await write(stage, 'Kari Nordmann', numbered(100, 'short'));
  await logIn(page);
  await openChat(page, 'C1');
  // The chat opens at its newest message, which must be there before the way up begins.
  await expect(shown(page, '100 short').last()).toBeVisible();
  await page.mouse.move(200, 300);
  // Older messages come on the way, so the top moves further off and the wheel has to be turned
  // again.
  await expect(async () => {
    await page.mouse.wheel(0, -20_000);
    await expect(shown(page, '1 short')).toBeAttached({ timeout: 100 });
  }).toPass();
});

test('a chat keeps its long messages when many short ones come, and goes to what one sends', async ({
  page,
  stage,
}) => {
  // Each text is 900 characters and a number, so a few of them fill far more of the screen than
  // the short ones that follow.
  await write(stage, 'Kari Nordmann', numbered(8, 'and so on'.repeat(100)));
  const refused = await refusals(page, stage.socketUrl);
  await logIn(page);
  await openChat(page, 'C1');
  await expect(shown(page, /^8 and so on/).last()).toBeVisible();
  // Leaves a text at the end of the chat that the server does not have, before others arrive after
  // it.
  refused.add('message.create2');
  await send(page, 'Stays at the end');
  await expect(shown(page, 'Not sent')).toBeVisible();
  // Later texts have to go through again.
  refused.clear();
  await write(stage, 'Kari Nordmann', numbered(16, 'short'));
  await expect(shown(page, '16 short').last()).toBeVisible();

  const oldest = shown(page, /^1 and so on/);
  await page.mouse.move(200, 300);
  // Goes up in steps of 500 pixels and stops as soon as the oldest message is in sight.
  await expect(async () => {
    await page.mouse.wheel(0, -500);
    await expect(oldest).toBeInViewport({ timeout: 100 });
  }).toPass();

  // Written as Anna but not on this page, so it must not take the reader to the end as sending
  // from here does.
  await write(stage, 'Anna Berg', ['From my phone']);
  await expect(page.getByText('From my phone')).toBeAttached();
  await expect(oldest).toBeInViewport();

  // Lets messages arrive while a profile lies over the chat, and waits until the last is in the
  // document before going back.
  async function writeBehindProfile(texts: string[]) {
    await page.getByRole('link', { name: 'Kari Nordmann' }).first().click();
    await expect(shown(page, /^Member of Tuvo since/)).toBeVisible();
    await write(stage, 'Kari Nordmann', texts);
    await expect(page.getByText(texts.at(-1) ?? '')).toBeAttached();
    await page.goBack();
    await expect(field(page)).toBeVisible();
  }
  await writeBehindProfile(numbered(3, 'meanwhile'.repeat(100)));
  // The reader was far up when the profile opened, so the return has to lead to the same place.
  await expect(oldest).toBeInViewport();

  // Sending from this page does go to the end, even from far up.
  await send(page, 'Slow down!');
  await expect(shown(page, 'Slow down!').last()).toBeInViewport();
  await expect(field(page)).toBeFocused();
  await writeBehindProfile(['All right']);
  // This time the reader was at the end, so the return has to show the newest message instead of
  // the old place.
  await expect(shown(page, 'All right').last()).toBeInViewport();
});

test('a text that the server refuses can be taken away', async ({ page, stage }) => {
  const refused = await refusals(page, stage.socketUrl);
  refused.add('message.create2');
  await logIn(page);
  await openChat(page, 'C6');
  await send(page, 'Are you there?');
  await expect(shown(page, 'Not sent')).toBeVisible();
  // The note at the text itself is enough; no error may pop up besides.
  await expect(page.getByTestId('Snackbar-Error')).toHaveCount(0);
  await button(page, 'Delete').click();
  await expect(shown(page, 'Are you there?')).toHaveCount(0);
});

test('a picture whose upload failed keeps its preview and is sent from there', async ({ page }) => {
  await logIn(page);
  await openChat(page, 'C6');
  // Fails the first upload only; the second press finds the way open.
  await page.route('**/image/upload', (route) => route.abort(), { times: 1 });
  await button(page, 'Add image').click();
  // The wait begins before the press that opens the chooser, or its event could be missed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('menuitem', { name: 'Choose from library' }).click();
  // Draws a real PNG of 400 by 300 within the test, so that no picture has to be kept beside it.
  const svg = '<svg xmlns="http://www.w3.org/2000/svg" width="400" height="300"/>';
  const buffer = new Resvg(svg).render().asPng();
  await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer });

  const preview = page.getByRole('dialog', { name: 'Picture' });
  await expect(preview).toBeVisible();
  // Told apart by the written word, since another button can have the same name as a mere label.
  const sendPicture = page.getByRole('button', { name: 'Send' }).filter({ hasText: 'Send' });
  await sendPicture.click();
  await expect(page.getByText('Unable to upload image')).toBeVisible();
  // Stays open after the failure, so the picture need not be chosen again.
  await expect(preview).toBeVisible();
  await sendPicture.click();
  await expect(preview).toBeHidden();
  await expect(button(page, 'Picture')).toBeVisible();
});

test('the first text to somebody makes the conversation, and the next finds it', async ({
  page,
}) => {
  await logIn(page);
  // Comes by way of the profile each time, as the address of a new conversation is not known
  // beforehand.
  const openFromProfile = async () => {
    await page.goto(`/groups/${demoId('G1')}/member/${demoId('P40')}`);
    await button(page, 'Message').click();
  };
  await openFromProfile();
  await send(page, 'We have not met yet');
  await expect(shown(page, 'We have not met yet')).toBeVisible();

  await page.goto('/home');
  await tab(page).click();
  await expect(rows(page).first()).toBeVisible();
  await expect(shown(page, /We have not met yet/).first()).toBeVisible();
  await openFromProfile();
  // The second way in has to lead to the conversation with the first text in it, not to an empty
  // one.
  await expect(shown(page, 'We have not met yet')).toBeVisible();

  await field(page).fill('Shall we');
  await button(page, 'Back').click();
  // Back led to the profile, and the draft has to be there when the chat is opened from it again.
  await button(page, 'Message').click();
  await expect(field(page)).toHaveValue('Shall we');
});

test('the count of the unread, the tab and the archive agree', async ({ page, stage }) => {
  const refused = await refusals(page, stage.socketUrl);
  await logIn(page);
  await tab(page).click();
  await button(page, 'Filter').click();
  await expect(shown(page, 'Filter by: Unread (3 messages)')).toBeVisible();
  await expect(tab(page)).toContainText('3');

  // Opening a chat reads it: the filter and the tab both have to go from 3 to 2.
  await rows(page).first().click();
  await expect(field(page)).toBeVisible();
  await button(page, 'Back').click();
  await expect(shown(page, 'Filter by: Unread (2 messages)')).toBeVisible();
  await expect(tab(page)).toContainText('2');

  // The action under a swiped row shows its name as text, which tells it from a button that has
  // Archive as a label alone.
  const archive = page.getByRole('button', { name: 'Archive' }).filter({ hasText: 'Archive' });
  const archiveFirst = async () => {
    await swipe(rows(page).first());
    await archive.click();
  };
  await swipe(rows(page).first());
  await expect(archive).toBeVisible();
  // Leaving the tab has to close the swiped row, so the action is gone on the return.
  await page.getByRole('tab', { name: /^Home/ }).click();
  await tab(page).click();
  await expect(rows(page)).toHaveCount(2);
  await expect(archive).toHaveCount(0);

  // The refused archiving must not lose the row: both are still there, and the next try takes one
  // away.
  refused.add('v2:threads.archive');
  await archiveFirst();
  await expect(page.getByText('Some errors occurred.')).toBeVisible();
  await expect(rows(page)).toHaveCount(2);
  refused.clear();
  await archiveFirst();
  await expect(shown(page, 'Filter by: Unread (1 message)')).toBeVisible();
  await button(page, 'Archive').click();
  // Two chats were in the archive already, and the one just moved makes 3. Moving one back leaves
  // 2.
  await expect(rows(page)).toHaveCount(3);
  await swipe(rows(page).first());
  await button(page, 'Move to inbox').click();
  await expect(rows(page)).toHaveCount(2);
});

test('a row is opened from the keyboard, and one that is unread again is back among the unread', async ({
  page,
}) => {
  await logIn(page);
  await tab(page).click();
  await expect(rows(page).first()).toBeVisible();
  const unread = page.getByRole('button', { name: /Thank you!.*Unread$/ });
  const row = page.getByRole('button', { name: /Thank you!/ });
  // Goes from the row to its menu by Tab, opens it with Enter and picks the entry with Enter, all
  // without the mouse.
  const press = async (label: string) => {
    await row.filter({ visible: true }).focus();
    await page.keyboard.press('Tab');
    await page.keyboard.press('Enter');
    await button(page, label).press('Enter');
  };
  await button(page, 'Filter').click();
  await expect(shown(page, 'Filter by: Unread (3 messages)')).toBeVisible();
  await press('Read');
  await expect(shown(page, 'Filter by: Unread (2 messages)')).toBeVisible();

  // Turns the filter off again, since the row is read now and no longer stands among the unread.
  await button(page, 'Filter').click();
  await press('Unread');
  await expect(unread.filter({ visible: true })).toBeVisible();
  await button(page, 'Filter').click();
  await expect(shown(page, 'Filter by: Unread (3 messages)')).toBeVisible();
  // The filter is on again, so the row has to be listed with the other two, not just counted.
  await expect(rows(page)).toHaveCount(3);
});

test('two chosen people make a group chat, and the same two open it again', async ({ page }) => {
  await logIn(page);
  const pick = async (name: string) => {
    await page.getByPlaceholder('Search for people').fill(name);
    // Before that, the list may change under the press.
    await expect(page.getByRole('checkbox')).toHaveCount(1);
    await page.getByRole('checkbox', { name }).click();
  };
  // Starts from the home screen each time, so the second round knows nothing of the chat that the
  // first one opened.
  const chooseTwo = async () => {
    await page.goto('/home');
    await tab(page).click();
    await button(page, 'New message').click();
    await pick('Tuva Eide');
    await pick('Ada Foss');
    await button(page, 'Confirm').click();
    await button(page, 'Start chat').click();
  };
  await chooseTwo();
  await send(page, 'Hello, you two');
  await expect(button(page, 'Chat settings')).toBeVisible();
  await expect(shown(page, 'Hello, you two')).toBeVisible();
  await chooseTwo();
  // Nothing was sent in the second round, so the text can only come from the chat that was made
  // before.
  await expect(shown(page, 'Hello, you two')).toBeVisible();

  await button(page, 'Chat settings').click();
  await button(page, 'Add people').click();
  await pick('Ada Aas');
  await button(page, 'Confirm').click();
  await button(page, 'Back').click();
  // The chat itself has to tell who added whom.
  await expect(shown(page, 'Anna Berg added Ada Aas')).toBeVisible();
});

test('the only administrator of a group chat names the next one before leaving', async ({
  page,
  browser,
}) => {
  await logIn(page);
  await openChat(page, 'C2');
  await button(page, 'Chat settings').click();
  await button(page, 'Leave chat').click();
  await page.getByRole('checkbox', { name: 'Kari Nordmann' }).click();
  // Three presses in this order: the first two belong to naming Kari Nordmann, and the last one
  // leaves the chat.
  for (const name of ['OK', 'Confirm', 'Leave']) await button(page, name).click();
  await expect(tab(page)).toBeVisible();
  await expect(shown(page, 'Summer party')).toHaveCount(0);

  const kari = await openAs(browser, 'Kari Nordmann');
  await openChat(kari, 'C2');
  await button(kari, 'Chat settings').click();
  // Kari being offered to add people shows that the role has passed to her.
  await expect(button(kari, 'Add people')).toBeVisible();
  await kari.context().close();
});
