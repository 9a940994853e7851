import type { Page } from '@playwright/test';

import { actAs } from '../e2e/support/wire';
import type { Stage } from '../scripts/lib/stage';
import { demoId } from '../server/demo/ids';
import { weighHeap } from './heap';
import { slowedDown } from './page';
import { scrollFrames } from './scrolling';

const POSTS = 500;
/** What `Navigate.to` waits for a later request, in a browser. */
const SHARED_WAIT = 500;

/** Posts are numbered as they stand in the list: the newest is the first. */
const opening = (number: number) => `News number ${number}:`;
const cardOf = (page: Page, number: number) =>
  page.locator(`[aria-label*="${opening(number)}"]`).getByText(opening(number));

/** Kari writes 500 posts of one to four lines, in a group that Anna is in. */
export const writePosts = ({ socketUrl }: Stage) =>
  actAs(socketUrl, 'Kari Nordmann', async (kari) => {
    for (let number = POSTS; number > 0; number--) {
      const message = opening(number) + ' We meet by the old oak at six.'.repeat(number % 5);
      await kari.call('v2:notices.create', {
        groupId: demoId('G1'),
        message,
        commentsEnabled: true,
      });
      // Posts of the same millisecond stand in no certain order.
      await new Promise((resolve) => setTimeout(resolve, 2));
    }
  });

async function openPosts(page: Page, webUrl: string) {
  await page.goto(webUrl);
  await page.getByRole('button', { name: /^Posts, / }).click();
  await page.getByRole('heading', { name: 'Posts', exact: true }).waitFor();
}

const listedCard = (page: Page, number: number) => cardOf(page, number).filter({ visible: true });

export async function scrollThroughPosts(page: Page, webUrl: string) {
  await openPosts(page, webUrl);
  return scrollFrames(page, listedCard(page, 1), opening(POSTS));
}

/**
 * Runs in the page: the ms from the next click until the frame in which `text` stands on top, and
 * not in a card, has been painted.
 */
function timeToPost(text: string) {
  return new Promise<number>((resolve) => {
    let clicked = NaN;
    addEventListener('click', () => (clicked = performance.now()), { capture: true, once: true });

    const holders = `.//*[contains(text(), "${text}")]`;
    new MutationObserver((changes, observer) => {
      // Only what is new is searched: on a slowed processor, a search of the page would count too.
      const added = changes
        .flatMap(({ addedNodes }) => [...addedNodes])
        .find((node) => node.textContent?.includes(text));
      const holder = added && document.evaluate(holders, added).iterateNext();
      if (!(holder instanceof Element) || holder.closest(`[aria-label*="${text}"]`)) return;
      const { left, top } = holder.getBoundingClientRect();
      if (!holder.contains(document.elementFromPoint(left + 4, top + 4))) return;
      observer.disconnect();
      requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - clicked)));
    }).observe(document.body, { childList: true, subtree: true });
  });
}

/** For five different posts: the ms from the end of the navigation's wait until the post's text. */
export async function timeTaps(page: Page, webUrl: string) {
  await openPosts(page, webUrl);
  return slowedDown(page, async () => {
    const times: number[] = [];
    for (let number = 1; number <= 5; number++) {
      await listedCard(page, number).scrollIntoViewIfNeeded();
      await page.waitForTimeout(1000);
      const [time] = await Promise.all([
        page.evaluate(timeToPost, opening(number)),
        listedCard(page, number).click(),
      ]);
      times.push(time - SHARED_WAIT);
      await page.goBack();
    }
    return times;
  });
}

/** The script heap after 20 different posts were read and after 200. */
export async function weighReading(page: Page, webUrl: string) {
  let read = 0;

  async function heapAfter(posts: number) {
    while (read < posts) {
      await listedCard(page, ++read).click();
      await page.getByRole('heading', { name: /^Post in / }).waitFor();
      await page.goBack();
    }
    await page.waitForTimeout(2000);
    return weighHeap(page);
  }

  await openPosts(page, webUrl);
  return { few: await heapAfter(20), many: await heapAfter(200) };
}
