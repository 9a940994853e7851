/*
 * Runs the chosen measurements one after another in one shared Chromium, each on a stage of its
 * own. Their figures gather in one list, which is printed as a Markdown table. A run without names
 * also writes the table, the day and the machine into the document.
 */
import fs from 'node:fs';
import { cpus } from 'node:os';

import { chromium } from '@playwright/test';
import { format } from 'prettier';

import { measurements } from '../bench';
import type { Figure } from '../bench/figures';
import { installChromiumIfMissing, launchOptions } from './lib/chromium';
import { openStage } from './lib/stage';

const DOCUMENT = 'docs/performance.md';
const FIGURES = '## Last figures';

const tableOf = (figures: Figure[]) =>
  [
    '| What | Tuvo | Yardstick | Goal | Met |',
    '|-|-|-|-|-|',
    ...figures.map(
      ({ what, measured, yardstick = '', goal, met }) =>
        `| ${[what, measured, yardstick, goal, met ? 'yes' : '**no**'].join(' | ')} |`,
    ),
  ].join('\n');

/** Takes all measurements and keeps the figures, or only shows the named ones: `-- wire start`. */
export async function main(names: string[]) {
  installChromiumIfMissing();
  const browser = await chromium.launch(launchOptions());
  const figures: Figure[] = [];
  for (const [name, measure] of Object.entries(measurements)) {
    // No names mean all measurements.
    if (names.length > 0 && !names.includes(name)) continue;
    console.log(`Measuring ${name} ...`);
    const stage = await openStage();
    figures.push(...(await measure({ browser, stage })));
    // Contexts that a measurement left open are closed before its stage, so the next one does not
    // share the browser with them.
    await Promise.all(browser.contexts().map((context) => context.close()));
    await stage.close();
  }
  const machine = `${cpus().length} cores, Node.js ${process.versions.node}, Chromium ${browser.version()}`;
  await browser.close();

  const table = await format(tableOf(figures), { parser: 'markdown' });
  console.log(`\n${table}`);
  // A table of a few rows must not replace the full one.
  if (names.length > 0) return;

  // Text before the heading is kept and the rest is replaced. Without the heading, the whole
  // document is kept and the section is added at its end.
  const [introduction] = fs.readFileSync(DOCUMENT, 'utf8').split(FIGURES);
  const day = new Date().toISOString().slice(0, 10);
  fs.writeFileSync(DOCUMENT, `${introduction}${FIGURES}\n\n${day}, ${machine}.\n\n${table}`);
}
