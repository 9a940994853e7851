import type { Page } from '@playwright/test';

// What lies under the screen in front may have the same name: the last one that shows is meant.

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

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
