import type { Page } from '@playwright/test';

import { demoId } from '../server/demo/ids';
import { expect, logIn, test } from './support';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });
const press = (page: Page, name: string | RegExp) => button(page, name).last().click();
const pick = (page: Page, name: string | RegExp) => page.getByRole('radio', { name }).click();

async function publish(page: Page) {
  await expect(page.locator('[aria-modal]')).toHaveCount(0);
  await page.mouse.move(190, 300);
  await page.mouse.wheel(0, 3000);
  await button(page, 'Publish').click({ scroll: 'none' });
}

test('Anna asks for help in her own name', async ({ page }) => {
  await logIn(page);
  await press(page, 'Create');
  await page.getByText('New request').click();
  await press(page, /Select group/);
  await pick(page, 'Woodside Neighbours');
  await press(page, 'Choose');
  await press(page, 'Next step');
  await press(page, /Select publisher/);
  await pick(page, /Harbour Volunteers/);
  await press(page, 'Choose');
  await press(page, 'Next step');
  await publish(page);
  await expect(page.getByText('Description is required')).toBeVisible();
  await page.getByPlaceholder('What do you need help with?').fill('My boat needs a new coat.');
  await publish(page);
  await expect(page.getByText('You successfully published a request')).toBeVisible();
  await press(page, 'Done');
  await expect(page.getByText('My boat needs a new coat.').last()).toBeVisible();
});

test('Omar submits his hours, and the week grows', async ({ page }) => {
  await logIn(page, 'Omar Ali');
  await press(page, /^My time,? ?3$/);
  await expect(page.getByText('Missing hours')).toBeVisible();
  await press(page, 'All entries');
  await page.getByRole('menuitem', { name: /Awaiting submission/ }).click();
  await button(page, 'Submit hours').first().click();
  await expect(page.getByText('1h and 30m')).toBeVisible();
  await press(page, 'Update');
  await expect(button(page, 'Submit hours')).toHaveCount(2);
  await press(page, 'Awaiting submission');
  await page.getByRole('menuitem', { name: /All entries/ }).click();
  await expect(page.getByText('2.5h').first()).toBeVisible();
});

test('Anna renames a series from one date on', async ({ page }) => {
  await logIn(page);
  await page.goto(`/requests/${demoId('R21')}/edit`);
  await page.getByPlaceholder('Request title').fill('Tea for the seniors');
  await press(page, 'Update');
  await pick(page, 'Update this and all upcoming requests');
  await press(page, 'Update');
  await expect(page.getByText('Changes saved.')).toBeVisible();
  await page.goto(`/requests/${demoId('R23')}`);
  await expect(page.getByText('Tea for the seniors').last()).toBeVisible();
});

test('Anna activates an expired request, and copies it', async ({ page }) => {
  await logIn(page);
  await page.goto(`/requests/${demoId('R7')}`);
  await press(page, /^Activate/);
  await press(page, 'Activate request');
  await expect(page.getByText('Request reposted.')).toBeVisible();
  await press(page, 'Options');
  await page.getByRole('menuitem', { name: 'Save as new' }).click();
  await page.getByPlaceholder('Request title').fill('Return more books');
  await press(page, 'Publish');
  await press(page, 'Done');
  await expect(page.getByText('Return more books').last()).toBeVisible();
});

test('Anna gathers the helpers of a request in a chat', async ({ page }) => {
  await logIn(page);
  await page.goto(`/requests/${demoId('R2')}`);
  await press(page, 'Options');
  await page.getByRole('menuitem', { name: 'Group chat' }).click();
  await page.getByRole('checkbox', { name: /Omar/ }).click();
  await press(page, 'Create chat');
  await expect(page.getByPlaceholder('Write here')).toBeVisible();
});
