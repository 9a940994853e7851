import { installChromiumIfMissing } from './lib/chromium';
import { run } from './lib/processes';
import { webBuild } from './lib/webBuild';

interface Check {
  command: string | (() => Promise<unknown>);
  /** Print what it said even when it passes. */
  loud?: boolean;
}

/**
 * The checks of one round run side by side. Tests get the machine for themselves, and the journeys
 * find their web build ready.
 */
const rounds: Record<string, Check>[] = [
  {
    format: { command: 'prettier --check --log-level warn .' },
    lint: { command: 'eslint --max-warnings 0 .' },
    imports: { command: 'depcruise app protocol server' },
    unused: { command: 'knip' },
    types: { command: 'tsc --noEmit' },
    phones: { command: 'expo export --platform android --platform ios --output-dir dist/phones' },
    web: { command: webBuild },
  },
  { unit: { command: 'jest --selectProjects app node', loud: true } },
  { native: { command: 'jest --selectProjects ios android', loud: true } },
  { journeys: { command: 'playwright test --workers 100%', loud: true } },
];

const outcomeOf = async (command: Check['command']) =>
  typeof command === 'string'
    ? run(command)
    : command().then(
        () => ({ ok: true, output: '' }),
        (error: Error) => ({ ok: false, output: error.message }),
      );

async function check([name, { command, loud }]: [string, Check]) {
  const start = Date.now();
  const { ok, output } = await outcomeOf(command);
  if (ok && loud) console.log(output);
  console.log(`${ok ? '✓' : '✗'} ${name} (${Math.round((Date.now() - start) / 1000)} s)`);
  return { name, ok, output };
}

/** Runs all checks, or the named ones: `npm test -- types unit`. */
export async function main(names: string[]) {
  const known = rounds.flatMap(Object.keys);
  if (names.some((name) => !known.includes(name))) {
    throw new Error(`The checks are: ${known.join(', ')}.`);
  }
  const wanted = (name: string) => names.length === 0 || names.includes(name);
  if (wanted('journeys')) installChromiumIfMissing();

  const results = [];
  for (const round of rounds) {
    const checks = Object.entries(round).filter(([name]) => wanted(name));
    results.push(...(await Promise.all(checks.map(check))));
  }

  // What went wrong comes last, where one looks first and where a cut log still has it.
  const failed = results.filter(({ ok }) => !ok);
  for (const { name, output } of failed) console.log(`\n✗ ${name}\n${output}`);
  if (failed.length > 0) throw new Error(`Failed: ${failed.map(({ name }) => name).join(', ')}.`);
}
