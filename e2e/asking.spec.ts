/*
 * Plays the life of a request for help in the browser: it is published, refused, repeated,
 * activated again, shared, and followed by the hours that helpers report. Each test takes on a
 * person of the demo data and finds its way by the texts on the screen, so a changed wording or a
 * changed demo record can break it. Records are addressed through `demoId`, and where a second
 * person matters, that person gets a page or a connection of their own.
 */
import type { Page } from '@playwright/test';

import { demoId } from '../server/demo/ids';
import {
  button,
  choose,
  drawerGone,
  expect,
  field,
  logIn,
  open,
  pick,
  pickInDrawer,
  press,
  shown,
  test,
} from './support';
import { publish } from './support/publish';
import { actAs } from './support/wire';

/** In the next month, where every day can be chosen. */
async function pickDay(page: Page, emptyRow: string, day: string) {
  // The row is found by what it says while empty, so this works only as long as no date is set in
  // it.
  await page.getByText(emptyRow).last().click();
  const calendar = page.getByRole('dialog');
  await calendar.getByRole('button', { name: 'Next month' }).click();
  // Without `exact`, a day such as 5 would match 15 and 25 too.
  await calendar.getByText(day, { exact: true }).click();
  await press(page, 'Select');
  // A drawer that is still closing could get in the way of the next step.
  await drawerGone(page);
}

test('Anna asks for help in her own name, and Omar sees it', async ({ page, browser }) => {
  // Triples the time limit, as two people load the app here.
  test.slow();
  await logIn(page);
  await press(page, 'Create');
  await page.getByText('New request').click();
  await pickInDrawer(page, /Select group/, 'Woodside Neighbours');
  await press(page, 'Next step');
  await pickInDrawer(page, /Select publisher/, /Harbour Volunteers/);
  await press(page, 'Next step');
  // The first try goes out without a description and has to be refused. The same form is then
  // completed and published.
  await publish(page, 'request');
  await expect(page.getByText('Description is required')).toBeVisible();
  await page.getByPlaceholder('What do you need help with?').fill('My boat needs a new coat.');
  await publish(page, 'request');
  await expect(page.getByText('You successfully published a request')).toBeVisible();
  await press(page, 'Done');
  await expect(page.getByText('My boat needs a new coat.').last()).toBeVisible();

  // A page from `browser.newPage` has a context of its own, so Omar's login does not replace
  // Anna's.
  const omar = await browser.newPage();
  await open(omar, `/groups/${demoId('G1')}`, 'Omar Ali');
  await expect(omar.getByText('My boat needs a new coat.').last()).toBeVisible();
  await omar.close();
});

test('a request can’t be published after its start, and is given up only on purpose', async ({
  page,
}) => {
  test.slow();
  // The address already names the group, so the form begins with the publisher.
  await open(page, `/requests/new/groups/${demoId('G1')}`);
  await pickInDrawer(page, /Select publisher/, /Harbour Volunteers/);
  await press(page, 'Next step');
  await page.getByPlaceholder('What do you need help with?').fill('Too late');
  // Both days lie in the same month: a start on the 14th and publishing on the 15th is one day too
  // late.
  await pickDay(page, 'No start date', '14');
  await pickDay(page, 'Publish this request immediately', '15');
  await publish(page, 'request');
  await expect(page.getByText('Publish date cannot be after start date')).toBeVisible();
  await press(page, 'Cancel');
  await press(page, 'Keep editing');
  // The message is still there, so the form was kept as it stood and not opened anew.
  await expect(page.getByText('Publish date cannot be after start date')).toBeVisible();
  await press(page, 'Cancel');
  await press(page, 'Discard');
  await expect(page.getByPlaceholder('What do you need help with?')).toBeHidden();
});

test('Omar submits his hours, and the week grows', async ({ page }) => {
  await logIn(page, 'Omar Ali');
  // The name has to end in the count 3, with or without a comma and a space before it.
  await press(page, /^My time,? ?3$/);
  await expect(page.getByText('Missing hours')).toBeVisible();
  await press(page, 'All entries');
  await page.getByRole('menuitem', { name: /Awaiting submission/ }).click();
  // A locator searches anew at each use, so the same one serves for the click and for the count
  // after the update.
  const submits = page.getByRole('button', { name: 'Submit hours', exact: true });
  await submits.nth(1).click();
  await expect(page.getByText('1h and 30m')).toBeVisible();
  await press(page, 'Update');
  await expect(submits).toHaveCount(2);
  await press(page, 'Awaiting submission');
  await page.getByRole('menuitem', { name: /All entries/ }).click();
  await expect(page.getByText('2.5h').first()).toBeVisible();
});

test('work whose request is deleted still leads to its hours', async ({ page, stage }) => {
  const fence = { requestId: demoId('R3') };
  // The request is deleted over the wire before Omar logs in, so his app never loads it as an
  // existing one.
  await actAs(stage.socketUrl, 'Anna Berg', (anna) => anna.call('v2:requests.delete', fence));
  await logIn(page, 'Omar Ali');
  await press(page, /^My time,? ?3$/);
  await shown(page, 'Put up a fence').click();
  await press(page, /^Report time/);
  await press(page, 'Choose');
  await drawerGone(page);
  await press(page, 'Update');
  await expect(page.getByRole('button', { name: 'Submit hours', exact: true })).toHaveCount(1);
});

