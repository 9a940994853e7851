import type { Page } from '@playwright/test';

import { demoId } from '../server/demo/ids';
import { expect, logIn, test } from './support';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).last();

test('an admin founds a unit, and a hint that was dismissed stays away', async ({ page }) => {
  await logIn(page);
  await page.getByRole('tab', { name: 'Your units' }).click();
  await expect(button(page, /^Harbour Volunteers/)).toBeVisible();
  await button(page, 'Create new unit').click();
  await page.getByPlaceholder('Unit name').fill('Garden Crew');
  await button(page, 'Create unit').click();
  await expect(shown(page, 'Unit created.')).toBeVisible();

  await expect(page.getByRole('heading', { name: 'Garden Crew' }).last()).toBeVisible();
  await expect(shown(page, 'Add unit photo')).toBeVisible();
  await button(page, 'Dismiss').click();
  await expect(page.getByText('Add unit photo')).toBeHidden();
  await page.reload();
  await expect(shown(page, 'Add membership terms')).toBeVisible();
  await expect(page.getByText('Add unit photo')).toBeHidden();
});

test('an admin notes something about a member', async ({ page }) => {
  await logIn(page);
  await page.goto(`/units/${demoId('T1')}/members`);
  await page.getByPlaceholder('Search').filter({ visible: true }).fill('foss');
  await button(page, /^Daniel Foss/).click();
  await page.getByRole('menuitem', { name: 'View profile' }).click();
  await button(page, 'Add note').click();
  await page.getByPlaceholder('Write your note here').fill('Has a driving licence');
  await button(page, 'Save').click();
  await expect(shown(page, 'Note created.')).toBeVisible();
  await expect(shown(page, 'Has a driving licence')).toBeVisible();
});
