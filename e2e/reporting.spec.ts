/*
 * Checks that error reports and analytics really leave the app when keys are set. A small HTTP
 * server records what the browser sends and answers with a survey; the `settings` fixture points
 * the app at its address, and the test then searches the recorded bodies. The server has to listen
 * before the settings are made, which the dependency between the fixtures ensures.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { buffer } from 'node:stream/consumers';
import { gunzipSync } from 'node:zlib';

import { expect, test as base } from './support';

interface Collector {
  host: string;
  /** The bodies of all requests so far whose path contains the text. */
  received(path: string): string;
}

/**
 * The start date lies in the past, so the survey is already running when the app asks.
 */
const survey = {
  id: 'survey1',
  name: 'Spring',
  type: 'popover',
  start_date: '2020-01-01T00:00:00Z',
  questions: [{ id: 'question1', type: 'open', question: 'What do you miss in Tuvo?' }],
};

// One local address stands in for both outside services.
const test = base.extend<{ collector: Collector }>({
  async collector({}, use) {
    const requests: { path: string; body: string }[] = [];
    const server = createServer(async (request, response) => {
      const bytes = await buffer(request);
      // Gzip data begins with these two bytes. Other bodies, empty ones included, are kept as
      // plain text.
      const isZipped = bytes[0] === 0x1f && bytes[1] === 0x8b;
      requests.push({
        path: request.url ?? '',
        body: String(isZipped ? gunzipSync(bytes) : bytes),
      });
      // The app runs on another origin, and without these headers the browser would withhold the
      // answer from it.
      response.writeHead(200, {
        'Access-Control-Allow-Origin': '*',
        'Access-Control-Allow-Headers': '*',
      });
      response.end(JSON.stringify({ surveys: [survey] }));
    });
    // Port 0 lets the system pick a free one, known only once listening has begun.
    await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));

    await use({
      host: `127.0.0.1:${(server.address() as AddressInfo).port}`,
      received: (text) =>
        requests.flatMap(({ path, body }) => (path.includes(text) ? body : [])).join('\n'),
    });
    // Open keep-alive connections would hold up the closing.
    server.closeAllConnections();
    server.close();
  },

  settings: ({ collector: { host } }, use) =>
    use({
      SENTRY_ENABLED: '1',
      SENTRY_DSN_DEVELOPER: `http://public@${host}/1`,
      POSTHOG_HOST: `http://${host}`,
      POSTHOG_DEVELOPER: 'project-key',
    }),
});

test('with keys, a report and an analytics event arrive, and a survey is drawn', async ({
  page,
  collector,
}) => {
  // Through the screens: only a fresh login tells analytics who the person is.
  await page.goto('/');
  await page.getByText('Login with your mobile number').click();
  await page.getByRole('button', { name: 'More login options' }).click();
  await page.getByRole('button', { name: 'Login as local tester' }).click();
  await page.getByRole('menuitem', { name: 'Anna Berg' }).click();
  await expect(page.getByRole('tablist')).toBeVisible();

  const raise = (message: string) =>
    page.evaluate((text) => {
      dispatchEvent(new ErrorEvent('error', { message: text, error: new Error(text) }));
    }, message);
  // Repeated because early errors may come before the reporter listens. The 404 is raised first,
  // so it has had its chance once the real fault arrives.
  await expect(async () => {
    await raise('Gone [404]');
    await raise('A real fault');
    expect(collector.received('/envelope')).toContain('"value":"A real fault"');
  }).toPass();
  expect(collector.received('/envelope')).toContain('uAnnaBerg00000001');
  expect(collector.received('/envelope')).not.toContain('"value":"Gone [404]"');

  await expect(page.getByText('What do you miss in Tuvo?')).toBeVisible();

  // The analytics client sends every ten seconds.
  await expect.poll(() => collector.received('/batch')).toContain('uAnnaBerg00000001');
  expect(collector.received('/batch')).toContain('"platform":"Mobile"');
});
