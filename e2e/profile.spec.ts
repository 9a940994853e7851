/*
 * Takes people through their settings and profile in a browser: logging out, dark mode, language,
 * blocking, push switches, editing, verification and deleting the account. Changes are made on the
 * screen and then often checked from a place that cannot simply remember them, such as a reloaded
 * page, a fresh login or a second context. Failures are arranged beforehand, through `refusals`
 * for server methods, an aborting route for uploads and `stage` for a server that is gone. The
 * profile tests share one generated picture and a helper that picks it.
 */
import type { Page } from '@playwright/test';
import { Resvg } from '@resvg/resvg-js';

import { demoId } from '../server/demo/ids';
import {
  button,
  choose,
  expect,
  field,
  heading,
  logIn,
  logOut,
  open,
  pick,
  press,
  test,
} from './support';
import { throughProvider } from './support/providers';
import { refusals } from './support/refusals';

/**
 * A string name matches any part of the accessible name, whatever the case. If a second switch
 * contained the same words, acting on this one would fail as ambiguous.
 */
const toggle = (page: Page, name: string) => page.getByRole('switch', { name });
/**
 * Serves as the sign of being logged out, and in one test as the button that begins a login.
 */
const welcome = (page: Page) => page.getByText('Login with your mobile number');

test('logging out asks first, and lasts', async ({ page }) => {
  await logIn(page);
  await press(page, 'See user profile');
  await press(page, 'Settings and privacy');

  await press(page, 'Log out');
  await expect(page.getByRole('alertdialog')).toContainText('Are you sure you want to log out?');
  await press(page, 'Cancel');
  await expect(heading(page, 'Settings and privacy')).toBeVisible();

  await press(page, 'Log out');
  // Two questions follow each other here; the login screen is expected only after both are
  // answered.
  await press(page, 'Log me out');
  await press(page, 'Clear');
  await expect(welcome(page)).toBeVisible();
  await page.reload();
  await expect(welcome(page)).toBeVisible();
  // `getItem` gives null only for a key that does not exist. Read after the reload, it also shows
  // that starting the app has not written the key again.
  expect(await page.evaluate(() => localStorage.getItem('defaults/tuvo:isTester'))).toBeNull();
});

test('dark mode comes with a restart, and stays', async ({ page }) => {
  const title = heading(page, 'Settings and privacy');
  // Written the way browsers report a computed colour, since `toHaveCSS` compares with that and
  // not with a name such as `white`.
  const WHITE = 'rgb(255, 255, 255)';
  await open(page, '/settings');

  await toggle(page, 'Dark mode').click();
  await expect(page.getByRole('alertdialog')).toContainText(
    'To toggle dark mode we need to reload the application. Do you want to do this?',
  );
  await press(page, 'Cancel');
  // The switch must fall back when the question is declined, and the title must keep its colour.
  await expect(toggle(page, 'Dark mode')).not.toBeChecked();
  await expect(title).not.toHaveCSS('color', WHITE);

  await toggle(page, 'Dark mode').click();
  // Listening starts before the press; otherwise a quick reload could fire its load event unheard
  // and the test would wait in vain.
  await Promise.all([page.waitForEvent('load'), press(page, 'Reload app')]);
  await expect(title).toHaveCSS('color', WHITE);

  // A second reload tells a stored choice from one that was only handed over to the first restart.
  await page.reload();
  await expect(title).toHaveCSS('color', WHITE);
  await expect(toggle(page, 'Dark mode')).toBeChecked();
});

test('a language lasts over a reload and follows to another device', async ({ page, browser }) => {
  // A page from `browser` has its own storage, so it plays another device of the same person. It
  // is opened before the change, which must then reach it without a reload.
  const other = await browser.newPage();
  await open(other, '/settings');
  await open(page, '/settings');

  await press(page, /^Language/);
  await pick(page, 'Norsk (Bokmål)');
  // Checks label and value together: the word for language is itself translated, and the chosen
  // language stands behind it.
  const row = /^Språk Norsk/;
  await expect(button(page, row)).toBeVisible();
  await expect(button(other, row)).toBeVisible();
  await expect(page.locator('html')).toHaveAttribute('lang', 'nb');
  await other.close();

  await page.reload();
  await expect(button(page, row)).toBeVisible();
});

