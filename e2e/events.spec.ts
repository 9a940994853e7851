import { demoId } from '../server/demo/ids';
import { expect, logIn, test } from './support';

test('an event is found, joined, seen by others and left again', async ({
  page,
  browser,
  baseURL,
}) => {
  await logIn(page, 'Anna Berg');
  await page.goto('/events');
  await expect(page.getByRole('heading', { name: 'This week' })).toBeVisible();

  await page.getByPlaceholder('Search').fill('xyzzy');
  await expect(page.getByText(/there are no results for "xyzzy"/)).toBeVisible();
  await page.getByPlaceholder('Search').fill('garden');
  await page.getByRole('button', { name: /Open garden/ }).click();
  await expect(page.getByRole('heading', { name: 'Open garden' })).toBeVisible();

  await page.getByRole('button', { name: 'Join event' }).click();
  const going = page.getByRole('button', { name: "You're going" });
  await expect(going).toBeVisible();
  await expect(page.getByText('1 going').last()).toBeVisible();

  const other = await (await browser.newContext({ baseURL })).newPage();
  await logIn(other, 'Omar Ali');
  await other.goto(new URL(page.url()).pathname);
  await expect(other.getByText('1 going').last()).toBeVisible();
  await other.close();

  await going.click();
  await page.getByRole('radio', { name: "Can't go" }).click();
  await expect(page.getByRole('button', { name: 'Join event' })).toBeVisible();
});

test('the list is narrowed by a filter, and keeps its style', async ({ page }) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  await logIn(page, 'Anna Berg');
  await page.goto('/events');
  await press('Filter');
  await page.getByRole('checkbox', { name: 'Fully booked' }).click();
  await press('Apply 1 filter');
  await expect(page.getByRole('heading', { name: /week/i })).toHaveCount(1);
  await expect(page.getByRole('button', { name: /First aid course/ })).toBeVisible();

  await press('List item style');
  await page.getByRole('menuitem', { name: 'Compact' }).click();
  await page.reload();
  await expect(page.getByRole('button', { name: /Open workshop/ })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Join event' })).toHaveCount(0);
});

test('the map leads from a bubble to an event behind it', async ({ page }) => {
  await logIn(page, 'Anna Berg');
  await page.goto('/events');
  await page.getByRole('button', { name: 'Show on map' }).click();
  await page
    .getByRole('button', { name: /available events$/ })
    .first()
    .click();
  await expect(page.getByRole('heading', { name: /available events$/ })).toBeVisible();
  await page
    .getByRole('button', { name: /Open workshop/ })
    .last()
    .click();
  await expect(page.getByRole('heading', { name: 'Open workshop' })).toBeVisible();
});

test('a full event takes nobody, and a shared one leads a visitor to an account', async ({
  page,
}) => {
  await page.goto(`/events/${demoId('E20')}`);
  await expect(page.getByRole('heading', { name: 'Town walk' })).toBeVisible();
  await page.getByRole('button', { name: 'Join event' }).click();
  await page.getByRole('button', { name: 'Go to onboarding' }).click();
  await expect(page).toHaveURL(/\/$/);

  await logIn(page, 'Anna Berg');
  await page.goto(`/events/${demoId('E9')}`);
  await page.getByRole('button', { name: 'Join event' }).click();
  await expect(
    page.getByText("Oops, you can not join this event because it's fully booked."),
  ).toBeVisible();
});

test('somebody from outside joins the group first, then the event', async ({ page }) => {
  const press = (name: string | RegExp) => page.getByRole('button', { name }).last().click();
  await logIn(page, 'Lise Dahl');
  await page.goto(`/events/${demoId('E30')}`);
  await press('Join event');
  await press(/^Greenhouse Choir/);
  await press('Join group');
  await expect(page.getByText('Great, you’re now a group member')).toBeVisible();
  await press('Join event');
  await expect(page.getByRole('button', { name: "You're going" })).toBeVisible();
});
