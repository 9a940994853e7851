import { expect, type Page } from '@playwright/test';

// What lies under the screen in front may have the same name: the last one that shows is meant.

/** What is pressed: a button, or a card, which is a link with a label of its own. */
export const button = (page: Page, name: string | RegExp) =>
  page
    .getByRole('button', { name, exact: true })
    .or(page.getByRole('link', { name, exact: true }).and(page.locator('[aria-label]')))
    .filter({ visible: true })
    .last();

export const press = (page: Page, name: string | RegExp) => button(page, name).click();

export const field = (page: Page, name: string | RegExp) =>
  page.getByRole('textbox', { name }).filter({ visible: true }).last();

export const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).last();

export const tab = (page: Page, name: string | RegExp) =>
  page.getByRole('tab', { name }).filter({ visible: true });

export const heading = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true });

/** Takes an entry of the menu that is open. */
export const choose = (page: Page, name: string) => page.getByRole('menuitem', { name }).click();

export const pick = (page: Page, name: string | RegExp) =>
  page.getByRole('radio', { name }).filter({ visible: true }).last().click();

/** A drawer that is still leaving would take the next press. */
export const drawerGone = (page: Page) => expect(page.getByRole('dialog')).toBeHidden();

/** Takes one of the choices that a form's row opens. */
export async function pickInDrawer(page: Page, row: RegExp, name: string | RegExp) {
  await press(page, row);
  await pick(page, name);
  await press(page, 'Choose');
  await drawerGone(page);
}
