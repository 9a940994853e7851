/*
 * Checks the code field, the search countries, the saving of a name, the provider settings and the
 * verification with ID-porten. The server is faked per test, and expo-auth-session is mocked for
 * the whole module, so no browser or network takes part. Results are read from the rendered
 * elements, the app's store and the calls that the fake server collected. Timers are fake
 * throughout, which is why asynchronous tests call pass before they look at an outcome.
 */
import { fakeServer, pass } from '@test/fakeServer';
import { fireEvent, render, screen } from '@test/render';
import { exchangeCodeAsync, fetchDiscoveryAsync } from 'expo-auth-session';

import { CallError } from '@/api';
import { readSettings } from '@/core/base/settings';
import { appStore, NativeAlert, tempUserActions } from '@/core/store';

import { InputSegmented } from './code/InputSegmented';
import { useVerifyByIDPortenNorway } from './providers/useVerifyByIDPortenNorway';
import { finishRegistration } from './registration/finish';
import { countriesToSearch } from './registration/rules';

/**
 * Jest lifts jest.mock above the imports and lets its factory refer to outer variables only if
 * their names begin with "mock". The variable is read when an AuthRequest is made, and by then it
 * has its value.
 */
const mockPrompt = jest.fn();
jest.mock('expo-auth-session', () => ({
  fetchDiscoveryAsync: jest.fn(),
  exchangeCodeAsync: jest.fn(),
  AuthRequest: jest.fn(() => ({ promptAsync: mockPrompt })),
}));

/**
 * Gives a function, so that the rejected promise comes into being only when the fake server calls
 * it.
 */
const refuse = (error: number) => () => Promise.reject(new CallError({ error, reason: 'No' }));
const snackbars = () => appStore.getState().snackbar.map(({ body }) => body);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.restoreAllMocks());

// Each row holds a name, the values the field takes in turn, and the codes that must be reported.
// In the last row 1234 is reported, 123 falls below four digits, and the second 1234 is reported
// again; in the row before it, the stray fifth digit reports nothing new.
test.each([
  ['typed', ['1', '12', '123', '1234'], ['1234']],
  ['pasted with its words', ['Your code: 12 34.'], ['1234']],
  ['pasted behind typed digits', ['99', '991234'], ['1234']],
  ['followed by a stray digit', ['1234', '12345'], ['1234']],
  ['typed again', ['1234', '123', '1234'], ['1234', '1234']],
])('a code that is %s', (_, texts, codes) => {
  // Flattening the calls gives the reported codes in order, so a code reported once too often
  // fails as well.
  const onEnterAll = jest.fn();
  render(<InputSegmented length={4} onEnterAll={onEnterAll} />);
  for (const value of texts) fireEvent.change(screen.getByRole('textbox'), { target: { value } });
  expect(onEnterAll.mock.calls.flat()).toEqual(codes);
});

// A refused code gives the field the focus without calling onFocus. The value 12345 stands for the
// key 5 typed behind the refused 1234: only the 5 stays, and onFocus is called now, once.
test('the first key after a wrong code begins a new one', () => {
  const onFocus = jest.fn();
  const cells = (error: boolean) => (
    <InputSegmented length={4} error={error} onFocus={onFocus} onEnterAll={jest.fn()} />
  );
  const { rerender } = render(cells(false));
  const field = screen.getByRole<HTMLInputElement>('textbox');
  fireEvent.change(field, { target: { value: '1234' } });
  rerender(cells(true));
  expect(document.activeElement).toBe(field);
  expect(onFocus).not.toHaveBeenCalled();

  fireEvent.change(field, { target: { value: '12345' } });
  expect(field.value).toBe('5');
  expect(onFocus).toHaveBeenCalledTimes(1);
});

// A Canadian number searches its own country first and then the United States; an unknown country
// falls back to Norway.
test.each([
  ['ca', ['ca', 'us']],
  ['se', ['se']],
  [undefined, ['no']],
])('with a number from %s, places are searched in %j', (country, searched) => {
  expect(countriesToSearch(country)).toEqual(searched);
});

