/*
 * Joins a group the long way, from the tab through search, so that finding it is tested too.
 */
import { press, see, startAs, write } from './app';

beforeAll(() => startAs('Lise'));

test('Lise finds a group and joins it', async () => {
  await press('Groups');
  // The same words name the button here and the field below.
  await press('Search for groups');
  await write('Search for groups', 'greenh');
  await press(/^Greenhouse Choir/);
  await press('Do you want to join the group?');
  await see('Perfect, you are now a member');
  await press('OK');
  await see('Choir taster');
});
