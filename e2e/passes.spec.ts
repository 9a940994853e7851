/*
 * Drives event passes in a browser, from joining with a guest to checking in at the door. The
 * tests work on demo events found by id, and their expected counts rest on the demo data those
 * events start with. The page acts through its buttons, while actAs sends calls over the socket as
 * somebody else, so the event changes while the page has a form or selection open. The door test
 * instead carries screenshots of passes from a second login to the camera, and the last two tests
 * stop the server before they ask for the code.
 */
import type { Page } from '@playwright/test';

import { demoId } from '../server/demo/ids';
import { button, expect, logIn, open, test } from './support';
import { holdBeforeCamera, withCamera } from './support/camera';
import { refusals } from './support/refusals';
import { actAs } from './support/wire';

test.use({ launchOptions: withCamera() });

test('somebody joins with a friend, and changes their passes later', async ({ page, stage }) => {
  const eventId = demoId('E8');
  // Frees a second place. With it, Omar's later join leaves one, too few for a person and a guest,
  // and his leaving makes it two again.
  await actAs(stage.socketUrl, 'Anna Berg', (anna) =>
    anna.call('v2:events.removeUsers', { eventId, users: [demoId('P21')] }),
  );
  const refused = await refusals(page, stage.socketUrl);
  await open(page, `/events/${eventId}`);
  await button(page, 'Join event').click();
  await expect(page.getByRole('heading', { name: 'Confirm joining the event' })).toBeVisible();
  await button(page, 'Add another').click();
  refused.add('v2:events.single');
  await button(page, 'Join event').click();
  await expect(page.getByText(/One or more attendees have an empty name/)).toBeVisible();
  refused.clear();
  const guest = page.getByPlaceholder('Attendee name');
  await guest.fill('Ola');
  // Omar holds his place only inside this callback: the press in the middle must fail, and the one
  // after it must succeed with the guest's name still filled in.
  await actAs(stage.socketUrl, 'Omar Ali', async (omar) => {
    await omar.call('v2:events.join', { eventId });
    await button(page, 'Join event').click();
    await expect(page.getByText(/^Oops, only 1 spot is available/)).toBeVisible();
    await omar.call('v2:events.leave', { eventId });
  });
  await button(page, 'Join event').click();

  await button(page, 'You and another joined').click();
  await expect(page.getByRole('heading', { name: 'Manage your passes' })).toBeVisible();
  // Typed but not saved. Opening and closing the QR code must not throw the new name away.
  await guest.fill('Ola Nordmann');
  await button(page, 'Show my pass QR code').click();
  await expect(page.getByRole('heading', { name: 'Pass #1' })).toBeVisible();
  await button(page, 'Close').click();
  await expect(guest).toHaveValue('Ola Nordmann');
  // The first Update has to fail while this call is listed. After clear() the same button is
  // pressed again without retyping, so the form must survive the error.
  refused.add('v2:events.updateTicket');
  await button(page, 'Update').click();
  await expect(page.getByText('Some errors occurred.')).toBeVisible();
  refused.clear();
  await button(page, 'Update').click();
  await button(page, 'Remove Ola Nordmann').click();
  // Looked up inside the dialog, because the page behind it has Remove buttons of its own.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Remove' }).click();
  await expect(guest).toHaveCount(0);
  await page.goBack();
  await expect(button(page, "You're going")).toBeVisible();
});

test('a guest whom an organiser has removed goes, and a row that nobody needs', async ({
  page,
  stage,
}) => {
  const eventId = demoId('E6');
  await open(page, `/events/${eventId}`);
  await button(page, 'You and another joined').click();
  const guests = page.getByPlaceholder('Attendee name');
  await expect(guests).toHaveValue('Ola');
  // This extra row is never saved, so removing it asks for no confirmation.
  await button(page, 'Add another').click();
  await expect(guests).toHaveCount(2);
  await expect(page.getByText('more spots available')).toBeVisible();
  await button(page, 'Remove').click();
  await expect(guests).toHaveCount(1);

  await actAs(stage.socketUrl, 'Anna Berg', async (anna) => {
    const { items } = await anna.call('v2:events.listParticipants', { eventId });
    // Filters and maps in one go: flatMap keeps the id of each Ola and drops the empty arrays.
    const ola = items.flatMap(({ _id, firstname }) => (firstname === 'Ola' ? _id : []));
    return anna.call('v2:events.removeUsers', { eventId, users: ola });
  });
  // The row is still on screen although its pass is gone from the server. Only Update brings that
  // to light, and the row then disappears.
  await guests.fill('Ola Nordmann');
  await button(page, 'Update').click();
  await expect(page.getByText('This pass has been removed.')).toBeVisible();
  await expect(guests).toHaveCount(0);
});

/** The code of somebody's pass, as it stands on their screen. */
async function photographPass(page: Page, event: string) {
  // Needs a page that is already logged in as somebody who goes to the event alone, since the
  // button is found by that label.
  await page.goto(`/events/${demoId(event)}`);
  await button(page, "You're going").click();
  await page.getByRole('menuitem', { name: 'Show my pass QR code' }).click();
  return page.getByRole('img', { name: 'QR code' }).screenshot();
}

