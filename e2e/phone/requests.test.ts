/*
 * Offers help with a request and expects the written offer to appear as a message of the
 * conversation.
 */
import { demoId } from '../../server/demo/ids';
import { open, press, see, startAs, write } from './app';

beforeAll(() => startAs('Omar'));

test('Omar offers help with a request', async () => {
  await open('Request', { _id: demoId('R1') });
  await press('Offer help');
  await write('Write here', 'I can come on Friday');
  await press('Send');
  await see('I can come on Friday');
});
