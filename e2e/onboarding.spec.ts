/*
 * Takes members, strangers and provider identities through login and sign-up in a browser, against
 * a server that a test can stop or make refuse calls. The helpers each do one step of the flow,
 * and several wait for the focus that the next keystrokes rely on, so tests must call them in the
 * order of the screens. Codes are fetched from the server's development endpoint. Outcomes are
 * read from the tabs, from visible texts and from the user record in localStorage, often again
 * after a reload.
 */
import type { Page } from '@playwright/test';

import type { Stage } from '../scripts/lib/stage';
import { demoId } from '../server/demo/ids';
import { button, expect, field, logIn, open, press, test } from './support';
import { throughProvider } from './support/providers';
import { refusals } from './support/refusals';

/**
 * Both are written without the country code, which lastCode and the expected user records put in
 * front. ANNA already belongs to an account, while proving STRANGER starts a sign-up.
 */
const ANNA = '40000001';
const STRANGER = '41234567';
const PHONE_LABEL = 'Login with your mobile number';

const codeField = (page: Page) => field(page, 'Enter the code');
/**
 * Screens beneath the current one stay in the document and may hold the same text, so only visible
 * matches count, and the first of them will do.
 */
const see = (page: Page, text: string | RegExp) =>
  expect(page.getByText(text).filter({ visible: true }).first()).toBeVisible();
const expectTabs = (page: Page) => expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();

/** The logged-in person as the app has stored them. */
const storedUser = (page: Page) =>
  page.evaluate(() => JSON.parse(localStorage.getItem('state/user') ?? 'null'));
/**
 * Polled, since the record may be written after the screen has changed. Only the given fields are
 * compared, but an array among them must match in length too.
 */
const expectUser = (page: Page, fields: Record<string, unknown>) =>
  expect.poll(() => storedUser(page)).toMatchObject(fields);

/**
 * The plus sign is sent as %2B because a bare one in a query would be read as a space. The code
 * stays a string, so a leading zero survives. Call this only after a code has been requested for
 * the number.
 */
async function lastCode({ serverUrl }: Stage, number: string) {
  const answer = await fetch(`${serverUrl}/dev/sms?phone=%2B47${number}`);
  const sms: { code: string } = await answer.json();
  return sms.code;
}

async function openSheet(page: Page) {
  await page.getByText(PHONE_LABEL).click();
  await expect(field(page, PHONE_LABEL)).toBeFocused();
}

/**
 * The pattern fits the field of the login sheet as well as the one that a provider login shows.
 * Waiting for the focus matters because callers then type with the bare keyboard, which writes to
 * whatever has the focus.
 */
async function requestCode(page: Page, number: string) {
  await page.getByRole('textbox', { name: /mobile number/ }).fill(number);
  await page.keyboard.press('Enter');
  await expect(codeField(page)).toBeFocused();
}

/**
 * There is no button to press afterwards: the fourth digit sends the code.
 */
async function proveNumber(page: Page, stage: Stage, number: string) {
  await requestCode(page, number);
  await page.keyboard.type(await lastCode(stage, number));
}

async function openOtherLogins(page: Page) {
  await page.goto('/');
  await openSheet(page);
  await press(page, 'More login options');
}

async function giveName(page: Page, first: string, last: string) {
  await field(page, 'First name').fill(first);
  await field(page, 'Last name').fill(last);
  await press(page, 'Next');
}

async function giveEmail(page: Page, address: string) {
  await field(page, 'Your email').fill(address);
  await press(page, 'Next');
}

async function givePlace(page: Page) {
  await press(page, 'Select a city or place');
  await page.getByRole('searchbox').fill('trondh');
  await press(page, /^Trondheim Norway/);
  await see(page, 'Use this location?');
  await press(page, 'Confirm');
}