test('a name that could not be saved is still required, and still there', async () => {
  fakeServer({ 'user.settings': refuse(500) }, { _id: 'nora', requireNewName: true });
  appStore.dispatch(tempUserActions.updateTempUser({ firstname: 'Nora', lastname: 'Vik' }));

  // Not awaited yet, so that pass can run while the work is pending. The catch is attached at
  // once, or an early rejection would count as unhandled.
  const outcome = finishRegistration().catch(() => 'failed');
  await pass(2000);

  expect(await outcome).toBe('failed');
  expect(appStore.getState()).toMatchObject({
    user: { requireNewName: true },
    tempUser: { firstname: 'Nora' },
  });
});

// ID-porten was given nothing and must come out without issuer or client. For Entra, iOS has an
// address of its own, while Android falls back to the general one.
test('a build for the stores has no provider that it was not given', () => {
  const { entra, idPorten } = readSettings({
    TUVO_RELEASE: '1',
    TUVO_PRODUCTION_SERVER: 'wss://tuvo.example',
    ENTRA_REDIRECT_URL: 'tuvo://any',
    ENTRA_IOS_REDIRECT_URL: 'tuvo://ios',
  }).providers;
  expect(idPorten).toEqual({ redirects: {} });
  expect(entra.redirects).toMatchObject({ ios: 'tuvo://ios', android: 'tuvo://any' });
});

describe('verifying with ID-porten', () => {
  const onVerified = jest.fn();

  function Verify() {
    const { onVerify, processing } = useVerifyByIDPortenNorway({ groupIds: ['G'], onVerified });
    return <button disabled={processing} onClick={onVerify} />;
  }

  // Runs one whole press and gives the calls that reached the server. The check on the button
  // covers each outcome, since processing must end after success, failure and cancelling alike.
  async function verify(answer: () => unknown = () => true) {
    const calls = fakeServer({ 'v2:users.verify': answer });
    render(<Verify />);
    fireEvent.click(screen.getByRole('button'));
    await pass(1000);
    expect(screen.getByRole<HTMLButtonElement>('button').disabled).toBe(false);
    return calls;
  }

  // Sets up a run in which each step succeeds; a test then replaces just the step it is about. The
  // callback is shared by these tests, so its earlier calls are cleared.
  beforeEach(() => {
    onVerified.mockClear();
    mockPrompt.mockResolvedValue({ type: 'success', params: { code: 'c' } });
    (fetchDiscoveryAsync as jest.Mock).mockResolvedValue({ authorizationEndpoint: 'https://id' });
    (exchangeCodeAsync as jest.Mock).mockResolvedValue({ accessToken: 'token' });
  });

  // The first row stands first because a provider's addresses are remembered once they are found.
  test.each([
    ['no addresses', fetchDiscoveryAsync, new Error(), /wrong service configuration/],
    ['an old code', exchangeCodeAsync, { code: 'invalid_grant' }, /invalid or expired/],
    ['a blocked window', mockPrompt, new Error(), /something went wrong/],
  ])('%s is told', async (_, step, failure, text) => {
    (step as jest.Mock).mockRejectedValue(failure);
    await verify();
    expect(snackbars()).toEqual([expect.stringMatching(text)]);
    expect(onVerified).not.toHaveBeenCalled();
  });

  test.each([{ type: 'dismiss' }, { type: 'error', error: { code: 'access_denied' } }])(
    'cancelling says nothing: %j',
    async (result) => {
      // Both results make authorize give no token, so verify stops before the server call and
      // there is no failure to report.
      mockPrompt.mockResolvedValue(result);
      expect(await verify()).toEqual([]);
      expect(snackbars()).toEqual([]);
    },
  );

  // The conflict takes its own path in report: an alert, whose first argument is the title, in
  // place of a snackbar.
  test("somebody else's identity gets an alert", async () => {
    const alert = jest.spyOn(NativeAlert, 'alert');
    await verify(refuse(409));
    expect(alert.mock.calls[0]?.[0]).toBe('ID-porten already in use');
    expect(onVerified).not.toHaveBeenCalled();
  });

  test('the token goes to the server with the groups', async () => {
    expect(await verify()).toEqual([
      ['v2:users.verify', { service: 'ID_PORTEN_NO', token: 'token', groupIds: ['G'] }],
    ]);
    expect(onVerified).toHaveBeenCalledTimes(1);
    expect(appStore.getState().lastUsedLoginOption).toBe('IDporten');
  });
});
