/*
 * Runs the session services together against a fake socket and a fake clock, and checks what
 * reaches the store, the language and the server. Before each test the services start for a
 * visitor with an accepted connection; a test then plays the server by admitting, answering or
 * refusing calls, and moves the clock past the delays in the services. Some of their state lives
 * in modules and outlasts a store reset, so the cleanup has to bring it back to rest.
 */
import { FakeSocket } from '@test/fakeSocket';
import { resetStore } from '@test/store';

import { DataFetch, ErrorAlert, serverClient, untilSent } from '@/api';
import { AppDefaults } from '@/core/base/AppDefaults';
import { AlertQueue, appStore, coreStateActions } from '@/core/store';
import { Localization } from '@/i18n';

import {
  accountActions,
  connectToServer,
  DataListeners,
  initConnection,
  restartSafely,
  restoreLogin,
  Settings,
  watchForFullStorage,
  watchForLostSession,
} from './index';

/**
 * The async variant also lets promise callbacks run between timers, so even `pass()` with 0 ms
 * moves awaiting code on.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
/**
 * Looked up at each use, because a reconnect or a change of server puts a new socket here.
 */
const server = () => FakeSocket.latest;
const state = () => appStore.getState();
const alerts = () => state().alerts.map(({ title }) => title);
/**
 * This is the English text, so the tests that expect it log in a user without a locale, which
 * leaves the language at 'en'.
 */
const LOST = expect.stringContaining('you have been logged out');
const anna = { firstname: 'Anna', locale: 'nb' };

let stops: (() => void)[] = [];

/** Starts the services as the app does, for a visitor. */
async function launch() {
  resetStore();
  appStore.dispatch(coreStateActions.setDevice({ appVersion: '1.2.3' }));
  // `restoreLogin` listens before the connection is opened, so it can't miss the outcome of a
  // login.
  stops = [restoreLogin()];
  connectToServer();
  stops.push(initConnection(), watchForLostSession(), Settings(), DataListeners());
  await pass();
  server().accept();
  // Lets the 500 ms settle time of the connection state run out, so that the store says connected
  // when a test begins.
  await pass(500);
}

/**
 * Messages in `before` arrive ahead of the login's answer, while the store doesn't hold the new
 * user yet. The next 10 ms let the user be installed, which starts the session check answered
 * here. The last 500 ms cover the 400 ms debounce of `loginUser` and the 100 ms before
 * `confirmLogin`.
 */
async function logIn(id = 'anna', fields: object = anna, ...before: object[]) {
  const login = accountActions.autoLoginTestUser(id);
  await pass(10);
  server().say(...before);
  server().admit('autoLoginTestUser', id, fields);
  await pass(10);
  server().answer('v2:users.isAuthenticated', id);
  await pass(500);
  return login;
}

/**
 * 1100 ms exceed the settle time, so the loss is recorded in the store and not overlooked.
 */
async function reconnect() {
  server().hangUp();
  await pass(1100);
  server().accept();
}

function answerAlert(press: boolean) {
  const [alert] = state().alerts;
  if (!alert?.buttons[0]) throw new Error('No alert is shown');
  // Presses the first button: OK for a lost session, but Cancel for an upgrade.
  if (press) AlertQueue.answer(alert, alert.buttons[0]);
  else AlertQueue.dismiss(alert);
}

const setting = (id: string, fields: object) => ({
  msg: 'added',
  collection: 'userSettings',
  id,
  fields: { userId: 'anna', value: false, ...fields },
});

beforeEach(() => {
  // The fake clock and socket must be in place before `launch` sets timers and connects.
  jest.useFakeTimers();
  Object.assign(globalThis, { WebSocket: FakeSocket });
  return launch();
});

afterEach(async () => {
  // Dismissing the lost-session alert releases the module's `isAnnounced` flag; left set, it would
  // silence the announcement in the next test.
  if (state().alerts[0]?.cancelable) answerAlert(false);
  stops.forEach((stop) => stop());
  serverClient.disconnect();
  serverClient.forgetLogin();
  // Runs out what is still pending, such as the 1 s after which OK releases that flag.
  await pass(15_000);
  jest.restoreAllMocks();
});