test('an organiser reads passes at the door', async ({ page, browser }) => {
  test.slow();
  // A page made from the browser has its own context, so Omar's login does not touch the
  // organiser's session.
  const omar = await browser.newPage();
  await logIn(omar, 'Omar Ali');
  // A real pass, but for another event, so the refusal below concerns the event and not an
  // unreadable picture.
  const wrong = await photographPass(omar, 'E33');
  const right = await photographPass(omar, 'E32');
  await omar.close();

  await open(page, `/events/${demoId('E32')}`);
  await expect(page.getByRole('heading', { name: 'Plant swap' })).toBeVisible();
  await page.locator('[aria-haspopup=menu]:visible').last().click();
  await page.getByRole('menuitem', { name: 'Scan QR code passes' }).click();

  await holdBeforeCamera(wrong);
  const refusal = page.getByRole('alert').getByText('Not a valid QR code for this event');
  await expect(refusal).toBeVisible();
  // The scanner is not reopened: it must go on reading after a refusal.
  await holdBeforeCamera(right);
  await expect(page.getByText('Pass issued for')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Omar Ali' })).toBeVisible();
  await button(page, 'Checkin').click();
  await expect(page.getByText('Checked in', { exact: true })).toBeVisible();

  // No new picture is held up, so the same pass is read a second time and must now count as used.
  await button(page, 'Scan another').click();
  await expect(page.getByText('This pass has been used already.')).toBeVisible();
  await expect(page.getByText(/^Checked in \d/)).toBeVisible();
  await expect(button(page, 'Checkin')).toHaveCount(0);
});

test('an organiser fills the list of those who go', async ({ page }) => {
  await open(page, `/events/${demoId('E32')}`);
  await page.getByText('4 going').last().click();
  const list = page.getByRole('heading', { name: 'People going' });
  await expect(list).toBeVisible();
  await button(page, 'Add attendee').click();
  await page.getByPlaceholder('Name Surname').fill(' Per Olav Hansen');
  await button(page, 'Add to event').click();
  // Matches only the start of the label, so the same locator still finds the guest once "Checked
  // in" has been added to it.
  const guest = button(page, /^Per Olav Hansen/);
  await guest.click();
  await page.getByRole('menuitem', { name: 'Check in' }).click();
  await expect(button(page, /^Per Olav Hansen.*Checked in/)).toBeVisible();
  await guest.click();
  await page.getByRole('menuitem', { name: 'Remove from event' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Remove' }).click();
  await expect(guest).toHaveCount(0);
  await page.goBack();
  // The list must be gone first, because the Add attendee button pressed next is the one that
  // opens a menu.
  await expect(list).toHaveCount(0);

  await button(page, 'Add attendee').click();
  await page.getByRole('menuitem', { name: 'Add from unit' }).click();
  await button(page, 'Harbour Volunteers').click();
  for (const name of ['Ada Aas', 'Ada Dalen']) await page.getByRole('checkbox', { name }).click();
  await button(page, 'Add').click();
  // Four at the start, the guest added and removed again, then two from the unit: 4 + 1 - 1 + 2 =
  // 6.
  await expect(page.getByText('6 going').last()).toBeVisible();
});

test('the last place goes to whoever takes it first', async ({ page, stage }) => {
  const eventId = demoId('E8');
  await open(page, `/events/${eventId}`);
  await button(page, 'Add attendee').click();
  await page.getByRole('menuitem', { name: 'Add from unit' }).click();
  await button(page, 'Harbour Volunteers').click();
  await page.getByRole('checkbox', { name: 'Ada Aas' }).click();
  await expect(page.getByText('No more available spots left')).toBeVisible();

  // Omar takes the last place while Ada is selected but not yet added, which leaves 1 selected of
  // 0 available.
  await actAs(stage.socketUrl, 'Omar Ali', (omar) => omar.call('v2:events.join', { eventId }));
  await button(page, 'Add').click();
  const alert = page.getByRole('alertdialog', { name: 'Something has changed' });
  await alert.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText('You have selected 1 of 0 available')).toBeVisible();
  await expect(button(page, 'Add')).toBeDisabled();

  await actAs(stage.socketUrl, 'Omar Ali', (omar) => omar.call('v2:events.leave', { eventId }));
  await page.goBack();
  await button(page, 'Harbour Volunteers').click();
  await page.getByRole('checkbox', { name: 'Ada Aas' }).click();
  await button(page, 'Add').click();
  await expect(page.getByText('10 going').last()).toBeVisible();
});

test('a pass can be shown where there is no connection', async ({ page, stage }) => {
  await open(page, '/events');
  const going = page.getByRole('button', { name: "You're going", exact: true }).first();
  // Waiting for the button proves that the events have arrived. Stopping the server earlier would
  // leave nothing to show.
  await expect(going).toBeVisible();
  await stage.stopServer();
  await going.click();
  await page.getByRole('menuitem', { name: 'Show my pass QR code' }).click();
  await expect(page.getByRole('img', { name: 'QR code' })).toBeVisible();
});

test('so can one of an event that a link has opened', async ({ page, stage }) => {
  await open(page, `/events/${demoId('E2')}`);
  const pass = button(page, 'Show my pass QR code');
  // Here the event is opened directly, without the list having been visited first in this test.
  await expect(pass).toBeVisible();
  await stage.stopServer();
  await pass.click();
  await expect(page.getByRole('img', { name: 'QR code' })).toBeVisible();
});
