/*
 * Measures the chat: how soon a text reaches another person, whether texts survive a breaking
 * line, and how smoothly typing and scrolling back run. The exported functions at the end only
 * turn into figures what the helpers above them measure. Anna acts in a browser page; Kari acts in
 * a second page or directly over the wire. Functions handed to `page.evaluate` are sent to the
 * browser as source, so they can use their arguments and the page's globals but nothing else from
 * this module.
 */
import type { Browser, Page } from '@playwright/test';

import { storedLogin } from '../e2e/support/storedLogin';
import { actAs } from '../e2e/support/wire';
import type { Stage } from '../scripts/lib/stage';
import { demoId } from '../server/demo/ids';
import { randomId } from '../server/lib/secrets';
import { type Figure, medianOf, timeWithin, whole } from './figures';
import { openPage, openPageAsAnna, slowedDown } from './page';
import { type Frames, scrollFrames } from './scrolling';

const CHAT = demoId('C1');
const MANY = 1000;

const field = (page: Page) => page.getByRole('textbox', { name: 'Write here' });
const address = ({ webUrl }: Stage) => `${webUrl}/messages/${CHAT}`;

async function openChat(page: Page, stage: Stage) {
  await page.goto(address(stage));
  await field(page).waitFor();
  // The first fetches and the drawing of the list are over then.
  await page.waitForTimeout(2000);
}

/** Runs in the page: the moment at which a text has been painted. */
const paintedAt = (text: string) =>
  new Promise<number>((resolve) => {
    // Only added nodes are searched, so a text must be there after the observer starts; one
    // already on screen would never resolve this.
    new MutationObserver((changes, observer) => {
      const added = changes.flatMap(({ addedNodes }) => [...addedNodes]);
      if (!added.some((node) => node.textContent?.includes(text))) return;
      observer.disconnect();
      // The callback of a frame runs before that frame is painted, and the timeout inside it
      // after. The wall clock is used because `performance.now()` counts from each page's own
      // start, and two pages are compared.
      requestAnimationFrame(() => setTimeout(() => resolve(Date.now())));
    }).observe(document.body, { childList: true, subtree: true });
  });

const clickedAt = () =>
  new Promise<number>((resolve) =>
    addEventListener('click', () => resolve(Date.now()), { capture: true, once: true }),
  );

/** The ms from Send to the text on the other person's screen. */
async function timeDelivery(browser: Browser, stage: Stage) {
  const anna = await openPageAsAnna(browser, stage);
  const kari = await openPage(browser);
  const { storage } = await storedLogin(stage.socketUrl, 'Kari Nordmann');
  // Storage belongs to an origin, so Kari's page must be on the app's before the login can be
  // written. A JSON file gets it there without starting the app, which then finds the login when
  // the chat opens.
  await kari.goto(`${stage.webUrl}/metadata.json`);
  await kari.evaluate((entries) => void Object.assign(localStorage, entries), storage);
  for (const page of [anna, kari]) await openChat(page, stage);

  let count = 0;
  return medianOf(9, async () => {
    const text = `Delivery ${++count}.`;
    await field(anna).fill(text);
    // Both pages are asked to listen ahead of the click; a listener set after it would wait in
    // vain.
    const [sent, seen] = await Promise.all([
      anna.evaluate(clickedAt),
      kari.evaluate(paintedAt, text),
      anna.getByRole('button', { name: 'Send', exact: true }).click(),
    ]);
    return seen - sent;
  });
}

/** Runs in the page: writes and sends so many texts, as fast as the app takes them. */
async function sendAll(count: number) {
  const input = document.querySelector<HTMLTextAreaElement>('textarea[aria-label="Write here"]');
  const button = [...document.querySelectorAll<HTMLElement>('[aria-label="Send"]')].at(-1);
  // React keeps track of a field's value through a setter on the element itself. Going round that
  // with the prototype's setter makes the following `input` event count as a real change.
  const setValue = Object.getOwnPropertyDescriptor(HTMLTextAreaElement.prototype, 'value')?.set;
  for (let number = 1; number <= count; number++) {
    setValue?.call(input, `Bad line ${number}.`);
    input?.dispatchEvent(new Event('input', { bubbles: true }));
    // The frame gives the app time to take in the text before Send is pressed; the one after the
    // click does the same for the sending.
    await new Promise(requestAnimationFrame);
    button?.click();
    await new Promise(requestAnimationFrame);
  }
}

/** Sends many texts while the line breaks every now and then; gives what the server has of them. */
async function sendOverBadLine(browser: Browser, stage: Stage) {
  const page = await openPageAsAnna(browser, stage);
  let breaks = 0;
  let isBad = false;
  // Must be in place before the chat is opened, as only sockets opened later are routed. A
  // reconnecting app comes through here again, with a new pair of ends.
  await page.routeWebSocket(stage.socketUrl, (app) => {
    const server = app.connectToServer();
    const mayBreak = () => {
      // On a bad line a message in either direction has a 2 % chance of breaking it. That message
      // is lost too, since `true` skips the `send` below. A lost answer is the hard case: the
      // server has the text, but the app can't know and may send it again.
      if (!isBad || Math.random() > 0.02) return false;
      breaks++;
      void app.close();
      void server.close();
      return true;
    };
    app.onMessage((message) => void (mayBreak() || server.send(message)));
    server.onMessage((message) => void (mayBreak() || app.send(message)));
  });
  await openChat(page, stage);

  isBad = true;
  await page.evaluate(sendAll, MANY);
  isBad = false;

  const retry = page.getByText('Try again', { exact: true });
  // Kari's connection doesn't pass through the page's route, so what the server holds is read over
  // an unbroken line.
  return actAs(stage.socketUrl, 'Kari Nordmann', async (kari) => {
    for (;;) {
      // Twice the number sent leaves room for texts that arrived double.
      const query = { threadId: CHAT, page: 0, pageSize: 2 * MANY };
      const { items } = await kari.call('v2:messages.list', query);
      const texts = items
        .map(({ body2 }) => JSON.stringify(body2))
        .filter((tree) => tree.includes('Bad line'));
      // Texts are numbered, so equal ones are copies: 1,003 found with 1,000 different means 3
      // doubled. The loop ends only when all have arrived, and presses "Try again" once a round
      // until then.
      const different = new Set(texts).size;
      if (different >= MANY) return { breaks, different, doubled: texts.length - different };
      if (await retry.first().isVisible()) await retry.first().click();
      await page.waitForTimeout(500);
    }
  });
}