describe('logging in', () => {
  it("installs the user, confirms the session and speaks the user's language", async () => {
    expect([state().rehydrated, Localization.language]).toEqual(['LOGGED_OUT', 'en']);
    await logIn();
    expect(state()).toMatchObject({
      user: { _id: 'anna', lastname: '' },
      auth: true,
      rehydrated: 'VERIFIED',
    });
    // Anna's record has a locale, so the app adopts it and sends none of its own.
    expect([Localization.language, server().callsOf('user.setLocale')]).toEqual(['nb', []]);
  });

  it("sends the device's language for a user who has none", async () => {
    await logIn('anna', { locale: null });
    expect(server().callsOf('user.setLocale')[0]?.params).toEqual(['en']);
  });

  // Details of 3 give the text with minutes. Details of 0 name no waiting time, so that row falls
  // through to the general text.
  it.each([
    [404, {}, 'The phone number is not valid.'],
    [429, {}, 'Please try again later.'],
    [430, { details: 3 }, 'Please try again in 3 minutes.'],
    [430, { details: 0 }, 'Unable to login. Please try again.'],
    [410, {}, 'The security code has expired.'],
  ])('words the refusal %s %j', async (code, more, text) => {
    const failure = accountActions.verifyPhoneCode('+4740000001', '1234').catch((error) => error);
    await pass(10);
    server().refuse('verifyPhone', code, more);
    expect(await failure).toBe(text);
  });

  it('keeps the session when another login fails, and ends it when its resume is refused', async () => {
    await logIn();
    // The catch is attached at once, so the rejection is handled while the clock moves. `failAsIs`
    // passes the error on unchanged, which is why its code can be read here.
    const linking = accountActions.mergeExternalWith('kari', 'token').catch((error) => error.error);
    await pass(10);
    server().refuse('v2:users.mergeExternalWith', 403);
    expect([await linking, state().user?._id, serverClient.user()?._id]).toEqual([
      403,
      'anna',
      'anna',
    ]);

    await reconnect();
    // The client resumes the stored login by itself on the new connection. Its refusal makes the
    // person a visitor within the event, so the clock needn't move before the check.
    server().refuse('login', 403);
    expect([state().user, state().rehydrated, Localization.language]).toEqual([
      null,
      'LOGGED_OUT',
      'en',
    ]);
  });

  it('moves to the test server for the test number', async () => {
    void accountActions.requestPhoneVerification('+4790817263').catch(() => {});
    // Taken before the gate opens, while the first server's socket is still the latest one.
    const former = server();
    await pass(10);
    server().accept();
    // Matches the one-second pause after the switch; only then is the code requested.
    await pass(1000);
    expect([state().debug.server, AppDefaults.getDefaultRemote()]).toEqual(['TEST', 'TEST']);
    expect(former.callsOf('requestPhoneVerification')).toHaveLength(0);
    expect(server().callsOf('requestPhoneVerification')).toHaveLength(1);
  });
});

it('speaks a chosen language at once, tells the server, and starts in it next time', async () => {
  await logIn();
  const saved = accountActions.setLocale('sv');
  await pass(10);
  expect(Localization.language).toBe('sv');
  expect(server().callsOf('user.setLocale')[0]?.params).toEqual(['sv']);
  // This push puts 'sv' into the stored user. The answer to the call alone would leave 'nb' there,
  // and the start below reads the language from that record.
  server().say({ msg: 'changed', collection: 'users', id: 'anna', fields: { locale: 'sv' } });
  server().answer('user.setLocale', true);
  await saved;

  // Stands for a fresh start in another language; `restoreLogin` corrects it synchronously.
  Localization.setLocale('en');
  stops.push(restoreLogin());
  expect(Localization.language).toBe('sv');
});

