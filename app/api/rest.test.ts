/*
 * Tests the REST calls against a mocked `fetch` and a mocked login token. Fake timers stand in for
 * the clock, so the waits between attempts take no real time and the number of attempts can be
 * told exactly.
 */
import { makeRestCall, makeTrackingRequest, transformWebSocketUrlToHttp } from './rest';
import { serverClient } from './serverClient';

const fetched = jest.fn();

function serve(status: number, body: unknown = {}, token: string | null = 'secret') {
  jest.spyOn(serverClient, 'token').mockResolvedValue(token);
  // The reset also clears the recorded calls, so each test counts its own.
  fetched.mockReset().mockResolvedValue({ status, ok: status < 300, json: async () => body });
  globalThis.fetch = fetched;
}

async function failureOf(call: Promise<unknown>) {
  // The handlers are attached before the timers run, or the rejection would count as unhandled. A
  // success becomes an error too, so the test fails on its message.
  const failure = call.then(
    () => new Error('It succeeded'),
    (error: Error) => error,
  );
  await jest.runAllTimersAsync();
  return failure;
}

beforeEach(() => jest.useFakeTimers());

// The path and query are dropped; another scheme or a missing host gives the empty text.
it.each([
  ['ws://localhost:3000/websocket', 'http://localhost:3000'],
  ['wss://tuvo.example?x=1', 'https://tuvo.example'],
  ['http://tuvo.example', ''],
  ['ws:///websocket', ''],
])('derives from %s the address "%s"', (socket, http) => {
  expect(transformWebSocketUrlToHttp(socket)).toBe(http);
});

// The second call goes without required login but still carries the token, because one is there.
// The undefined parameter is left out of the address.
it('sends parameters in the address or the body, and the token except for tracking', async () => {
  serve(200, { found: true });
  expect(await makeRestCall('/events/1', { q: 'a&b ø', gone: undefined })).toEqual({ found: true });
  await makeRestCall('v2:users.recommend', { prompt: 'x' }, { method: 'POST', requireAuth: false });
  await makeTrackingRequest('track', { itemId: 1 });

  const base = 'http://localhost:3000';
  expect(
    fetched.mock.calls.map(([address, { body, headers }]) => [
      address,
      body,
      headers.Authorization,
    ]),
  ).toEqual([
    [`${base}/events/1?q=a%26b%20%C3%B8`, undefined, 'Bearer secret'],
    [`${base}/v2:users.recommend`, '{"prompt":"x"}', 'Bearer secret'],
    [`${base}/track?itemId=1`, undefined, undefined],
  ]);
});

// Without a token nothing is fetched, and a 404 is final after one attempt. The 500 is tried at 0,
// 200, 600, 1400 and 3000 ms; the fifth failure waits out the 2000 ms that are left and then gives
// up.
it.each([
  [200, {}, null, 0, 'No authentication token available'],
  [404, { error: 'not-found' }, 'secret', 1, 'not-found'],
  [500, {}, 'secret', 5, 'after 5 retries over 5000ms: Request failed with status 500'],
])('with status %s, %j and token %s asks %s times', async (status, body, token, times, text) => {
  serve(status, body, token);
  const error = await failureOf(makeRestCall('events/1'));
  expect(error.message).toContain(text);
  expect(error.name).toBe(times > 1 ? 'ApiTimeoutError' : 'NonRetriableError');
  expect(fetched).toHaveBeenCalledTimes(times);
});

// Attempts fall at 0, 200 and 600 ms. The abort at 700 cuts the next wait of 800 short, so no
// fourth follows.
it('ends at once when it is aborted between two attempts', async () => {
  serve(500);
  const controller = new AbortController();
  const start = Date.now();
  setTimeout(() => controller.abort(), 700);
  const error = await failureOf(makeRestCall('events/1', {}, { signal: controller.signal }));
  expect([error.name, fetched.mock.calls.length, Date.now() - start]).toEqual([
    'AbortError',
    3,
    700,
  ]);
});