test('a member is in with four digits, and stays in', async ({ page, stage }) => {
  await page.goto('/');
  await openSheet(page);
  // Pressed with the number still empty, to get the complaint before any code is sent.
  await press(page, 'Next');
  await see(page, 'Phone number is not valid');

  await requestCode(page, ANNA);
  await see(page, /Enter the 4-digit code we have sent to you at 400\s00\s001\./);
  await press(page, "Didn't get the code?");
  await page.getByRole('menuitem', { name: 'Resend code' }).click();
  await see(page, 'New code sent by SMS');
  await expect(codeField(page)).toBeFocused();

  // Read after the resend, so that it is the newest code.
  const code = await lastCode(stage, ANNA);
  // Keeps three digits and moves the last one on by one, with 9 going round to 0: 4827 becomes
  // 4828, and 4829 becomes 4820. The result is four digits long and never the right code.
  await page.keyboard.type(`${code.slice(0, 3)}${(Number(code[3]) + 1) % 10}`);
  await expect(codeField(page)).toHaveAttribute('aria-invalid', 'true');

  // A tap on the last cell takes its digit away.
  const { x = 0, y = 0, width = 0 } = (await codeField(page).boundingBox()) ?? {};
  // The tap is repeated until the digit is gone. The short inner timeout lets a tap that came too
  // early be followed soon by another.
  await expect(async () => {
    await page.mouse.click(x + width - 27, y + 32);
    await expect(codeField(page)).toHaveValue(code.slice(0, 3), { timeout: 500 });
  }).toPass();
  await expect(codeField(page)).toHaveAttribute('aria-invalid', 'false');
  // Only the last digit is typed, since the first three are still in the field.
  await page.keyboard.type(code.slice(3));

  await expectTabs(page);
  await page.reload();
  await expectTabs(page);
});

test('a locked number says so, even to the right code', async ({ page, stage }) => {
  await page.goto('/');
  await requestCode(page, ANNA);
  const code = await lastCode(stage, ANNA);
  // Five different wrong codes, none of them the right one. The remainder and the padding keep
  // them at four digits: from 9998 they run 9999, 0000, 0001, 0002, 0003.
  for (let miss = 1; miss <= 5; miss++) {
    // Emptying the field first takes away the mark of the previous miss, so that the wait below
    // sees the answer to this one.
    await codeField(page).fill('');
    await codeField(page).fill(String((Number(code) + miss) % 10_000).padStart(4, '0'));
    await expect(codeField(page)).toHaveAttribute('aria-invalid', 'true');
  }
  await codeField(page).fill('');
  await codeField(page).fill(code);
  await see(page, /Please try again in \d+ minutes/);
});

test('a visitor is led from a link to the login, reads the terms, and gets where the link leads', async ({
  page,
}) => {
  await page.goto(`/posts/${demoId('N1')}`);
  await see(page, 'Oops! You must be logged in to access this part of Tuvo');
  await press(page, 'Go to onboarding');
  await openSheet(page);

  await page.getByRole('link', { name: 'Tuvo Terms and Privacy' }).click();
  await expect(page.frameLocator('iframe').getByRole('heading').first()).toBeVisible();
  await expect(page.locator('iframe')).not.toHaveAttribute('sandbox', /allow-scripts/);
  await press(page, 'Back');

  // The sheet is still open after the terms, so it is not opened again here.
  await press(page, 'More login options');
  await press(page, 'Login as local tester');
  await page.getByRole('menuitem', { name: 'Omar Ali' }).click();
  // The post itself shows after the login, not Home, so the link's target has outlived the detour
  // through onboarding and terms.
  await see(page, 'Who has found a blue umbrella?');
});

test('a stranger becomes a member', async ({ page, stage }) => {
  const refused = await refusals(page, stage.socketUrl);
  await page.goto('/');
  await proveNumber(page, stage, STRANGER);

  await see(page, '1 of 4');
  // A first name of nothing but spaces counts as missing, and the angle brackets in the last name
  // are refused. Both complaints show at once.
  await giveName(page, '  ', 'Ø<b>');
  await see(page, 'This field is required');
  await see(page, 'Special characters are not allowed.');
  refused.add('tempUser.update');
  // The outer spaces are gone from the record checked at the end, while the inner space, the
  // apostrophe and the Nordic letters are kept.
  await giveName(page, ' Åse Marie ', "O'Øst");
  await see(page, 'Some errors occurred.');
  refused.clear();
  // The name is not filled in again: the form has to keep it after a refused call.
  await press(page, 'Next');

  await giveEmail(page, 'ase@');
  await see(page, 'Please enter a valid email address.');
  await giveEmail(page, 'anna@example.org');
  await see(page, 'This email address already exists');
  await stage.stopServer();
  // Sent while the server is down. The capitals are deliberate, as the stored address is expected
  // in lower case.
  await giveEmail(page, 'Ase@Example.org');
  await expect(page.getByText('Please connect your device')).toBeVisible();
  await stage.restartServer();
  // The line needs a moment, and a person tries again until it is back.
  const nextStep = button(page, 'Select a city or place');
  await expect(async () => {
    if (!(await nextStep.isVisible())) await press(page, 'Next');
    await expect(nextStep).toBeVisible({ timeout: 5000 });
  }).toPass();

  await givePlace(page);
  await press(page, 'I agree');
  await see(page, 'One last thing...');
  // Refuses the very last call, so the finished sign-up must stay on its screen and be ready for
  // another try.
  refused.add('loginNewUserWithToken');
  await page.getByTestId('ActionButton-Close').click();
  await see(page, 'Unable to login. Please try again.');
  refused.clear();
  // The second click lands while the first may still be logging in, and the person must end up
  // logged in all the same.
  await page.getByTestId('ActionButton-Close').dblclick();

  await expectUser(page, {
    firstname: 'Åse Marie',
    lastname: "O'Øst",
    phone: { number: `+47${STRANGER}` },
    emails: [{ address: 'ase@example.org' }],
    userData: { location: { formattedAddress: expect.stringContaining('Trondheim') } },
    requireAcceptTerms: false,
  });
});

