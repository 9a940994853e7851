/*
 * Runs the data hooks against a fake server under a fake clock, and checks both what they return
 * and what they ask for. `fakeServer` answers method calls from a table and gives back the list of
 * calls made. The REST test replaces `fetch` instead, and the subscription test speaks the
 * socket's messages by hand. `show` mounts a hook inside the store and gives its first effects
 * time to run.
 */
import { after, fakeServer, pass, setOnline } from '@test/fakeServer';
import { FakeSocket } from '@test/fakeSocket';
import { act, cleanup, renderHook } from '@testing-library/react';

import { StoreProvider } from '@/core/store';

import { Groups } from '../collections';
import { serverClient } from '../serverClient';
import { CallError } from '../wire';
import {
  type MethodOptions,
  useConnectedEffect,
  useMethod,
  usePub,
  useReconnectEffect,
  useRestMethod,
} from '.';

async function show<Props, Result>(hook: (props: Props) => Result, initialProps?: NoInfer<Props>) {
  const shown = renderHook(hook, { wrapper: StoreProvider, initialProps });
  await pass();
  return shown;
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  // Unmounting comes first, so that the hooks let go while the mocks still stand.
  cleanup();
  jest.restoreAllMocks();
});

describe('useMethod', () => {
  const METHOD = 'v2:users.listBlocked';
  // The keyword picks the behaviour: 'bad' is refused, 'slow' answers after a second, and others
  // come back without delay as their own result.
  const handlers = {
    [METHOD]({ keyword }: { keyword: string }) {
      if (keyword === 'bad') throw new CallError({ error: 404, reason: 'Gone' });
      return after(keyword === 'slow' ? 1000 : 0, keyword);
    },
  };
  const search = (first: string | undefined, options?: MethodOptions<typeof METHOD>) =>
    show((keyword: string | undefined) => useMethod(METHOD, { keyword }, options), first);

  test('waits for its parameters, and drops the answer of a superseded call', async () => {
    const calls = fakeServer(handlers);
    const { result, rerender } = await search(undefined);
    expect(result.current).toMatchObject({ result: null, loading: false });
    expect(calls).toEqual([]);

    rerender('slow');
    await pass();
    expect(result.current.loading).toBe(true);
    rerender('quick');
    // Long enough for the answer to 'slow' to arrive as well; it must not overwrite 'quick'.
    await pass(2000);
    expect(result.current).toMatchObject({ result: 'quick', loading: false });
  });

  test('a failure shows in the state and rejects for a caller who waits', async () => {
    fakeServer(handlers);
    const { result } = await search('bad');
    expect(result.current).toMatchObject({ result: null, loading: false, err: { error: 404 } });
    // The failure on mounting shows in the state alone; a `fetch` by hand also rejects, so its
    // caller has to catch it.
    await act(() => expect(result.current.fetch()).rejects.toThrow('Gone'));

    setOnline(false);
    const offline = await search('quick');
    await pass(10_000);
    expect(offline.result.current).toMatchObject({ loading: false, err: { error: 'connection' } });
  });

  test('the cache serves the same person only, and a forced fetch passes over it', async () => {
    const calls = fakeServer(handlers);
    await search('kept', { cache: true });
    const { result } = await search('kept', { cache: true });
    expect([result.current.result, calls.length]).toEqual(['kept', 1]);
    act(() => void result.current.fetch(true));
    await pass();
    expect(calls).toHaveLength(2);

    cleanup();
    // The new server starts an empty list, so one call there shows that the answer kept for the
    // former person was not used.
    const callsOfKari = fakeServer(handlers, { _id: 'kari' });
    await search('kept', { cache: true });
    expect(callsOfKari).toHaveLength(1);
  });

  // Throttled, 'a' goes at once and 'c' replaces 'b' before the 500 ms end. `limitRefreshRate`
  // holds back both later searches for the length of this test, and empty `deps` keep a new
  // keyword from starting a call.
  test.each([
    [{}, ['a', 'b', 'c']],
    [{ throttle: 500 }, ['a', 'c']],
    [{ limitRefreshRate: true }, ['a']],
    [{ deps: [] }, ['a']],
    [{ skip: true }, []],
  ])('with %j three quick searches ask for %j', async (options, asked) => {
    const calls = fakeServer(handlers);
    const { rerender } = await search('a', options);
    for (const keyword of ['b', 'c']) {
      rerender(keyword);
      await pass();
    }
    await pass(1000);
    expect(calls).toEqual(asked.map((keyword) => [METHOD, { keyword }]));
  });
});

