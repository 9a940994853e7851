/*
 * Sends real HTTP requests to a test server and checks status, body and the header that lets a
 * browser read the answer. The tests cover the matching of routes and origins, the REST calls with
 * their login and errors, and the development page for login codes. Two of them bring a small
 * feature of their own, so they depend on no particular product route for those checks.
 */
import { once } from 'node:events';
import { type IncomingMessage, request } from 'node:http';
import { text } from 'node:stream/consumers';
import { restCalls } from '@protocol';
import { z } from 'zod';
import type { Feature, UserContext } from '../context';
import { conflict, notAllowed } from '../lib/errors';
import { demoId, startTestServer, type TestServer } from '../testing';

/** `fetch` would not let a test choose the Host header. */
async function ask(server: TestServer, line: string, headers = {}, body?: string) {
  const [method, path] = line.split(' ');
  // Without a shared agent each request gets a connection of its own, and none is kept open for
  // the next.
  const sent = request(server.url + path, { method, headers, agent: false }).end(body);
  const [response]: IncomingMessage[] = await once(sent, 'response');
  if (!response) throw new Error('No answer');
  const allows = response.headers['access-control-allow-origin'];
  // The header is picked out beforehand, and reading the text to its end finishes the answer.
  return { status: response.statusCode, allows, body: await text(response) };
}

const TRACK = '/track?itemType=Events&itemId=e&sessionId=s';
const APP = 'http://localhost:8081';

test('a browser may read an answer only from the origins that its route names', async () => {
  const echo: Feature = {
    routes: [
      {
        method: 'GET',
        path: '/echo/:first/*rest',
        origins: 'any',
        // Shows how the path was taken apart: /echo/a%20b/c/d/ gives "a b" and "c/d", decoded and
        // without the last slash.
        handle: (_context, { params }) => ({ status: 200, body: `${params.first}|${params.rest}` }),
      },
    ],
  };
  const server = await startTestServer({}, [echo]);
  // Each case names the fields that matter to it. An allows of undefined is a real expectation:
  // the header must be missing.
  const cases: [line: string, origin: string, answer: object][] = [
    [`GET ${TRACK}`, APP, { status: 200, allows: APP, body: '{}' }],
    [`GET ${TRACK}`, 'http://elsewhere.example', { status: 200, allows: undefined }],
    [`OPTIONS ${TRACK}`, APP, { status: 204, allows: APP }],
    ['GET /track', APP, { status: 400, allows: APP }],
    ['GET /v2:users.isAuthenticated', APP, { status: 404, body: '{"error":"Not found"}' }],
    ['PUT /push-received/anybody', APP, { status: 204 }],
    ['GET /echo/a%20b/c/d/', 'http://elsewhere.example', { allows: '*', body: 'a b|c/d' }],
    ['HEAD /echo/a/b', APP, { status: 200, body: '' }],
    ['GET /echo/%zz/b', APP, { status: 400 }],
    ['GET /dev/mail', APP, { status: 200, allows: undefined }],
    ['OPTIONS /dev/sms', APP, { status: 404, allows: undefined }],
  ];
  for (const [line, origin, answer] of cases) {
    // The request line stands on both sides so that a failing case can be told from the others.
    expect({ line, ...(await ask(server, line, { origin })) }).toMatchObject({ line, ...answer });
  }
});

test('a REST call is checked like a method, with the login token as its bearer', async () => {
  const name = 'POST /things/:id';
  const input = z.object({ id: z.string(), prompt: z.string() });
  // This must happen before the server starts, because handlersOf throws for a name that the
  // protocol lacks. The table is shared, and the entry stays in it for later tests of this
  // process.
  Object.assign(restCalls, { [name]: { access: 'user', input } });
  function handle({ user }: UserContext, { id, prompt }: z.infer<typeof input>) {
    // The conflict has no status of its own over HTTP and comes out as 422, while the refusal
    // becomes 403.
    if (id !== 'open') throw id === 'closed' ? notAllowed() : conflict();
    return { userId: user._id, prompt, at: new Date(0) };
  }
  const server = await startTestServer({}, [{ rest: { [name]: handle } as Feature['rest'] }]);
  const token = await (await server.logIn('Anna')).token();
  // The letter æ takes two bytes, so the default body also shows that lengths are counted in bytes
  // and not in characters.
  const post = (id: string, body = '{"prompt":"æ"}', bearer = token) =>
    ask(server, `POST /things/${id}`, { authorization: `Bearer ${bearer}` }, body);

  expect(JSON.parse((await post('open')).body)).toEqual({
    userId: demoId('Anna'),
    prompt: 'æ',
    at: '1970-01-01T00:00:00.000Z',
  });
  // In order: an unknown token, broken JSON, a body of more than 1,048,576 bytes, the two errors
  // of the handler, and a route that takes no notice of the token.
  const refused = [
    post('open', undefined, 'guess'),
    post('open', '{'),
    post('open', JSON.stringify({ prompt: 'x'.repeat(2_000_000) })),
    post('closed'),
    post('full'),
    ask(server, `GET ${TRACK}`, { authorization: 'Bearer ignored' }),
  ];
  const statuses = (await Promise.all(refused)).map(({ status }) => status);
  // Promise.all keeps the order of the requests, whichever is answered first, so the statuses can
  // be compared by position.
  expect(statuses).toEqual([401, 400, 400, 403, 422, 200]);
});

test('login codes are shown under a loopback name only', async () => {
  const server = await startTestServer();
  const statusAt = async (host: string, phone = '+4740000001') =>
    (await ask(server, `GET /dev/sms?phone=${phone}`, { host })).status;

  await server.connect().call('requestPhoneVerification', '+4740000001');
  expect(await statusAt('127.0.0.1:3000')).toBe(200);
  // The name is accepted here, but no code was requested for this number, so there is nothing to
  // show.
  expect(await statusAt('localhost', '+4740000002')).toBe(404);
  // The default number does have a code, so this 404 is due to the host name, which merely begins
  // like a loopback one.
  expect(await statusAt('localhost.elsewhere.example')).toBe(404);
});
