/*
 * Covers two ways to invite into unit T1: making a member an admin, and fetching somebody from
 * another unit.
 */
import { demoId } from '../../server/demo/ids';
import { open, press, see, startAs } from './app';

beforeAll(() => startAs('Anna'));

test('Anna asks a member of her unit to run it too', async () => {
  await open('UnitInviteAdminPromoteMember', { _id: demoId('T1') });
  await press('Ada Dalen');
  await press('Next');
  await press('Send');
  await see('Members are invited as admins!');
});

test('Anna invites somebody of her other unit', async () => {
  // In React Navigation, initial: false keeps the nested navigator's first screen beneath the one
  // named here, so the wizard can go back to it.
  await open('UnitInviteMembers', {
    _id: demoId('T1'),
    screen: 'UnitInviteMemberFromUnit',
    initial: false,
  });
  await press('Select person');
  await press('Woodside Volunteers');
  await press(/^Ingrid Solberg/);
  await press('Woodside Neighbours');
  await press('Next');
  await press('Send');
  await see('Invitation sent.');
});
