/*
 * Follows people on their way into groups and out again: searching, joining at once or by request,
 * accepting an invitation, proving their identity, posting and writing to a contact. The tests
 * work through the pages as a chosen person and check both the confirmation and what the person
 * can see afterwards. One of them needs a situation that the demo data doesn't have, so it stops
 * the server, writes to the store directly and starts the server again before logging in.
 */
import { demoId } from '../server/demo/ids';
import { openStore } from '../server/store';
import { button, expect, field, logIn, open, shown, tab, test } from './support';
import { throughProvider } from './support/providers';
import { publish } from './support/publish';

test('a person without a group finds one, joins it and has its page', async ({ page }) => {
  await logIn(page, 'Lise Dahl');
  await expect(shown(page, 'Welcome to Tuvo')).toBeVisible();
  await tab(page, /Groups/).click();
  await button(page, 'Search for groups').click();
  // Another field with the same placeholder can be present that is read-only; text can be typed
  // into this one alone.
  await page.locator('input[placeholder="Search for groups"]:not([readonly])').fill('greenh');
  // Before that, the list may change under the press.
  await expect(page.getByLabel(/Marlhaven Council$/).filter({ visible: true })).toHaveCount(1);
  await button(page, /^Greenhouse Choir/).click();
  await button(page, 'Do you want to join the group?').click();
  await expect(shown(page, 'Perfect, you are now a member')).toBeVisible();
  await button(page, 'OK').click();
  for (const name of [/^Requests/, /^Events/, /^Posts/])
    await expect(button(page, name)).toBeVisible();

  await tab(page, /Home/).click();
  // With a group joined, Home offers that group's entries in place of the welcome seen at the
  // start.
  await expect(button(page, /^Posts/)).toBeVisible();
  await page.goto('/groups');
  await expect(shown(page, 'Member of')).toBeVisible();
  await expect(button(page, /^Greenhouse Choir/)).toBeVisible();
});

test('a request to join waits until the person takes it back', async ({ page }) => {
  await open(page, `/groups/${demoId('G15')}`);
  await button(page, 'Do you want to join the group?').click();
  await page.getByPlaceholder('Write us a message').fill('I grow tomatoes');
  await button(page, 'Submit request').click();
  await expect(shown(page, 'Membership request sent')).toBeVisible();
  await button(page, 'OK').click();
  await expect(shown(page, 'Market Traders')).toBeVisible();

  await button(page, 'Cancel membership request').click();
  await button(page, 'Confirm').click();
  // The offer to join comes back, so taking the request back leaves nothing pending on the page.
  await expect(button(page, 'Do you want to join the group?')).toBeVisible();
});

test('a post written from a group’s page stands on top of its feed', async ({ page }) => {
  await open(page, `/groups/${demoId('G1')}`);
  await button(page, 'Create').click();
  await button(page, 'New post').click();
  await page.getByPlaceholder('Write post text').fill('The bench is painted');
  await publish(page);
  // Until the post has been stored, its text stands in the form.
  await expect(page.getByPlaceholder('Write post text')).toBeHidden();
  await expect(shown(page, 'The bench is painted')).toBeVisible();

  // Loading the page afresh shows that the post and its place come from the server and not from
  // what the form left behind.
  await page.goto(`/groups/${demoId('G1')}`);
  // The pattern fits the new post and an older one, so the first match tells which of them is on
  // top.
  const posts = page.getByText(/bench is painted|blue umbrella/).filter({ visible: true });
  await expect(posts.first()).toHaveText('The bench is painted');
});

