/*
 * Follows a search from the prompt to its results, through cancelling, a lost server and a fresh
 * start. Requests can be held back in the browser, so that the state in between lasts long enough
 * to be checked. The tests rely on the prompt field: it is emptied by a search that succeeds and
 * keeps its words after one that doesn't, so a retry needs no typing.
 */
import type { Page } from '@playwright/test';

import { button, expect, heading, logIn, test } from './support';

const SEARCH = '**/v2:users.recommend';

const field = (page: Page) => page.getByRole('searchbox');
const trigger = (page: Page) => button(page, 'Search for activities, groups...');
const yogaCard = (page: Page) => button(page, /^Morning Yoga/);

async function openSearch(page: Page) {
  await logIn(page, 'Ingrid Solberg');
  await trigger(page).click();
  await expect(button(page, /^Try yoga/)).toBeVisible();
}

async function search(page: Page, prompt: string) {
  await field(page).fill(prompt);
  await button(page, 'Search').click();
}

/** Keeps the searches from the server until the returned function is called. */
async function holdSearches(page: Page) {
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  // All held requests wait for the same promise, so one call lets them go. The route stays in
  // place, and later searches pass at once.
  await page.route(SEARCH, (route) => released.then(() => route.continue()));
  return release;
}

test('a word finds its group, and nonsense finds nothing', async ({ page }) => {
  await openSearch(page);
  await expect(button(page, 'Search')).toBeHidden();

  // The hold must be in place before the search is sent, or the answer could replace the status
  // before it is seen.
  const release = await holdSearches(page);
  await search(page, 'yoga');
  await expect(page.getByRole('status').filter({ hasText: 'Looking up' })).toContainText('yoga');
  release();
  await expect(page.getByRole('status').filter({ hasText: 'Results for' })).toContainText('yoga');
  await expect(heading(page, 'Groups')).toBeVisible();
  await expect(yogaCard(page)).toBeVisible();
  await expect(field(page)).toHaveValue('');

  await search(page, 'xyzzy');
  await expect(page.getByText('No matches found for "xyzzy"')).toBeVisible();
  await expect(yogaCard(page)).toBeHidden();

  await button(page, /^Watch a film/).click();
  await expect(heading(page, 'Events')).toBeVisible();
  await button(page, 'Clear search').click();
  await expect(field(page)).toBeFocused();
  await expect(page.getByText('Results for')).toBeHidden();

  // "would" and "like" stand in another request's description: the title counts for more.
  await search(page, 'I would like to carry a piano');
  // A list of texts asks for exactly as many links, in this order, so the ranking is checked along
  // with the matches.
  await expect(
    page.getByRole('link', { name: /Carry the piano|Translate a letter/ }),
  ).toContainText(['Carry the piano', 'Translate a letter']);

  await button(page, 'Back').click();
  await trigger(page).click();
  await expect(button(page, /^Try yoga/)).toBeVisible();
  await expect(page.getByText('Results for')).toBeHidden();
});

test('a cancelled or failed search keeps its words for another try', async ({ page, stage }) => {
  await openSearch(page);
  const release = await holdSearches(page);
  await search(page, 'yoga');
  await button(page, 'Cancel request').click();
  await expect(page.getByText('Looking up')).toBeHidden();
  await expect(field(page)).toHaveValue('yoga');
  // Let go after the cancel, so that the search was certainly still waiting when the button was
  // pressed.
  release();

  await stage.stopServer();
  await button(page, 'Search').click();
  await expect(heading(page, 'Ouch, unable to fetch data')).toBeVisible();

  await stage.restartServer();
  await button(page, 'Search').click();
  await expect(yogaCard(page)).toBeVisible();
  await expect(heading(page, 'Ouch, unable to fetch data')).toBeHidden();
});

test('only people with the beta features are offered the search', async ({ page }) => {
  await logIn(page, 'Anna Berg');
  // Shows that the start screen has come. Before that, the trigger would be hidden for everybody
  // and the next check would prove nothing.
  await expect(button(page, /^Posts, /)).toBeVisible();
  await expect(trigger(page)).toBeHidden();
});
