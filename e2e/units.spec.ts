/*
 * Walks through units as admins, members and invited people meet them: founding, terms, tags,
 * invitations and admin rights. Within a test the steps build on each other, so their order
 * matters. Records of the demo are addressed through demoId, while actAs makes a change from
 * another device as a page stands open, which shows whether that page follows without a reload.
 */
import { demoId } from '../server/demo/ids';
import { button, choose, expect, logIn, open, press, shown, test } from './support';
import { actAs } from './support/wire';

test('an admin founds a unit, and a hint that was dismissed stays away', async ({ page }) => {
  await logIn(page);
  await page.getByRole('tab', { name: 'Your units' }).click();
  await expect(button(page, /^Harbour Volunteers/)).toBeVisible();
  await button(page, 'Create new unit').click();
  await page.getByPlaceholder('Unit name').fill('Garden Crew');
  await button(page, 'Create unit').click();
  await expect(shown(page, 'Unit created.')).toBeVisible();

  await expect(page.getByRole('heading', { name: 'Garden Crew' }).last()).toBeVisible();
  await expect(shown(page, 'Invite a unit admin')).toBeVisible();
  await expect(shown(page, 'Add membership terms')).toBeVisible();
  await expect(shown(page, 'Add unit photo')).toBeVisible();
  await button(page, 'Dismiss').click();
  await expect(page.getByText('Add unit photo')).toBeHidden();
  // The reload shows that the dismissal was kept beyond the page's own memory. The hint about
  // terms is awaited first, because toBeHidden also passes on a page that has not drawn its hints
  // yet.
  await page.reload();
  await expect(shown(page, 'Add membership terms')).toBeVisible();
  await expect(page.getByText('Add unit photo')).toBeHidden();
});

test('new terms are put to a member whose app is open, once', async ({ page, browser, stage }) => {
  // A page from the browser gets a context of its own, so Omar's login does not replace the one in
  // the other page. He is logged in before the terms change, as the question has to reach an app
  // that is already open.
  const omar = await browser.newPage();
  await logIn(omar, 'Omar Ali');

  await open(page, `/units/${demoId('T1')}`);
  await button(page, 'Settings').click();
  await button(page, /^Membership terms/).click();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await page.getByRole('textbox', { name: 'Membership terms' }).fill('Bring your own gloves.');
  await button(page, 'Save').click();
  // The text must have come back to the row in the settings before the second Save, since both
  // buttons have the same name.
  await expect(button(page, /^Membership terms.*gloves/)).toBeVisible();
  await button(page, 'Save').click();

  const question = omar.getByRole('dialog', { name: 'New terms for Harbour Volunteers' });
  // Reading the terms leads away from the question, and Back returns to it with no answer given.
  await question.getByRole('link', { name: 'terms' }).click();
  await expect(shown(omar, 'Bring your own gloves.')).toBeVisible();
  await button(omar, 'Back').click();
  // There is no way around the question, and it is asked again if the terms change meanwhile.
  await omar.goBack();
  // The terms change after Omar has read them, so his first press answers a text that is no longer
  // current. He gets a notice and the question stays; the second press answers the new text and
  // closes it.
  await actAs(stage.socketUrl, 'Anna Berg', (anna) =>
    anna.call('team.updateAgreement', {
      teamId: demoId('T1'),
      customAgreement: 'Bring two pairs.',
    }),
  );
  await question.getByRole('button', { name: 'Accept updated terms' }).click();
  await expect(shown(omar, /terms have just changed/)).toBeVisible();
  await question.getByRole('button', { name: 'Accept updated terms' }).click();
  await expect(question).toBeHidden();
  await omar.reload();
  // The tabs show that the app has started again, so a question still due would have had its
  // chance to appear.
  await expect(omar.getByRole('tablist')).toBeVisible();
  await expect(question).toBeHidden();
});

