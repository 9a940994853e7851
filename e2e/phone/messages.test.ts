/*
 * Writes into an existing chat and waits for the message to show up.
 */
import { press, see, startAs, write } from './app';

beforeAll(() => startAs('Anna'));

test('Anna answers in a chat', async () => {
  await press(/^Messages/);
  await press('Summer party');
  await write('Write here', 'I bring the lemonade');
  await press('Send');
  await see('I bring the lemonade');
});
