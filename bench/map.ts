import type { Page } from '@playwright/test';

import { actAs } from '../e2e/support/wire';
import type { Stage } from '../scripts/lib/stage';
import { demoId } from '../server/demo/ids';
import { slowedDown } from './page';

const EVENTS = 2000;
const DAY = 24 * 60 * 60 * 1000;

/** Kari fills the town: 2,000 coming events, the denser the nearer to its middle. */
export const fillTown = ({ socketUrl }: Stage) =>
  actAs(socketUrl, 'Kari Nordmann', async (kari) => {
    for (let number = 1; number <= EVENTS; number++) {
      const [angle, distance] = [number * 2.4, (number / EVENTS) * 0.2];
      await kari.call('v2:events.create', {
        groupIds: [demoId('G1')],
        name: `Gathering ${number}`,
        description: 'Everybody is welcome.',
        startDate: new Date(Date.now() + (1 + (number % 30)) * DAY),
        duration: 3600,
        location: {
          formattedAddress: `Meadow ${number}`,
          point: {
            type: 'Point',
            coordinates: [
              10.75 + distance * Math.cos(angle),
              59.91 + (distance / 2) * Math.sin(angle),
            ],
          },
        },
        seats: -1,
        maxTickets: 1,
        showParticipants: true,
        isPublic: false,
        commentsEnabled: true,
        notifyOnJoin: false,
      });
    }
  });

/** Notes in the page when the one answer comes that is as large as thousands of events. */
function noteAnswer() {
  const Plain = WebSocket;
  window.WebSocket = class extends Plain {
    constructor(...given: ConstructorParameters<typeof WebSocket>) {
      super(...given);
      this.addEventListener('message', ({ data }) => {
        if (String(data).length > 1e6) performance.mark('answer');
      });
    }
  };
}

/** Runs in the page: the ms from the answer until its pins have been painted. */
async function timeToPins() {
  while (!document.querySelector('.leaflet-marker-pane [aria-label]')) {
    await new Promise(requestAnimationFrame);
  }
  await new Promise((resolve) => setTimeout(resolve));
  return performance.now() - (performance.getEntriesByName('answer')[0]?.startTime ?? NaN);
}

/** Runs in the page until its mark "dragged". */
async function watchFrames() {
  const frames = { count: 0, long: 0 };
  let last = await new Promise(requestAnimationFrame);
  while (performance.getEntriesByName('dragged').length === 0) {
    const now = await new Promise(requestAnimationFrame);
    frames.count++;
    if (Math.round(now - last) > 50) frames.long++;
    last = now;
  }
  return frames;
}

const MIDDLE = { x: 195, y: 450 };
const ways = [
  [150, 60],
  [-150, 120],
  [-120, -150],
  [120, -30],
] as const;

/** Twelve drags about the town, each with a rest in which the map draws what has come into view. */
async function dragAround(page: Page) {
  const frames = page.evaluate(watchFrames);
  for (const [dx, dy] of [...ways, ...ways, ...ways]) {
    await page.mouse.move(MIDDLE.x - dx / 2, MIDDLE.y - dy / 2);
    await page.mouse.down();
    await page.mouse.move(MIDDLE.x + dx / 2, MIDDLE.y + dy / 2, { steps: 30 });
    await page.mouse.up();
    await page.waitForTimeout(400);
  }
  await page.evaluate(() => void performance.mark('dragged'));
  return frames;
}

export async function timeMap(page: Page, webUrl: string) {
  await page.addInitScript(noteAnswer);
  await page.goto(`${webUrl}/events`);
  await page.getByRole('button', { name: 'Show on map' }).waitFor();
  return slowedDown(page, async () => {
    const pins = page.evaluate(timeToPins);
    await page.getByRole('button', { name: 'Show on map' }).click();
    return { pins: await pins, drag: await dragAround(page) };
  });
}