describe('logging out', () => {
  it('unregisters the push token before it ends the session on the server', async () => {
    await logIn();
    AppDefaults.setPushToken('push');
    const done = accountActions.logout();
    await pass(10);
    expect([state().user, server().callsOf('logout')]).toEqual([null, []]);
    // A refused unregistration is only logged, so the logout call still follows.
    server().refuse('notifications.unregister.push', 500);
    await pass();
    server().answer('logout', null);
    await done;
    expect([state().rehydrated, AppDefaults.getPushToken(), Localization.language]).toEqual([
      'NOT_LOGGED',
      undefined,
      'en',
    ]);
  });

  it('waits 3 s for a silent server, and holds the next login back until then', async () => {
    await logIn();
    AppDefaults.setPushToken('push');
    void accountActions.logout();
    void accountActions.loginViaAdzure('token').catch(() => {});
    // Both server calls share one 3 s patience. When it ends during the unregistration, `logout`
    // is still sent but no longer waited for, and the login that was held back follows at once.
    await pass(3010);
    const methods = server().sent.flatMap((sent) => ('method' in sent ? [sent.method] : []));
    expect(methods.slice(-2)).toEqual(['logout', 'loginViaAzure']);
    expect(state().rehydrated).toBe('NOT_LOGGED');
  });

  it('is not undone by a resume that was just answered, nor by the next connection', async () => {
    await logIn();
    await reconnect();
    // The resume is accepted, but `confirmLogin` runs only 100 ms later. By then the logout has
    // made the client forget the token, so it does nothing.
    server().admit('login', 'anna', anna);
    void accountActions.logout().catch(() => {});
    await reconnect();
    await pass(5000);
    expect([state().user, state().rehydrated]).toEqual([null, 'NOT_LOGGED']);
    expect(server().callsOf('login')).toEqual([]);
  });
});

describe('what the server pushes', () => {
  it('mirrors the own switches, also those that came before the user', async () => {
    // Another person comes first, so the switches below arrive while the store still holds or has
    // just lost the wrong user.
    await logIn('kari', {});
    await logIn(
      'anna',
      anna,
      setting('1', { key: 'eventsPushNotifications' }),
      setting('2', { key: 'perChannelPushNotification', teamId: 'g' }),
      setting('3', { key: 'darkMode', value: true }),
      setting('4', { key: 'boardPushNotifications', userId: 'kari' }),
    );
    // The change brings only `value`; key and team come from the document sent earlier. Of the
    // others, `darkMode` is not a mirrored key and number 4 belongs to kari, so neither shows.
    server().say({ msg: 'changed', collection: 'userSettings', id: '2', fields: { value: true } });
    expect(state().settings).toEqual({
      groupsWidgetHorizontal: true,
      darkMode: false,
      eventsPushNotifications: false,
      'perChannelPushNotification.g': true,
    });
  });

  it('merges changes of the own record only, and keeps it through a reconnect', async () => {
    await logIn();
    const { user } = state();
    await reconnect();
    server().admit('login', 'anna', anna);
    await pass(100);
    // `toBe` asks for the very same object: a resume with an unchanged record must not replace the
    // user in the store.
    expect(state().user).toBe(user);

    // Two entries share an id, and only the first is expected to survive in the store.
    const teams = [{ _id: 't', name: 'first' }, { _id: 't' }];
    server().say(
      { msg: 'changed', collection: 'users', id: 'anna', fields: { locale: 'de', teams } },
      { msg: 'changed', collection: 'users', id: 'kari', fields: { firstname: 'Kari' } },
    );
    expect(state().user).toMatchObject({ firstname: 'Anna', teams: [teams[0]] });
    expect(Localization.language).toBe('de');
  });
});

