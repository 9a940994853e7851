/*
 * Takes avatars from the studio to the places where they end up: the profile, another person's
 * screen, a downloaded picture or nowhere. The studio opens on top of the profile form, so wearing
 * an avatar takes two saves, first there and then in the form. Parts and colours are radio buttons
 * found by their labels, and the list of checked labels stands for the whole avatar when it is
 * compared after a reload.
 */
import type { Page } from '@playwright/test';

import { demoId } from '../server/demo/ids';
import { button, expect, heading, open, test } from './support';

/**
 * Exact, because "Haircut 1" would otherwise find "Haircut 12" as well.
 */
const cell = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const portrait = (page: Page) => button(page, 'See user profile').locator('img').last();

async function openStudio(page: Page) {
  await button(page, 'Change image').click();
  await page.getByRole('menuitem', { name: 'Design your own avatar' }).click();
  await expect(heading(page, 'Avatar Studio')).toBeVisible();
}

/** The names of the chosen parts and colours. */
const choices = (page: Page) =>
  page
    .getByRole('radio', { checked: true })
    .evaluateAll((cells) => cells.map((chosen) => chosen.getAttribute('aria-label')));

test('Anna makes an avatar and wears it, for everybody to see', async ({ page }) => {
  await open(page, '/me/myProfile/edit');
  await openStudio(page);
  await button(page, 'Generate random avatar').click();
  // Two parts are set by name after the random draw, which shows that single choices can still be
  // changed.
  for (const name of ['Haircut 9', 'Hair color 16']) {
    await cell(page, name).click();
    await expect(cell(page, name)).toBeChecked();
  }
  const chosen = await choices(page);
  expect(chosen).toHaveLength(12);

  await button(page, 'Save').click();
  await expect(heading(page, 'Avatar Studio')).toBeHidden();
  await button(page, 'Save').click();
  await expect(heading(page, 'Edit profile')).toBeHidden();

  await page.goto('/');
  await expect(portrait(page)).not.toHaveAttribute('src', /face/);
  // An image that failed to load has a natural width of 0, so the address alone is not enough.
  await expect(portrait(page)).not.toHaveJSProperty('naturalWidth', 0);
  // The last part of the address, as in "c.png" from "/a/b/c.png". Kari's page is searched for an
  // image that ends in it.
  const file = (await portrait(page).getAttribute('src'))?.split('/').at(-1) ?? '';

  await page.goto('/me/myProfile/edit');
  await openStudio(page);
  await expect.poll(() => choices(page)).toEqual(chosen);

  await open(page, `/groups/${demoId('G1')}/member/${demoId('Anna')}`, 'Kari Nordmann');
  await expect(page.locator(`img[src$="${file}"]:visible`).first()).toBeVisible();
});

test('an avatar that was not saved is gone, and shared as a picture of 800 pixels', async ({
  page,
}) => {
  await open(page, '/me/myProfile/edit');
  await openStudio(page);
  await cell(page, 'Glasses 6').click();
  const download = page.waitForEvent('download');
  await button(page, 'Share').click();
  const picture = Buffer.concat(await (await (await download).createReadStream()).toArray());
  expect(picture.subarray(1, 4).toString()).toBe('PNG');
  // A PNG has 8 bytes of signature, then 4 for the length and 4 for the type of its first chunk.
  // The width follows at byte 16 and the height at 20, both big-endian.
  expect([picture.readUInt32BE(16), picture.readUInt32BE(20)]).toEqual([800, 860]);

  await button(page, 'Close').click();
  await expect(heading(page, 'Edit profile')).toBeVisible();
  expect(await page.evaluate(() => localStorage.getItem('defaults/AvatarStudio'))).toBeNull();
});

test.describe('on the smallest phone', () => {
  test.use({ viewport: { width: 320, height: 568 } });

  /** Presses Tab until the control of this name has the focus. */
  async function tabTo(page: Page, name: string, key = 'Tab') {
    const focused = () =>
      page.evaluate(() => {
        const control = document.activeElement;
        return control?.getAttribute('aria-label') ?? control?.textContent;
      });
    // The focus is read before a key is pressed, so a control that already has it is kept. The
    // limit of 150 ends the search for a name that isn't there, and the check below then shows
    // where it stopped.
    for (let steps = 0; steps < 150 && (await focused()) !== name; steps++) {
      await page.keyboard.press(key);
    }
    expect(await focused()).toBe(name);
    // A ratio of 1 asks for the whole control in view, not just an edge of it.
    await expect(page.locator(':focus')).toBeInViewport({ ratio: 1 });
  }

  test('an avatar is made by keyboard alone', async ({ page }) => {
    await open(page, '/me/myProfile/edit');
    await expect(heading(page, 'Edit profile')).toBeVisible();
    await tabTo(page, 'Change image');
    await page.keyboard.press('Enter');
    await tabTo(page, 'Design your own avatar');
    await page.keyboard.press('Enter');

    await tabTo(page, 'Haircut 12');
    await page.keyboard.press('Space');
    await expect(cell(page, 'Haircut 12')).toBeChecked();
    await tabTo(page, 'Background 6');
    await page.keyboard.press('Space');
    await expect(cell(page, 'Background 6')).toBeChecked();
    // Backwards from the last choice, with Shift and Tab.
    await tabTo(page, 'Save', 'Shift+Tab');
    await page.keyboard.press('Enter');
    await expect(heading(page, 'Avatar Studio')).toBeHidden();
    await expect(heading(page, 'Edit profile')).toBeVisible();
  });
});
