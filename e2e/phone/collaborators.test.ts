/*
 * Walks through two collaborator screens with one login as Anna: the first test steps through
 * adding a unit to a group with a person picked for it, the second saves another contact person
 * for a unit.
 */
import { demoId } from '../../server/demo/ids';
import { open, press, see, startAs } from './app';

beforeAll(() => startAs('Anna'));

test('Anna brings a unit into her group', async () => {
  await open('GroupAddCollaborator', { _id: demoId('G2') });
  await press('Harbour Volunteers');
  await press('Next step');
  await press('Ada Aas');
  await press('Next step');
  await press('Next step');
  await press('Add collaborator');
  await see('✅ Harbour Volunteers is added as a collaborator in Forest Food rescue.');
});

test('Anna lets somebody else answer for a unit', async () => {
  const place = { groupId: demoId('G1'), unitId: demoId('T1') };
  await open('GroupCollaboratorDetailsContactPerson', place);
  await press('Ada Aas');
  await press('Save');
  await see('Collaboration updated.');
});
