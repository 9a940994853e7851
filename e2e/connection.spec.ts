import type { Page } from '@playwright/test';
import { WebSocket } from 'ws';

import { createWireClient, memoryStorage, type WireClient } from '../app/api/wire';
import { expect, logIn, test } from './support';

const fact = (page: Page, name: string) => page.getByRole('status', { name });
const stored = (page: Page, key: string) => page.evaluate((key) => localStorage.getItem(key), key);

/** Acts from another device that holds the same login token as the page. */
async function withSameLogin(
  page: Page,
  url: string,
  act: (client: WireClient) => Promise<unknown>,
) {
  const client = createWireClient({
    openSocket: (address) => new WebSocket(address),
    storage: memoryStorage(await stored(page, 'secure/tuvo:token')),
  });
  client.connect(url);
  try {
    await client.call('v2:users.isAuthenticated');
    await act(client);
  } finally {
    client.disconnect();
  }
}

test('notices a stopped server and finds it again, still logged in', async ({ page, stage }) => {
  await logIn(page);
  await expect(fact(page, 'Connection')).toHaveText(/Connected/);

  await stage.stopServer();
  await expect(fact(page, 'Connection')).toHaveText(/Not connected/, { timeout: 8000 });

  await stage.restartServer();
  await expect(fact(page, 'Connection')).toHaveText(/Connected/, { timeout: 8000 });
  await withSameLogin(page, stage.socketUrl, (client) =>
    client.call('user.settings', { firstname: 'Annika' }),
  );
  await expect(fact(page, 'Logged in as')).toContainText('Annika Berg');
});

test('a login and its language last over a reload, a logout too', async ({ page, stage }) => {
  await logIn(page);
  await withSameLogin(page, stage.socketUrl, (client) => client.call('user.setLocale', 'nb'));
  await expect.poll(() => stored(page, 'defaults/tuvo:language')).toBe('nb');

  await page.reload();
  await expect(page.getByText('Anna Berg')).toBeVisible();
  expect(await stored(page, 'defaults/tuvo:language')).toBe('nb');

  await page.getByRole('button', { name: /^(Log out|Logg ut)$/ }).click();
  await expect(fact(page, 'Logged in as')).toContainText('Nobody');
  await page.reload();
  await expect(fact(page, 'Logged in as')).toContainText('Nobody');
});

test('a revoked token ends the next start logged out', async ({ page, stage }) => {
  await logIn(page);
  await expect.poll(() => stored(page, 'state/tuvo-state')).toContain('"firstname":"Anna"');

  await withSameLogin(page, stage.socketUrl, (client) => client.logout());
  await page.reload();

  await expect(fact(page, 'Logged in as')).toContainText('Nobody');
  expect(await stored(page, 'secure/tuvo:token')).toBeNull();
  expect(await stored(page, 'state/tuvo-state')).not.toContain('"firstname":"Anna"');
});
