/*
 * Follows invitations from the sender to the person invited: by phone number, from the contacts,
 * out of a unit, and by a link or its QR code. The sender's side runs in `page`; a second person
 * gets a page from `browser.newPage()`, which has a context and so a login of its own. Where the
 * other side's screens do not matter, `actAs` takes that person's step directly on the server. The
 * order of steps counts, since several checks depend on a screen that was opened before the other
 * side acted.
 */
import { demoId } from '../server/demo/ids';
import { button, expect, field, logIn, open, shown, test } from './support';
import { scan } from './support/scan';
import { actAs } from './support/wire';

const GROUP = `/groups/${demoId('G1')}`;
const STRANGER = '41234567';

test('people are invited by number: who has an account joins, who has none finds it after registering', async ({
  page,
  browser,
  stage,
}) => {
  // Asked anew at each use, because the invitation comes first and the login code later. The plus
  // of +47 is written as %2B, since a bare plus in a query stands for a space.
  const sms = async (): Promise<{ text: string; code: string }> =>
    (await fetch(`${stage.serverUrl}/dev/sms?phone=%2B47${STRANGER}`)).json();

  await open(page, GROUP);
  await button(page, 'Invite').click();
  await page.getByRole('menuitem', { name: 'Member', exact: true }).click();
  await button(page, 'Invite by phone number').click();
  await button(page, 'Choose a unit').click();
  await page.getByRole('menuitem', { name: 'Woodside Volunteers' }).click();
  // Too short on purpose: the form must stay on this step and say so, and the next `fill` replaces
  // the number.
  await field(page, 'Phone number').fill('123');
  await button(page, 'Next').click();
  await expect(shown(page, 'Phone number is not valid')).toBeVisible();
  // Belongs to Lise Dahl, who has an account and finds the invitation under her invites. The
  // second number has no account yet.
  await field(page, 'Phone number').fill('40000004');
  await button(page, 'Add another').click();
  await field(page, 'Phone number').fill(STRANGER);
  await button(page, 'Next').click();
  await field(page, 'Message').fill('Come and see the garden');
  await button(page, 'Send').click();
  await expect(shown(page, 'Invitations sent to selected users.')).toBeVisible();
  await expect(shown(page, 'Woodside Neighbours')).toBeVisible();

  const lise = await browser.newPage();
  await logIn(lise, 'Lise Dahl');
  await button(lise, /^Invites/).click();
  await button(lise, 'View invitation').click();
  await expect(shown(lise, 'Come and see the garden')).toBeVisible();
  await button(lise, 'Join group').click();
  await expect(button(lise, /^Posts/)).toBeVisible();

  const stranger = await browser.newPage();
  // The link is the last word of the message.
  await stranger.goto((await sms()).text.split(' ').at(-1) ?? '');
  await button(stranger, 'Go to onboarding').click();
  await field(stranger, /mobile number/).fill(STRANGER);
  await stranger.keyboard.press('Enter');
  // Typing goes to whatever has the focus, so the code must not be typed before its field has it.
  await expect(field(stranger, 'Enter the code')).toBeFocused();
  await stranger.keyboard.type((await sms()).code);
  await field(stranger, 'First name').fill('Per');
  await field(stranger, 'Last name').fill('Moe');
  await button(stranger, 'Next').click();
  await button(stranger, 'Skip').click();
  await button(stranger, 'Select a city or place').click();
  await stranger.getByRole('searchbox').fill('trondh');
  await button(stranger, /^Trondheim Norway/).click();
  await button(stranger, 'Confirm').click();
  await button(stranger, 'I agree').click();
  await stranger.getByTestId('ActionButton-Close').click();
  // The link was opened before there was an account, and is not opened again: the invitation has
  // to outlast the whole registration.
  await expect(shown(stranger, 'Come and see the garden')).toBeVisible();
});

test('an owner invites another from the contacts, and adds people of a unit at once', async ({
  page,
}) => {
  // Takes the first match that can be seen, because the same name may also stand in a part of the
  // page that is out of sight.
  const choice = (name: string | RegExp) =>
    page.getByRole('checkbox', { name }).filter({ visible: true }).first();

  await open(page, `${GROUP}/members`);
  await button(page, 'Invite members').click();
  await page.getByRole('menuitem', { name: 'Group owner' }).click();
  await button(page, 'Invite from contacts').click();
  // Nobody is chosen yet, so there is nothing to go on with.
  await expect(button(page, 'Next')).toBeDisabled();
  await choice('Lise Dahl').click();
  // As the address book has it, until the server has read the numbers.
  await page.getByRole('menuitem', { name: /400 ?00 ?004$/ }).click();
  await button(page, 'Next').click();
  await expect(shown(page, 'Change group settings')).toBeVisible();
  await button(page, 'Send').click();
  await expect(shown(page, 'Invitations sent to selected contacts.')).toBeVisible();
  await page.getByRole('tab', { name: 'Invited' }).filter({ visible: true }).click();
  // The invitation carries the role that was picked in the first menu.
  await expect(button(page, /^Lise Dahl.*Group owner/)).toBeVisible();

  await button(page, 'Invite members').click();
  await page.getByRole('menuitem', { name: 'Member', exact: true }).click();
  await button(page, 'Add from your unit').click();
  await page.getByRole('menuitem', { name: 'Harbour Volunteers' }).click();
  // Anna Berg is found in the unit's list but cannot be chosen.
  await expect(choice(/^Anna Berg/)).toBeDisabled();
  // Each search replaces the one before, so the first person is out of the list when the second is
  // chosen. The count of 2 below shows that both choices were kept.
  for (const name of ['Bente Dalen', 'Arne Bakke']) {
    await page.getByPlaceholder('Search in unit').fill(name);
    await choice(name).click();
  }
  await button(page, /^Selected people: 2/).click();
  // Taken out again before sending, which leaves Bente Dalen as the one person to add.
  await button(page, 'Remove Arne Bakke').click();
  await button(page, 'Close').click();
  await button(page, 'Next').click();
  await button(page, 'Send').click();
  // Somebody added from a unit stands among all members right away, without accepting anything
  // first.
  await page.getByRole('tab', { name: 'All' }).filter({ visible: true }).click();
  await page.getByPlaceholder('Search').filter({ visible: true }).fill('Bente Dalen');
  await expect(button(page, /^Bente Dalen/)).toBeVisible();
});

