/*
 * Finds a browser to launch and can install one. The search runs anew on each call, so
 * `launchOptions` sees what `installChromiumIfMissing` has just added.
 */
import { execSync } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';

import { chromium } from '@playwright/test';

function findChromium() {
  // The headless shell is the same engine without the windows, and needs half the processor time.
  const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'];
  // The name counts before the folder: a headless shell late in PATH wins over a full browser in
  // an earlier folder.
  const onPath = names.flatMap((name) =>
    (process.env.PATH ?? '').split(path.delimiter).map((folder) => path.join(folder, name)),
  );
  // The first file that exists wins. A CHROMIUM setting that points nowhere is passed over, and
  // the result is undefined if nothing is found.
  return [
    process.env.CHROMIUM,
    ...onPath,
    '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
    chromium.executablePath(),
  ].find((file) => file && fs.existsSync(file));
}

export function installChromiumIfMissing() {
  if (findChromium()) return;
  console.log('Installing Chromium ...');
  const rootOnDebian = process.getuid?.() === 0 && fs.existsSync('/etc/debian_version');
  execSync(
    rootOnDebian
      ? 'apt-get update -qq && apt-get install -y -qq chromium-headless-shell fonts-noto-color-emoji'
      : 'npx playwright install chromium',
    { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } },
  );
}

export const launchOptions = () => ({
  executablePath: findChromium(),
  args: ['--disable-gpu', '--disable-quic'],
});
