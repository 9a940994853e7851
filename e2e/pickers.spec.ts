/*
 * Tests the pickers on their gallery pages, in a browser. A button opens a picker in one of its
 * variants, and the page then shows what the picker handed back, which the tests read as JSON, as
 * a caption with the frame, or as plain text. The steps within a test build on each other: after a
 * cancelled picker, the answer of an earlier step must still stand.
 */
import type { Page } from '@playwright/test';
import { Resvg } from '@resvg/resvg-js';

import { choose, expect, open, press, test } from './support';

test.describe('choosing a place', () => {
  // Coordinates in Bergen, which the test of the current position expects by name.
  test.use({ geolocation: { latitude: 60.39, longitude: 5.32 }, permissions: ['geolocation'] });

  // An empty status becomes null instead of a parse error, so polling can begin before there is an
  // answer.
  const answer = async (page: Page) =>
    JSON.parse((await page.getByRole('status').textContent()) || 'null');
  // Polls until the given fields match; other fields of the answer are ignored.
  const expectAnswer = (page: Page, place: Record<string, unknown>) =>
    expect.poll(() => answer(page)).toMatchObject(place);
  const search = (page: Page, text: string) => page.getByRole('searchbox').fill(text);

  test('by search with a preview, by position, home, typed text and meeting link', async ({
    page,
  }) => {
    await open(page, '/gallery/places');

    await press(page, 'With preview');
    await search(page, 'trondh');
    await press(page, /^Trondheim Norway/);
    // A ratio of 1 asks for the whole shape, not just a corner of it, to be in view.
    await expect(
      page
        .getByLabel(/^Trondheim/)
        .locator('path')
        .first(),
    ).toBeInViewport({ ratio: 1 });
    // Back from the preview, the list must still be there with the chosen row marked.
    await press(page, 'Back');
    await expect(page.getByRole('button', { name: /^Trondheim Norway/ })).toHaveAttribute(
      'aria-current',
      'true',
    );
    await press(page, /^Trondheim Norway/);
    await press(page, 'Save');
    // Coordinates are longitude first, the reverse of how the position above is given.
    await expectAnswer(page, { city: 'Trondheim', point: { coordinates: [10.3951, 63.4305] } });

    await press(page, 'Plain');
    await press(page, 'Current location');
    await expect(page.getByRole('alertdialog')).toContainText('Bergen');
    await press(page, 'Confirm');
    await expectAnswer(page, { city: 'Bergen', currentLocation: true });

    await press(page, 'Plain');
    await press(page, /^Home/);
    await expectAnswer(page, { _id: 'HOME', city: 'Oslo' });

    await press(page, 'With preview');
    await search(page, 'Behind the church');
    await press(page, 'Behind the church');
    await expectAnswer(page, { custom: true, formattedAddress: 'Behind the church' });

    await press(page, 'Any text or meeting');
    await press(page, 'Add online meeting link');
    await page.getByRole('textbox').fill('zoom');
    // The bare word is no link, so it cannot be chosen.
    await expect(page.getByRole('button', { name: 'Choose' })).toBeDisabled();
    await page.getByRole('textbox').fill('Zoom.us/j/1');
    await expect(page.getByText('Detected: Zoom')).toBeVisible();
    await press(page, 'Choose');
    // The link comes back just as typed, with its capital letter and without a scheme.
    await expectAnswer(page, { custom: true, formattedAddress: 'Zoom.us/j/1' });

    await press(page, 'Confirmable');
    await expect(page.getByRole('button', { name: 'Save' })).toBeDisabled();
    await press(page, /^Home/);
    await press(page, 'Cancel');
    // Cancelling changes nothing: this is still the answer from the meeting link.
    await expectAnswer(page, { formattedAddress: 'Zoom.us/j/1' });
    await press(page, 'Confirmable');
    await press(page, /^Home/);
    await press(page, 'Save');
    await expectAnswer(page, { _id: 'HOME' });
  });
});

