import type { ChildProcess } from 'node:child_process';
import fs from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { TestEnvironment } from 'jest-environment-node';
import { WebSocket } from 'ws';

import { startLocalServer } from '../../scripts/lib/localServer';
import { freePorts } from '../../scripts/lib/ports';
import { stop } from '../../scripts/lib/processes';
import { calledPaths } from './calledPaths';

/** What the sandbox that runs the app borrows from Node, and what went wrong in there. */
function createOutside(ports: Record<string, string>) {
  const faults = new Map<string, string>();
  const outside = {
    ports,
    serverUrl: `http://localhost:${ports.TUVO_PORT}`,
    WebSocket,
    fetch,
    calledPaths,
    /** Whether the server still owes an answer. */
    isWaiting: () => false,
    /** Each fault with the place where it was first seen. */
    faults,
    place: 'the start',
    fault(text: string) {
      if (!faults.has(text)) faults.set(text, outside.place);
    },
  };
  return outside;
}

declare global {
  var outside: ReturnType<typeof createOutside>;
}

/** A phone without its native half, and a server of its own with fresh demo data. */
export default class PhoneEnvironment extends TestEnvironment {
  override customExportConditions = ['require', 'react-native'];
  private dataFolder = fs.mkdtempSync(path.join(tmpdir(), 'tuvo-'));
  private server?: ChildProcess;
  private timers: NodeJS.Timeout[] = [];
  private onRejection = (error: unknown) =>
    this.global.outside.fault(`Unhandled: ${error instanceof Error ? error.stack : error}`);

  override async setup() {
    await super.setup();
    const ports = await freePorts(Number(process.env.JEST_WORKER_ID));
    this.server = await startLocalServer({ ...ports, TUVO_DATA: this.dataFolder });
    this.global.outside = createOutside(ports);
    process.on('unhandledRejection', this.onRejection);
    this.keepTimers();
  }

  /** The app never ends by itself: it would go on looking for its server. */
  private keepTimers() {
    const { setTimeout, setInterval } = this.global;
    const kept =
      (start: typeof setTimeout | typeof setInterval) =>
      (...args: Parameters<typeof setTimeout>) => {
        const timer = start(...args);
        this.timers.push(timer);
        return timer;
      };
    Object.assign(this.global, { setTimeout: kept(setTimeout), setInterval: kept(setInterval) });
  }

  override async teardown() {
    this.timers.forEach(clearTimeout);
    process.off('unhandledRejection', this.onRejection);
    if (this.server) await stop(this.server);
    fs.rmSync(this.dataFolder, { recursive: true, force: true });
    await super.teardown();
  }
}
