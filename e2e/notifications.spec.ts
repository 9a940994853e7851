/*
 * Drives the notification inbox in a browser and counts the dots in the list to tell read rows
 * from unread ones. The first test reads one row by opening its post, then sends the menu's
 * request twice, refused and then let through. The second opens the inbox while the server is
 * down, so the empty text has to wait for an answer.
 */
import type { Page } from '@playwright/test';

import { button, expect, logIn, test } from './support';
import { refusals } from './support/refusals';

const dots = (page: Page) => page.getByTestId('UnreadDot');
const bell = (page: Page) => button(page, /^Notifications/);

async function readAll(page: Page) {
  await button(page, 'Read all notifications').click();
  await page.getByRole('menuitem', { name: 'Mark all as read' }).click();
}

test('a new row opens its post and is read; the menu reads the rest', async ({ page, stage }) => {
  const refused = await refusals(page, stage.socketUrl);
  await logIn(page);
  await expect(bell(page)).toHaveText('3');
  await bell(page).click();
  await expect(dots(page)).toHaveCount(3);
  await expect(page.getByRole('tablist')).toBeHidden();

  // Matched on the middle of the name, so the same locator finds the row before and after its
  // "Unread" prefix goes.
  const row = button(page, /Kari Nordmann: Who has found a blue umbrella/);
  await expect(row).toHaveAccessibleName(/^Unread/);
  await row.click();
  await expect(page).toHaveURL(/\/posts\//);
  await button(page, 'Back').click();
  await expect(row).toHaveAccessibleName(/^Woodside Neighbours/);
  await expect(dots(page)).toHaveCount(2);

  // Three dots less the opened row leave two, and a refused request must leave those two standing.
  refused.add('v2:notifications.readAll');
  await readAll(page);
  await expect(page.getByText('Some errors occurred.')).toBeVisible();
  await expect(dots(page)).toHaveCount(2);

  refused.clear();
  await readAll(page);
  await expect(dots(page)).toHaveCount(0);
  await expect(row).toBeVisible();
  await page.getByRole('button', { name: 'Close', exact: true }).first().click();
  await expect(bell(page)).toHaveText('');
});

test('an inbox says that it is empty only when the server has said so', async ({ page, stage }) => {
  await logIn(page, 'Lise Dahl');
  await stage.stopServer();
  await bell(page).click();
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(page.getByText('No notifications.')).toBeHidden();

  await stage.restartServer();
  await expect(page.getByText('No notifications.')).toBeVisible();
});
