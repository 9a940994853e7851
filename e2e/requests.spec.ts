/*
 * Follows requests for help between several people, from offer and agreement to closing or
 * deletion, and then the agenda with its calendar, filters and list styles. A second person acts
 * either in a page of their own or, where no screen is needed, through `actAs` on the socket. What
 * matters in those tests is that the first person's open page changes without being reloaded. The
 * agenda tests run on the demo data, whose counts and titles they expect.
 */
import { demoId } from '../server/demo/ids';
import { button, choose, expect, logIn, open, press, shown, test } from './support';
import { actAs } from './support/wire';

test('somebody offers help, they agree, and both see the same state', async ({ page, browser }) => {
  await logIn(page);
  const omar = await browser.newPage();
  await logIn(omar, 'Omar Ali');
  const sofa = `/requests/${demoId('R1')}`;

  await omar.goto(sofa);
  await button(omar, 'Offer help').click();
  await omar.getByPlaceholder('Write here').fill('I can come on Friday');
  await button(omar, 'Send').click();
  // Until it has been sent, the text stands in the field.
  await expect(omar.getByPlaceholder('Write here')).toHaveValue('');
  await expect(shown(omar, 'I can come on Friday')).toBeVisible();
  // Leaves the chat for the request, which must now know of the dialogue that the message began.
  await omar.goto(sofa);
  await expect(shown(omar, 'You are in dialogue with Anna')).toBeVisible();

  await page.goto(sofa);
  await expect(shown(page, '1 discussion active')).toBeVisible();
  await button(page, 'Make agreement').click();
  await page.getByRole('checkbox', { name: 'Omar Ali' }).click();
  await button(page, 'Confirm').click();
  await expect(shown(page, 'Agreement added.')).toBeVisible();
  await expect(shown(page, 'Complete! Agreed with 1 person')).toBeVisible();
  // Omar's page has stood untouched since before the agreement, so the new state must have been
  // pushed to it.
  await expect(shown(omar, 'You have an agreement with Anna')).toBeVisible();

  await button(page, 'Yes, close request').click();
  await expect(shown(page, 'Request closed.')).toBeVisible();
  for (const side of [page, omar])
    await expect(shown(side, 'This request is solved')).toBeVisible();
});

test('who is removed from the group can only delete what they asked for there', async ({
  page,
  stage,
}) => {
  await open(page, `/requests/${demoId('R12')}`, 'Omar Ali');
  await expect(button(page, 'Make agreement')).toBeVisible();
  // Anna removes him without a browser, while his page stays open and has to react.
  await actAs(stage.socketUrl, 'Anna Berg', (anna) =>
    anna.call('v2:groups.removeUser', {
      groupId: demoId('G1'),
      userId: demoId('Omar'),
      teamIds: [demoId('T1')],
      removeAsMember: true,
    }),
  );
  await expect(button(page, 'Make agreement')).toBeHidden();
  await press(page, 'Options');
  // An array in `toHaveText` allows exactly these entries in this order, so a leftover action
  // would fail.
  await expect(page.getByRole('menuitem')).toHaveText(['Recent changes', 'Delete']);
});

test('whoever has agreed hears of the end, wherever they are in the app', async ({
  page,
  browser,
}) => {
  await logIn(page);
  const omar = await browser.newPage();
  await logIn(omar, 'Omar Ali');
  await page.goto(`/requests/${demoId('R4')}`);
  await press(page, 'Options');
  await choose(page, 'Delete');
  await press(page, 'Delete request');

  // Omar is not on the request when it ends. The notice has to reach him elsewhere and lead to the
  // chat about it.
  await omar.goto('/notifications');
  await shown(omar, 'The request has been deleted').click();
  await expect(omar).toHaveURL(/messages/);
  await expect(shown(omar, 'Drive to the airport')).toBeVisible();
});

test('who chooses helpers is told that the places are taken, and that the request is gone', async ({
  page,
  stage,
}) => {
  const requestId = demoId('R1');
  await open(page, `/requests/${requestId}`);
  await press(page, 'Options');
  await choose(page, 'Make agreement');
  // Two helpers are ticked, more than the request has room for, so the choice is turned down with
  // a message.
  for (const index of [0, 1]) await page.getByRole('checkbox').nth(index).click();
  await press(page, 'Confirm');
  await expect(shown(page, 'All places are taken.')).toBeVisible();

  await actAs(stage.socketUrl, 'Kari Nordmann', (kari) =>
    kari.call('v2:requests.delete', { requestId }),
  );
  await expect(shown(page, 'This request is no longer available.')).toBeVisible();
  // Trying again could not bring back a deleted request, so the button must not be offered.
  await expect(button(page, 'Try again')).toHaveCount(0);
});

