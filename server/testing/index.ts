import fs from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import type { Context, Feature } from '../context';
import { demoId } from '../demo/ids';
import { allFeatures } from '../features';
import { readSettings } from '../settings';
import { startServer } from '../startServer';
import { createTestClient, openRawClient } from './clients';
import { createTestClock } from './clock';

export { demoId, demoIds } from '../demo/ids';
export {
  callFrame,
  createTestClient,
  followBadges,
  idsOf,
  outcome,
  type TestClient,
} from './clients';

const cleanUps: (() => unknown)[] = [];

/** Runs after the present test, the last one given first. */
export const afterTest = (cleanUp: () => unknown) => void cleanUps.unshift(cleanUp);

afterEach(async () => {
  for (const cleanUp of cleanUps.splice(0)) await cleanUp();
});

export function temporaryFolder() {
  const folder = fs.mkdtempSync(path.join(tmpdir(), 'tuvo-test-'));
  afterTest(() => fs.rmSync(folder, { recursive: true, force: true }));
  return folder;
}

export type TestServer = Awaited<ReturnType<typeof startTestServer>>;

/**
 * A demo server of the present test's own, which ends with it, clients and all.
 * The handlers of `moreFeatures` take the place of the real ones. Its clock stands at `now`, or where
 * that of all tests does.
 *
 *     const server = await startTestServer();
 *     const anna = await server.logIn('Anna');
 *     expect(await outcome(anna.call('settings.set', 'nonsense', true))).toBe(400);
 */
export async function startTestServer(
  env: Record<string, string> = {},
  moreFeatures: Feature[] = [],
  now?: Date,
) {
  const clock = createTestClock(now?.getTime());
  const features = [...allFeatures, ...moreFeatures];
  const usual = { TUVO_PORT: '0', TUVO_DATA: temporaryFolder(), ...env };
  let running = await startServer(readSettings(usual), { clock, features });
  afterTest(() => running.close());
  const { url, socketUrl } = running;

  function connect(token?: string) {
    const client = createTestClient(socketUrl, token);
    afterTest(client.disconnect);
    return client;
  }

  /** Works on the data as a method would. */
  function write<Result>(work: (context: Context) => Result) {
    const context = running.context();
    return context.db.transaction(() => work(context));
  }

  return {
    url,
    socketUrl,
    clock,
    context: () => running.context(),
    write,
    connect,
    connectRaw: () => openRawClient(socketUrl),

    /** A client of "Anna", "P5" or any other demo person; who is no tester is made one. */
    async logIn(name: string) {
      const userId = demoId(name);
      write(({ db }) => db.users.update(userId, { test: true }));
      const client = connect();
      await client.login('autoLoginTestUser', { userId });
      return client;
    },

    /** The code of the last SMS to a number. */
    codeFor: (phone: string) =>
      running.context().outbox.sms.find((sms) => sms.phone === phone)?.code ?? 'none was sent',

    /** Stops and starts again on the same port and data, perhaps with other settings. */
    async restart(changes: Record<string, string> = {}) {
      await running.close();
      const settings = readSettings({ ...usual, TUVO_PORT: new URL(url).port, ...changes });
      running = await startServer(settings, { clock, features });
    },
  };
}