test('a member of two units answers for each, and may leave one over its terms', async ({
  page,
}) => {
  await logIn(page, 'Hanna Lie');
  // Each question is found by the name of its unit, so an answer to one cannot be mistaken for an
  // answer to the other.
  const question = (unit: string) => page.getByRole('dialog', { name: `New terms for ${unit}` });
  const first = question('Lakeside Homework help');
  const leave = first.getByRole('button', { name: 'Decline and leave this unit' });
  await leave.click();
  // Cancelling leads back to the question with the membership untouched, so the same button can be
  // pressed again.
  await page.getByRole('button', { name: 'Cancel', exact: true }).click();
  await leave.click();
  await page.getByRole('button', { name: 'Leave', exact: true }).click();
  await expect(first).toBeHidden();

  // Leaving the first unit does not settle the second, whose question still waits for its own
  // answer.
  const second = question('Evening Listeners');
  await second.getByRole('button', { name: 'Accept updated terms' }).click();
  await expect(second).toBeHidden();
  await expect(shown(page, 'You accepted the terms.')).toBeVisible();
});

test('an admin sorts people with a tag', async ({ page }) => {
  await open(page, `/units/${demoId('T1')}`);
  await button(page, 'Tags').click();
  await button(page, 'Create tag').click();
  await page.getByPlaceholder('Name').fill('Bakers');
  await button(page, 'Create').click();

  await button(page, 'Add users to this tag').click();
  await page.getByPlaceholder('Search for users').fill('omar');
  // Ada's absence shows that the search has narrowed the list before somebody is picked from it.
  await expect(button(page, /^Ada/)).toBeHidden();
  await button(page, 'Omar Ali, Add').click();
  // Omar was the only match for the search, so adding him leaves nobody to offer.
  await expect(shown(page, 'No more available users')).toBeVisible();
  await button(page, 'Save').click();
  await expect(button(page, 'Omar Ali')).toBeVisible();

  await button(page, 'Options').click();
  await page.getByRole('menuitem', { name: 'Edit', exact: true }).click();
  await page.getByPlaceholder('Name').fill('Cake bakers');
  await button(page, 'Save').click();
  await expect(page.getByRole('heading', { name: 'Cake bakers' })).toBeVisible();

  await button(page, 'Options').click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  // The entry in the menu only asks; this second Delete confirms it.
  await button(page, 'Delete').click();
  await expect(shown(page, 'First aid')).toBeVisible();
  await expect(page.getByText('Cake bakers')).toBeHidden();

  // An address that leads to no tag gets the page for missing things, without the menu that would
  // act on a tag.
  await page.goto('/tags/gone');
  await expect(shown(page, 'Oops, not found')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Options' })).toBeHidden();
});

test('an invited person accepts the terms of a unit and runs it from then on', async ({ page }) => {
  await open(page, `/units/invites/${demoId('I6')}`, 'David Kim');
  await button(page, 'Join unit as admin').click();
  const terms = page.getByRole('dialog', { name: 'Membership terms' });
  // Looked up inside the dialog, because the page's own button that opened it has the same name.
  const join = terms.getByRole('button', { name: 'Join unit as admin' });
  // The button stays disabled until the switch for the terms is on, so the order of the next two
  // presses matters.
  await expect(join).toBeDisabled();
  await terms.getByRole('switch', { name: 'Accept Terms of Use' }).click();
  await join.click();
  await expect(button(page, 'Administrators')).toBeVisible();

  // Nobody can be brought into a group by an admin who is in none.
  await button(page, 'Members').click();
  await press(page, 'Invite member');
  await choose(page, 'Member');
  await press(page, /^Woodside Neighbours/);
  await press(page, 'Join group as admin');
  await expect(button(page, 'Invite')).toBeVisible();
  // Back in the unit's list, the group that David has just joined is now one he can invite people
  // into.
  await page.goto(`/units/${demoId('T1')}/members`);
  await press(page, 'Invite member');
  await choose(page, 'Member');
  await press(page, 'Invite by phone number');
  await expect(page.getByRole('checkbox', { name: 'Woodside Neighbours' })).toBeVisible();
});

test('members are offered only what they may do with others, and outsiders see no list', async ({
  page,
}) => {
  await open(page, `/units/${demoId('T1')}/members`, 'Omar Ali');
  await press(page, /^Ada Aas/);
  // The list has to match in full, so an extra entry, such as one for removing Ada, would fail the
  // test.
  await expect(page.getByRole('menuitem')).toHaveText(['View profile', 'Send message']);
  await page.goto(`/units/${demoId('T3')}/members`);
  await expect(shown(page, 'This unit is not available')).toBeVisible();
});

test('the list of units follows whom others promote and demote', async ({ page, stage }) => {
  // Anna is the one promoted or demoted here; the second argument names who does it.
  const change = (method: 'v2:teams.promoteAdmin' | 'v2:teams.demoteAdmin', admin: string) =>
    actAs(stage.socketUrl, admin, (client) =>
      client.call(method, { teamId: demoId('T1'), userId: demoId('Anna') }),
    );
  // Omar is made an admin first, since he is the one who then changes Anna's rights.
  await actAs(stage.socketUrl, 'Anna Berg', (anna) =>
    anna.call('v2:teams.promoteAdmin', { teamId: demoId('T1'), userId: demoId('Omar') }),
  );
  await open(page, '/units');
  const unit = button(page, /^Harbour Volunteers/);
  await expect(unit).toBeVisible();
  // The page is not reloaded between these changes: the unit has to leave the list and return to
  // it by itself.
  await change('v2:teams.demoteAdmin', 'Omar Ali');
  await expect(unit).toBeHidden();
  await change('v2:teams.promoteAdmin', 'Omar Ali');
  await expect(unit).toBeVisible();
});

test('somebody invited by their number waits among the invited until it is taken back', async ({
  page,
}) => {
  await open(page, `/units/${demoId('T1')}/members`);
  await button(page, 'Invite member').click();
  await page.getByRole('menuitem', { name: 'Member' }).click();
  await button(page, 'Invite by phone number').click();
  await page.getByPlaceholder('999 99 999').fill('41234567');
  await page.getByPlaceholder('Name').fill('Ole');
  await button(page, 'Next').click();
  // Next without a group is held back with a message, and the form keeps the number and name for
  // the second try.
  await expect(shown(page, 'Please select one or more groups')).toBeVisible();
  await page.getByRole('checkbox', { name: 'Woodside Neighbours' }).click();
  await button(page, 'Next').click();
  await expect(shown(page, 'Will join the following groups')).toBeVisible();
  await button(page, 'Send').click();

  // Nobody has registered with the number yet, so the row shows the name that Anna typed, marked
  // as invited.
  await button(page, 'Ole, Invited').click();
  await expect(page.getByText('Invited by Anna Berg to group Woodside Neighbours.')).toBeVisible();
  await page.getByRole('menuitem', { name: 'Revoke invitation' }).click();
  await button(page, 'Revoke').click();
  await expect(shown(page, 'Membership invite removed.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Ole, Invited' })).toBeHidden();
});

test('an admin asks members of the unit to run it too', async ({ page }) => {
  await open(page, `/units/${demoId('T1')}/members`);
  await button(page, 'Invite member').click();
  await page.getByRole('menuitem', { name: 'Admin' }).click();
  await button(page, 'Promote someone from your unit').click();
  // Ada Aas is in the unit, yet is not among those who can be asked.
  await expect(page.getByRole('checkbox', { name: 'Ada Aas' })).toBeHidden();
  await page.getByRole('checkbox', { name: 'Ada Dalen' }).click();
  await page.getByRole('checkbox', { name: 'Ada Foss' }).click();
  await button(page, 'Next').click();
  await button(page, 'Send').click();
  // Both were asked in one sending, and each gets a row that says Invited: they are not admins
  // until they answer.
  await expect(button(page, 'Ada Foss, Unit admin, Invited')).toBeVisible();
  await expect(button(page, 'Ada Dalen, Unit admin, Invited')).toBeVisible();
});