test('an answer shows on its card at once, also far down the agenda', async ({ page }) => {
  await open(page, '/requests', 'Ingrid Solberg');
  const offer = button(page, 'Offer help');
  await offer.scrollIntoViewIfNeeded();
  await offer.click();
  await page.getByPlaceholder('Write here').fill('I can come');
  await press(page, 'Send');
  await expect(page.getByPlaceholder('Write here')).toHaveValue('');
  await press(page, 'Back');
  // The card must be in view without scrolling: coming back has to keep the place in the agenda as
  // well as show the new state.
  await expect(button(page, 'Go to chat')).toBeInViewport();
});

test('a wheel on the calendar scrolls the hours below it', async ({ page }) => {
  await logIn(page, 'Omar Ali');
  await shown(page, 'My time').click();
  const top = async () => (await shown(page, 'Put up a fence').boundingBox())?.y ?? 0;
  // Wheel events go to whatever lies under the pointer, so it is first put on the calendar and not
  // on the hours.
  await shown(page, 'Total').hover();
  const before = await top();
  await page.mouse.wheel(0, 200);
  // Of the 200 pixels turned, more than 100 must arrive: an entry at 500 has to end above 400.
  await expect.poll(top).toBeLessThan(before - 100);
});

test('the agenda leads through days, weeks and months', async ({ page }) => {
  await open(page, '/requests', 'Omar Ali');
  // By the demo's rule nothing starts three days before today or after it.
  const name = await page.evaluate(() => {
    const day = new Date();
    // Monday to Thursday go three days ahead, the other days three back: Wednesday gives Saturday,
    // and Sunday gives the Thursday before. The day thus stays within the same week, counted from
    // Monday, where the agenda can offer it.
    day.setDate(day.getDate() + (day.getDay() >= 1 && day.getDay() <= 4 ? 3 : -3));
    return day.toLocaleDateString('en', { month: 'long', day: 'numeric', year: 'numeric' });
  });
  await page.getByRole('button', { name: new RegExp(name) }).click();
  await expect(shown(page, `No requests for ${name}`)).toBeVisible();
  await button(page, 'Show week').click();
  await expect(shown(page, `No requests for ${name}`)).toHaveCount(0);

  // Two weeks ahead, the button for jumping back appears; it goes away again once this week is
  // shown.
  await button(page, 'Next').click();
  await button(page, 'Next').click();
  await button(page, 'Jump to today’s week').click();
  await expect(button(page, 'Jump to today’s week')).toHaveCount(0);

  await page.locator('[aria-haspopup=dialog]').click();
  const month = page.getByRole('dialog', { name: 'Calendar' });
  await month.getByRole('button', { name: new RegExp(name) }).click();
  await expect(shown(page, `No requests for ${name}`)).toBeVisible();
});

test('the number at “Flexible” is that of the filter above it, and of the list behind', async ({
  page,
}) => {
  await open(page, '/requests');
  await expect(button(page, /^Flexible.*4$/)).toBeVisible();
  await press(page, /^Flexible/);
  await expect(shown(page, 'Move a sofa')).toBeVisible();
  await press(page, 'Filters');
  await choose(page, 'Solved');
  await expect(shown(page, 'Painted the clubhouse')).toBeVisible();
  await expect(shown(page, 'Move a sofa')).toHaveCount(0);
  await page.goBack();
  // A filter chosen inside the list must not follow the way back: the number is still 4 and the
  // unsolved request is listed again.
  await press(page, /^Flexible.*4$/);
  await expect(shown(page, 'Move a sofa')).toBeVisible();
  await page.goBack();
  await press(page, 'Filters');
  await choose(page, 'Solved');
  // Chosen on the agenda itself, the filter does count: the number drops to 1 and the list behind
  // it holds only what is solved.
  await press(page, /^Flexible.*1$/);
  await expect(shown(page, 'Painted the clubhouse')).toBeVisible();
  await expect(shown(page, 'Move a sofa')).toHaveCount(0);
});

test('a filter goes with its chip, and the compact style stays', async ({ page }) => {
  await open(page, '/requests');
  await button(page, 'Filters').click();
  await page.getByRole('menuitem', { name: 'Solved' }).click();
  await expect(shown(page, 'Clear the party room')).toBeVisible();
  await expect(shown(page, 'Put up a fence')).toHaveCount(0);
  // The chip of an active filter is itself a button, and pressing it removes the filter.
  await button(page, 'Solved').click();
  await expect(button(page, 'Solved')).toHaveCount(0);

  await button(page, 'List item style').click();
  await page.getByRole('menuitem', { name: 'Compact' }).click();
  await expect(shown(page, 'See details')).toHaveCount(0);
  await page.reload();
  // Waits for the list to be drawn after the reload, since an empty page would have no “See
  // details” either.
  await expect(shown(page, 'Clear the party room')).toBeVisible();
  await expect(shown(page, 'See details')).toHaveCount(0);
});
