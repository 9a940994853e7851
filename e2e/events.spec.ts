/*
 * Checks what people can do with events that already exist: find, filter, join, leave and edit
 * them, and what they are told when joining is refused. The tests start from demo events,
 * addressed through `demoId`, and mostly act in the page itself. Where a change has to come from
 * somebody else, `actAs` sends it straight to the server's socket while the page stays open.
 * Checks that something is absent tend to come after a wait for something present, since a page
 * that is still loading would satisfy them too.
 */
import { demoId } from '../server/demo/ids';
import { button, choose, expect, open, press, shown, test } from './support';
import { actAs } from './support/wire';

test('an event is found, joined, seen by others and left again', async ({ page, browser }) => {
  await open(page, '/events');
  await expect(page.getByRole('heading', { name: 'This week' })).toBeVisible();

  await page.getByPlaceholder('Search').fill('xyzzy');
  await expect(page.getByText(/there are no results for "xyzzy"/)).toBeVisible();
  await page.getByPlaceholder('Search').fill('garden');
  await page.getByRole('link', { name: /Open garden/ }).click();
  await expect(page.getByRole('heading', { name: 'Open garden' })).toBeVisible();

  await page.getByRole('button', { name: 'Join event' }).click();
  // A locator is looked up anew at each use, so this one still serves further down, after the
  // other person has come and gone.
  const going = page.getByRole('button', { name: "You're going" });
  await expect(going).toBeVisible();
  await expect(page.getByText('1 going').last()).toBeVisible();

  const other = await browser.newPage();
  // Taking the path from the current address leads the second person to the very event that was
  // just joined, without its id being known here.
  await open(other, new URL(page.url()).pathname, 'Omar Ali');
  await expect(other.getByText('1 going').last()).toBeVisible();
  await other.close();

  // Once somebody is going, the same button opens the choice of answers instead of joining again.
  await going.click();
  await page.getByRole('radio', { name: "Can't go" }).click();
  await expect(page.getByRole('button', { name: 'Join event' })).toBeVisible();
});

test('the list is narrowed by a filter, and keeps its style', async ({ page }) => {
  await open(page, '/events');
  await press(page, 'Filter');
  await page.getByRole('checkbox', { name: 'Fully booked' }).click();
  await press(page, 'Apply 1 filter');
  // One heading with "week" in it means that the filter has reduced the list to a single such
  // section.
  await expect(page.getByRole('heading', { name: /week/i })).toHaveCount(1);
  await expect(page.getByRole('link', { name: /First aid course/ })).toBeVisible();
  await expect(button(page, 'Filter, Fully booked')).toBeVisible();

  await press(page, 'List item style');
  await page.getByRole('menuitem', { name: 'Compact' }).click();
  await page.reload();
  // This wait comes first because the next check, that there are no join buttons, would also pass
  // on an empty page right after the reload. Their absence is the sign that the compact style
  // outlived it.
  await expect(page.getByRole('link', { name: /Open workshop/ })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Join event' })).toHaveCount(0);
});

test('the map leads from a bubble to an event behind it', async ({ page }) => {
  await open(page, '/events');
  await page.getByRole('button', { name: 'Show on map' }).click();
  await page
    .getByRole('button', { name: /available events$/ })
    .first()
    .click();
  await expect(page.getByRole('heading', { name: /available events$/ })).toBeVisible();
  await page
    .getByRole('button', { name: /Open workshop/ })
    .last()
    .click();
  await expect(page.getByRole('heading', { name: 'Open workshop' })).toBeVisible();
});

test('a full event takes nobody, and a shared one leads a visitor to an account', async ({
  page,
}) => {
  // Nobody has logged in yet in this page, so the event is seen as a visitor sees it. The login
  // comes with `open` further down.
  await page.goto(`/events/${demoId('E20')}`);
  await expect(page.getByRole('heading', { name: 'Town walk' })).toBeVisible();
  await page.getByRole('button', { name: 'Join event' }).click();
  await page.getByRole('button', { name: 'Go to onboarding' }).click();
  await expect(page).toHaveURL(/\/$/);

  await open(page, `/events/${demoId('E9')}`);
  await page.getByRole('button', { name: 'Join event' }).click();
  await expect(
    page.getByText("Oops, you can not join this event because it's fully booked."),
  ).toBeVisible();
});

test('somebody from outside joins the group first, then the event', async ({ page }) => {
  await open(page, `/events/${demoId('E30')}`, 'Lise Dahl');
  await press(page, 'Join event');
  await press(page, /^Greenhouse Choir/);
  await press(page, 'Join group');
  await expect(page.getByText('Great, you’re now a group member')).toBeVisible();
  await press(page, 'Join event');
  await expect(page.getByRole('button', { name: "You're going" })).toBeVisible();
});

test('an event says what has become of it while it was open', async ({ page, stage }) => {
  // Runs one call as the event's organizer over a separate connection, so the page under test
  // learns of the change from the server and not from its own action.
  const anna = (method: 'v2:events.cancel' | 'v2:events.delete', event: string) =>
    actAs(stage.socketUrl, 'Anna Berg', (client) =>
      client.call(method, { eventId: demoId(event) }),
    );
  await open(page, '/events', 'Omar Ali');
  await page.getByPlaceholder('Search').fill('garden');
  // The text is sought inside the link of this one event, so the join buttons of other events
  // don't count.
  const join = page.getByRole('link', { name: /Open garden/ }).getByText('Join event');
  await expect(join).toBeVisible();
  await anna('v2:events.cancel', 'E14');
  // The press needs the button to be still in the list after the cancellation. What follows checks
  // that pressing it shows the new state and takes the button away.
  await join.click();
  await expect(shown(page, 'Cancelled 🙅')).toBeVisible();
  await expect(join).toHaveCount(0);

  await page.goto(`/events/${demoId('E13')}`);
  await expect(button(page, 'Join event')).toBeVisible();
  await anna('v2:events.delete', 'E13');
  await press(page, 'Join event');
  // In contrast to the cancelled event, a deleted one is announced in a dialog, and dismissing it
  // leaves a page without the event.
  const alert = page.getByRole('alertdialog', { name: 'This event is not available' });
  await alert.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText('Oops, not found')).toBeVisible();
});