test('somebody is blocked on their page and unblocked in the settings', async ({ page }) => {
  await open(page, `/groups/${demoId('G1')}/member/${demoId('Omar')}`);
  // Anchored at both ends, with one word and a year: “since March 2024” fits, “since 3 March 2024”
  // does not.
  await expect(page.getByText(/^Member of Woodside Neighbours since \w+ \d{4}$/)).toBeVisible();
  await expect(button(page, '+47 400 00 003')).toBeVisible();

  await press(page, 'Options');
  await choose(page, 'Block user');
  await press(page, 'Confirm');
  await expect(page.getByRole('alertdialog')).toContainText('User is blocked');
  await press(page, 'OK');
  // Nothing here navigates; the app has to leave the blocked person's page once the message is
  // confirmed.
  await expect(page).not.toHaveURL(/member\//);

  await page.goto('/settings');
  await press(page, 'Blocked users');
  await press(page, 'Omar Ali');
  await page.getByText('Unblock').click();
  await expect(page.getByText('You have not blocked anyone')).toBeVisible();
  // The empty list has to come back after a fresh load as well, so removing the row from the
  // screen alone is not enough.
  await page.reload();
  await expect(page.getByText('You have not blocked anyone')).toBeVisible();
});

test('push switches are kept by the server, for each kind and group', async ({ page }) => {
  // Every kind of notification that has this button gives it the same label, so the button is
  // looked for inside the group named after the kind.
  const selectGroups = (name: string) =>
    page.getByRole('group', { name }).getByRole('button', { name: 'Select groups' });
  // The same locator is used in the group list of either kind; which setting it shows depends on
  // the list opened before.
  const woodside = toggle(page, 'Woodside Neighbours');
  await open(page, '/settings/notifications');

  await selectGroups('Events').click();
  await woodside.click();
  await expect(woodside).not.toBeChecked();
  await press(page, 'Back');
  await selectGroups('New request').click();
  // Switched off for events a moment ago, the group must still be on for requests: the two kinds
  // keep separate lists.
  await expect(woodside).toBeChecked();
  await press(page, 'Back');
  await toggle(page, 'New request').click();
  // A kind that is off altogether has no groups to choose from, so its button goes away.
  await expect(selectGroups('New request')).toBeHidden();

  // A fresh login knows only what the server holds.
  await open(page, '/settings/notifications');
  await expect(toggle(page, 'New request')).not.toBeChecked();
  await selectGroups('Events').click();
  await expect(woodside).not.toBeChecked();

  // Another person, for whom the list of groups is empty and a text takes its place.
  await open(page, '/settings/notifications', 'Lise Dahl');
  await selectGroups('New request').click();
  await expect(page.getByText('No groups available')).toBeVisible();
});

test('the push switches of the last person do not show for the next', async ({ page }) => {
  // A group's switch: the server holds nothing for the next person that would overwrite it.
  const woodside = toggle(page, 'Woodside Neighbours');
  await open(page, '/settings/notifications');
  await press(page, 'Select groups');
  await woodside.click();
  // Waits until the change is written to the device under Anna's id. Logging out sooner could
  // leave nothing behind, and the check for Omar would then prove nothing.
  await expect
    .poll(() => page.evaluate((id) => localStorage.getItem(`state/settings ${id}`), demoId('Anna')))
    .toContain(`${demoId('G1')}":false`);
  await logOut(page);

  // Through the screens: a stored login would replace what Anna has left on the device.
  await welcome(page).click();
  await press(page, 'More login options');
  await press(page, 'Login as local tester');
  await choose(page, 'Omar Ali');
  // Four presses lead from the start screen to the group switches, in this order, without loading
  // a page by address.
  for (const way of [
    'See user profile',
    'Settings and privacy',
    'Notification settings',
    'Select groups',
  ]) {
    await press(page, way);
  }
  await expect(woodside).toBeChecked();
});

for (const [name, address, method] of [
  ['Analytics', '/settings', 'v2:users.tracking'],
  ['Posts', '/settings/notifications', 'settings.set'],
] as const) {
  test(`a refused switch shows an error and goes back: ${name}`, async ({ page, stage }) => {
    // Named before the page is opened and not cleared afterwards, so the one press below is
    // certain to be refused.
    (await refusals(page, stage.socketUrl)).add(method);
    await open(page, address);

    await toggle(page, name).click();

    await expect(page.getByText('Some errors occurred.')).toBeVisible();
    // Comes after the error, when the switch has already been moved and put back. Earlier, it
    // could pass on the untouched switch.
    await expect(toggle(page, name)).toBeChecked();
  });
}

test("a person's page that does not come says why, and comes with the server", async ({
  page,
  stage,
}) => {
  await open(page, `/posts/${demoId('N1')}`);
  // The post must be there before the server stops, as it holds the link to the person.
  await expect(button(page, 'Kari Nordmann')).toBeVisible();
  await stage.stopServer();
  await press(page, 'Kari Nordmann');
  await expect(button(page, 'Try again')).toBeVisible();

  await stage.restartServer();
  // Nobody presses the button to try again: the page must fetch the person by itself once the
  // server is back.
  await expect(page.getByText(/^Member of Woodside/)).toBeVisible();
  await expect(button(page, 'Try again')).toBeHidden();
});

test.describe('the own profile', () => {
  const UPLOAD = '**/image/upload';
  // A plain red square, drawn from SVG and turned into PNG bytes when the tests are collected, so
  // no image file has to be kept beside them.
  const photo = new Resvg(
    '<svg xmlns="http://www.w3.org/2000/svg" width="900" height="900"><path d="M0 0h900v900H0z" fill="red"/></svg>',
  )
    .render()
    .asPng();
  // Takes the last visible match, because a page may show several pictures from this path and
  // others may sit hidden in the document.
  const portrait = (page: Page) => page.locator('img[src*="/cloudinary/"]:visible').last();

  // The promise for the file chooser is made before the menu entry is pressed and awaited after
  // it; the other way round the event could be missed. The picture goes in as a buffer under a
  // made-up file name, and the last press accepts it.
  async function pickPhoto(page: Page, way: string) {
    await press(page, way);
    const chooser = page.waitForEvent('filechooser');
    await choose(page, 'Choose from library');
    await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer: photo });
    await press(page, 'Choose');
  }

  test('is checked, saved with a new picture, and not lost by a slip', async ({ page }) => {
    await open(page, '/me/myProfile');
    const before = await portrait(page).getAttribute('src');
    await press(page, 'Edit');

    await field(page, 'First name').fill('');
    // An empty first name must stop the save and leave the editor open, as the fields are filled
    // in again below.
    await press(page, 'Save');
    await expect(page.getByText('This field is required')).toBeVisible();

    await field(page, 'First name').fill('Annika');
    await field(page, 'About me').fill('I mend bicycles.');
    // Takes away the location, as the button to add one shows when the editor is opened again at
    // the end.
    await press(page, 'Remove');
    await pickPhoto(page, 'Change image');
    await expect(page.getByRole('application')).toBeHidden();

    // Going back with unsaved changes raises a question, and its Save must store text and picture
    // just like the button in the editor.
    await page.goBack();
    await choose(page, 'Save');
    await expect(heading(page, 'Annika Berg')).toBeVisible();

    await open(page, '/me/myProfile');
    await expect(page.getByText('I mend bicycles.').first()).toBeVisible();
    await expect(portrait(page)).not.toHaveAttribute('src', before!);
    // A natural width of 0 is what an image has that could not be loaded. A new address alone
    // would not show that the picture is really delivered.
    await expect(portrait(page)).not.toHaveJSProperty('naturalWidth', 0);
    await press(page, 'Edit');
    await expect(button(page, 'Add location')).toBeVisible();
    await press(page, 'Cancel');
    await expect(heading(page, 'Edit profile')).toBeHidden();
  });

  test('stays open when the upload fails, and can be saved again', async ({ page }) => {
    await open(page, '/me/myProfile/edit');
    await page.route(UPLOAD, (route) => route.abort(), { times: 1 });
    await pickPhoto(page, 'Change image');

    await press(page, 'Save');
    await expect(page.getByText('Unable to upload image.')).toBeVisible();
    await expect(heading(page, 'Edit profile')).toBeVisible();

    // An aborted request gets no response, so this one can only belong to the second attempt.
    // Waiting starts together with the press to catch a quick answer.
    await Promise.all([page.waitForResponse(UPLOAD), press(page, 'Save')]);
    await expect(heading(page, 'Edit profile')).toBeHidden();
  });

  test("is verified with the own ID-porten identity, not with another's", async ({ page }) => {
    const LINK = 'Link account with ID-porten';
    await open(page, '/me/myProfile/edit', 'Omar Ali');

    // This identity already belongs to someone else, so linking must fail and leave the button in
    // place for the next try.
    await throughProvider(page, LINK, 'Emil Holm');
    await expect(page.getByRole('alertdialog')).toContainText('ID-porten already in use');
    await press(page, 'Close');

    // An identity that nobody uses is accepted; the button disappears and the profile then tells
    // of the verification.
    await throughProvider(page, LINK, 'An unknown person');
    await expect(button(page, LINK)).toBeHidden();
    await page.goto('/me/myProfile');
    await press(page, /^Omar Ali/);
    await expect(page.getByRole('dialog')).toContainText('ID-porten');
  });

  test('gets its first picture from the weekly prompt, and keeps the rest', async ({ page }) => {
    await open(page, '/me/myProfile/edit', 'Ali Rahman');
    await expect(button(page, 'Link account with ID-porten')).toBeVisible();
    await field(page, 'About me').fill('New in town.');
    await press(page, 'Save');
    await expect(heading(page, 'Edit profile')).toBeHidden();

    // Eight days, or 691,200,000 milliseconds, carry the clock past a week. Only the date jumps,
    // while timers run on as usual. The page load that follows lets the app start with the new
    // date.
    await page.clock.setSystemTime(Date.now() + 8 * 24 * 60 * 60 * 1000);
    await page.goto('/me/myProfile');
    await pickPhoto(page, 'Choose image');
    await press(page, 'Use this image');

    await expect(heading(page, 'Choose a profile picture')).toBeHidden();
    await expect(portrait(page)).toBeVisible();
    // Saving only a picture must not wipe the text stored earlier.
    await expect(page.getByText('New in town.').first()).toBeVisible();
  });
});

