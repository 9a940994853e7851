/*
 * Covers the work of those who run a group: founding it, looking through its members, answering
 * requests, switching features off, writing a welcome post and removing somebody. Several tests
 * keep a second person's page open, or act through the socket, to show that a change reaches
 * others without a reload. One test puts itself between the app and the server and loses an answer
 * on purpose, to check that a repeated attempt does not make a second group.
 */
import { demoId } from '../server/demo/ids';
import { button, expect, open, shown, tab, test } from './support';
import { actAs } from './support/wire';

test('Anna founds a group with events and help requests', async ({ page }) => {
  await open(page, '/groups');
  await button(page, 'Create new group').click();
  await button(page, 'Next step').click();
  await expect(shown(page, 'Organization is required')).toBeVisible();
  await button(page, /Select organization/).click();
  await page.getByRole('radio', { name: 'Marlhaven Council' }).click();
  await button(page, 'Choose').click();
  await expect(shown(page, 'Organization is required')).toBeHidden();
  await button(page, 'Next step').click();
  await page.getByRole('switch', { name: /^Events/ }).click();
  await page.getByRole('switch', { name: /^Requests/ }).click();
  await button(page, 'Next step').click();
  // A name of nothing but spaces has to be refused like an empty one.
  await page.getByPlaceholder('Name your group').fill('  ');
  await button(page, 'Create new group').click();
  await expect(shown(page, 'Name is required')).toBeVisible();
  await page.getByPlaceholder('Name your group').fill('Rowing Club');
  await button(page, 'Create new group').click();

  await expect(shown(page, 'Group created.')).toBeVisible();
  // The two features switched on in the form must show up as entries on the new group's page.
  for (const name of [/^Requests/, /^Events/]) await expect(button(page, name)).toBeVisible();
  await page.goto('/groups');
  await expect(button(page, /^Rowing Club/)).toBeVisible();
});

test('a group whose first answer was lost is there once, under its last name', async ({ page }) => {
  // Kept outside the handler because the app connects again after the socket is closed, which runs
  // the handler a second time. Both connections have to share what has happened so far.
  let callId: string | undefined;
  // This has to be in place before the page is opened, as a socket that is already connected can't
  // be routed.
  await page.routeWebSocket('**/websocket', (app) => {
    const server = app.connectToServer();
    app.onMessage((text) => {
      const { id, method } = JSON.parse(String(text));
      // `??=` remembers the id of the first attempt alone, so the answer to a later one is not
      // held back.
      if (method === 'v2:groups.create') callId ??= id;
      server.send(text);
    });
    server.onMessage((text) => {
      const { id, msg } = JSON.parse(String(text));
      // Everything but the answer to the first attempt passes through unchanged.
      if (msg !== 'result' || id !== callId) return app.send(text);
      // The server has stored the group.
      callId = 'lost';
      // Closing the app's side makes the call fail there, although the server has carried it out.
      void app.close();
    });
  });
  await open(page, '/groups');
  await button(page, 'Create new group').click();
  await button(page, /Select organization/).click();
  await page.getByRole('radio', { name: 'Marlhaven Council' }).click();
  await button(page, 'Choose').click();
  await button(page, 'Next step').click();
  await button(page, 'Next step').click();
  const name = page.getByPlaceholder('Name your group');
  await name.fill('Rowing');
  await button(page, 'Create new group').click();
  await expect(shown(page, 'Unable to create a new group.')).toBeVisible();
  await name.fill('Rowing Club');
  await button(page, 'Create new group').click();
  await expect(page).toHaveURL(/\/groups\/\w{17}$/);
  await page.goto('/groups');
  // The pattern fits both names, and the check demands a single match. A second group left over
  // from the first attempt would fail it, and so would the first name, "Rowing".
  await expect(button(page, /^Rowing/)).toHaveText(/^Rowing Club/);
});

test('the people of a group are searched, filtered and paged', async ({ page }) => {
  await open(page, `/groups/${demoId('G1')}/members`);
  await expect(shown(page, 'Viewing 55 of 55 members')).toBeVisible();
  await shown(page, 'Ada Aas').hover();
  // The list grows as it is scrolled, so one turn of the wheel may not reach the last names. The
  // block is repeated until it passes, and the short timeout keeps each round from waiting long.
  await expect(async () => {
    await page.mouse.wheel(0, 4000);
    await expect(shown(page, 'Tuva Eide')).toBeVisible({ timeout: 500 });
  }).toPass();

  await page.goto(`/groups/${demoId('G1')}/members`);
  const search = page.getByPlaceholder('Search').filter({ visible: true });
  await search.fill('omar');
  await expect(shown(page, 'Viewing 1 of 55 members')).toBeVisible();
  await search.fill('');
  await button(page, 'Filter').click();
  await page.getByRole('checkbox', { name: 'Woodside Volunteers' }).click();
  await button(page, 'Apply 1 filter').click();
  await expect(shown(page, 'Viewing 9 of 55 members')).toBeVisible();
  // Going to another tab and back clears the filter: the count returns from 9 to all 55.
  await tab(page, 'Invited').click();
  await tab(page, 'All').click();
  await expect(shown(page, 'Viewing 55 of 55 members')).toBeVisible();
});

