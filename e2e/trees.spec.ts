/*
 * Drives the dialogs of one gallery page, opened afresh before each test, and judges them by what
 * they ran. Each run stands on the page as an element of its own, so a double click that acted
 * twice would leave one too many.
 */
import type { Page } from '@playwright/test';

import { button, expect, test } from './support';

const runs = (page: Page) => page.getByTestId('run');

test.beforeEach(({ page }) => page.goto('/gallery/composed-trees'));

test('a menu entry asks first, and a double tap acts once', async ({ page }) => {
  await expect(page.getByText('Kari can help on Saturday.')).toBeVisible();

  await button(page, 'Answer Kari').click();
  // The array checks the number and the order of the buttons as well as their names.
  await expect(page.getByRole('dialog').getByRole('button')).toHaveText([
    'Agree',
    'Write first',
    'Share',
    'Remind me later',
    'Cancel',
  ]);
  await expect(button(page, 'Share')).toBeDisabled();
  await button(page, 'Cancel').click();

  await button(page, 'Open the menu').click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await expect(page.getByRole('heading', { name: 'Delete the request?' })).toBeVisible();
  await button(page, 'Delete request').dblclick();
  await expect(page.getByText('Ran v2:requests.delete')).toBeVisible();

  await button(page, 'Close request').dblclick();
  await expect(page.getByText('Ran v2:requests.close')).toBeVisible();
  // Two double clicks, two runs: a repeated one would make the list longer and fail.
  await expect(runs(page)).toHaveText(['v2:requests.delete', 'v2:requests.close']);
});

test('a full-screen step keeps its choice over a second step, and sends it once', async ({
  page,
}) => {
  await button(page, 'Make agreement').click();
  await expect(page.getByRole('heading', { name: 'Who helps?' })).toBeVisible();
  await expect(button(page, 'Confirm')).toBeDisabled();
  await page.getByRole('radio', { name: 'Bilal Khan' }).click();

  await button(page, 'What is an agreement?').click();
  await expect(page.getByText('Either of you can withdraw from it.')).toBeVisible();
  await button(page, 'Back to the choice').click();

  await button(page, 'Confirm').dblclick();
  await expect(page.getByRole('heading', { name: 'Who helps?' })).toBeHidden();
  // The choice of Bilal made before the explanation was opened is still what gets sent.
  await expect(runs(page)).toHaveText([
    'v2:requests.addAgreements · selected: bilal · closeRequest: true',
  ]);

  await button(page, 'Make agreement').click();
  // Opened anew, the step has forgotten Bilal, so there is nothing to confirm.
  await expect(button(page, 'Confirm')).toBeDisabled();
  // Going back must land on the gallery page, not on what was open before it.
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Composed trees' })).toBeVisible();
});
