/*
 * Checks what survives a logout and what the log export holds. `shareTextFile` is mocked, so the
 * exported text can be read from its last call.
 */
import { AppDefaults } from './AppDefaults';
import { shareTextFile } from './shareTextFile';
import { VerboseLog } from './VerboseLog';

jest.mock('./shareTextFile');

test("a logout forgets the session and the disclosures, not the device's choices", () => {
  AppDefaults.setTheme('dark');
  AppDefaults.acceptDisclosure('contacts');
  AppDefaults.setSession();
  const session = AppDefaults.getSession();
  AppDefaults.setSession();
  // 17 is the default length of `id()`. The second `setSession` finds an id and leaves it alone.
  expect(session).toHaveLength(17);
  expect(AppDefaults.getSession()).toBe(session);

  AppDefaults.clearPersonal();
  // The raw keys carry the store's name as a prefix.
  expect({ ...localStorage }).toEqual({ 'defaults/tuvo:theme': 'dark' });
});

test('the exported log holds the newest 5000 entries of the recording, and no secrets', async () => {
  const circular: Record<string, unknown> = {};
  circular.self = circular;

  VerboseLog.startRecording();
  // These 5005 entries and the error make 5006, so the six oldest, 0 to 5, are dropped.
  for (let count = 0; count < 5005; count++) VerboseLog.debug('Test', `entry ${count}`);
  VerboseLog.error('Test', 'last', new Error('Oops'), { token: 'abc123' }, circular);
  VerboseLog.stopRecording();
  VerboseLog.info('Test', 'too late');
  await VerboseLog.exportLogs();

  const lines = jest.mocked(shareTextFile).mock.lastCall?.[1].split('\n') ?? [];
  expect(lines).toHaveLength(5000);
  expect(lines[0]).toMatch(/DEBUG \[Test] entry 6$/);
  expect(lines.at(-1)).toMatch(/ERROR \[Test] last .*Oops/);
  expect(lines.at(-1)).not.toContain('abc123');
});