test('a provider login asks for a number, and is offered first next time', async ({
  page,
  stage,
}) => {
  const refused = await refusals(page, stage.socketUrl);
  await openOtherLogins(page);
  await throughProvider(page, 'Login with Microsoft', 'Cancel');
  refused.add('loginViaAzure');
  await throughProvider(page, 'Login with Microsoft', 'Jonas Lund');
  // One message after two failed attempts: the cancelled one must not add its own.
  await expect(page.getByText('Unable to login. Please try again.')).toHaveCount(1);
  refused.clear();
  await throughProvider(page, 'Login with Microsoft', 'Jonas Lund');
  await press(page, 'Abort login');

  // "More login options" is not pressed this time. The provider's button is expected on the sheet
  // itself, now that it has been used once.
  await openSheet(page);
  await throughProvider(page, 'Login with Microsoft', 'Jonas Lund');
  await see(page, 'Finish onboarding');
  await press(page, 'Next');
  await see(page, 'The phone number is not valid.');
  await proveNumber(page, stage, STRANGER);

  await expectTabs(page);
  await expectUser(page, { firstname: 'Jonas', phone: { number: `+47${STRANGER}` } });
});

test('a new identity is linked to the account that has the number', async ({ page, stage }) => {
  const OMAR = '40000003';
  const refused = await refusals(page, stage.socketUrl);
  await openOtherLogins(page);
  await throughProvider(page, 'Login with ID-porten', 'An unknown person');
  await see(page, 'Finish onboarding');

  // This number has an account, so the app offers to link the identity to it. Choosing another
  // number must lead back to an empty field.
  await proveNumber(page, stage, ANNA);
  await see(page, 'Hello Anna!');
  await page.getByRole('radio', { name: /another phone number/ }).click();
  await press(page, 'Next');
  await expect(field(page, 'Enter your mobile number')).toHaveValue('');

  await proveNumber(page, stage, OMAR);
  await page.getByRole('radio', { name: /Link Omar Ali with ID-porten/ }).click();
  refused.add('v2:users.mergeExternalWith');
  await press(page, 'Next');
  await see(page, 'Unable to login. Please try again.');
  refused.clear();
  // Only the button is pressed again, so the choice of account has to survive the refusal.
  await press(page, 'Next');
  await see(page, 'ID-porten was successfully connected with your user!');
  await expectTabs(page);
  // The first name shows that the account of the number was kept, and the added field that the
  // identity is now tied to it.
  await expectUser(page, { firstname: 'Omar', verifyByIdPorten: expect.any(Object) });
});

test('an unknown identity is asked for its name once, and can leave in the same visit', async ({
  page,
  stage,
}) => {
  await openOtherLogins(page);
  await throughProvider(page, 'Login with ID-porten', 'An unknown person');
  await see(page, 'Finish onboarding');
  await proveNumber(page, stage, STRANGER);
  await giveName(page, 'Una', 'Known');
  await press(page, 'Skip');
  await see(page, '3 of 4');
  // Counts the screens beneath as well.
  await expect(page.getByPlaceholder('First name')).toHaveCount(1);
  await givePlace(page);
  await press(page, 'I agree');
  await press(page, 'Close');
  await press(page, 'Do not share analytics');

  // No reload on the way: the app has started without a stored login.
  await press(page, 'See user profile');
  await press(page, 'Settings and privacy');
  await press(page, 'Delete my account');
  await see(page, 'Warning, this can not be undone.');
  // The same label is pressed twice: first in the settings, then below the warning.
  await press(page, 'Delete my account');
  await page.getByRole('checkbox').click();
  await press(page, 'Please delete my account');
  await expect(codeField(page)).toBeFocused();
  // Deleting asks for a code of its own, so the latest one is fetched again for the same number.
  await page.keyboard.type(await lastCode(stage, STRANGER));
  await press(page, 'Delete my account permanently');
  await see(page, PHONE_LABEL);
});

