import type { Browser } from '@playwright/test';

import type { Stage } from '../scripts/lib/stage';
import { type Figure, timeBeside, timeWithin, whole } from './figures';
import { measureLongestScrollFrame } from './rows';
import { openPage, serveEmptyApp, timeToText } from './start';
import { measureTextLookups } from './texts';
import { measureWire } from './wire';

type Measurement = (given: { browser: Browser; stage: Stage }) => Promise<Figure[]>;

export const measurements: Record<string, Measurement> = {
  wire: measureWire,

  async texts() {
    const lookUps = measureTextLookups();
    const what = 'Texts with parameters looked up and formatted a second';
    return [{ what, measured: whole(lookUps), goal: '1,000,000 or more', met: lookUps >= 1e6 }];
  },

  async start({ browser, stage }) {
    const empty = await serveEmptyApp();
    const bare = await timeToText(await openPage(browser), empty.url, 'Nothing here');
    empty.close();
    const own = await timeToText(await openPage(browser), stage.webUrl, 'your mobile number');
    return [timeBeside('Start to the welcome screen', own, bare, 1.3)];
  },

  async rows({ browser, stage }) {
    const longest = await measureLongestScrollFrame(await openPage(browser), stage.webUrl);
    return [timeWithin('Longest frame in a list of 2,000 people, 4 × slower', longest, 50)];
  },
};
