/*
 * Publishes a help request from a group's request screen, logged in as Anna, and waits for the
 * success message.
 */
import { demoId } from '../../server/demo/ids';

import { open, press, see, startAs, write } from './app';

beforeAll(() => startAs('Anna'));

test('Anna asks for help in the name of her only unit there', async () => {
  await open('RequestCreate', { groupId: demoId('G6') });
  await write(/What do you need help with/, 'Who walks with me?');
  await press('Publish');
  await see(/You successfully published a request/);
});
