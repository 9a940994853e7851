/*
 * Runs the built server as a process of its own, since what is tested here shows only from
 * outside: exit codes, the error stream, and what survives a kill. `run` starts a server and
 * gathers how it ends, and its `connect` reads the address from the server's first output. The
 * first test kills a server in the midst of writing and starts a second one on the same data; the
 * other makes starts fail in different ways.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import fs from 'node:fs';
import path from 'node:path';
import { text } from 'node:stream/consumers';
import Database from 'libsql';
import { serverBuild } from '../scripts/lib/serverBuild';
import { openDataFile } from './store/dataFile';
import { afterTest, createTestClient, demoId, startTestServer, temporaryFolder } from './testing';

jest.setTimeout(60_000);

/**
 * Port 0 lets the system pick a free one, so several servers can run at once. `env` is spread
 * last, so a test can replace the port or the folder.
 */
function run(env: Record<string, string>) {
  const child = spawn(process.execPath, serverBuild(), {
    env: { ...process.env, TUVO_PORT: '0', TUVO_DATA: temporaryFolder(), ...env },
  });
  // Listening starts right after the spawn, so an early exit or complaint is not missed. After a
  // signal the code is null.
  const ended = Promise.all([once(child, 'exit'), text(child.stderr)]).then(
    ([[code], complaint]) => ({ code, complaint }),
  );
  // Returns `ended` as well, so that the cleanup can wait until the process is gone.
  afterTest(() => (child.kill('SIGKILL'), ended));

  async function connect(token?: string) {
    // Waits for the next output, which is the address line only before that line has been printed.
    // So it is called once for each server.
    const [line] = await once(child.stdout, 'data');
    const [, host] = /^listening on http:\/\/(\S+)\n$/.exec(String(line)) ?? [];
    const client = createTestClient(`ws://${host}/websocket`, token);
    afterTest(client.disconnect);
    return client;
  }
  return { child, ended, connect };
}

test('a killed server has lost nothing that it answered, and SIGTERM ends it cleanly', async () => {
  const env = { TUVO_DATA: temporaryFolder() };
  const first = run(env);
  const anna = await first.connect();
  const { token } = await anna.login('autoLoginTestUser', { userId: demoId('Anna') });
  let answered = -1;
  // All 3000 calls start without waiting for one another, so many are still open when the kill
  // comes.
  const calls = Array.from({ length: 3000 }, async (_, n) => {
    await anna.call('user.settings', { bio: String(n) });
    // Assigns and compares in one step. Answers already on their way may still raise `answered`
    // above 100 after the kill.
    if ((answered = n) === 100) first.child.kill('SIGKILL');
  });
  // Calls that the kill cut off may reject, and that is no failure here.
  await Promise.allSettled([...calls, first.ended]);
  anna.disconnect();

  const second = run(env);
  const { userData } = await (await second.connect(token)).me();
  // Without this check the next one would prove nothing: with `answered` still at -1, any saved
  // number would pass.
  expect(answered).toBeGreaterThanOrEqual(100);
  // May be higher, since a write can be stored while its answer is lost with the process.
  expect(Number(userData.bio)).toBeGreaterThanOrEqual(answered);

  second.child.kill('SIGTERM');
  expect(await second.ended).toEqual({ code: 0, complaint: '' });
});

test('a server that cannot start says in one sentence what to do', async () => {
  const other = await startTestServer();
  const [damaged, unreadable] = [temporaryFolder(), temporaryFolder()];
  fs.writeFileSync(path.join(damaged, 'tuvo.db'), 'No database at all. '.repeat(500));
  // Opening and closing once leaves a proper file with its tables, so that the row added next is
  // the one thing wrong with it: its JSON breaks off after the colon.
  openDataFile(unreadable, '').close();
  const database = new Database(path.join(unreadable, 'tuvo.db'));
  database.exec(`INSERT INTO documents VALUES (7, 'tags', '{"label":')`);
  database.close();
  const cases: [Record<string, string>, advice: RegExp][] = [
    [{ TUVO_PORT: new URL(other.url).port }, /is busy.*TUVO_PORT/],
    [{ TUVO_DATA: damaged }, /is damaged: keep a copy.*npm run reset/],
    [{ TUVO_DATA: unreadable }, /Record 7 .*cannot be read: keep a copy.*npm run reset/],
    [{ TUVO_DATA: '/proc' }, /Cannot write to \/proc\/tuvo.db/],
    [{ TUVO_DATA: other.context().settings.dataFolder }, /Another Tuvo server/],
    [{ TUVO_CODE_TRIES: 'many' }, /TUVO_CODE_TRIES.*a number/],
  ];
  await Promise.all(
    cases.map(async ([env, advice]) => {
      const { code, complaint } = await run(env).ended;
      // Splitting one line that ends in a line break gives the sentence and an empty string. A
      // stack trace would give more entries and fail.
      expect([code, complaint.split('\n')]).toEqual([1, [expect.stringMatching(advice), '']]);
    }),
  );
});
