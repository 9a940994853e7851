import type { Locator, Page } from '@playwright/test';

import { slowedDown } from './page';

/** A brisk fling: some 25 people or 9 posts a second. */
const POINTS_A_SECOND = 1500;

export interface Frames {
  count: number;
  longest: number;
  /** How many took more than 50 ms. */
  long: number;
  /** The share of the distance asked for that the list had rows for. */
  keptUp: number;
}

/**
 * Scrolls the list that holds `firstRow`, on a slowed processor, until it has drawn `lastText`.
 * A list that draws no new rows has short frames too, but never gets there.
 */
export async function scrollFrames(page: Page, firstRow: Locator, lastText: string) {
  await firstRow.waitFor();
  // The list fills the rows around the first screenful before anybody could scroll there.
  await page.waitForTimeout(1000);

  return slowedDown(page, () =>
    firstRow.evaluate(
      async (row, { speed, lastText }): Promise<Frames> => {
        let list: Element = row;
        while (list.parentElement && getComputedStyle(list).overflowY !== 'auto') {
          list = list.parentElement;
        }

        // A chat begins at the bottom, and counts from there.
        const way = getComputedStyle(list).flexDirection === 'column-reverse' ? -1 : 1;

        const frames = { count: 0, longest: 0, long: 0 };
        const start = await new Promise(requestAnimationFrame);
        let [last, lastMove] = [start, start];
        while (!list.textContent.includes(lastText)) {
          const now = await new Promise(requestAnimationFrame);
          frames.count++;
          frames.longest = Math.max(frames.longest, now - last);
          if (Math.round(now - last) > 50) frames.long++;

          const from = list.scrollTop;
          list.scrollTop = from + (way * (now - last) * speed) / 1000;
          if (list.scrollTop !== from) lastMove = now;
          if (now - lastMove > 2000) throw new Error(`The list got stuck at ${from} points.`);
          last = now;
        }
        return { ...frames, keptUp: Math.abs(list.scrollTop) / (((last - start) / 1000) * speed) };
      },
      { speed: POINTS_A_SECOND, lastText },
    ),
  );
}
