/*
 * Follows one story in two browsers at once: Anna runs a unit, a group and an event, and the
 * newcomer Per registers, joins, helps, attends and leaves again. The steps are one chain, so none
 * can be moved or run alone. Paths of the group and the event are read from the address bar and
 * kept for later steps, and each page stays where the step before left it. What one person does is
 * often awaited on the other's screen without a reload.
 */
import type { Page } from '@playwright/test';

import {
  button,
  choose,
  drawerGone,
  expect,
  field,
  open,
  pick,
  pickInDrawer,
  press,
  shown,
  test,
} from './support';
import { holdBeforeCamera, withCamera } from './support/camera';
import { publish } from './support/publish';

// Launch options belong to the whole browser, so Playwright takes them at the top of a file and
// not inside a describe block.
test.use({ launchOptions: withCamera() });

/**
 * Without the country code, as the form takes it; the request for the code puts +47 before it.
 */
const STRANGER = '41234567';

const see = (page: Page, text: string | RegExp) => expect(shown(page, text)).toBeVisible();

test('a stranger joins a new group, helps, comes to its event, and is gone again', async ({
  page: anna,
  browser,
  stage,
}) => {
  // Ten minutes, as all the steps share the time limit of this one test.
  test.setTimeout(600_000);
  const per = await browser.newPage();
  const typeCode = async () => {
    // The keyboard types into whatever has the focus, so the field must have it first.
    await expect(field(per, 'Enter the code')).toBeFocused();
    // The plus is written as %2B, because a bare one in a query is read as a space.
    const sms = await fetch(`${stage.serverUrl}/dev/sms?phone=%2B47${STRANGER}`);
    await per.keyboard.type((await sms.json()).code);
  };
  let group = '';
  let event = '';

  await test.step('Anna founds a unit and a group, and adds the unit', async () => {
    await open(anna, '/units/new');
    await anna.getByPlaceholder('Unit name').fill('Boat Menders');
    await see(anna, 'Marlhaven Council');
    await press(anna, 'Create unit');
    await expect(anna.getByRole('heading', { name: 'Boat Menders' }).last()).toBeVisible();

    await anna.goto('/groups/new');
    await pickInDrawer(anna, /Select organization/, 'Marlhaven Council');
    await press(anna, 'Next step');
    for (const name of [/^Events/, /^Requests/]) await anna.getByRole('switch', { name }).click();
    await press(anna, 'Next step');
    await anna.getByPlaceholder('Name your group').fill('Rowing Club');
    await press(anna, 'Create new group');
    await expect(button(anna, 'Invite')).toBeVisible();
    // Read only once the button of the finished group is there; before that the address is still
    // the form's.
    group = new URL(anna.url()).pathname;

    await anna.goto(`${group}/collaborators/invite`);
    await anna.getByPlaceholder('Search for unit').fill('boat menders');
    await pick(anna, /^Boat Menders/);
    await press(anna, 'Next step');
    await pick(anna, 'Anna Berg');
    await press(anna, 'Next step');
    for (const name of [/Create/, /Solve/]) await anna.getByRole('switch', { name }).click();
    await press(anna, 'Next step');
    // Next step has the same name on every page of the wizard, so the question tells which page
    // has come.
    await see(anna, 'Who can create events and add participants?');
    await press(anna, 'Next step');
    await see(anna, 'Who can create posts?');
    await press(anna, 'Next step');
    await press(anna, 'Add collaborator');
    await see(anna, '✅ Boat Menders is added as a collaborator in Rowing Club.');
  });

  const link = await test.step('she greets newcomers and makes a link for them', async () => {
    await anna.goto(`${group}/settings`);
    // Per registers his hour in this group later on, which relies on the choice made here.
    await press(anna, /^Time registration/);
    await pick(anna, /^Allow Turns on/);
    await press(anna, 'Back');
    await press(anna, /^Welcome post/);
    await press(anna, 'Create welcome post');
    await anna.getByPlaceholder('Write your text here').fill('Welcome aboard!');
    await press(anna, 'Save');
    // Saving the post also switches it on, with no press on the switch.
    await expect(anna.getByRole('switch', { name: 'Activate' })).toBeChecked();

    await anna.goto(`${group}/members/invite`);
    await press(anna, /sharing a link/);
    await press(anna, 'Create invite link');
    await field(anna, 'Title').fill('Come rowing');
    await press(anna, 'Select unit');
    await choose(anna, 'Boat Menders');
    // One click flips the switch from where it stood. Per later reads the posts right after
    // joining, with nobody approving him in between.
    await anna.getByRole('switch', { name: /^Require membership approval/ }).click();
    await press(anna, 'Create');
    // The visible text of the link is the address itself, which Per opens in the next step.
    return anna.getByRole('link', { name: /^http/ }).last().innerText();
  });

  await test.step('a stranger opens it, registers, joins and is greeted', async () => {
    await per.goto(link);
    await press(per, 'Go to onboarding');
    await field(per, /mobile number/).fill(STRANGER);
    await per.keyboard.press('Enter');
    // The code can be fetched only after the number has been sent, as that is what makes the
    // server write one.
    await typeCode();
    await field(per, 'First name').fill('Per');
    await field(per, 'Last name').fill('Moe');
    await press(per, 'Next');
    await press(per, 'Skip');
    await press(per, 'Select a city or place');
    await per.getByRole('searchbox').fill('trondh');
    await press(per, /^Trondheim Norway/);
    await press(per, 'Confirm');
    await press(per, 'I agree');
    await press(per, 'Close');
    await press(per, 'Do not share analytics');
    await see(per, 'Come rowing');
    await press(per, 'Join group');
    // The welcome post counts as one unread; after he has opened it and gone back, the same button
    // says there is nothing new.
    await expect(button(per, /^Posts.*1 to read/)).toBeVisible();
    await shown(per, 'Welcome aboard!').click();
    await see(per, 'Post in Rowing Club');
    await press(per, 'Back');
    await expect(button(per, /^Posts.*No new/)).toBeVisible();
  });

  await test.step('Anna asks for help, and Per offers it from his inbox', async () => {
    // The path of the group begins with a slash and is joined on as it is: /groups/abc gives
    // /requests/new/groups/abc.
    await anna.goto(`/requests/new${group}`);
    await anna.getByPlaceholder('What do you need help with?').fill('My boat needs a new coat.');
    await publish(anna, 'request');
    await press(anna, 'Done');

    await per.goto('/notifications');
    await press(per, /Anna Berg needs help/);
    await press(per, 'Offer help');
    await per.getByPlaceholder('Write here').fill('I can paint it on Friday');
    await press(per, 'Send');
    await see(per, 'I can paint it on Friday');
  });

  await test.step('they chat and agree, and he registers his time', async () => {
    await anna.goto('/messages');
    await press(anna, /^Per Moe/);
    await see(anna, 'I can paint it on Friday');
    await anna.getByPlaceholder('Write here').fill('Splendid, see you then!');
    await press(anna, 'Send');
    // Per's chat has been open since he sent his offer, so the answer has to arrive there by
    // itself.
    await see(per, 'Splendid, see you then!');
    await press(anna, 'Yes, we agreed');
    await see(per, 'You have an agreement');

    await shown(per, 'See details').click();
    await press(per, 'Register time');
    await press(per, /^Report time/);
    // The picker is confirmed untouched, and the value it starts with is the 1 hour that Anna sees
    // below.
    await press(per, 'Choose');
    // Update is pressed only after the drawer has gone, as one still leaving could take the press.
    await drawerGone(per);
    await press(per, 'Update');
    await see(anna, 'Per Moe registered 1 hour');
  });

  await test.step('he joins her event with a friend', async () => {
    await anna.goto(group);
    await press(anna, 'Create');
    await press(anna, 'New event');
    // The event was begun from the group's page, so that group is already chosen.
    await see(anna, '1 group selected');
    await press(anna, 'Next step');
    await anna.getByPlaceholder('Event title').fill('Launch day');
    await anna.getByPlaceholder('Description text').fill('We put the boat in the water.');
    await press(anna, 'Next step');
    await press(anna, /^Location/);
    await anna.getByPlaceholder('Search for location').fill('The old mill');
    await press(anna, /The old mill/);
    await press(anna, /^Max passes/);
    const passes = anna.getByRole('slider', { name: 'Max passes' });
    // One step down from the start gives 2, just enough for Per and his friend Ola.
    await passes.press('ArrowDown');
    await expect(passes).toHaveAttribute('aria-valuetext', '2');
    await press(anna, 'Choose');
    await drawerGone(anna);
    await pickInDrawer(anna, /^Event organizer/, 'Boat Menders');
    await press(anna, /^Join notifications/);
    await pick(anna, 'Join notifications are enabled');
    await drawerGone(anna);
    await publish(anna, 'event');
    await press(anna, 'Go to event');
    await expect(anna.getByRole('heading', { name: 'Launch day' }).last()).toBeVisible();
    event = new URL(anna.url()).pathname;

    await per.goto('/events');
    await press(per, 'Join event');
    await press(per, 'Add another');
    await per.getByPlaceholder('Attendee name').fill('Ola');
    await press(per, 'Join event');
    // Pressed and not only looked for, since the next step goes on from what it opens.
    await press(per, 'You and another joined');
  });

  await test.step('and is checked in at the door', async () => {
    await press(per, 'Show my pass QR code');
    // The picture is taken from Per's screen and later held before Anna's camera, so the code
    // passes from one browser to the other as pixels.
    const pass = await per.getByRole('img', { name: 'QR code' }).first().screenshot();
    await press(anna, 'Options');
    await choose(anna, 'Scan QR code passes');
    await holdBeforeCamera(pass);
    await expect(anna.getByRole('heading', { name: 'Per Moe' })).toBeVisible();
    await press(anna, 'Checkin');
    await expect(anna.getByText('Checked in', { exact: true })).toBeVisible();
  });

  await test.step('she removes him, and the group closes to him at once', async () => {
    await per.goto(group);
    await shown(per, 'Welcome aboard!').click();
    await see(per, 'Post in Rowing Club');
    // The address is kept to try it again after the removal, when a link he still has must no
    // longer open the post.
    const post = new URL(per.url()).pathname;
    await press(per, 'Back');

    await anna.goto(`${group}/members`);
    await press(anna, /^Per Moe/);
    await choose(anna, 'Remove from group');
    await press(anna, 'Remove');
    // Per has gone back to the group and does nothing here: the page closes to him while it is
    // open.
    await see(per, 'This group is not available');
    await per.goto(post);
    await see(per, 'Oops, not found');
    await per.goto('/events');
    await see(per, 'No events coming up');
    await per.goto('/home');
    await see(per, 'All quiet for now');
    await anna.goto(event);
    await expect(anna.getByRole('heading', { name: 'Launch day' }).last()).toBeVisible();
    // His removal also takes back the two places at the event, his own and Ola's. The heading is
    // awaited first, so the event has been drawn by then.
    await expect(anna.getByText('2 going')).toBeHidden();
  });

  await test.step('he deletes his account, and her screens still open', async () => {
    await per.goto('/settings');
    await press(per, 'Delete my account');
    await see(per, 'Warning, this can not be undone.');
    await press(per, 'Delete my account');
    await per.getByRole('checkbox').click();
    await press(per, 'Please delete my account');
    // Deleting the account asks for a new code, sent to the same number as at the registration.
    await typeCode();
    await press(per, 'Delete my account permanently');
    await see(per, 'Login with your mobile number');

    await anna.goto('/messages');
    await press(anna, /Deleted/);
    // The hour he registered outlives the account, with Deleted in the place of his name.
    await see(anna, 'Deleted registered 1 hour');
    await shown(anna, 'See details').click();
    await see(anna, 'Did you get the help you needed?');
    await anna.goto(`${group}/members`);
    // Only Anna is left, and the deleted account is not counted.
    await see(anna, 'Viewing 1 of 1 members');
  });
});
