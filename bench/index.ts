/*
 * Gathers the benchmarks under the names they are run by. An entry gets a browser and a running
 * stage, prepares what it needs there, leaves the measuring to a neighbouring module and returns
 * table rows that hold a result against its goal. Where runs are repeated, medians keep one odd
 * run from deciding. The entries that read posts write them first themselves, so none relies on
 * another having run before.
 */
import type { Browser } from '@playwright/test';

import type { Stage } from '../scripts/lib/stage';
import {
  type Figure,
  longestFrame,
  median,
  medianOf,
  repeat,
  timeBeside,
  timeWithin,
  whole,
} from './figures';
import { measureCrowd } from './crowd';
import { measureLanguageSwitch } from './language';
import { fillTown, timeMap } from './map';
import { measureBadLine, measureDelivery, measureHistory, measureTyping } from './messages';
import { openPage, openPageAsAnna, slowedDown } from './page';
import { scrollThroughPosts, timeTaps, weighReading, writePosts } from './posts';
import { scrollFrames } from './scrolling';
import { serveYardstick, timeOverLine, timeToText, weighFirstScripts } from './start';
import { followTaps } from './studio';
import { measureTextLookups } from './texts';
import { measureWire } from './wire';

type Measurement = (given: { browser: Browser; stage: Stage }) => Promise<Figure[]>;

