/*
 * Drives the note and custom-field methods through a running test server as several logged-in demo
 * people. The first test takes one note from creation to deletion and checks who is refused on the
 * way; the second changes the fields of a profile that is being followed and reads the result from
 * it.
 */
import { demoId, outcome, startTestServer } from '../../testing';

const teamId = demoId('T1');

test('notes are for the admins of one unit, and each author changes their own', async () => {
  const server = await startTestServer();
  const [anna, p1, omar] = [
    await server.logIn('Anna'),
    await server.logIn('P1'),
    await server.logIn('Omar'),
  ];
  const about = { teamId, userId: demoId('P73') };
  const list = await anna.call('v2:users.listNotes', { ...about, limit: 4 });
  // The limit cuts the items to four, while the total still counts all five.
  expect([list.items.length, list.total, list.items[0]?.canEdit]).toEqual([4, 5, true]);
  expect(await outcome(omar.call('v2:users.listNotes', about))).toBe('not-allowed');
  // Without a unit the answer is an empty page, not a refusal.
  expect((await omar.call('v2:users.listNotes', { userId: about.userId })).total).toBe(0);

  const create = (message: string, more = {}) =>
    anna.call('v2:users.createNote', { ...about, message, ...more });
  expect(await outcome(create(' '))).toBe(400);
  // Lise is neither a member of T1 nor on her way in, so the subject is invalid.
  expect(await outcome(create('Hello', { userId: demoId('Lise') }))).toBe(400);
  const noteId = await create('Brings a van.');
  const change = { noteId, message: 'Brings two.' };
  // P1 administers the unit but is not the author; Omar is no admin, so for him the note does not
  // exist.
  expect(await outcome(p1.call('v2:users.updateNote', change))).toBe('not-allowed');
  expect(await outcome(omar.call('v2:users.updateNote', change))).toBe(404);
  await anna.call('v2:users.updateNote', change);
  expect((await p1.call('v2:users.listNotes', about)).items[0]).toMatchObject({
    message: 'Brings two.',
    canEdit: false,
  });
  await anna.call('v2:users.deleteNote', { noteId });
  expect((await p1.call('v2:users.listNotes', about)).total).toBe(5);
});

test('custom fields are set by an admin of the unit, on its open profiles too', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const profile = anna.follow('v2:users.single', { userId: demoId('Omar'), teamId });
  expect((await profile()).customFields).toEqual([{ _id: teamId, EmployeeId: '1042' }]);
  // The empty value erases the stored EmployeeId, and a name that is no custom field is dropped
  // without an error.
  const fields = [
    { field: 'EmployeeId', value: '' },
    { field: 'CustomField1', value: 'Tuesdays' },
    { field: 'isAdmin', value: 'yes' },
  ];
  const change = { forUserId: demoId('Omar'), teamIds: [teamId], fields };
  expect(await outcome(omar.call('v2:users.updateCustomField', change))).toBe('not-allowed');
  await anna.call('v2:users.updateCustomField', change);
  expect((await profile()).customFields).toEqual([{ _id: teamId, CustomField1: 'Tuesdays' }]);
});
