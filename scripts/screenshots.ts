// Makes the strip of pictures at the head of the README, from the demo data.
import { chromium } from '@playwright/test';
import sharp from 'sharp';

import { openPageAsAnna } from '../bench/page';
import { demoId } from '../server/demo/ids';
import { launchOptions } from './lib/chromium';
import { openStage } from './lib/stage';

const FILE = 'docs/screens.webp';
const SCREEN = { width: 390, height: 844 };
const GAP = 24;
const ROUNDING = 36;

const addresses = [
  '/',
  `/groups/${demoId('G1')}`,
  '/requests',
  `/events/${demoId('E20')}`,
  `/messages/${demoId('C1')}`,
];

/**
 * A mask the size of one screen. Blended with `dest-in`, it keeps the picture only where the
 * rectangle is, so the rounded corners turn transparent.
 */
const rounded = Buffer.from(
  `<svg><rect width="${SCREEN.width}" height="${SCREEN.height}" rx="${ROUNDING}"/></svg>`,
);

async function main() {
  const stage = await openStage();
  const browser = await chromium.launch(launchOptions());
  const page = await openPageAsAnna(browser, stage);
  const screens: Buffer[] = [];
  for (const address of addresses) {
    // Waits until the network is quiet, so that the page's data and pictures have arrived before
    // the picture is taken.
    await page.goto(stage.webUrl + address, { waitUntil: 'networkidle' });
    // Pictures fade in.
    await page.waitForTimeout(1500);
    const picture = sharp(await page.screenshot());
    screens.push(
      await picture
        .composite([{ input: rounded, blend: 'dest-in' }])
        .png()
        .toBuffer(),
    );
  }
  await browser.close();
  await stage.close();

  // Each screen takes 390 + 24 = 414 pixels, so the five stand at 0, 414, 828, 1242 and 1656. The
  // strip is 5 × 414 − 24 = 2046 wide, without a gap after the last.
  const left = (index: number) => index * (SCREEN.width + GAP);
  const width = left(screens.length) - GAP;
  // `width` has to come after the spread, to replace the width of a single screen; the height
  // stays.
  await sharp({ create: { ...SCREEN, width, channels: 4, background: 'transparent' } })
    .composite(screens.map((input, index) => ({ input, left: left(index), top: 0 })))
    .webp({ quality: 85 })
    .toFile(FILE);
  console.log(`Made ${FILE}`);
}

void main();