test.describe('choosing a picture', () => {
  /** 1200 by 1600: a red half over a blue one, beside a transparent edge. */
  const photo = new Resvg(
    `<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="1600">
      <path d="M0 0h1100v800H0z" fill="red"/><path d="M0 800h1100v800H0z" fill="blue"/>
    </svg>`,
  )
    .render()
    .asPng();

  // Opens the picker for one way of cutting and feeds it the photo as if chosen from the disk.
  async function pickFor(page: Page, way: string) {
    await press(page, way);
    // The wait begins before the press that opens the chooser; started afterwards, it could miss
    // the event. For the same reason it is not awaited here.
    const chooser = page.waitForEvent('filechooser');
    await choose(page, 'Choose from library');
    await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer: photo });
  }

  // Drags the picture by dy, evenly about a height of 400: -400 runs from 600 up to 200, which
  // brings lower parts into the frame.
  async function dragBy(page: Page, dy: number) {
    // Before the image is there, a drag would have nothing to move.
    await page.getByRole('application').locator('img').waitFor();
    await page.mouse.move(190, 400 - dy / 2);
    await page.mouse.down();
    await page.mouse.move(190, 400 + dy / 2, { steps: 5 });
    await page.mouse.up();
  }

  /** The colours at the top and at the bottom of the file that came back, if its edge has stayed. */
  const colours = (page: Page) =>
    page
      .getByAltText('The answer')
      .last()
      .evaluate(async (image: HTMLImageElement) => {
        // Drawing needs the pixels, which may not be decoded yet when the element appears.
        await image.decode();
        const canvas = new OffscreenCanvas(10, 20).getContext('2d')!;
        // Shrinks any answer to 10 by 20 pixels, so the same points can be read whatever its size.
        // Column 5 lies in the coloured part. Column 9 covers the last tenth, where the photo is
        // transparent from 1100 of 1200 on.
        canvas.drawImage(image, 0, 0, 10, 20);
        return [0, 19].map((y) => {
          const [red = 0] = canvas.getImageData(5, y, 1, 1).data;
          const edge = canvas.getImageData(9, y, 1, 1).data;
          // Full opacity here means that the transparency was lost on the way, as when a picture
          // is saved as JPEG.
          if (edge[3] === 255) return 'no transparent edge';
          return red > 128 ? 'red' : 'blue';
        });
      });

  test('it is framed, cut, looked at and removed', async ({ page }) => {
    await page.goto('/gallery/pictures');

    await pickFor(page, 'Cover');
    await press(page, 'Done');
    // Scaled to a width of 1840, the height is 1600 × 1840 / 1200, rounded up to 2454. An
    // untouched frame sits in the middle: (2454 - 760) / 2 = 847. The colours meet at 1227, inside
    // the frame, hence red over blue.
    await expect(page.getByText('1840 × 2454, frame 0, -847, 1840, 760')).toBeVisible();
    await expect.poll(() => colours(page)).toEqual(['red', 'blue']);

    // Dragged past its lower edge, it comes back to the edge.
    await pickFor(page, 'Cover');
    await dragBy(page, -400);
    await press(page, 'Done');
    // The furthest offset is 2454 - 760 = 1694. The frame then begins below the middle, so both
    // ends are blue.
    await expect(page.getByText('1840 × 2454, frame 0, -1694, 1840, 760')).toBeVisible();
    await expect.poll(() => colours(page)).toEqual(['blue', 'blue']);

    await pickFor(page, 'Wide');
    await dragBy(page, 400);
    await press(page, 'Choose');
    // Dragged down, the frame stops at the top. Its 675 rows end above the middle at 800, so all
    // is red.
    await expect(page.getByText('1200 × 675, frame 0, 0, 1200, 675')).toBeVisible();
    await expect.poll(() => colours(page)).toEqual(['red', 'red']);

    await pickFor(page, 'Avatar');
    await page.getByRole('application').press('+');
    await press(page, 'Choose');
    // One press of the key enlarges by a tenth: 1200 / 1.1 gives a square of 1091. It stays
    // centred, at (1200 - 1091) / 2 and (1600 - 1091) / 2, rounded to 55 and 255.
    await expect(page.getByText('800 × 800, frame 55, 255, 1091, 1091')).toBeVisible();

    await pickFor(page, 'Wide');
    await press(page, 'Cancel');
    // The avatar from the step before is still the answer.
    await expect(page.getByText('800 × 800')).toBeVisible();

    await pickFor(page, 'Uncut');
    // Nothing is cut, so the proportions of 3 to 4 remain. The match is exact because the text
    // would otherwise also be found within a longer caption.
    await expect(page.getByText('900 × 1200', { exact: true })).toBeVisible();

    await press(page, 'Look closely');
    const shown = page.getByRole('dialog').locator('img');
    // The box is null while the image is not shown, which then counts as a width of 0.
    const width = async () => Math.round((await shown.boundingBox())?.width ?? 0);
    const fitted = await width();
    await page.mouse.dblclick(190, 400, { delay: 30 });
    // Polled, as the width need not be reached at once.
    await expect.poll(width).toBe(4 * fitted);
    await press(page, 'Close');

    await press(page, 'Cover');
    await choose(page, 'Remove photo');
    await expect(page.getByText('No picture chosen')).toBeVisible();
  });
});

test('a long text is saved, guarded on the way out, and formatted', async ({ page }) => {
  await page.goto('/gallery/long-texts');
  // Locators look anew at each use, so these two serve every editor opened below.
  const [field, answer] = [page.getByRole('textbox'), page.getByRole('status')];
  const save = page.getByRole('button', { name: 'Save', exact: true });

  await press(page, 'Plain');
  await expect(field).toBeFocused();
  await expect(save).toBeDisabled();
  // Emptying a field that was empty already is no change, so there is still nothing to save.
  await field.fill('');
  await expect(save).toBeDisabled();
  await field.fill('Thrown away');
  // Leaving by the browser's Back has to raise the same question as Cancel does below.
  await page.goBack();
  await choose(page, 'Discard');
  await expect(answer).toHaveText('Nothing saved');

  await press(page, 'Plain');
  await field.fill('Kept on the way out');
  await press(page, 'Cancel');
  await choose(page, 'Save');
  await expect(answer).toHaveText('Kept on the way out');

  await press(page, 'Saved slowly');
  await field.fill('Closed by its caller');
  await save.click();
  // The field must go away by itself once the slow saving is done.
  await expect(field).toBeHidden();
  await expect(answer).toHaveText('Closed by its caller');

  await press(page, 'Formatted');
  // Selects the text already there, so that typing replaces it.
  await field.press('ControlOrMeta+a');
  await page.keyboard.type('Hello ');
  await press(page, 'Bold');
  // The button must not take the focus, or the next keys would miss the text.
  await expect(field).toBeFocused();
  await page.keyboard.type('all');
  await expect(page.getByRole('button', { name: 'Bold' })).toHaveAttribute('aria-pressed', 'true');
  await press(page, 'Link');
  await page.getByRole('alertdialog').getByRole('textbox').fill('example.org');
  await press(page, 'OK');
  await save.click();
  // The address was given without a scheme and gets https. The status shows the markup as text, so
  // tags can be compared literally.
  await expect(answer).toContainText('Hello <strong>all</strong><a href="https://example.org">');
});