test('a link and its code lead through the login to the invitation', async ({ page, browser }) => {
  await open(page, `${GROUP}/members/invite`);
  await button(page, /sharing a link/).click();
  await button(page, 'Create invite link').click();
  await field(page, 'Title').fill('Come sailing');
  await button(page, 'Create').click();
  // In sight, not merely present: the form has to bring the reader to the field that stopped it.
  await expect(shown(page, 'This field is required')).toBeInViewport();
  await button(page, 'Select unit').click();
  await page.getByRole('menuitem', { name: 'Woodside Volunteers' }).click();
  // Choosing a unit takes the message away without another press of Create.
  await expect(shown(page, 'This field is required')).toBeHidden();
  // The one in the header, which stays where it is.
  await page.getByRole('button', { name: 'Create', exact: true }).first().click();

  const address = await page.getByRole('link', { name: /^http/ }).last().innerText();
  // The wait begins before the press, or a quick download could be over before anybody listens.
  const download = page.waitForEvent('download');
  await button(page, 'QR Code').click();
  // The picture is read back, so the code has to hold the very address that the link shows.
  expect(await scan(await (await download).path())).toBe(address);

  // Not logged in, so the address has to be remembered through the login for the invitation to
  // appear afterwards.
  const visitor = await browser.newPage();
  await visitor.goto(address);
  await button(visitor, 'Go to onboarding').click();
  await visitor.getByText('Login with your mobile number').click();
  await button(visitor, 'More login options').click();
  await button(visitor, 'Login as local tester').click();
  await visitor.getByRole('menuitem', { name: 'Lise Dahl' }).click();
  await expect(shown(visitor, 'Come sailing')).toBeVisible();
  await button(visitor, 'Join group').click();
  // Joining through this link makes a request that waits for approval, not a membership.
  await expect(shown(visitor, 'Membership request sent')).toBeVisible();

  await button(page, 'Done').click();
  await button(page, /^Come sailing.*Marlhaven/).click();
  await button(page, 'Edit').click();
  await field(page, 'Title').fill('Come rowing');
  await button(page, 'Save').click();
  await expect(button(page, /^Come rowing/)).toBeVisible();
  await button(page, 'Edit').click();
  await button(page, 'Delete this link').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await expect(shown(page, 'Invite link removed.')).toBeVisible();
  // The other link must outlast the deletion; just the renamed one goes.
  await expect(button(page, /^Come and help/)).toBeVisible();
  await expect(button(page, /^Come rowing/)).toBeHidden();
  // The address that led to the invitation before must lead nowhere now.
  await visitor.goto(address);
  await expect(shown(visitor, 'Oops, not found')).toBeVisible();
});

test('an invitation that the other side has dealt with meanwhile says so to both', async ({
  page,
  stage,
}) => {
  // Serves both the address and the call below, so that the page and Anna deal with the same
  // invitation.
  const toUnit = { inviteId: demoId('I6') };
  await open(page, `/units/invites/${toUnit.inviteId}`, 'David Kim');
  // The invitation has to be on the screen before Anna deletes it, or the page would find nothing
  // from the start and the late answer would go untested.
  await expect(button(page, 'Join unit as admin')).toBeVisible();
  await actAs(stage.socketUrl, 'Anna Berg', (anna) => anna.call('v2:teams.deleteInvite', toUnit));
  await button(page, 'Decline').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Decline' }).click();
  await expect(shown(page, 'Oops, not found')).toBeVisible();

  await open(page, `${GROUP}/members?filter=INVITED`);
  // The menu is opened while David is still only invited, so the revoking below starts from what
  // is no longer true.
  await button(page, /^David Kim/).click();
  const accept = { inviteId: demoId('I4') };
  await actAs(stage.socketUrl, 'David Kim', (david) =>
    david.call('v2:groups.acceptInvite', accept),
  );
  await page.getByRole('menuitem', { name: 'Revoke invitation' }).click();
  await button(page, 'Revoke').click();
  await expect(shown(page, 'This person has already joined.')).toBeVisible();
  // After the refusal his row must also leave the list, which is filtered to the invited.
  await expect(button(page, /^David Kim/)).toBeHidden();
});

test('who opens a link again reads that their request waits', async ({ page }) => {
  await logIn(page, 'Lise Dahl');
  const link = `/invites/${demoId('I24')}`;
  await page.goto(link);
  await button(page, 'Join group').click();
  await expect(shown(page, 'Membership request sent')).toBeVisible();
  // The same address as before, but now the server knows of a request, and the page has to show
  // that instead of offering to join again.
  await page.goto(link);
  await expect(shown(page, /is awaiting approval/)).toBeVisible();
});
