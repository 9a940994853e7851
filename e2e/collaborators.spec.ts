/*
 * Browser journeys through the collaboration between a group and its units: adding a unit, reading
 * and changing what it may do, and removing it. Each journey opens a demo group under the id that
 * demoId gives and works through the screens as a user would, by means of the helpers from the
 * support module. One journey keeps a second page open as another person, to prove that a change
 * reaches that page without a reload.
 */
import { demoId } from '../server/demo/ids';
import { button, choose, expect, heading, open, pick, press, shown, test } from './support';

test('an owner adds a unit, and is asked only about what the group is used for', async ({
  page,
}) => {
  await open(page, `/groups/${demoId('G2')}`);
  await button(page, /^Administration/).click();
  await button(page, 'Add collaborator').click();
  await page.getByPlaceholder('Search for unit').fill('harbour vol');
  await page.getByRole('radio', { name: 'Harbour Volunteers' }).click();
  await button(page, 'Next step').click();
  // Nobody is chosen yet.
  await button(page, 'Next step').click();
  // The press before had nobody to go on with, so the step must still be here with its radios.
  await page.getByRole('radio', { name: 'Ada Aas' }).click();
  await button(page, 'Next step').click();
  // Posts are the one subject asked about: the next press already leads to the summary that names
  // Ada Aas.
  await expect(shown(page, 'Who can create posts?')).toBeVisible();
  await page.getByRole('radio', { name: /^All unit members/ }).click();
  await button(page, 'Next step').click();
  await expect(button(page, /Ada Aas/)).toBeVisible();
  await button(page, 'Add collaborator').click();

  const done = '✅ Harbour Volunteers is added as a collaborator in Forest Food rescue.';
  await expect(shown(page, done)).toBeVisible();
  await button(page, /^Harbour Volunteers/).click();
  // An assertion on a locator that matches two elements fails, so hidden matches are kept out.
  const mayAll = page.getByRole('radio', { name: /^All unit members/ }).filter({ visible: true });
  await expect(mayAll).toBeChecked();
});

test('an owner without a unit adds one, and can invite from then on', async ({ page }) => {
  await open(page, `/groups/${demoId('G2')}`);
  // Run twice: first it leads to "Add collaborator", and once the unit is there to the ways of
  // inviting.
  const invite = async () => {
    await press(page, 'Invite');
    await choose(page, 'Member');
  };
  await invite();
  await press(page, 'Add collaborator');
  await pick(page, 'Harbour Volunteers');
  await press(page, 'Next step');
  await pick(page, 'Anna Berg');
  await press(page, 'Next step');
  // Nothing is chosen in this step, so it must let one pass with what is set beforehand.
  await press(page, 'Next step');
  await press(page, 'Add collaborator');
  await expect(heading(page, 'Collaborators')).toBeVisible();
  await press(page, 'Back');
  await invite();
  await expect(button(page, 'Invite by phone number')).toBeVisible();
});

test('the way to a unit leads back into the group', async ({ page }) => {
  await open(page, `/groups/${demoId('G1')}`);
  await press(page, /^Administration/);
  await press(page, /^Park Choir/);
  await expect(shown(page, 'How the unit works')).toBeVisible();
  // The same name, pressed on the screen of the collaboration, leads on to the unit itself. Back
  // must then return to that screen.
  await press(page, /^Park Choir/);
  await expect(heading(page, 'In groups')).toBeVisible();
  await press(page, 'Back');
  await expect(shown(page, 'How the unit works')).toBeVisible();
});

test('the admin of a unit sees at once what the group’s owner takes from it', async ({
  page,
  browser,
}) => {
  const group = `/groups/${demoId('G1')}`;
  // A page from browser.newPage has a context of its own, so Kari's login and the owner's do not
  // mix.
  const kari = await browser.newPage();
  await open(kari, group, 'Kari Nordmann');
  await button(kari, 'Create').click();
  // Without this, the last check would also pass on a menu that never had the entry.
  await expect(button(kari, 'New request')).toBeVisible();

  await open(page, group);
  await button(page, /^Administration/).click();
  await button(page, /^Park Choir/).click();
  await button(page, /^Permissions/).click();
  const create = page.getByRole('switch', { name: /^📝 Create/ });
  await create.click();
  await button(page, 'Yes').click();
  await expect(create).not.toBeChecked();
  // Nobody touches or reloads Kari's page, so the entry goes only if the page hears of the change
  // by itself.
  await expect(button(kari, 'New request')).toBeHidden();
});

test('a unit is removed only by who types its name', async ({ page }) => {
  await open(page, `/groups/${demoId('G1')}`);
  await button(page, /^Administration/).click();
  await button(page, /^Park Choir/).click();
  await button(page, 'Remove collaboration').click();
  await expect(shown(page, /All 5 \(including admins\)/)).toBeVisible();
  await button(page, 'Remove collaboration').click();
  const prompt = page.getByRole('alertdialog');
  // Only the capitals differ from "Park Choir", and that is enough to be refused.
  await prompt.getByRole('textbox').fill('park choir');
  await prompt.getByRole('button', { name: 'Remove' }).click();
  await expect(prompt).toContainText('You have to write proper unit name');
  await prompt.getByRole('button', { name: 'OK' }).click();
  await button(page, 'Remove collaboration').click();
  await prompt.getByRole('textbox').fill('Park Choir');
  await prompt.getByRole('button', { name: 'Remove' }).click();
  await expect(shown(page, '✅ Collaborator was removed.')).toBeVisible();
  // The other unit shows that the list is drawn, so that the missing one is not just late.
  await expect(button(page, /^Woodside Volunteers/)).toBeVisible();
  await expect(button(page, /^Park Choir/)).toBeHidden();
});
