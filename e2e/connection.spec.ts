/*
 * Browser journeys through what can go wrong between the app, its server and the browser's
 * storage: a stopped server, a broken line, scripts that do not come, a new version, blocked or
 * damaged storage, and one login used in two places. Typically a journey logs in or opens a
 * screen, breaks something through stage, a route or offline mode, and checks what the user sees
 * and what is kept. withSameLogin plays the other device. It takes the token out of the page's
 * localStorage, so the page must be logged in before it is called.
 */
import type { Page, Route } from '@playwright/test';
import { WebSocket } from 'ws';

import { createWireClient, memoryStorage, type WireClient } from '../app/api/wire';
import { demoId } from '../server/demo/ids';
import {
  button,
  choose,
  drawerGone,
  expect,
  field,
  heading,
  logIn,
  logOut,
  open,
  pick,
  press,
  shown,
  test,
} from './support';
import { nextBuild } from './support/nextBuild';
import { pickPhoto } from './support/pickPhoto';

const greeting = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const welcome = (page: Page) => page.getByText('Login with your mobile number');
/**
 * The key is handed over as an argument, because the function runs in the browser and cannot see
 * variables of the test. Gives null for a key that is not there.
 */
const stored = (page: Page, key: string) => page.evaluate((key) => localStorage.getItem(key), key);
/**
 * Joins all the values, so that one search covers them whatever their keys are.
 */
const allStored = (page: Page) => page.evaluate(() => Object.values(localStorage).join('\n'));

/** Acts from another device that holds the same login token as the page. */
async function withSameLogin(
  page: Page,
  url: string,
  act: (client: WireClient) => Promise<unknown>,
) {
  // The client has a socket and a storage of its own and shares only the token, so nothing it
  // stores ends up in the page.
  const client = createWireClient({
    openSocket: (address) => new WebSocket(address),
    storage: memoryStorage(await stored(page, 'secure/tuvo:token')),
  });
  client.connect(url);
  try {
    // Awaited so that the server has answered once before act begins. The result itself is not
    // looked at.
    await client.call('v2:users.isAuthenticated');
    await act(client);
  } finally {
    // Also runs when act fails, so that no socket is left open.
    client.disconnect();
  }
}

test('notices a stopped server and finds it again, still logged in', async ({ page, stage }) => {
  const lost = page.getByText(/No internet connection/);
  await logIn(page);
  await expect(greeting(page, 'Hello, Anna')).toBeVisible();
  await expect(lost).toBeHidden();

  await stage.stopServer();
  await expect(lost).toBeVisible();

  await stage.restartServer();
  await expect(lost).toBeHidden();
  // That the notice is gone does not prove a working login. A name changed from elsewhere, Anna to
  // Annika, shows up only if the page hears the server again as the same user.
  await withSameLogin(page, stage.socketUrl, (client) =>
    client.call('user.settings', { firstname: 'Annika' }),
  );
  await expect(greeting(page, 'Hello, Annika')).toBeVisible();
});

test('a page that was cut off before it had the app begins anew', async ({ page }) => {
  // Fails the app's script once and the start page twice after that, so the page has to try again
  // more than once before it is whole.
  async function cutOff(script: Route) {
    // While a server restarts, a proxy may answer for it.
    await page.route('/', (route) => route.fulfill({ status: 502 }), { times: 2 });
    // Comes last, so that the first new try already meets the 502.
    await script.abort();
  }
  await page.route('**/index-*.js', cutOff, { times: 1 });
  await page.goto('/');
  await expect(welcome(page)).toBeVisible();
});

test('a screen opens for the first time although the line has broken', async ({ page }) => {
  // Set up before the login, since the request may finish early. The line may be cut only when
  // this file has come, for the screen opened below is drawn from it.
  const others = page.waitForEvent('requestfinished', (request) =>
    request.url().includes('allScreens'),
  );
  await logIn(page);
  await others;
  await page.context().setOffline(true);
  await press(page, /^Notifications/);
  await expect(page.getByRole('heading', { name: 'Notifications' })).toBeVisible();
});

