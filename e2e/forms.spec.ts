/*
 * Exercises the input controls in the gallery pages with real key presses, taps and drags: phone
 * number, calendar, time wheels, duration and a row that can be swiped. The device's locale, time
 * zone and clock are set per group of tests, because the expected texts and dates depend on them.
 * `drag` performs a gesture that ends without speed, and `confirm` presses a drawer's button and
 * waits until the drawer is gone, so that the next press reaches the page.
 */
import type { Locator, Page } from '@playwright/test';

import { button, expect, open, test } from './support';

/** Ends at rest, so that nothing is flung further. */
async function drag(page: Page, target: Locator, dx: number, dy: number) {
  // Hovering scrolls the target into view and waits until it stands still. The box has to be
  // measured after that, or the coordinates would be out of date.
  await target.hover();
  const box = (await target.boundingBox())!;
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  // The way is split into 12 moves, so that the control sees a movement and not a single jump.
  await page.mouse.move(x + dx, y + dy, { steps: 12 });
  // The pause is part of the gesture: after 40 ms without a move the speed counts as none.
  await page.waitForTimeout(100);
  await page.mouse.move(x + dx, y + dy);
  await page.mouse.up();
}

async function confirm(page: Page, name: string) {
  await button(page, name).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

test.describe('on a Norwegian device', () => {
  test.use({ locale: 'nb-NO' });

  test('a phone number is grouped, moved to another country and checked', async ({ page }) => {
    // A visitor gets the device's language; Anna has chosen English.
    await open(page, '/gallery/fields');
    const bubble = button(page, /^Select country/);
    const number = page.getByRole('textbox', { name: 'Mobile number' });
    await expect(bubble).toHaveText('+47');
    await number.pressSequentially('4124567');
    // The forgotten digit goes in where the caret is, and the caret stays there.
    for (let step = 0; step < 6; step++) await number.press('ArrowLeft');
    // The 9 is typed and erased to test the caret. If it jumped to the end after the 9, Backspace
    // would take the wrong digit. As it stays, the 3 follows 412 and 4124567 becomes 41234567,
    // shown as 412 34 567.
    await page.keyboard.type('9');
    await page.keyboard.press('Backspace');
    await page.keyboard.type('3');
    await expect(number).toHaveValue('412 34 567');

    await bubble.click();
    const drawer = page.getByRole('dialog', { name: 'Select country' });
    await drawer.getByRole('searchbox').fill('denm');
    await expect(drawer.getByRole('radio').first()).toHaveText('Denmark (Danmark)');
    await drawer.getByRole('radio').first().click();
    await expect(drawer).toBeHidden();
    await expect(bubble).toHaveText('+45');
    // The eight digits are the same as before; the new country just groups them in pairs.
    await expect(number).toHaveValue('41-23-45-67');

    await number.fill('12');
    await button(page, 'Next').click();
    await expect(number).toHaveAccessibleDescription('Phone number is not valid');
  });
});

// Los Angeles is seven hours behind UTC in May, so a day kept as midnight UTC would show there as
// the day before. The tests in this group would notice such a shift.
test.describe('west of Greenwich', () => {
  test.use({
    locale: 'en-US',
    timezoneId: 'America/Los_Angeles',
    now: '2031-05-14T10:00:00-07:00',
  });
  test.beforeEach(({ page }) => page.goto('/gallery/dates-and-times'));

  test('a chosen day is the day that was pressed, within the limits', async ({ page }) => {
    await button(page, 'Repeats until').click();
    await expect(button(page, 'Select')).toBeDisabled();
    // The clock stands at May 14, so the 13th is already past and can't be chosen.
    await expect(button(page, /May 13/)).toBeDisabled();
    await button(page, /May 28/).click();
    // Down moves the focus by one week, from May 28 across the end of the month to June 4, and
    // Enter then chooses the focused day.
    await page.keyboard.press('ArrowDown');
    await expect(button(page, /June 4/)).toBeFocused();
    await page.keyboard.press('Enter');
    await confirm(page, 'Select');
    await expect(button(page, /^Repeats until/)).toContainText('Wednesday, June 4, 2031');

    await button(page, /Within a week/).click();
    // Both ends count: May 14 to 21 makes 8 days and is refused, May 14 to 20 makes 7 and is
    // accepted.
    await button(page, /May 21/).click();
    await expect(page.getByText('8 days are too many.')).toBeVisible();
    await expect(button(page, 'Select')).toBeDisabled();
    await button(page, /May 20/).click();
    await confirm(page, 'Select');
    await expect(button(page, 'May 20, 2031')).toBeVisible();
  });

  test('wheels turn by drag, tap and key, and leave their drawer in place', async ({ page }) => {
    await button(page, '6:00 PM').click();
    const hours = page.getByRole('slider', { name: 'Hours' });
    const minutes = page.getByRole('slider', { name: 'Minutes' });
    // On a slow machine the rising drawer can stand still for a moment, half way up.
    for (const name of ['Choose', 'Close']) {
      await expect(button(page, name)).toBeInViewport({ ratio: 1 });
    }
    // Rows are 34 pixels high. Dragging down by 110 pixels moves three rows back, from 18 to 15,
    // and the 8 pixels left over are less than half a row, so they must not change the result.
    await drag(page, hours, 0, 3 * 34 + 8);
    await expect(hours).toHaveAttribute('aria-valuetext', '15');
    // The tap lands two rows below the height of 85, which takes the minutes from 00 to 02.
    await minutes.click({ position: { x: 36, y: 85 + 2 * 34 } });
    await expect(minutes).toHaveAttribute('aria-valuetext', '02');
    // Home goes to the first hour, 00, and together with the minutes this gives the 12:02 AM on
    // the button.
    await hours.press('Home');
    await confirm(page, 'Choose');
    await button(page, '12:02 AM').click();
    await expect(hours).toHaveAttribute('aria-valuetext', '00');
    await confirm(page, 'Close');

    const places = page.getByRole('slider', { name: 'Places' });
    await places.press('End');
    await expect(places.getByText('999')).toBeVisible();
  });

  test('a duration survives an untouched drawer, and ".5" is half an hour', async ({ page }) => {
    const row = button(page, /^Duration/);
    await row.click();
    // The field shows 80 minutes as rounded hours, and 1.333 times 60 is 79.98. Confirming without
    // a change must still leave 1h and 20m.
    await expect(page.getByRole('textbox', { name: 'Custom hours' })).toHaveValue('1.333');
    await confirm(page, 'Choose');
    await expect(row).toContainText('1h and 20m');

    await row.click();
    await button(page, 'Enter hours').click();
    await page.getByRole('dialog', { name: 'Custom hours' }).getByRole('textbox').fill('.5');
    await confirm(page, 'Done');
    await expect(row).toContainText('30 minutes');
  });
});

test('an invitee is swiped away', async ({ page }) => {
  await page.goto('/gallery/invitees');
  const names = page.getByRole('textbox', { name: 'Name' });
  await button(page, 'Add another').click();
  await names.last().fill('Ida');
  // Pulling the row 170 pixels to the left is what makes its Remove button available.
  await drag(page, names.first(), -170, 0);
  await page.getByRole('button', { name: 'Remove', exact: true }).first().click();
  await expect(names).toHaveCount(1);
  // The count alone would not tell which row went. The name shows that the second one stayed and
  // kept its text.
  await expect(names).toHaveValue('Ida');
});
