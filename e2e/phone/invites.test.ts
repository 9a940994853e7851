/*
 * Invites a phone number to a group through the whole wizard, including the choice of a unit on
 * whose behalf it is done.
 */
import { demoId } from '../../server/demo/ids';
import { open, press, see, startAs, write } from './app';

beforeAll(() => startAs('Anna'));

test('Anna invites somebody to her group by phone number', async () => {
  await open('GroupInviteMember', { _id: demoId('G1') });
  await press('Invite by phone number');
  await press('Choose a unit');
  await press('Woodside Volunteers');
  await write('Phone number', '+4740000004');
  await press('Next');
  // The number was written without spaces; seeing it grouped shows that it was parsed.
  await see('+47 400 00 004');
  await press('Send');
  await see('Invitations sent to selected users.');
});