test('who must prove their identity has no way around it but to leave the groups', async ({
  page,
  stage,
}) => {
  // The server is down while the test has its data folder open, so the two don't write to the
  // store at the same time. It has to be started again after `close`, before anybody logs in.
  await stage.stopServer();
  const db = openStore(stage.dataFolder, stage.serverUrl, stage.clock);
  db.transaction(() => {
    // Of more than two groups there is a list.
    const place = { groupId: demoId('G18'), teamId: demoId('T10') };
    // Copies an existing demand for proof to another group. The `_id` is left out so that the copy
    // doesn't clash with its source, and `place` is spread last so that its group and team replace
    // the copied ones.
    const { _id, ...demand } = db.collaborations.findOne({ teamId: place.teamId })!;
    db.collaborations.insert({ ...demand, ...place });
    // Nobody else is left to lead it.
    const lead = { groupId: place.groupId, userId: demoId('Tor'), joinedAt: new Date() };
    // Clearing the members and owners before the inserts makes this person the sole member and
    // sole owner of the group.
    db.groupMemberships.removeAll({ groupId: place.groupId });
    db.groupMemberships.insert({ ...lead, teamId: place.teamId });
    db.groupOwners.removeAll({ groupId: place.groupId });
    db.groupOwners.insert(lead);
  });
  db.close();
  await stage.restartServer();

  await logIn(page, 'Tor Bakken');
  await button(page, 'Review changes').click();
  // The third group is the one added above; without it there would be no such button.
  await button(page, 'Show all 3 groups').click();
  await shown(page, 'Hospital visits').click();
  await button(page, 'Back').click();
  await button(page, 'Leave all groups').click();
  // The full stop right after the name matters: the warning must list this one group and no other
  // that the person belongs to.
  await expect(page.getByText(/^Nobody else leads/)).toHaveText(
    /^Nobody else leads Open Kitchen\./,
  );
  await button(page, 'Leave groups').click();
  await expect(tab(page, /Home/)).toBeVisible();
  await expect(shown(page, 'You have left all selected groups.')).toBeVisible();
});

test('a group that asks for a proven identity lets the person in once it is proven', async ({
  page,
}) => {
  await open(page, `/groups/${demoId('G19')}`, 'Lise Dahl');
  await button(page, 'Do you want to join the group?').click();
  await button(page, 'Next step').click();
  const reminder = page.getByText('Verification is required to join this group');
  await expect(reminder).toBeVisible();
  await throughProvider(page, 'Verify with ID-porten', 'An unknown person');
  await expect(reminder).toBeHidden();
  // This is the same button as before the proof. The first press brought up the reminder; now it
  // leads on to joining.
  await button(page, 'Next step').click();
  await button(page, 'Join group').click();
  await expect(shown(page, 'Perfect, you are now a member')).toBeVisible();
});

test('who wants to come to an event joins its group first', async ({ page }) => {
  await logIn(page, 'Lise Dahl');
  // The event is itself a button with another inside it, so the inner one is sought within this
  // event and not on the whole page.
  const event = button(page, /Choir taster/);
  await event.getByRole('button', { name: 'Join event' }).click();
  await button(page, /^Greenhouse Choir/).click();
  await button(page, 'Join group').click();
  await expect(shown(page, 'Great, you’re now a group member')).toBeVisible();
  await button(page, 'Join event').click();
  // Looking within the same event again shows that joining the group led back to it and that the
  // place was taken there.
  await expect(event.getByRole('button', { name: /going/i })).toBeVisible();
});

test('an invited person reads the terms, accepts them and is in', async ({ page }) => {
  await logIn(page, 'David Kim');
  await button(page, /^Invites/).click();
  await expect(shown(page, 'Invitations')).toBeVisible();
  await page.goto(`/invites/${demoId('I8')}`);
  await button(page, 'Join group').click();
  const drawer = page.getByRole('dialog');
  await drawer.getByText('membership terms').last().click();
  await expect(shown(page, /terms$/)).toBeVisible();
  // After the visit to the terms the drawer has to be there still, because the acceptance and the
  // joining go on inside it.
  await button(page, 'Back').click();
  await drawer.getByRole('switch').click();
  await drawer.getByRole('button', { name: 'Join group' }).click();
  await expect(shown(page, 'River Swimmers')).toBeVisible();
  await expect(button(page, /^Posts/)).toBeVisible();
});

test('whoever a group names as its contact can be written to', async ({ page }) => {
  // The person writing is an ordinary member here, not somebody who runs the group.
  await open(page, `/groups/${demoId('G1')}/about`, 'Omar Ali');
  await button(page, /^Contact person/).click();
  await field(page, 'Write here').fill('Hello!');
  await button(page, 'Send').click();
  await expect(shown(page, 'Hello!')).toBeVisible();
});