test('a member without a name gives one, even after a refused address', async ({ page }) => {
  await logIn(page, 'Nora Vik');
  await giveName(page, 'Nora', 'Vik');
  await giveEmail(page, 'anna@example.org');
  await see(page, 'This email address already exists');
  await press(page, 'Skip');
  await givePlace(page);
  await press(page, 'Close');

  await expectTabs(page);
  await page.reload();
  await expectTabs(page);
  // The refused address has left no trace: the array must match in length, so the old address is
  // the only one.
  await expectUser(page, { firstname: 'Nora', emails: [{ address: 'nora@example.org' }] });
});

test('new terms hold a member until they are accepted', async ({ page }) => {
  await open(page, '/groups', 'Per Hansen');
  await press(page, 'I do not accept');
  await see(page, 'To use Tuvo, you must accept our terms and conditions');
  await press(page, 'Cancel');
  await page.getByRole('link', { name: 'our terms' }).click();
  await see(page, 'Tuvo Terms and Privacy');
  await press(page, 'Back');
  // Neither declining nor reading the terms may let the member through to the tabs.
  await expect(page.getByRole('tablist')).toBeHidden();

  await press(page, 'I agree');
  await expectTabs(page);
  await page.reload();
  await expectTabs(page);
});

/** Breaks the socket once, in place of passing on the first matching message of a login. */
async function breakSocketAt(page: Page, url: string, lost: RegExp) {
  // Shared by all sockets of the page, so once the break has happened the app's new connection is
  // relayed untouched.
  const cut = { isArmed: false, happened: false };
  await page.routeWebSocket(url, (app) => {
    const server = app.connectToServer();
    let isBroken = false;
    const relayTo = (side: typeof app) => (message: string | Buffer) => {
      // Nothing is cut before the first message that mentions the phone check, in either
      // direction. Arming comes before the test below, so that this same message can be the lost
      // one.
      cut.isArmed ||= String(message).includes('"verifyPhone"');
      if (cut.isArmed && !cut.happened && lost.test(String(message))) {
        cut.happened = isBroken = true;
        void Promise.all([app.close(), server.close()]);
      }
      // Drops the matching message and whatever still arrives on this connection. Other
      // connections have their own flag.
      if (!isBroken) side.send(message);
    };
    app.onMessage(relayTo(server));
    server.onMessage(relayTo(app));
  });
  return cut;
}

// Losses up to the answer with the token leave the person logged out. The two later ones come when
// the login is already kept, and must not undo it.
for (const [step, lost, outcome] of [
  ['the code', /"verifyPhone"/, 'out'],
  ['the user record', /"collection":"users"/, 'out'],
  ['the answer', /"tokenExpires"/, 'out'],
  ['the first call as a member', /"user\.updateIdle"/, 'in'],
  ['the check of the session', /"v2:users\.isAuthenticated"/, 'in'],
] as const) {
  test(`a login that loses ${step} on the way ends ${outcome}`, async ({ page, stage }) => {
    const cut = await breakSocketAt(page, stage.socketUrl, lost);
    await page.goto('/');
    await proveNumber(page, stage, ANNA);
    // Without this a pattern that matched nothing would let the "in" cases pass with no break at
    // all.
    await expect.poll(() => cut.happened).toBe(true);

    if (outcome === 'out') {
      // A half-finished login must leave neither a token nor a user behind. Going back for a new
      // code then works, since the socket breaks only once.
      await expect(codeField(page)).toHaveAttribute('aria-invalid', 'true');
      expect(await page.evaluate(() => localStorage.getItem('secure/tuvo:token'))).toBeNull();
      expect(await storedUser(page)).toBeFalsy();

      await press(page, 'Back');
      await proveNumber(page, stage, ANNA);
    }
    await expectTabs(page);
    await page.reload();
    await expectTabs(page);
  });
}
