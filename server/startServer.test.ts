/*
 * Simulates a full disk by capping the size of the SQLite file, then lifts the cap. In between, a
 * user's call and a feature's routine both try to write each minute, while reading and a later
 * routine must go on.
 */
import Database from 'libsql';
import type { Feature } from './context';
import { MINUTE } from './lib/clock';
import { outcome, startTestServer } from './testing';

/**
 * At 39,000 characters it needs new pages in the file, so it cannot slip into space left in old
 * ones.
 */
const LONG = 'A long text. '.repeat(3000);

afterEach(() => void jest.restoreAllMocks());

test('on a full disk people go on reading, and all goes on by itself once there is room', async () => {
  const opened = jest.spyOn(Database.prototype, 'exec');
  const log = jest.spyOn(console, 'error').mockImplementation();
  let isDue = false;
  const laterRoutine = jest.fn();
  const planned: Feature = {
    everyMinute({ db }) {
      if (!isDue || db.secrets.get('second')) return;
      for (const _id of ['first', 'second']) db.secrets.insert({ _id, value: LONG });
    },
  };
  const server = await startTestServer({}, [planned, { everyMinute: laterRoutine }]);
  const anna = await server.logIn('Anna');
  const describe = (bio: string) => outcome(anna.call('user.settings', { bio }));
  const stored = () => ['first', 'second'].map((_id) => !!server.context().db.secrets.get(_id));
  const [database] = opened.mock.contexts as Database.Database[];
  // SQLite does not set the limit below the file's present size, so 1 means that it cannot grow.
  const setRoom = (pages: number) => database?.exec(`PRAGMA max_page_count = ${pages}`);

  await describe('Before');
  setRoom(1);
  isDue = true;
  // The routines have already run once during the start, which must not count among the three.
  laterRoutine.mockClear();
  for (let minute = 0; minute < 3; minute++) {
    server.clock.advance(MINUTE);
    expect([await describe(LONG), stored()]).toEqual([500, [false, false]]);
  }
  expect(await anna.me()).toMatchObject({ userData: { bio: 'Before' } });
  expect(laterRoutine).toHaveBeenCalledTimes(3);
  expect(log.mock.calls).toEqual([[expect.stringMatching(/^Nothing can be stored.*disk.* full/)]]);

  setRoom(1e9);
  server.clock.advance(MINUTE);
  expect([await describe(LONG), stored()]).toEqual(['ok', [true, true]]);
});
