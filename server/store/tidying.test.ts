/*
 * Checks what a start of the server does to a data file that lacks the note `tidyRecords`. Each
 * test starts a server, changes its data straight through `write`, removes that note and restarts
 * on the same folder, so that the tidying runs again over the changed records. The results are
 * then read mostly through logged-in clients.
 */
import { RequestStatus } from '@protocol/constants';
import { demoId, startTestServer } from '../testing';

test('in an older data file, hours that somebody has deleted stay deleted', async () => {
  const server = await startTestServer();
  const year = { fromDate: new Date('2026-12-01'), toDate: new Date('2027-12-01') };
  const worked = async () =>
    (await (await server.logIn('Anna')).call('v2:requests.listWithDuration', year)).total;
  const before = await worked();
  const requestId = await (
    await server.logIn('Anna')
  ).call('v2:requests.create', {
    groupId: demoId('G5'),
    authorTeamId: demoId('T1'),
    description: 'Painted the fence',
    timezone: 'Europe/Oslo',
    allowMultipleAgreements: false,
    allowSelfRegistration: true,
    duration: 3600,
  });
  // The duration of 3600 adds 1 to the total, so the request counts before it is removed.
  expect(await worked()).toBe(before + 1);
  server.write(({ db }) => {
    // Writing the status directly leaves the request's offers in place, for the tidying to remove.
    db.requests.update(requestId, { status: RequestStatus.REMOVED });
    db.demoParts.remove('tidyRecords');
  });
  await server.restart();
  expect(await worked()).toBe(before);
});

test('an older data file is tidied once: names in one line, pictures with their sizes', async () => {
  const server = await startTestServer();
  const userId = demoId('Kari');
  const before = server.context().db.users.require(userId);
  server.write(({ db }) => {
    db.users.update(userId, { firstname: 'Kari\r\nAnne', bio: 'Two\nlines' });
    // With no pictures left, the sizes can only come back from the records that show them.
    db.pictures.removeAll({});
    db.demoParts.remove('tidyRecords');
  });
  await server.restart();

  const { db } = server.context();
  const after = { firstname: 'Kari Anne', bio: 'Two\nlines', createdAt: before.createdAt };
  expect(db.users.get(userId)).toMatchObject(after);
  const kari = await server.logIn('Kari');
  await kari.call('user.updateAvatar', before.avatar);
  expect(await kari.me()).toMatchObject({ avatar: before.avatar });
});