const few = (what: string, { count, long, longest }: Omit<Frames, 'keptUp'>): Figure => ({
  what,
  measured: `${whole(long)} of ${whole(count)} (the longest took ${whole(longest)} ms)`,
  goal: 'under 1 %',
  met: long / count < 0.01,
});

/** Runs in the page: counts its frames until `isTyping` is taken away. */
async function countFrames() {
  const frames = { count: 0, long: 0, longest: 0 };
  document.body.dataset.isTyping = 'yes';
  // The promise resolves with the frame's timestamp, so `now - last` is the time between two
  // frames.
  let last = await new Promise(requestAnimationFrame);
  while (document.body.dataset.isTyping) {
    const now = await new Promise(requestAnimationFrame);
    frames.count++;
    frames.longest = Math.max(frames.longest, now - last);
    // Rounding forgives timer jitter: 50.4 ms is not yet a long frame.
    if (Math.round(now - last) > 50) frames.long++;
    last = now;
  }
  return frames;
}

/** Types a long text while the device holds 50 other conversations. */
async function typingFrames(browser: Browser, stage: Stage) {
  const page = await openPageAsAnna(browser, stage);
  const messages = await actAs(stage.socketUrl, 'Anna Berg', async (anna) => {
    const { items } = await anna.call('v2:messages.list', { threadId: CHAT, pageSize: 30 });
    // `JSON.stringify` would turn a Date into a plain string; this form keeps it recognisable as a
    // date.
    return items.map((item) => ({ ...item, createdAt: { $date: item.createdAt.getTime() } }));
  });
  const cache = { userId: demoId('Anna'), cached: messages };
  await page.evaluate(({ userId, cached }) => {
    const chats = Array.from({ length: 50 }, (_, index) => [
      `cached${index}`,
      { messages: cached },
    ]);
    // Has to be stored before the chat is opened, so that the app starts with it.
    localStorage.setItem(`state/chats ${userId}`, JSON.stringify(Object.fromEntries(chats)));
  }, cache);
  await openChat(page, stage);
  return slowedDown(page, async () => {
    // Not awaited here: it resolves only once the mark is deleted after the typing. The 186 keys,
    // 80 ms apart, take at least some 15 seconds.
    const counting = page.evaluate(countFrames);
    await field(page).pressSequentially('We meet by the old oak at six. '.repeat(6), {
      delay: 80,
      timeout: 120_000,
    });
    await page.evaluate(() => delete document.body.dataset.isTyping);
    return counting;
  });
}

async function backFrames(browser: Browser, stage: Stage) {
  await actAs(stage.socketUrl, 'Kari Nordmann', async (kari) => {
    // Counts down so that number 1 is the newest message and scrolling back ends at 1,000. The
    // remainder varies the length from no extra sentence to three, which gives rows of unequal
    // height.
    for (let number = MANY; number > 0; number--) {
      const text = `Number ${number}:${' We meet by the old oak at six.'.repeat(number % 4)}`;
      await kari.call('message.create2', demoId('C2'), { text }, randomId());
    }
  });
  const page = await openPageAsAnna(browser, stage);
  await page.goto(`${stage.webUrl}/messages/${demoId('C2')}`);
  // The colon matters: without it, "Number 1" would also match 10 and 1,000.
  return scrollFrames(page, page.getByText('Number 1:').last(), `Number ${MANY}:`);
}

type Given = { browser: Browser; stage: Stage };

export const measureDelivery = async ({ browser, stage }: Given) => [
  timeWithin(
    "From Send to the text on the other person's screen",
    await timeDelivery(browser, stage),
    150,
  ),
];

export async function measureBadLine({ browser, stage }: Given) {
  const { breaks, different, doubled } = await sendOverBadLine(browser, stage);
  return [
    {
      what: `Of ${whole(MANY)} texts, sent while the line broke ${whole(breaks)} times, arrived`,
      measured: `${whole(different)}, ${whole(doubled)} of them twice`,
      goal: 'all, once',
      met: different === MANY && doubled === 0,
    },
  ];
}

export const measureTyping = async ({ browser, stage }: Given) => [
  few(
    'Frames over 50 ms while typing, with 50 cached conversations, 4 × slower',
    await typingFrames(browser, stage),
  ),
];

export const measureHistory = async ({ browser, stage }: Given) => [
  few(
    'Frames over 50 ms back through 1,000 messages, 4 × slower',
    await backFrames(browser, stage),
  ),
];
