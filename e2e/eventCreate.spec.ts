/*
 * Drives the event form in a browser from the choice of a group to the published event, then lets
 * a second person find and join it. It is one long sequence: each step builds on the form as the
 * previous step left it, and the validation messages are provoked on the way by pressing on too
 * early. The local `choose` deals with the drawers, while the imported helpers log in, press,
 * upload and publish.
 */
import type { Page } from '@playwright/test';

import { expect, logIn, open, press, test } from './support';
import { pickPhoto } from './support/pickPhoto';
import { publish } from './support/publish';

/** Chooses in the open drawer, and lets it go: it would take the next press. */
async function choose(page: Page, role: 'radio' | 'checkbox', name: string, confirm = false) {
  await page.getByRole(role, { name }).click();
  // Whether a pick needs confirming depends on the drawer, not on the role: the organizer radio is
  // confirmed, the one for join notifications is not.
  if (confirm) await press(page, 'Choose');
  await expect(page.getByRole('dialog')).toBeHidden();
}

test('a weekly event is written step by step, and a member joins it', async ({ page, browser }) => {
  test.slow();
  await logIn(page);
  await press(page, /^Create/);
  await press(page, 'New event');
  await press(page, /^Select group/);
  await choose(page, 'checkbox', 'Woodside Neighbours', true);
  await press(page, 'Next step');

  // The title is still empty, so this press must bring up the message and leave the form on the
  // same step.
  await press(page, 'Next step');
  await expect(page.getByText('Title is required')).toBeVisible();
  await pickPhoto(page, 'Upload event photo');
  await page.getByPlaceholder('Event title').fill('Autumn walk');
  await page.getByPlaceholder('Description text').fill('Around the lake');
  await press(page, 'Next step');

  await press(page, /^Recurring event/);
  await press(page, /^Repeat/);
  await choose(page, 'radio', 'Weekly');
  // By now the drawer with the frequencies has closed, so this press belongs to what lay beneath
  // it.
  await press(page, 'Choose');
  await expect(page.getByRole('button', { name: /^Recurring event.*Weekly/ })).toBeVisible();

  await publish(page, 'event');
  await expect(page.getByText('Location is required')).toBeVisible();
  await press(page, /^Location/);
  await page.getByPlaceholder('Search for location').fill('The old mill');
  await press(page, /The old mill/);
  await press(page, /^Event organizer/);
  await choose(page, 'radio', 'None', true);
  await press(page, /^Join notifications/);
  await choose(page, 'radio', 'Join notifications are enabled');

  // Without its picture nothing is published, and nothing of the form is lost.
  await page.route('**/image/upload', (route) => route.abort());
  await publish(page, 'event');
  await expect(page.getByText('Unable to upload image.')).toBeVisible();
  // With the route still in place the second attempt would fail as well. Nothing is filled in
  // again before it, which shows that the form kept its contents.
  await page.unroute('**/image/upload');
  await publish(page, 'event');
  await press(page, 'Go to event');
  await expect(page.getByRole('heading', { name: 'Autumn walk' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Photo', exact: true }).last()).toBeVisible();

  // A page made by the browser has a context of its own, so the second person's login does not
  // replace the first one's.
  const omar = await browser.newPage();
  await open(omar, '/events', 'Omar Ali');
  await omar.getByPlaceholder('Search').last().fill('Autumn walk');
  // Waiting for exactly one button lets the search finish, so that the press can't land on another
  // event.
  await expect(omar.getByRole('button', { name: 'Join event' })).toHaveCount(1);
  await press(omar, 'Join event');
  await expect(omar.getByText("You're going").last()).toBeVisible();
  await omar.close();

  await page.goto('/notifications');
  // The author hears of the newcomer because join notifications were switched on in the form.
  await expect(page.getByRole('button', { name: /Autumn walk, Omar Ali is going/ })).toBeVisible();
});