test('requests to join are answered, and the badges fall', async ({ page }) => {
  await open(page, `/groups/${demoId('G1')}`);
  await button(page, /^Administration/).click();
  await button(page, /Membership requests.*3 awaiting approval/).click();
  await button(page, 'Accept').click();
  await button(page, 'Approve').click();
  await expect(tab(page, /New.*2/)).toBeVisible();
  const dialog = page.getByRole('dialog');
  // The drawer has to be gone before the next request is answered, or it would be in the way of
  // the press.
  await expect(dialog).toBeHidden();
  await button(page, 'Decline').click();
  // The button in the list and the one in the dialog have the same name, so this one is sought
  // inside the dialog.
  await dialog.getByRole('button', { name: 'Decline' }).click();
  await expect(tab(page, /New.*1/)).toBeVisible();
  await expect(dialog).toBeHidden();
  await button(page, 'Back').click();
  // Of the three requests one was approved and one declined, which leaves one here and on the
  // tab's badge.
  await expect(button(page, /Membership requests.*1 awaiting approval/)).toBeVisible();
  await expect(tab(page, /Groups.*1/)).toBeVisible();

  // Her own request is for others to answer.
  await page.goto(`/groups/${demoId('G13')}/membershipRequests/${demoId('I16')}`);
  await expect(shown(page, 'Oops, not found')).toBeVisible();
});

test('what an owner switches off is gone from the pages of the others', async ({
  page,
  browser,
}) => {
  const group = `/groups/${demoId('G1')}`;
  const omar = await browser.newPage();
  // This page stays open and is not reloaded, so the entry that vanishes below must do so by an
  // update from the server.
  await open(omar, group, 'Omar Ali');
  await expect(button(omar, /^Requests/)).toBeVisible();

  await open(page, `${group}/settings`);
  await button(page, /Enabled features/).click();
  const requests = page.getByRole('switch', { name: /^Requests/ });
  await requests.click();
  // Waits for the switch to turn before looking at the other page.
  await expect(requests).not.toBeChecked();
  await expect(button(omar, /^Requests/)).toBeHidden();

  await button(page, 'Back').click();
  await expect(shown(page, 'Request options')).toBeHidden();
  await button(page, /Public recruitment/).click();
  await page.getByRole('radio', { name: /Do not allow/ }).click();
  await button(page, 'Save').click();
  // Save does not store the choice at once here; it opens a menu in which the update is confirmed.
  await page.getByRole('menuitem', { name: 'Update settings' }).click();
  await expect(button(page, /Public recruitment.*Do not allow/)).toBeVisible();

  const lise = await browser.newPage();
  // She is not a member, so after the change the group must be hidden from her altogether. Either
  // wording of the refusal will do.
  await open(lise, group, 'Lise Dahl');
  await expect(shown(lise, /not found|not available/)).toBeVisible();
});

test('an owner greets newcomers, changes the words and takes them back', async ({ page }) => {
  await open(page, `/groups/${demoId('G1')}/settings`);
  await button(page, /^Welcome post/).click();
  await button(page, 'Create welcome post').click();
  const text = page.getByPlaceholder('Write your text here');
  await text.fill('Welcome!');
  await button(page, 'Save').click();
  // A new welcome post is active from the moment it is saved, without a separate step.
  await expect(page.getByRole('switch', { name: 'Activate' })).toBeChecked();

  await button(page, 'Options').click();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await text.fill('Welcome, neighbour!');
  await button(page, 'Save').click();
  await expect(shown(page, 'Welcome, neighbour!')).toBeVisible();

  await button(page, 'Options').click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  // The menu entry just pressed is called Delete as well, so the confirming button is sought in
  // the alert.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await expect(button(page, 'Create welcome post')).toBeVisible();
});

test('who is taken out of a group no longer sees what happens there', async ({ page, stage }) => {
  const groupId = demoId('G1');
  await open(page, `/groups/${groupId}`, 'Omar Ali');
  const post = shown(page, 'Who has found a blue umbrella?');
  // The post has to be seen first; otherwise its absence at the end would prove nothing about the
  // removal.
  await expect(post).toBeVisible();
  await actAs(stage.socketUrl, 'Anna Berg', (anna) =>
    anna.call('v2:groups.removeUser', {
      groupId,
      userId: demoId('Omar'),
      teamIds: [demoId('T1')],
      removeAsMember: true,
    }),
  );
  await expect(button(page, 'Do you want to join the group?')).toBeVisible();
  await expect(post).toBeHidden();
});
