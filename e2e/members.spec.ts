/*
 * Checks what administrators see and keep about a member, where notes and custom fields belong to
 * one unit and must not show under another. The tests disturb the page in different ways: refused
 * calls, a stopped server, a change of roles and a delayed answer. After each of them the page has
 * to show what belongs to the unit it names.
 */
import { demoId } from '../server/demo/ids';
import { button, expect, open, pick, press, shown, test } from './support';
import { refusals } from './support/refusals';
import { actAs } from './support/wire';

const daniel = `/groups/${demoId('G1')}/member/${demoId('P5')}`;
const harbourNote = 'Keeps the key to the harbour office.';

test('a member is seen as each unit knows them, and only by its admins', async ({
  page,
  browser,
}) => {
  await open(page, daniel);
  await expect(button(page, /Viewing as administrator of\s*Harbour Volunteers/)).toBeVisible();
  await expect(shown(page, harbourNote)).toBeVisible();
  await button(page, /^Viewing as administrator of/).click();
  // The same person, seen from another unit: the note of the first has to go with its name.
  await page.getByRole('radio', { name: 'Woodside Volunteers' }).click();
  await expect(shown(page, harbourNote)).toBeHidden();
  await expect(button(page, /Viewing as administrator of\s*Woodside Volunteers/)).toBeVisible();

  const omar = await browser.newPage();
  await open(omar, daniel, 'Omar Ali');
  // Waits for the page to be drawn, since the absence below would hold on an empty page too.
  await expect(shown(omar, 'Requests in group')).toBeVisible();
  await expect(omar.getByText('Administration')).toBeHidden();
});

test('what one unit knows never stands under the name of another', async ({ page, stage }) => {
  const refused = await refusals(page, stage.socketUrl, 500);
  // Put in before the page opens, so that the first loading of the notes fails. Clearing the set
  // lets the retry through.
  refused.add('v2:users.listNotes');
  await open(page, daniel);
  const retry = button(page, /^Unable to load/);
  await expect(retry).toBeVisible();
  refused.clear();
  await retry.click();
  await expect(shown(page, harbourNote)).toBeVisible();

  // Without a server nothing about Woodside can be fetched, so whatever of Harbour stayed on the
  // screen would stand under the wrong name.
  await stage.stopServer();
  await press(page, /^Viewing as administrator of/);
  await pick(page, 'Woodside Volunteers');
  await expect(button(page, /Viewing as administrator of\s*Woodside Volunteers/)).toBeVisible();
  await expect(page.getByText('First aid')).toBeHidden();
  await expect(page.getByText(harbourNote)).toBeHidden();

  await stage.restartServer();
  await actAs(stage.socketUrl, 'Anna Berg', async (anna) => {
    const place = { teamId: demoId('T3'), userId: demoId('P5') };
    // The promotion goes first, while Anna still is an administrator there herself.
    await anna.call('v2:teams.promoteAdmin', place);
    await anna.call('v2:teams.demoteAdmin', { ...place, userId: demoId('Anna') });
  });
  // Nobody presses anything: once Anna has lost that role, the page has to return to Harbour by
  // itself.
  await expect(shown(page, harbourNote)).toBeVisible();
});

test('an admin changes a note, and keeps a field about a member', async ({ page }) => {
  let answer = () => {};
  // The function given to a promise runs at once, so `answer` already lets the waiting go by the
  // time anything can call it.
  const delay = new Promise<void>((resolve) => (answer = resolve));
  await page.routeWebSocket('**/websocket', (app) => {
    const server = app.connectToServer();
    app.onMessage(async (message) => {
      // Holds back the saving of custom fields and passes on all else at once. After `answer()`
      // the promise stays fulfilled, so the second save does not wait.
      if (String(message).includes('updateCustomField')) await delay;
      server.send(message);
    });
  });
  await open(page, `/units/${demoId('T1')}/members`);
  const first = button(page, /^Ada Aas/);
  // Has to be seen first, or the check that it is hidden would pass before the list was drawn.
  await expect(first).toBeVisible();
  await page.getByPlaceholder('Search').filter({ visible: true }).fill('daniel foss');
  // Until then his row may still move away under the press.
  await expect(first).toBeHidden();
  await button(page, /^Daniel Foss/).click();
  await page.getByRole('menuitem', { name: 'View profile' }).click();

  await button(page, 'Add note').click();
  const note = page.getByPlaceholder('Write your note here');
  await note.fill('Can drive');
  await button(page, 'Save').click();
  // With the editor closed, the text found next is the note itself and not what was typed.
  await expect(note).toBeHidden();
  await expect(shown(page, 'Can drive')).toBeVisible();
  await button(page, 'Edit').click();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await note.fill('Can drive the van');
  await button(page, 'Save').click();
  await expect(note).toBeHidden();
  await expect(shown(page, 'Can drive the van')).toBeVisible();

  await button(page, /^Manage custom fields/).click();
  const number = page.getByLabel('Volunteer number');
  await number.fill('1042');
  await button(page, 'Save').click();
  // Typed while the save of 1042 is still held back.
  await number.fill('1042-B');
  answer();
  await expect(shown(page, 'Custom fields saved.')).toBeVisible();
  // What was typed meanwhile is not saved yet, and not lost.
  await expect(number).toHaveValue('1042-B');
  await button(page, 'Save').click();
  // Nothing is left to save, so the new value has been taken.
  await expect(button(page, 'Save')).toBeDisabled();
  await button(page, 'Back').click();
  // Opened anew, the field has to show the saved value and not merely what was left in the form.
  await button(page, /^Manage custom fields/).click();
  await expect(number).toHaveValue('1042-B');
});