test('useRestMethod keeps its data through a failure', async () => {
  fakeServer({});
  const respond = (status: number, body: object) => ({
    ok: status === 200,
    status,
    json: async () => body,
  });
  const fetch = jest
    .fn()
    .mockResolvedValueOnce(respond(200, { fine: true }))
    .mockResolvedValue(respond(404, {}));
  globalThis.fetch = fetch;

  const params = { itemType: 'Events', itemId: 'a&b', sessionId: 's' };
  const { result } = await show(() =>
    useRestMethod({ endpoint: 'GET /track', params, requireAuth: false }),
  );
  expect(fetch.mock.lastCall[0]).toMatch(/\/track\?itemType=Events&itemId=a%26b&sessionId=s$/);

  // Unlike in `useMethod`, a failed fetch resolves to null here; the error is found in the state,
  // beside the data of the first load.
  await act(() => expect(result.current.fetch()).resolves.toBeNull());
  expect(result.current).toMatchObject({
    data: { fine: true },
    loading: false,
    error: { statusCode: 404 },
  });
});

test('usePub follows a document, moves on to another, shows a refusal, and lets go', async () => {
  fakeServer({});
  // The fake must be in place before `connect`, which opens the socket that `latest` then gives.
  Object.assign(globalThis, { WebSocket: FakeSocket });
  serverClient.connect('ws://server');
  await pass();
  const socket = FakeSocket.latest;
  socket.accept();
  const sent = (msg: string) =>
    socket.sent.flatMap((message) => (message.msg === msg && 'id' in message ? message.id : []));
  const group = { collection: 'boardTemplates', id: 'g1' };

  const { result, rerender, unmount } = await show(
    (groupId: string) =>
      usePub({ name: 'v2:groups.single', params: { groupId }, collection: Groups, id: groupId }),
    'g1',
  );
  const state = () => [result.current[0]?.title, result.current[1], result.current[2]?.error];
  expect(state()).toEqual([undefined, true, undefined]);

  act(() =>
    socket.say(
      { msg: 'added', ...group, fields: { title: 'Choir' } },
      { msg: 'ready', subs: sent('sub') },
    ),
  );
  act(() => socket.say({ msg: 'changed', ...group, fields: { title: 'Big choir' } }));
  expect(state()).toEqual(['Big choir', false, undefined]);

  rerender('g2');
  // The old group is gone at once, before the server has said anything about 'g2'.
  expect(state()).toEqual([undefined, true, undefined]);
  act(() =>
    socket.say({ msg: 'nosub', id: sent('sub')[1], error: { error: 404, reason: 'Gone' } }),
  );
  expect(state()).toEqual([undefined, false, 404]);

  act(() => void result.current[3]());
  unmount();
  await pass();
  // Three subscriptions were sent: for 'g1', for 'g2', and the one made by calling `[3]`. The
  // second is missing here because `nosub` had already ended it.
  expect(sent('unsub')).toEqual([sent('sub')[0], sent('sub')[2]]);
  serverClient.disconnect();
});

test('the connection effects wait for the socket, and for its return', async () => {
  fakeServer({});
  const isConnected = jest.spyOn(serverClient, 'isConnected').mockReturnValue(false);
  const [connected, reconnected] = [jest.fn(), jest.fn()];
  const counts = () => [connected.mock.calls.length, reconnected.mock.calls.length];
  await show(() => [useConnectedEffect(connected), useReconnectEffect(reconnected)]);

  // The store already counts as connected, but the effect also asks the client, which still says
  // no.
  await pass(10_000);
  expect(counts()).toEqual([0, 0]);
  isConnected.mockReturnValue(true);
  await pass(1000);
  expect(counts()).toEqual([1, 0]);

  setOnline(false);
  setOnline(true);
  await pass(8000);
  // The 8000 ms are exactly the reconnect delay. The connection that stood at mounting was no
  // return, so that effect has run once and the other twice.
  expect(counts()).toEqual([2, 1]);
});
