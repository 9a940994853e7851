/*
 * Measures how long a new post takes to be answered, and what memory the server holds, in a
 * crowded community. A first server fills a temporary data folder and is closed; a second one then
 * starts on the same folder and ports, so its memory holds nothing left over from the filling.
 * Clients log in one after another and stay connected until both figures are taken.
 */
import { execFileSync } from 'node:child_process';
import fs from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { WebSocket } from 'ws';

import { createWireClient } from '@/api/wire';

import { startLocalServer } from '../scripts/lib/localServer';
import { freePorts } from '../scripts/lib/ports';
import { stop } from '../scripts/lib/processes';
import type { Context } from '../server/context';
import { createAccount } from '../server/features/accounts';
import { addCollaboration, createGroup, enterGroup } from '../server/features/groups';
import { createPost } from '../server/features/posts';
import { createUnit } from '../server/features/units';
import { readSettings } from '../server/settings';
import { startServer } from '../server/startServer';
import { type Figure, medianOf, timeWithin, whole } from './figures';

const PEOPLE = 5000;
const GROUPS = 50;
const GROUPS_OF_A_PERSON = 5;
const POSTS = 50_000;
const CONNECTED = 500;
const NEW_POSTS = 21;
const MOST_MEGABYTES = 1000;

/**
 * Numbers wrap round, so callers may count on past the end: post 5,000 is by person 0 again.
 */
const personId = (number: number) => `crowd${String(number % PEOPLE).padStart(12, '0')}`;
const groupId = (number: number) => `group${String(number % GROUPS).padStart(12, '0')}`;

function fill(context: Context) {
  const accountId = context.db.organisations.findOne({})?._id ?? '';
  for (let number = 0; number < PEOPLE; number++) {
    createAccount(context, { _id: personId(number), firstname: `Person ${number}`, test: true });
  }
  for (let number = 0; number < GROUPS; number++) {
    const [_id, createdBy] = [groupId(number), personId(number)];
    createGroup(context, { _id, accountId, createdBy, title: `Group ${number}` });
    const { _id: teamId } = createUnit(context, {
      accountIds: [accountId],
      name: `Unit ${number}`,
    });
    addCollaboration(context, { groupId: _id, teamId, canCreateNotices: true });
    for (let member = 0; member < PEOPLE; member++) {
      // Person m is in group g if m lies 0 to 4 places after g, counted round in fifties. Group 1
      // thus takes persons 1 to 5, 51 to 55 and so on, 500 in all, its creator among them. Adding
      // GROUPS keeps the left side of `%` from going negative, which would let in far too many.
      if ((member + GROUPS - number) % GROUPS < GROUPS_OF_A_PERSON) {
        enterGroup(context, { groupId: _id, teamId, userId: personId(member) });
      }
    }
  }
  // As 50 divides 5,000, the author of a post is always a member of its group.
  for (let number = 0; number < POSTS; number++) {
    const message = `Post ${number} with a few words of what is going on here this week.`;
    createPost(context, { groupId: groupId(number), createdBy: personId(number), message });
  }
}

async function connect(address: string, userId: string) {
  const client = createWireClient({ openSocket: (url) => new WebSocket(url) });
  client.connect(address);
  await client.login('autoLoginTestUser', { userId });
  const badges = client.subscribe('users.badges', {});
  await client.call('v2:users.isAuthenticated');
  // Looked at only after a call has been answered, which gives a refused subscription time to
  // show.
  if (badges.error()) throw badges.error();
  return client;
}

const megabytesOf = (pid: number | undefined) =>
  Number(execFileSync('ps', ['-o', 'rss=', '-p', String(pid)], { encoding: 'utf8' })) / 1024;

/** One new post in a group of 500, with every tenth of 5,000 people connected. */
export async function measureCrowd(): Promise<Figure[]> {
  const TUVO_DATA = fs.mkdtempSync(path.join(tmpdir(), 'tuvo-'));
  const env = { ...(await freePorts()), TUVO_DATA };
  const filling = await startServer(readSettings(env));
  filling.context().db.transaction(() => fill(filling.context()));
  await filling.close();

  const server = await startLocalServer(env);
  const clients: Awaited<ReturnType<typeof connect>>[] = [];
  while (clients.length < CONNECTED) {
    // Every tenth, but in all groups alike.
    const number = clients.length * (PEOPLE / CONNECTED) + (clients.length % 10);
    // Gives persons 0, 11, 22 up to 99, then 100, 111 and on. With multiples of ten alone, group 5
    // (persons 5 to 9 of each fifty) would have nobody connected. Group 0 has 50.
    clients.push(await connect(`ws://127.0.0.1:${env.TUVO_PORT}/websocket`, personId(number)));
  }
  const [author] = clients;
  const post = { groupId: groupId(0), teamIds: [], commentsEnabled: true };
  const time = await medianOf(NEW_POSTS, async () => {
    const start = performance.now();
    await author?.call('v2:notices.create', { ...post, message: `News at ${start}` });
    return performance.now() - start;
  });
  // Must be read before the clients disconnect, as the figure is for a server that serves them.
  const memory = megabytesOf(server.pid);

  clients.forEach((client) => client.disconnect());
  await stop(server);
  fs.rmSync(TUVO_DATA, { recursive: true });
  return [
    timeWithin('A new post answered, with 500 of 5,000 people connected', time, 100),
    {
      what: "The server's memory with them and 50,000 posts",
      measured: `${whole(memory)} MB`,
      goal: `${whole(MOST_MEGABYTES)} MB or less`,
      met: memory <= MOST_MEGABYTES,
    },
  ];
}