test('a form outlasts an editor that cannot be fetched, and that comes with the line', async ({
  page,
}) => {
  await open(page, `/units/${demoId('T1')}`);
  await press(page, 'Settings');
  await field(page, 'Name').fill('Harbour Crew');
  // Cut before the editor is opened for the first time, so that its code still has to be fetched.
  await page.context().setOffline(true);
  await press(page, /^Membership terms/);
  await choose(page, 'Edit');
  await expect(button(page, 'Try again')).toBeVisible();

  await page.context().setOffline(false);
  // Nobody presses "Try again": that the line is back is enough.
  await expect(field(page, 'Membership terms')).toBeVisible();
  await press(page, 'Cancel');
  // The name was never saved, so it is still here only if the form has stayed alive under the
  // editor.
  await expect(field(page, 'Name')).toHaveValue('Harbour Crew');
});

test('an open page stays when a new version is out, and "Update" loses nothing', async ({
  page,
  stage,
}) => {
  // The map's script is kept waiting until the new version is out, and then fails. Requests that
  // come later are aborted at once, because the promise stays resolved.
  let fail = () => {};
  const failure = new Promise<void>((resolve) => (fail = resolve));
  await page.route(/leaflet-.+js/, (route) => failure.then(() => route.abort()));
  await open(page, `/events/${demoId('E9')}`);
  await expect(field(page, 'Write a comment')).toBeVisible();
  await stage.deploy(await nextBuild(`${stage.dataFolder}/web`));
  fail();

  // Holds the upload, so that the comment is still on its way when "Update" is pressed.
  let arrive = () => {};
  const delay = new Promise<void>((resolve) => (arrive = resolve));
  await page.route('**/image/upload', async (route) => {
    await delay;
    await route.continue();
  });
  await pickPhoto(page, 'Add image', false);
  await field(page, 'Write a comment').fill('This way in');
  await press(page, 'Send');
  // A second text, not sent, which has to outlast the update too.
  await field(page, 'Write a comment').fill('And bring');

  // Lets the first "Update" meet a server that does not answer properly. The page must then stay
  // and say so, instead of loading into an error.
  await page.route('/', (route) => route.fulfill({ status: 502 }), { times: 1 });
  await press(page, 'Update');
  arrive();
  await expect(shown(page, 'Something went wrong, please try again later.')).toBeVisible();
  // The wait starts together with the press, or a quick load could be missed.
  await Promise.all([page.waitForEvent('load'), press(page, 'Update')]);
  // Exactly one: the comment was neither lost with the old page nor sent twice.
  await expect(page.getByRole('article').filter({ hasText: 'This way in' })).toHaveCount(1);
  await expect(field(page, 'Write a comment')).toHaveValue('And bring');
});

test('"Update" asks before it gives up a form', async ({ page, stage }) => {
  await open(page, `/units/${demoId('T1')}`);
  await press(page, 'Settings');
  await field(page, 'Name').fill('Harbour Crew');
  await stage.deploy(await nextBuild(`${stage.dataFolder}/web`));
  // The editor is opened only after the new version is out, and "Update" is what it then offers.
  await press(page, /^Membership terms/);
  await choose(page, 'Edit');
  await press(page, 'Update');
  // The first Cancel answers the question that "Update" asks, the second closes the editor. The
  // form below still has the new name, which Save then stores.
  await press(page, 'Cancel');
  await press(page, 'Cancel');
  await press(page, 'Save');
  await expect(heading(page, 'Harbour Crew').last()).toBeVisible();

  await press(page, 'Settings');
  await press(page, /^Membership terms/);
  await choose(page, 'Edit');
  await press(page, 'Update');
  // With Discard the page does load anew, and the editor opens in it below.
  await Promise.all([page.waitForEvent('load'), press(page, 'Discard')]);
  await press(page, 'Settings');
  await press(page, /^Membership terms/);
  await choose(page, 'Edit');
  await expect(field(page, 'Membership terms')).toBeVisible();
});

test('the small picture of a map says that it could not be loaded, and tries again', async ({
  page,
}) => {
  // A proxy may answer with something of its own.
  await page.route('**/leaflet-*', (route) => route.fulfill({ body: '' }));
  // An empty answer with status 200 is no network error, so the app has to notice by itself that
  // it cannot use what came.
  await open(page, `/events/${demoId('E9')}`);
  const map = page.getByLabel('Storgata 20', { exact: true });
  const tryAgain = map.getByRole('button', { name: 'Try again' });
  await expect(tryAgain).toBeVisible();
  await page.unrouteAll();
  // The app may try by itself just now, and take the button away.
  await expect(async () => {
    // The short limit matters: if the button goes between the look and the click, the click gives
    // up after a second and the whole block runs again.
    if (await tryAgain.isVisible()) await tryAgain.click({ timeout: 1000 });
    const picture = page.getByRole('img', { name: 'Storgata 20' }).locator('svg');
    await expect(picture.first()).toBeVisible({ timeout: 5000 });
  }).toPass();
});

