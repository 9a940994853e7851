/*
 * Measures how many calls a second the app's own wire client gets through, and how long a change
 * takes to reach a second client, each beside a bare WebSocket that passes plain JSON. Both
 * servers run in one child process, and each has two clients: one sends, the other listens. The
 * measurements follow one another, so that they don't compete for the processor.
 */
import { once } from 'node:events';
import fs from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { WebSocket } from 'ws';

import { createWireClient } from '@/api/wire';

import { freePorts } from '../scripts/lib/ports';
import { startNode, stop, untilListening } from '../scripts/lib/processes';
import { demoId } from '../server/demo/ids';
import { type Figure, medianOf, timeBeside, whole } from './figures';

const CALLS = 20_000;
/**
 * Each of the 50 callers makes 20,000 / 50 = 400 calls, one after the other. Keep the division
 * even: a remainder would add calls that the rate leaves out.
 */
const UNDER_WAY = 50;
/** So many that the first thousands, which still run uncompiled, hardly count. */
const PUSHES = 10_000;

const kilobyte = {
  title: 'A document of one kilobyte',
  rows: Array.from({ length: 10 }, (_, index) => ({ text: String(index).repeat(86) })),
};

async function callsASecond(call: () => Promise<unknown>) {
  const start = performance.now();
  const caller = async () => {
    for (let count = 0; count < CALLS / UNDER_WAY; count++) await call();
  };
  await Promise.all(Array.from({ length: UNDER_WAY }, caller));
  return CALLS / ((performance.now() - start) / 1000);
}

/** From one client's sending until the other has the change in hand. */
function pushDelay(send: (text: string) => Promise<unknown>, arrival: () => Promise<unknown>) {
  let count = 0;
  return medianOf(PUSHES, async () => {
    const start = performance.now();
    // Listening starts before the sending, since the push may come before the sender's own answer.
    // The time is taken on arrival, not when the answer is in.
    const arrived = arrival().then(() => performance.now() - start);
    await send(String(count++).padEnd(1000, 'x'));
    return arrived;
  });
}

async function bareClient(port: string) {
  const socket = new WebSocket(`ws://127.0.0.1:${port}`);
  await once(socket, 'open');
  const waiting: ((frame: unknown) => void)[] = [];
  // Frames carry no number, so the oldest waiter gets the next one. A frame that nobody waits for
  // is dropped.
  socket.on('message', (data) => waiting.shift()?.(JSON.parse(String(data))));
  const next = () => new Promise((resolve) => waiting.push(resolve));
  const send = (frame: object) => {
    socket.send(JSON.stringify(frame));
    return next();
  };
  return { send, next, close: () => socket.close() };
}

async function tuvoClient(port: string) {
  const client = createWireClient({ openSocket: (address) => new WebSocket(address) });
  client.connect(`ws://127.0.0.1:${port}/websocket`);
  await client.login('autoLoginTestUser', { userId: demoId('Anna') });
  return client;
}

export async function measureWire(): Promise<Figure[]> {
  const ports = await freePorts();
  const TUVO_DATA = fs.mkdtempSync(path.join(tmpdir(), 'tuvo-'));
  const env = { ...ports, TUVO_DATA };
  const servers = startNode(['--require', 'tsx/cjs', 'bench/wireServers.ts'], env, 'inherit');
  await untilListening(servers, Number(ports.TUVO_PORT), 'The server');

  const [bare, bareOther] = [await bareClient(ports.WEB_PORT), await bareClient(ports.WEB_PORT)];
  const [own, ownOther] = [await tuvoClient(ports.TUVO_PORT), await tuvoClient(ports.TUVO_PORT)];
  // The server's process adds `echo` for this measurement, so the cast gives up the client's typed
  // names.
  const untypedCall = own.call as (name: string, document: object) => Promise<unknown>;

  const bareCalls = await medianOf(5, () => callsASecond(() => bare.send(kilobyte)));
  const ownCalls = await medianOf(5, () => callsASecond(() => untypedCall('echo', kilobyte)));
  const barePush = await pushDelay((text) => bare.send({ toAll: true, text }), bareOther.next);
  const ownPush = await pushDelay(
    (bio) => own.call('user.settings', { bio }),
    () =>
      new Promise<void>((resolve) => {
        // Each round takes its listener off again, or 10,000 of them would pile up.
        const off = ownOther.on('document', () => {
          off();
          resolve();
        });
      }),
  );

  for (const close of [bare.close, bareOther.close, own.disconnect, ownOther.disconnect]) close();
  await stop(servers);
  // Only once the server has stopped, as it may use the folder until then.
  fs.rmSync(TUVO_DATA, { recursive: true });

  // The ratio is rounded for show, but the goal is judged unrounded: 0.496 reads as 0.50 × and
  // still misses it.
  return [
    {
      what: 'Calls a second, 1 KB each way',
      measured: `${whole(ownCalls)} (${(ownCalls / bareCalls).toFixed(2)} ×)`,
      yardstick: whole(bareCalls),
      goal: '0.5 × or more',
      met: ownCalls >= bareCalls / 2,
    },
    timeBeside('A change of 1 KB, stored and pushed to a second client', ownPush, barePush, 3),
  ];
}
