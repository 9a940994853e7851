import { demoId } from '../../server/demo/ids';
import { open, press, see, startAs, write } from './app';

beforeAll(() => startAs('Anna'));

test('Anna notes something about a member', async () => {
  await open('Member', { _id: demoId('P5'), unitId: demoId('T1') });
  await press('Add note');
  await write('New note', 'Has a driving licence');
  await press('Save');
  await see('Has a driving licence');
});
