import { expect, test } from './support';
import { scan } from './support/scan';

test('a text offers its rest only while it is cut', async ({ page }) => {
  await page.goto('/gallery/rich-text');
  const more = page.getByRole('button', { name: 'Read more' });
  const text = page.getByText('We meet by the old harbour').first();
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
  const body = `<p>Player</p><script>
    onmessage = () => parent.postMessage('ready', '*');
    try { top.location = 'https://elsewhere.example' } catch { document.body.append('Held') }
  </script>`;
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

  const read = async (name: string) => scan(await page.getByRole('img', { name }).screenshot());
  expect(await read('Ticket')).toBe(
    'https://tuvo.example/events/Xq3vB7nLk2RtY8mWc/tickets/Hd5sP9aZf4JuE6gNo',
  );
  expect(await read('Greeting')).toBe('Blåbær på Tøyen');
});