test('nobody is led to an event that they can not join', async ({ page, stage }) => {
  await page.goto(`/events/${demoId('E16')}`);
  await expect(page.getByRole('heading', { name: 'Picnic' })).toBeVisible();
  await expect(button(page, 'Join event')).toHaveCount(0);

  await open(page, `/events/${demoId('E29')}`, 'Lise Dahl');
  await expect(shown(page, /^Only members of .+ can join this event\.$/)).toBeVisible();

  // A guest of a closed event gives up more than a place by leaving it.
  const eventId = demoId('E14');
  // The order matters: the guest is added while the event still has its group, and then the groups
  // are emptied. From then on her place among the participants is what gives her access, and she
  // gives it up below.
  await actAs(stage.socketUrl, 'Anna Berg', async (anna) => {
    const lise = { firstname: 'Lise', selectedValue: '+4740000004' };
    await anna.call('v2:events.addUsersViaContacts', { eventId, users: [lise] });
    await anna.call('v2:events.update', { eventId, groupIds: [], notify: false });
  });
  await page.goto(`/events/${eventId}`);
  await press(page, "You're going");
  await page.getByRole('radio', { name: "Can't go" }).click();
  await expect(shown(page, 'This event is not available')).toBeVisible();
  // She left by her own choice, so the page states the fact without an alert to dismiss. The text
  // is awaited first, because a count of zero would hold before the answer arrived.
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('an event does not lose its last group', async ({ page }) => {
  await open(page, `/events/${demoId('E14')}`);
  await page.locator('[aria-haspopup=menu]:visible').last().click();
  await choose(page, 'Edit');
  await press(page, /1 group selected/);
  // Finds the group by its being ticked, so the press unticks it. Were more than one ticked, the
  // press would fail, as a locator must match a single element here.
  await page.getByRole('checkbox', { checked: true }).click();
  await press(page, 'Choose');
  await press(page, 'Save changes');
  // Being in the viewport is more than being on the page: the refused save has to bring the field
  // at fault before the person's eyes.
  await expect(button(page, /Select group/)).toBeInViewport();
});

test('an SMS is announced only for the end of what is to come', async ({ page }) => {
  // Each pair is an event and whether the notice is due: E14 must show it once, E5 not at all.
  for (const [event, isTexted] of [
    ['E14', true],
    ['E5', false],
  ] as const) {
    await open(page, `/events/${demoId(event)}`);
    await page.locator('[aria-haspopup=menu]:visible').last().click();
    await choose(page, 'Edit');
    // The delete button shows that the form has been drawn. Without this wait the count of zero
    // for E5 could pass too early.
    await expect(button(page, 'Delete event')).toBeVisible();
    await expect(page.getByText(/participants will receive an SMS/)).toHaveCount(isTexted ? 1 : 0);
  }
});
