/*
 * Checks what lies over a screen: drawers, alerts, menus and error messages. Drawers and alerts
 * are tried on the gallery pages, the menu and the messages in the app itself with someone logged
 * in. Many checks go by coordinates, because the question is what a finger would hit and whether
 * things have moved. Positions are therefore measured only once an overlay has come to rest.
 */
import type { Locator, Page } from '@playwright/test';

import { ErrorCode } from '../protocol/constants';
import { demoId } from '../server/demo/ids';
import { button, expect, field, logIn, open, test } from './support';
import { refusals } from './support/refusals';
import { slide } from './support/slide';

/**
 * NaN stands for an element that has no box. Greater-than checks against it fail, so a missing
 * element cannot pass for one that has moved.
 */
async function topOf(locator: Locator) {
  return (await locator.boundingBox())?.y ?? NaN;
}

/** Opens a drawer of the gallery and waits until it has come to rest. */
async function openDrawer(page: Page, name: string) {
  await button(page, name).click();
  const drawer = page.getByRole('dialog');
  await expect(page.getByTestId('Backdrop')).toHaveCSS('opacity', '1');
  // Hovering waits until the heading has stopped moving, which the backdrop's opacity alone does
  // not tell.
  await drawer.getByRole('heading').hover();
  return drawer;
}

// The touchscreen calls below throw in a context without touch.
test.use({ hasTouch: true });

test.describe('drawers', () => {
  test.beforeEach(({ page }) => page.goto('/gallery/drawers'));

  test('the dimmed area closes a drawer, and leaves nothing over the screen', async ({ page }) => {
    const drawer = await openDrawer(page, 'Menu');
    // Measured while the drawer is open, to find the button beneath it again by place.
    const row = await page.getByText('Menu', { exact: true }).boundingBox();
    await page.touchscreen.tap(195, 20);
    await expect(drawer).toHaveCount(0);

    const place = [row!.x + 5, row!.y + 5] as const;
    // Gives the topmost element at the point, so an invisible layer left behind would show up
    // here.
    const textAt = ([x, y]: typeof place) => document.elementFromPoint(x, y)?.textContent;
    await expect.poll(() => page.evaluate(textAt, place)).toBe('Menu');
    await page.mouse.click(...place);
    // A double click must still count as one choice, which the count below checks.
    await page.getByRole('menuitem', { name: 'Edit' }).dblclick();
    await expect(page.getByText('Chose Edit')).toHaveCount(1);
    await expect(drawer).toHaveCount(0);
  });

  test('a sheet follows the finger and leaves when it is dragged down', async ({ page }) => {
    const drawer = await openDrawer(page, 'Options');
    const title = drawer.getByRole('heading');
    const resting = await topOf(title);

    const lift = await slide(title, { y: 240 });
    // The finger is still down here. Of the 240 pixels it moved, the sheet must have followed by
    // more than 150.
    await expect.poll(() => topOf(title)).toBeGreaterThan(resting + 150);
    await lift();
    await expect(page.getByText('Dismissed')).toBeVisible();
    await expect(drawer).toHaveCount(0);
  });

  test('dragging a drawer by a row does not choose that row', async ({ page }) => {
    const drawer = await openDrawer(page, 'Menu');
    const start = await topOf(page.getByRole('menuitem', { name: 'Edit' }));
    await page.mouse.move(180, start + 20);
    await page.mouse.down();
    // Moves 320 pixels in ten steps, so the page sees a drag and not a jump. The release would
    // otherwise count as a click on the row.
    await page.mouse.move(180, start + 340, { steps: 10 });
    await page.mouse.up();
    await expect(drawer).toHaveCount(0);

    // Opening the drawer anew gives a late choice time to show itself.
    await openDrawer(page, 'Menu');
    await expect(page.getByText('Chose')).toHaveCount(0);
  });

  test('a locked drawer stays until it is unlocked', async ({ page }) => {
    const drawer = await openDrawer(page, 'Locked');
    const lift = await slide(drawer.getByRole('heading'), { y: 150 });
    await lift();
    // The drag, the click outside and Escape must all be in vain. None may be saved up either, as
    // the drawer is still there after the unlocking.
    await page.mouse.click(195, 20);
    await page.keyboard.press('Escape');
    await button(page, 'Unlock').click();
    await expect(drawer).toBeVisible();

    await page.keyboard.press('Escape');
    await expect(drawer).toHaveCount(0);
  });

  test('a long list scrolls under the finger, and a search keeps its field in place', async ({
    page,
  }) => {
    const drawer = await openDrawer(page, 'Long list');
    const search = drawer.getByRole('searchbox');
    const resting = await topOf(search);

    const lift = await slide(drawer.getByRole('menuitem', { name: 'Room 9', exact: true }), {
      y: -300,
    });
    await lift();
    await expect(drawer.getByText('Room 1', { exact: true })).not.toBeInViewport();

    await search.click();
    await page.keyboard.type('119');
    await expect(drawer.getByRole('menuitem')).toHaveText(['Room 119']);
    await drawer.getByRole('menuitem').hover();
    // Precision 0 allows less than half a pixel. The list has shrunk to one row, yet the field may
    // not move.
    expect(await topOf(search)).toBeCloseTo(resting, 0);
  });

  test('the keyboard goes into a drawer, stays there, and comes back', async ({ page }) => {
    await button(page, 'Text field').press('Enter');
    await expect(page.getByRole('textbox', { name: 'Note' })).toBeFocused();
    await page.keyboard.type('two words');
    // Two stops make up the round: the first Tab leaves the field and the second comes back to it.
    // Shift+Tab then reaches the other stop, where Enter confirms the text.
    await page.keyboard.press('Tab');
    await page.keyboard.press('Tab');
    await expect(page.getByRole('textbox', { name: 'Note' })).toBeFocused();
    await page.keyboard.press('Shift+Tab');
    await page.keyboard.press('Enter');

    await expect(page.getByText('Chose two words')).toBeVisible();
    await expect(button(page, 'Text field')).toBeFocused();
  });
});