test('an account is deleted with its code only, and the app leaves by itself', async ({
  page,
  request,
  stage,
}) => {
  const code = page.getByTestId('Input-VerificationNumber');
  // Asks the test server for the code last sent to this number. `%2B` is the plus sign, which
  // would otherwise be read as a space in a query. Call it again after a new code has been sent,
  // as an earlier result is then out of date.
  const lastCode = async (): Promise<string> =>
    (await (await request.get(`${stage.serverUrl}/dev/sms?phone=%2B4740000003`)).json()).code;
  await open(page, '/settings', 'Omar Ali');

  await press(page, 'Delete my account');
  await expect(page.getByText('Warning, this can not be undone.')).toBeVisible();
  await press(page, 'Delete my account');
  // The button must stay dead until the box is ticked.
  await expect(button(page, 'Please delete my account')).toBeDisabled();
  await page.getByRole('checkbox').click();
  await press(page, 'Please delete my account');

  await expect(code).toBeFocused();
  // Picks a code that is certain to be wrong: `0000`, or `1111` in the rare case that `0000` is
  // the right one. The typing goes to whatever has the focus, hence the check before it.
  await page.keyboard.type((await lastCode()) === '0000' ? '1111' : '0000');
  await press(page, 'Delete my account permanently');
  await expect(code).toHaveAttribute('aria-invalid', 'true');
  await expect(button(page, 'Delete my account permanently')).toBeHidden();

  await press(page, "Didn't get the code?");
  await choose(page, 'Resend code');
  await expect(page.getByText('New code sent by SMS')).toBeVisible();
  // Fetched only after the message about the new code. `fill` also replaces the four rejected
  // digits still in the field.
  await code.fill(await lastCode());
  await press(page, 'Delete my account permanently');

  await expect(welcome(page)).toBeVisible();
});

test('the licences are listed, long ones cut until asked for', async ({ page }) => {
  await open(page, '/settings/licenses');
  await expect(page.getByText(/ATTRIBUTION NOTICES/)).toBeVisible();

  const text = page.getByText(/Permission is hereby granted/).first();
  // Text is cut when its full height exceeds that of its box, say 900 against 200. After “Read
  // more” the two must agree.
  const isCut = () => text.evaluate((box) => box.scrollHeight > box.clientHeight);
  await expect.poll(isCut).toBe(true);
  // The first belongs to the list of packages above the text.
  await page.getByRole('button', { name: 'Read more' }).nth(1).click();
  await expect.poll(isCut).toBe(false);
});