test('who asked for help registers the helper’s hours, but writes no note', async ({ page }) => {
  await open(page, `/requests/${demoId('R13')}`, 'Omar Ali');
  await page.getByRole('tab', { name: 'Responders' }).click();
  await press(page, 'Options');
  await choose(page, 'Register time');
  // Wait for the form first: `toBeHidden` also passes when there is no such field yet.
  await expect(page.getByText('Report time')).toBeVisible();
  await expect(field(page, 'Note')).toBeHidden();

  // The counterpart, a request where the note is offered. It also shows that the label finds the
  // field, so the check above means something.
  await page.goto(`/requests/${demoId('R3')}`);
  await press(page, 'Register time');
  await expect(field(page, 'Note')).toBeVisible();
});

test('help into the night ends on the next day', async ({ page }) => {
  await open(page, `/requests/${demoId('R1')}/edit`);
  await pickDay(page, 'No start date', '14');
  // Both time drawers have a slider of this name. The locator finds whichever is open, so the
  // first drawer must be gone before the second is used.
  const hours = page.getByRole('slider', { name: 'Hours' });
  await press(page, /^From/);
  await hours.press('End');
  await press(page, 'Choose');
  await drawerGone(page);
  await press(page, 'No end time');
  // Home picks the lowest hour, which is earlier on the clock than the start. The end therefore
  // moves from the 14th to the 15th.
  await hours.press('Home');
  await press(page, 'Choose');
  await drawerGone(page);
  await expect(button(page, /^To \w+ 15 12:00/)).toBeVisible();
  await press(page, 'Update');
  await expect(shown(page, 'Changes saved.')).toBeVisible();
  // The page is loaded again to read what was stored, and only after the notice, as leaving
  // earlier could cut the saving short.
  await page.goto(`/requests/${demoId('R1')}`);
  await expect(shown(page, /14th \w+, 11:00.*15th \w+, 12:00/)).toBeVisible();
});

test('Anna renames a series from one date on, and ends it', async ({ page }) => {
  test.slow();
  await open(page, `/requests/${demoId('R21')}/edit`);
  await page.getByPlaceholder('Request title').fill('Tea for the seniors');
  await press(page, 'Update');
  // The change is saved only after choosing how far it reaches; the second press of the button
  // confirms that choice.
  await pick(page, 'Update this and all upcoming requests');
  await press(page, 'Update');
  await expect(page.getByText('Changes saved.')).toBeVisible();

  await page.goto(`/requests/${demoId('R21')}`);
  await press(page, 'Options');
  await page.getByRole('menuitem', { name: 'Next occurrence' }).click();
  // The new title has to stand on the next request of the series too, not just on the one that was
  // edited.
  await expect(page).toHaveURL(new RegExp(demoId('R22')));
  await expect(page.getByRole('heading', { name: 'Tea for the seniors' })).toBeVisible();

  await press(page, 'Options');
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await press(page, 'Stop repeating');
  // The first press asks for confirmation, and the second gives it.
  await press(page, 'Stop repeating');
  await expect(page.getByText('Repeating requests stopped.')).toBeVisible();
  await press(page, 'Options');
  // Seeing Edit proves that the menu is open. In a closed menu the next occurrence would be hidden
  // as well.
  await expect(page.getByRole('menuitem', { name: 'Edit' })).toBeVisible();
  await expect(page.getByRole('menuitem', { name: 'Next occurrence' })).toBeHidden();
});

test('Anna activates an expired request, and copies it', async ({ page }) => {
  await open(page, `/requests/${demoId('R7')}`);
  await press(page, /^Activate/);
  // Choosing a day brings a time with it, 6:00 AM. Clearing takes the date away again, so the
  // request is activated without one.
  await pickDay(page, 'Publish this request immediately', '14');
  await expect(button(page, '6:00 AM')).toBeVisible();
  await press(page, 'Clear');
  await press(page, 'Activate request');
  await expect(page.getByText('Request reposted.')).toBeVisible();
  await press(page, 'Options');
  await page.getByRole('menuitem', { name: 'Save as new' }).click();
  // A title of its own tells the copy from the request it was made from.
  await page.getByPlaceholder('Request title').fill('Return more books');
  await press(page, 'Publish');
  await press(page, 'Done');
  await expect(page.getByText('Return more books').last()).toBeVisible();
});

test('Anna gathers the helpers of a request in a chat', async ({ page }) => {
  await open(page, `/requests/${demoId('R2')}`);
  await press(page, 'Options');
  await page.getByRole('menuitem', { name: 'Group chat' }).click();
  await page.getByRole('checkbox', { name: /Omar/ }).click();
  await press(page, 'Create chat');
  await expect(page.getByPlaceholder('Write here')).toBeVisible();
});

test('Kari tips two members about a request, and thinks again about one', async ({ page }) => {
  await open(page, `/requests/${demoId('R14')}`, 'Kari Nordmann');
  await press(page, 'Options');
  await page.getByRole('menuitem', { name: 'Tip someone' }).click();
  await page.getByRole('checkbox', { name: 'Ada Aas' }).click();
  await page.getByRole('checkbox', { name: 'Anna Berg' }).click();
  await press(page, 'Next');
  // The button is named after those chosen, by first name. It opens the list in which one of them
  // can be taken out again.
  await press(page, 'Ada and Anna');
  await press(page, 'Remove Ada Aas');
  await press(page, 'Close');
  await page.getByPlaceholder('Write a share message').fill('Is this for you?');
  await press(page, 'Send');
  await expect(page.getByText('Tip sent!')).toBeVisible();
  await press(page, 'OK, close');
  // The tip arrives as a message, so the conversation with Anna has to be listed here.
  await page.goto('/messages');
  await expect(page.getByText('Anna Berg').first()).toBeVisible();
});