export const measurements: Record<string, Measurement> = {
  wire: measureWire,
  crowd: measureCrowd,
  delivery: measureDelivery,
  badLine: measureBadLine,
  typing: measureTyping,
  history: measureHistory,

  async texts() {
    const lookUps = measureTextLookups();
    const what = 'Texts with parameters looked up and formatted a second';
    // The only goal here that is a lower limit: more look-ups are better.
    return [{ what, measured: whole(lookUps), goal: '1,000,000 or more', met: lookUps >= 1e6 }];
  },

  async language({ browser, stage }) {
    const page = await openPageAsAnna(browser, stage);
    // One round switches to Norwegian and back and gives the slower of the two, so this is the
    // median of five slower times. Ending in English matters: the next round looks for the English
    // row first.
    const time = await medianOf(5, () => measureLanguageSwitch(page, stage.webUrl));
    return [timeWithin('Redrawing in another language', time, 100)];
  },

  async start({ browser, stage }) {
    const visitor = await openPage(browser);
    const emptyApp = await serveYardstick('emptyApp');
    const empty = await timeToText(visitor, emptyApp.url, 'Nothing here');
    const welcome = await timeToText(visitor, stage.webUrl, 'your mobile number');
    await visitor.close();
    // The visitor's page has loaded both addresses by now and can't stand for a first visit, so
    // these timings get the browser instead.
    const emptyAtFirst = await timeOverLine(browser, emptyApp.url, 'Nothing here');
    const welcomeAtFirst = await timeOverLine(browser, stage.webUrl, 'your mobile number');
    emptyApp.close();

    const anna = await openPageAsAnna(browser, stage);
    const bareNavigators = await serveYardstick('bareNavigators');
    // Both starts are timed on the same page under the same slowdown, one after the other, so that
    // their ratio is fair. With 400 ms for the bare navigators and 700 ms for Home, the row shows
    // 1.8 × and meets the goal of 2.
    const [navigators, home] = await slowedDown(anna, async () => [
      await timeToText(anna, bareNavigators.url, 'Nothing here'),
      await timeToText(anna, stage.webUrl, 'Post by'),
    ]);
    bareNavigators.close();

    // The goal is checked against the unrounded size: 3.004 shows as 3.00 MB and still fails.
    const size = await weighFirstScripts(stage.webUrl);
    return [
      timeBeside('Start to the welcome screen, beside an empty app', welcome, empty, 3),
      timeWithin(
        'The same at a first visit, over a line of 10 Mbit/s',
        welcomeAtFirst,
        3000,
        emptyAtFirst,
      ),
      timeBeside(
        'Start to the first post on Home, beside bare navigators, 4 × slower',
        home,
        navigators,
        2,
      ),
      {
        what: 'The scripts that a browser loads first',
        measured: `${size.toFixed(2)} MB`,
        goal: '3 MB or less',
        met: size <= 3,
      },
    ];
  },

  async people({ browser, stage }) {
    const page = await openPage(browser);
    await page.goto(`${stage.webUrl}/gallery/many-people`);
    const first = page.getByText('Member 1', { exact: true });
    const frames = await scrollFrames(page, first, 'Member 2000');
    // A single run, so the medians taken of it are simply its own values.
    return [longestFrame('Longest frame through 2,000 people, 4 × slower', [frames])];
  },

  async posts({ browser, stage }) {
    await writePosts(stage);
    // The runs follow one another, each on a new page. `finally` closes it even if the scrolling
    // fails, so no page burdens the next run.
    const runs = await repeat(5, async () => {
      const page = await openPageAsAnna(browser, stage);
      return scrollThroughPosts(page, stage.webUrl).finally(() => page.close());
    });
    return [longestFrame('Longest frame through 500 posts, 4 × slower', runs)];
  },

  async map({ browser, stage }) {
    // Stays outside the repetition, as each call adds another 2,000 events.
    await fillTown(stage);
    const runs = await repeat(5, async () => {
      const page = await openPageAsAnna(browser, stage);
      return timeMap(page, stage.webUrl).finally(() => page.close());
    });
    // A share is worked out for each run before the median is taken: 3 long frames of 600 are 0.5
    // %. Exactly 1 % fails, and so does a run without frames, whose share is NaN.
    const share = median(runs.map(({ drag }) => (100 * drag.long) / drag.count));
    return [
      timeWithin(
        'Pins after the answer, 2,000 events, 4 × slower',
        median(runs.map(({ pins }) => pins)),
        1000,
      ),
      {
        what: 'Frames over 50 ms while their map is dragged, 4 × slower',
        measured: `${share.toFixed(1)} %`,
        goal: 'under 1 %',
        met: share < 1,
      },
    ];
  },

  async tap({ browser, stage }) {
    await writePosts(stage);
    const times = await timeTaps(await openPageAsAnna(browser, stage), stage.webUrl);
    return [timeWithin("A post's text after the tap's wait, 4 × slower", median(times), 150)];
  },

  async studio({ browser, stage }) {
    const page = await openPageAsAnna(browser, stage);
    const { haircuts, color } = await followTaps(page, stage.webUrl);
    // Takes the worst haircut, so a single one that redraws a cell fails the goal. The colour's 15
    // is the counter-check: a count of 0 alone could also mean that nothing was being counted.
    const [other, same] = [color.cells, Math.max(...haircuts.map(({ cells }) => cells))];
    return [
      timeWithin(
        'Another haircut on an avatar, 4 × slower',
        median(haircuts.map(({ time }) => time)),
        100,
      ),
      {
        what: 'Cells drawn again for it, and for a hair colour',
        measured: `${same}, ${other}`,
        goal: '0, 15',
        met: same === 0 && other === 15,
      },
    ];
  },

  // No time is taken here, so the five run side by side, at full speed.
  async memory({ browser, stage }) {
    await writePosts(stage);
    const pages = await repeat(5, () => openPageAsAnna(browser, stage));
    // Weighing side by side is fine for memory but would spoil any timing.
    const runs = await Promise.all(pages.map((page) => weighReading(page, stage.webUrl)));

    // The two medians are taken apart and may come from different runs. With 40 MB and 42 MB the
    // row shows 1.05 ×, within the goal.
    const few = median(runs.map((run) => run.few));
    const many = median(runs.map((run) => run.many));
    return [
      {
        what: 'Memory after reading 200 posts, beside that after 20',
        measured: `${many.toFixed(1)} MB (${(many / few).toFixed(2)} ×)`,
        yardstick: `${few.toFixed(1)} MB`,
        goal: '1.1 × or less',
        met: many / few <= 1.1,
      },
    ];
  },
};