describe('the monitor', () => {
  it('overlooks a short loss, and reloads the lists once after a real one', async () => {
    const reload = jest.spyOn(DataFetch, 'forceRetryAllPending');
    const history = () => state().connection.map((entry) => entry.state);
    server().hangUp();
    // 250 ms lie within the 500 ms settle time, so the loss is never applied. The history has the
    // newest entry first: connected now, disconnected at the start.
    await pass(250);
    server().accept();
    await pass(5000);
    expect([history(), reload.mock.calls.length]).toEqual([[true, false], 0]);

    await reconnect();
    // The reload is due 500 + 1000 ms after the connection returns, so at 1499 ms the store knows
    // of it but nothing has been fetched.
    await pass(1499);
    expect([history(), reload.mock.calls.length]).toEqual([[true, false, true, false], 0]);
    await pass(5000);
    expect(reload).toHaveBeenCalledTimes(1);
  });

  it('gives up the socket when the network goes, but still finds a server nearby', async () => {
    const isConnected = () => state().connection[0]?.state;
    // This call is on its way when the network goes; replacing the socket makes it fail instead of
    // hanging.
    const cutOff = serverClient.call('v2:users.isAuthenticated').catch(() => 'failed');
    jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
    dispatchEvent(new Event('offline'));
    await pass(5000);
    expect(isConnected()).toBe(false);
    expect(await cutOff).toBe('failed');

    // `onLine` still says false here: a server that answers the new socket counts as connected all
    // the same.
    server().accept();
    await pass(1000);
    expect(isConnected()).toBe(true);
  });

  it('announces the loss after ten failed checks, and OK logs out', async () => {
    await logIn('anna', {});
    // An answer other than the user's id leaves each check unconfirmed.
    jest.spyOn(serverClient, 'call').mockResolvedValue('somebody else');
    // Leaving and returning to the app starts a new series, as the one from the login ended with
    // its confirmation.
    for (const visibilityState of ['hidden', 'visible']) {
      jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(visibilityState as 'hidden');
      document.dispatchEvent(new Event('visibilitychange'));
    }
    // Nobody is logged out by a tunnel.
    const isConnected = jest.spyOn(serverClient, 'isConnected').mockReturnValue(false);
    // Without a connection the same try is planned again with the same count, so this minute uses
    // up none of the ten.
    await pass(60_000);
    expect(alerts()).toEqual([]);
    isConnected.mockReturnValue(true);
    // Nine pauses lie between the first and the tenth check, growing from 1.25 s to about 7.45 s,
    // some 32.25 s in all. The first may come up to 1.25 s after the connection is back, so the
    // alert falls between 32.25 and 33.5 s: not yet at 32.2, surely by 33.7.
    await pass(32_200);
    expect([state().auth, alerts()]).toEqual([false, []]);
    await pass(1500);
    expect(alerts()).toEqual([LOST]);
    answerAlert(true);
    await pass(10);
    expect(state().user).toBeNull();
  });

  it.each([
    [{ currentVersionSupported: false, upgradeRequired: true }, true, []],
    [{ currentVersionSupported: true, upgradeRequired: true }, false, ['New update available']],
    [{ upgradeRequired: false }, false, []],
  ])('takes the upgrade answer %j', async (answer, deprecated, shown) => {
    // Starts from the opposite value, so the test passes only if the answer really writes the
    // flag.
    appStore.dispatch(coreStateActions.setDeprecated(!deprecated));
    expect(server().callsOf('shouldUpgrade')[0]?.params).toMatchObject([{ version: 'v1.2.3' }]);
    server().answer('shouldUpgrade', answer);
    await pass();
    expect([state().deprecated, alerts()]).toEqual([deprecated, shown]);
  });
});

it('lets a stray 403 pass, and announces a real loss once, and again after a dismissal', async () => {
  await logIn('anna', {});
  ErrorAlert({ error: 403 });
  // After the 3 s of grace the client still has its user, so the report is only logged.
  await pass(3000);
  expect(alerts()).toEqual([]);

  // Takes the user from the client but not from the store, since `DataListeners` skips removals;
  // an announcement needs exactly that state.
  server().say({ msg: 'removed', collection: 'users', id: 'anna' });
  for (let round = 0; round < 2; round++) {
    ErrorAlert({ error: 403 });
    // The second report finds the timer already running, so both lead to a single alert.
    ErrorAlert({ error: 403 });
    await pass(3000);
    expect(alerts()).toEqual([LOST]);
    answerAlert(false);
  }
});

test('a restart at a press waits for what is being sent, but not for ever', async () => {
  resetStore();
  void untilSent(new Promise(() => {}));
  const restart = restartSafely();
  await pass(10_000);
  expect(state().screenCover).toBe(true);
  // The wait ends at 20.4 s, 400 ms for the cover and 20 s of patience; 21 s have passed here.
  await pass(11_000);
  expect([await restart, state().screenCover]).toEqual([false, false]);
  expect(state().snackbar).toMatchObject([{ body: 'This is taking longer than usual.' }]);
});

// Keep this after the restart test: the module's `isFull` stays set from here on, and
// `restartSafely` would then stop to ask about unsaved changes.
test('when there is no room to keep anything, the person is told once', () => {
  resetStore();
  stops.push(watchForFullStorage());
  const write = jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('Full', 'QuotaExceededError');
  });
  // Three writes fail, but the watcher unsubscribes at the first, so one message is expected.
  for (const name of ['dark', 'default', 'dark'] as const) AppDefaults.setTheme(name);
  expect(state().snackbar).toMatchObject([{ body: expect.stringContaining('no room left') }]);
  write.mockRestore();
});
