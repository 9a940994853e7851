import { availableParallelism } from 'node:os';

import { defineConfig } from '@playwright/test';

import { launchOptions } from './scripts/lib/chromium';
import { timeZone } from './test/moment.json';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.spec.ts',
  globalSetup: './e2e/support/buildOnce.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  workers: Math.ceil(availableParallelism() * 0.75),
  reporter: 'list',
  // Only what hangs may reach a limit: on a crowded machine the app takes ten seconds to start.
  timeout: 180_000,
  expect: { timeout: 30_000 },
  retries: 1,
  use: {
    launchOptions: launchOptions(),
    viewport: { width: 390, height: 844 },
    // English texts, Norwegian phone numbers.
    locale: 'en-NO',
    timezoneId: timeZone,
    actionTimeout: 30_000,
    screenshot: 'only-on-failure',
  },
});
