import { type ChildProcess, spawn, type SpawnOptions } from 'node:child_process';
import { once } from 'node:events';
import { setTimeout as sleep } from 'node:timers/promises';

import { isListening } from './ports';

export type Environment = Record<string, string | undefined>;

export const EXPO = require.resolve('expo/bin/cli');

const children = new Set<ChildProcess>();

process.once('exit', () => children.forEach((child) => child.kill()));

/** Starts Node with these arguments. The child does not outlive this process. */
export function startNode(args: string[], env: Environment, stdio: SpawnOptions['stdio']) {
  const child = spawn(process.execPath, args, { env: { ...process.env, ...env }, stdio });
  children.add(child);
  child.once('exit', () => children.delete(child));
  return child;
}

export async function stop(child: ChildProcess) {
  if (!children.has(child)) return;
  const patience = setTimeout(() => child.kill('SIGKILL'), 4000);
  child.kill();
  await once(child, 'exit');
  clearTimeout(patience);
}

export async function untilListening(
  child: ChildProcess,
  port: number,
  name: string,
  isUp = isListening,
) {
  while (!(await isUp(port))) {
    if (!children.has(child)) throw new Error(`${name} did not start; the reason stands above.`);
    await sleep(50);
  }
}

/** Ends all children and then this process on Ctrl-C, on SIGTERM, or when npm itself is killed. */
export function endTogether() {
  const end = () => void Promise.all([...children].map(stop)).then(() => process.exit(0));
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, end);

  const parent = process.ppid;
  setInterval(() => process.ppid !== parent && end(), 500).unref();
}

/** Runs a shell command to its end, keeping what it prints. */
export async function run(command: string, env: Environment = {}) {
  const child = spawn(command, { shell: true, env: { ...process.env, ...env } });
  let output = '';
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => (output += text));
  const [code] = await once(child, 'close');
  return { ok: code === 0, output };
}