test('the settings name the language that is spoken, and a missing one can be chosen again', async ({
  page,
}) => {
  const chooseNorwegian = async () => {
    await press(page, /^Language/);
    await pick(page, 'Norsk (Bokmål)');
  };
  await open(page, '/me/settings');
  await expect(shown(page, 'English')).toBeVisible();
  // The app tries again by itself, under an address that ends in a number.
  await page.route('**/index-*.js*', (route) => route.abort());
  await chooseNorwegian();
  await expect(shown(page, 'Unable to load')).toBeVisible();
  // The choice has not come into force, so the setting must go on naming English.
  await expect(button(page, /^Language.*English/)).toBeVisible();

  await page.unroute('**/index-*.js*');
  await chooseNorwegian();
  // The label itself has changed from Language to Språk, so the new texts are in use.
  await expect(button(page, /^Språk.*Norsk/)).toBeVisible();
});

test('a login and its language last over a reload, a logout too', async ({ page, stage }) => {
  await logIn(page);
  await withSameLogin(page, stage.socketUrl, (client) => client.call('user.setLocale', 'nb'));
  // The change comes from another device, so it takes a moment until the page has noted it in its
  // own storage.
  await expect.poll(() => stored(page, 'defaults/tuvo:language')).toBe('nb');

  await page.reload();
  await expect(greeting(page, 'Hei, Anna')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Hjem' })).toBeVisible();
  expect(await stored(page, 'defaults/tuvo:language')).toBe('nb');

  // Back to English before the logout, since welcome looks for an English text.
  await withSameLogin(page, stage.socketUrl, (client) => client.call('user.setLocale', 'en'));
  await logOut(page);
  await expect(welcome(page)).toBeVisible();
  await page.reload();
  await expect(welcome(page)).toBeVisible();
});

test('with site data blocked one can log in and go on, until the page is closed', async ({
  page,
  stage,
}) => {
  // Runs before the app's own scripts at each load, so the app never gets hold of a working
  // localStorage. The helper stored would fail here too.
  await page.addInitScript(() =>
    Object.defineProperty(window, 'localStorage', {
      configurable: true,
      get() {
        throw new DOMException('Access is denied for this document.', 'SecurityError');
      },
    }),
  );
  await page.goto('/');
  await welcome(page).click();
  await page.getByRole('textbox', { name: /mobile number/ }).fill('40000001');
  await page.keyboard.press('Enter');
  // The code is typed to whatever has the focus, so the field must have it first.
  await expect(field(page, 'Enter the code')).toBeFocused();
  // The plus sign of the number is written as %2B, because a bare plus in a query is read as a
  // space.
  const sms = await fetch(`${stage.serverUrl}/dev/sms?phone=%2B4740000001`);
  await page.keyboard.type((await sms.json()).code);
  await expect(greeting(page, 'Hello, Anna')).toBeVisible();
  // The login lived in memory only, so a new load begins without it.
  await page.goto('/');
  await expect(welcome(page)).toBeVisible();
});

test('a revoked token ends the next start logged out', async ({ page, stage }) => {
  await logIn(page);
  // Makes sure that there is something to clear, or the last check would prove nothing.
  await expect.poll(() => allStored(page)).toContain('"firstname":"Anna"');

  // Ends the login at the server, while the page still holds its copy of the token.
  await withSameLogin(page, stage.socketUrl, (client) => client.logout());
  await page.reload();

  await expect(welcome(page)).toBeVisible();
  expect(await stored(page, 'secure/tuvo:token')).toBeNull();
  expect(await allStored(page)).not.toContain('"firstname":"Anna"');
});

test('a second tab follows a logout and the next login, and keeps nothing', async ({
  page,
  context,
}) => {
  await logIn(page);
  // A page of the same context shares localStorage with the first, and nothing below is pressed in
  // it.
  const second = await context.newPage();
  await second.goto('/home');
  await expect(second.getByRole('tablist')).toBeVisible();

  await logOut(page);
  await expect(second.getByRole('tablist')).toBeHidden();
  await expect(second.getByRole('button').first()).toBeVisible();
  // Read after the second tab has followed, so it also covers what that tab might have written
  // back.
  expect(await allStored(page)).not.toContain('"firstname":"Anna"');

  await logIn(page, 'Omar Ali');
  // The list demands exactly these three tabs, in this order.
  await expect(second.getByRole('tab')).toHaveText([/Home/, /Groups/, /Messages/]);
});

test('a stored state that cannot be drawn costs a restart, not the login', async ({
  page,
  context,
}) => {
  await logIn(page);
  // An empty page at the same origin has the same localStorage but does not run the app, which
  // could otherwise overwrite the state written below.
  await page.route('**/elsewhere', (route) => route.fulfill({ contentType: 'text/html' }));
  await page.goto('/elsewhere');
  await page.evaluate((userId) => {
    // This is valid JSON, so reading it succeeds and the trouble begins only when the null item is
    // used.
    localStorage.setItem(`state/homeDashboard ${userId}`, '{"items":[null]}');
  }, demoId('Anna'));

  // A page of its own, since the crash would fail the journey.
  const next = await context.newPage();
  // Noted in the page: the browser's own report of it may get lost in the reload.
  await next.addInitScript(() =>
    addEventListener('error', ({ message }) => sessionStorage.setItem('crash', message)),
  );
  // Goes on as soon as the answer has begun, as the app's own reload could cut off a wait for the
  // full load.
  await next.goto('/', { waitUntil: 'commit' });
  await expect(greeting(next, 'Hello, Anna')).toBeVisible();
  // sessionStorage outlasts a reload in the same tab, so the note of the crash can still be read.
  expect(await next.evaluate(() => sessionStorage.getItem('crash'))).toContain('TypeError');
  const cameBy = await next.evaluate(() => performance.getEntriesByType('navigation')[0]?.toJSON());
  // The journey itself only went to the address, so a reload must have come from the page.
  expect(cameBy).toMatchObject({ type: 'reload' });
});

test('a form saves only what was written in it, and leaves alone what another device wrote', async ({
  page,
  stage,
}) => {
  // Triples the time allowed, as three forms are gone through one after the other.
  test.slow();
  await logIn(page);
  const elsewhere = (act: (client: WireClient) => Promise<unknown>) =>
    withSameLogin(page, stage.socketUrl, act);

  const requestId = demoId('R1');
  await page.goto(`/requests/${requestId}/edit`);
  await field(page, 'Title').fill('Move two sofas');
  // Changes the description while the form is open with the old one. A form that sent all its
  // fields would put the old one back.
  await elsewhere((client) =>
    client.call('v2:requests.update', { requestId, description: 'Bring a friend.' }),
  );
  await press(page, 'Update');
  await expect(shown(page, 'Changes saved.')).toBeVisible();

  const noticeId = demoId('N4');
  await page.goto(`/posts/${noticeId}`);
  await press(page, 'Options');
  await choose(page, 'Edit post');
  await press(page, /^Post comments/);
  await pick(page, 'Comments are disabled');
  // The drawer has to be out of the way before the form behind it is used.
  await drawerGone(page);
  await elsewhere((client) =>
    client.call('v2:notices.update', { noticeId, message: 'The dryer works too.' }),
  );
  await press(page, 'Update');
  await choose(page, 'Save only');
  await expect(shown(page, 'Post updated.')).toBeVisible();

  await page.goto('/me/myProfile/edit');
  await field(page, 'About me').fill('I know everybody here.');
  await elsewhere((client) => client.call('user.settings', { lastname: 'Berg Hansen' }));
  await press(page, 'Save');
  await expect(page.getByRole('heading', { name: 'Edit profile' })).toBeHidden();
  // Opened anew, so that the fields show what is stored and not what was typed.
  await page.goto('/me/myProfile/edit');
  await expect(field(page, 'About me')).toHaveValue('I know everybody here.');
  await expect(field(page, 'Last name')).toHaveValue('Berg Hansen');

  // Read from the server: what was written in each form stands beside what the other device wrote.
  await elsewhere(async (client) => {
    const request = await client.call('v2:requests.single', { requestId });
    expect(request).toMatchObject({ title: 'Move two sofas', description: 'Bring a friend.' });
    const post = await client.call('v2:notices.single', { noticeId });
    expect(post).toMatchObject({ message: 'The dryer works too.', commentsEnabled: false });
  });
});

test('a link from a text message leads to its screen', async ({ page, stage }) => {
  // Begins at the server's address and must end in the app, whose own address the relative path
  // below is measured against.
  await open(page, `${stage.serverUrl}/r/notifications`);
  await expect(page).toHaveURL('/notifications');
  await expect(page.getByRole('heading', { name: 'Notifications' }).first()).toBeVisible();
});
