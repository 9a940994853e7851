/*
 * Tests how long the gates hold a call back, and what the person is told when they stay shut.
 * `given` sets the connection, the network and the login; the fake clock then makes the waits
 * exact, so that outcomes can be compared to the millisecond. `ErrorAlert` comes last and is
 * judged by the snackbars it leaves in the store.
 */
import { resetStore } from '@test/store';

import { appStore, authActions, Snackbar } from '@/core/store';

import { ErrorAlert, onLostSession } from './errorAlert';
import { promiseOnline, WaitForConnection } from './gates';
import { Network } from './network';
import { serverClient } from './serverClient';
import { connectionError } from './wire';

const OFFLINE = 'Please connect your device to the internet and try again.';

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);
const snackbars = () => appStore.getState().snackbar.map(({ body }) => body);

/**
 * `online` may be a promise that never settles: the async mock adopts it, so the network read
 * hangs until its own timeout.
 */
function given(state: boolean | 'connecting', online: boolean | Promise<boolean>, auth = false) {
  resetStore({ connection: [{ state, timestamp: 0 }], auth });
  jest.spyOn(Network, 'isOnline').mockImplementation(async () => online);
  jest.spyOn(serverClient, 'hasToken').mockReturnValue(true);
}

/** The gate's answer, and after how many milliseconds it came. */
function timed(gate: Promise<boolean>) {
  const start = Date.now();
  return gate.then((ready) => [ready, Date.now() - start]);
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.restoreAllMocks());

it.each([
  ['a connection in the making', 'connecting', false, false, [true, 0]],
  ['a network without the server', false, true, false, [true, 0]],
  ['no network', false, false, false, [false, 10_000]],
  ['a network that never answers', false, new Promise<boolean>(() => {}), false, [false, 10_000]],
  ['an unconfirmed session', true, true, true, [false, 10_000]],
] as const)('the gate with %s', async (_, state, online, requireAuth, outcome) => {
  given(state, online);
  const gate = timed(WaitForConnection('test', undefined, requireAuth));
  // Goes well past the limit of 10 s: with a silent network the last read begins at about 8.8 s
  // and holds its own timer for 3 s more. By 15 s that one is gone too, and no timer may remain.
  await pass(15_000);
  expect(await gate).toEqual(outcome);
  expect(jest.getTimerCount()).toBe(0);
});

it('opens the moment the session is confirmed, but not during a login', async () => {
  given(true, true);
  const first = timed(WaitForConnection('test', 10_000, true));
  await pass(300);
  // The store's change opens the gate at 300 ms; the next poll would come at 1250.
  appStore.dispatch(authActions.setAuthenticated(true));
  expect(await first).toEqual([true, 300]);

  const loggingIn = jest.spyOn(serverClient, 'isLoggingIn').mockReturnValue(true);
  const second = timed(WaitForConnection('test', 10_000, true));
  await pass(1500);
  // The mock changes without an event, so only a poll can notice: the first at 1250 ms, the next
  // 1250 × 1.25 = 1562.5 ms later, which gives 2812.
  loggingIn.mockReturnValue(false);
  await pass(2000);
  expect(await second).toEqual([true, 2812]);
});

it.each([
  ['no network', false, false],
  ['a network without the server', 'connecting', true],
] as const)(
  'with %s actions fail after 3 s, with one notice for all that are not silent',
  async (...[, state, online]) => {
    given(state, online);
    const action = jest.fn();
    const attempt = (silent?: boolean) =>
      promiseOnline(action, silent).catch((error) => error.error);

    const silent = attempt(true);
    await pass(3000);
    expect([await silent, snackbars()]).toEqual(['connection', []]);

    // Both fail at the same moment, and the throttle lets one notice through.
    const loud = Promise.all([attempt(), attempt()]);
    await pass(2999);
    expect(snackbars()).toEqual([]);
    await pass(2000);
    expect(await loud).toEqual(['connection', 'connection']);
    expect(snackbars()).toEqual([OFFLINE]);
    expect(action).not.toHaveBeenCalled();
  },
);

it('shows one error at a time, and takes a 403 for a lost session', () => {
  resetStore();
  const lost = jest.fn();
  onLostSession(lost);

  // The 403 goes to the session and shows nothing; the 500 is dropped because the snackbar of the
  // 409 still stands.
  ErrorAlert({ error: 403 });
  ErrorAlert({ error: 409, description: 'The event is full.' });
  ErrorAlert({ error: 500 });
  expect([lost.mock.calls.length, snackbars()]).toEqual([1, ['The event is full.']]);

  for (const [failure, text] of [
    [undefined, 'Some errors occurred.'],
    [{ error: 404 }, 'It is either deleted or you do not have access to it.'],
    [connectionError('Lost'), OFFLINE],
  ]) {
    // Without this the earlier snackbar would keep the next one from being added.
    appStore.getState().snackbar.forEach(({ key }) => Snackbar.dismiss(key));
    ErrorAlert(failure);
    expect(snackbars()).toEqual([text]);
  }
});
