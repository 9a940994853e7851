/*
 * Follows a membership request in G1 from the group's action sheet to its approval, which uses up
 * that request.
 */
import { demoId } from '../../server/demo/ids';
import { open, press, see, startAs } from './app';

beforeAll(() => startAs('Anna'));

test('Anna lets somebody into her group', async () => {
  await open('GroupActionSheet', { _id: demoId('G1') });
  await press(/^Membership requests/);
  await press('Accept');
  await press('Approve');
  await see('Membership request approved.');
});
