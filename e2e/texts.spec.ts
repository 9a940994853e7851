/*
 * Checks what only a real browser can show: cut text, a caged frame, readable codes and headings
 * that fit. Boxes are measured and pixels read where the words alone would not tell. The first
 * three tests use gallery pages; the last two change Anna Berg over the wire, then open the app's
 * own pages on a screen 320 pixels wide.
 */
import { demoId } from '../server/demo/ids';
import { expect, open, test } from './support';
import { scan } from './support/scan';
import { actAs } from './support/wire';

test('a text offers its rest only while it is cut', async ({ page }) => {
  await page.goto('/gallery/rich-text');
  const more = page.getByRole('button', { name: 'Read more' });
  const text = page.getByText('We meet by the old harbour').first();
  // The part of the text that its box does not show: 40 if a box 60 high holds 100, and 0 once
  // nothing is cut.
  const hiddenHeight = () => text.evaluate((box) => box.scrollHeight - box.clientHeight);

  await expect(more).toHaveCount(1);
  // The copies that were measured have gone.
  await expect(page.getByText('We meet by the old harbour')).toHaveCount(2);
  expect(await hiddenHeight()).toBeGreaterThan(20);

  await more.click();
  await expect(more).toBeHidden();
  expect(await hiddenHeight()).toBe(0);
});

test('a video plays in a frame that cannot leave the app', async ({ page }) => {
  // The script tries to send the whole window elsewhere. Only where the browser refuses with an
  // exception does it write Held, so that word proves the cage works.
  const body = `<p>Player</p><script>
    onmessage = () => parent.postMessage('ready', '*');
    try { top.location = 'https://elsewhere.example' } catch { document.body.append('Held') }
  </script>`;
  // The route has to stand before the click that loads the videos, or the frame would go to the
  // network.
  await page.route('https://www.youtube.com/embed/**', (route) =>
    route.fulfill({ contentType: 'text/html', body }),
  );
  await page.goto('/gallery/rich-text');
  await page.getByRole('button', { name: 'Load the videos' }).click();

  const frame = page.getByTitle('YouTube');
  await expect(frame.contentFrame().getByText('Held')).toBeVisible();
  await expect(frame.locator('..')).toHaveCSS('opacity', '1');
  await expect(page.getByRole('button', { name: 'Watch on TikTok' })).toBeVisible();
});

test('a scanner reads the drawn codes, also in the dark theme', async ({ page }) => {
  await page.goto('/gallery/qr-codes');
  await page.getByRole('radio', { name: 'Dark' }).check();

  // Where no code is found the scan gives undefined, which fails the comparison.
  const read = async (name: string) => scan(await page.getByRole('img', { name }).screenshot());
  expect(await read('Ticket')).toBe(
    'https://tuvo.example/events/Xq3vB7nLk2RtY8mWc/tickets/Hd5sP9aZf4JuE6gNo',
  );
  expect(await read('Greeting')).toBe('Blåbær på Tøyen');
});

test('a long title stands whole between its buttons on a narrow phone', async ({ page, stage }) => {
  await actAs(stage.socketUrl, 'Anna Berg', (anna) => anna.call('user.setLocale', 'de'));
  await page.setViewportSize({ width: 320, height: 690 });
  await open(page, `/requests/${demoId('R2')}/edit`);

  const title = page.getByRole('heading', { name: 'Anfrage bearbeiten' });
  const button = (name: string) => page.getByRole('button', { name, exact: true }).first();
  const edges = async () => {
    const row = [button('Abbrechen'), title, button('Aktualisieren')];
    const boxes = await Promise.all(row.map((each) => each.boundingBox()));
    // Left and right edges in turn, such as [10, 90, 100, 220, 230, 310]. An element without a box
    // adds nothing, so the length falls below 6.
    return boxes.flatMap((box) => (box ? [box.x, box.x + box.width] : []));
  };
  const isWhole = (heading = title) =>
    heading.evaluate(
      ({ scrollWidth, clientWidth, scrollHeight, clientHeight }) =>
        scrollWidth <= clientWidth && scrollHeight <= clientHeight,
    );

  // The title learns only after the first drawing how much room the buttons leave.
  await expect(async () => {
    const found = await edges();
    expect(found).toHaveLength(6);
    // Ascending edges mean that nothing overlaps: a title starting at 85 beside a button ending at
    // 90 would break the order.
    expect(found).toEqual(found.toSorted((a, b) => a - b));
    expect(await isWhole()).toBe(true);
  }).toPass();

  // A large title has the least room beside three buttons.
  await actAs(stage.socketUrl, 'Anna Berg', (anna) => anna.call('user.setLocale', 'sv'));
  await open(page, '/messages');
  await expect.poll(() => isWhole(page.getByRole('heading', { name: 'Meddelanden' }))).toBe(true);
});

test('a long surname leaves the end of its row to the marks and the arrow', async ({
  page,
  stage,
}) => {
  await actAs(stage.socketUrl, 'Anna Berg', (anna) =>
    anna.call('user.settings', { lastname: 'Papakonstantinopoulos' }),
  );
  await page.setViewportSize({ width: 320, height: 690 });
  await open(page, `/groups/${demoId('G1')}/members`);

  const row = page.getByRole('button', { name: /^Anna Papakonstantinopoulos/ });
  await expect(async () => {
    const mark = await row.getByLabel('Group owner').boundingBox();
    const arrow = await row.locator('svg').last().boundingBox();
    // A missing box throws here, and toPass tries again as it does after a failed expectation.
    expect(mark!.x + mark!.width).toBeLessThanOrEqual(arrow!.x);
  }).toPass();
});
