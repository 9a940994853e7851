import type { Page } from '@playwright/test';

const SLOWDOWN = 4;
/** A brisk fling: some 25 rows a second. */
const POINTS_A_SECOND = 1500;
const SECONDS = 10;

/** The longest frame, in ms, while a list of 2,000 people scrolls on a slowed processor. */
export async function measureLongestScrollFrame(page: Page, webUrl: string): Promise<number> {
  await page.goto(new URL('/gallery/many-people', webUrl).href);
  const list = page.getByTestId('many-rows');
  await list.getByText('Member 1', { exact: true }).waitFor();
  // The list fills the rows around the first screenful before anybody could scroll there.
  await page.waitForTimeout(1000);

  const browser = await page.context().newCDPSession(page);
  await browser.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  try {
    const { longest, scrolled } = await list.evaluate(
      async (scroller, { speed, seconds }) => {
        const start = await new Promise(requestAnimationFrame);
        let longest = 0;
        for (let last = start; last - start < seconds * 1000;) {
          scroller.scrollTop = ((last - start) / 1000) * speed;
          const now = await new Promise(requestAnimationFrame);
          longest = Math.max(longest, now - last);
          last = now;
        }
        return { longest, scrolled: scroller.scrollTop };
      },
      { speed: POINTS_A_SECOND, seconds: SECONDS },
    );
    // A list that draws no new rows has short frames too.
    if (scrolled < 0.9 * POINTS_A_SECOND * SECONDS) {
      throw new Error(`The list fell behind: it got to ${Math.round(scrolled)} points only.`);
    }
    return Math.round(longest);
  } finally {
    await browser.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    await browser.detach();
  }
}
