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
