/*
 * Opens member pages in two ways: with a unit id for somebody who belongs, and with an invite id
 * for somebody who does not yet. The note is looked for after saving.
 */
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

test('somebody invited is shown with the unit that will take them in', async () => {
  await open('Member', { _id: demoId('P75'), inviteId: demoId('I2') });
  await see(/Will be qualified by/);
  await see('Invited');
});