test('an alert takes only an answer, and gives the focus back', async ({ page }) => {
  await page.goto('/gallery/dialogs');
  await button(page, 'Confirmation').press('Enter');
  const alert = page.getByRole('alertdialog', { name: 'Delete this post?' });
  await expect(alert).toBeFocused();
  await page.mouse.click(195, 20);
  // Naming the first button again at the end proves that the focus goes round inside the alert.
  for (const name of ['Cancel', 'Delete', 'Cancel']) {
    await page.keyboard.press('Tab');
    await expect(alert.getByRole('button', { name })).toBeFocused();
  }
  // Escape counts as the answer "no", unlike the click outside.
  await page.keyboard.press('Escape');
  await expect(page.getByText('Kept')).toBeVisible();
  await expect(button(page, 'Confirmation')).toBeFocused();

  await button(page, 'Text prompt').click();
  await page.getByRole('textbox', { name: 'Name of the tag' }).fill('Cooks');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Named Cooks')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('a menu goes when another page opens', async ({ page }) => {
  await open(page, `/posts/${demoId('N1')}`, 'Omar Ali');
  // Visits a second page and returns, so that there is an entry to go forward to while the menu is
  // open.
  await button(page, 'Kari Nordmann').click();
  await button(page, 'Message').hover();
  await button(page, 'Back').click();
  await button(page, 'Options').click();
  await expect(page.getByRole('menu')).toBeVisible();
  await page.goForward();
  await expect(button(page, 'Message')).toBeVisible();
  await expect(page.getByRole('menu')).toHaveCount(0);
});

test('a message leaves the button free that is to be pressed again', async ({ page, stage }) => {
  // Another refusal of the terms would close their drawer.
  const refused = await refusals(page, stage.socketUrl, ErrorCode.INTERNAL);
  // Both calls stay refused to the end, so each press below brings up an error.
  refused.add('team.acceptAgreement').add('v2:comments.create');
  async function pressInVain(name: string) {
    const control = await button(page, name).elementHandle();
    await button(page, name).click();
    // Asked inside the page, since the message goes by itself.
    await page.waitForFunction((control) => {
      const message = document.querySelector('[data-testid="Snackbar-Error"]');
      // With no message yet, the bottom is Infinity and the wait goes on. A message ending at 560
      // above a button starting at 600 passes, while one ending at 610 would cover it.
      const { bottom = Infinity } = message?.getBoundingClientRect() ?? {};
      return bottom <= control!.getBoundingClientRect().top;
    }, control);
  }

  await logIn(page, 'Hanna Lie');
  await pressInVain('Accept updated terms');

  await open(page, `/posts/${demoId('N1')}`, 'Omar Ali');
  await field(page, 'Write a comment').fill('It is mine');
  await pressInVain('Send');
});
