/*
 * Plays succession through on a test server: an owner leaves and the remaining admin inherits the
 * group, then that admin leaves too and the group stands without a leader. A final step deletes an
 * account, to see a unit pass to its next leader. The steps share one server and build on each
 * other, so their order matters.
 */
import { demoId, outcome, startTestServer, type TestClient } from '../../testing';
import { deleteAccount } from '../accounts';

/**
 * Title and text of the first notification in the list. With an empty list both are undefined, so
 * the comparison fails with a readable difference instead of a thrown error.
 */
const newestNews = async (person: TestClient) => {
  const [newest] = (await person.call('notifications.list', {})).items;
  return [newest?.title?.body, newest?.body.body];
};

test('whoever is left to lead is told, and while nobody leads a group nobody asks to join it', async () => {
  const server = await startTestServer();
  const [owner, admin, lise] = [
    await server.logIn('P71'),
    await server.logIn('P72'),
    await server.logIn('Lise'),
  ];
  const groupIds = [demoId('G15')];
  const [groupId = ''] = groupIds;
  const ask = { groupId, teams: [{ teamId: demoId('T11') }] };
  const read = () => lise.call('v2:groups.single', { groupId });
  expect(await read()).toMatchObject({ author: { _id: demoId('P71') }, leadersCount: 2 });

  await owner.call('v2:groups.leaveFromMany', { groupIds });
  const heir = ['Garden Circle', 'The last owner has left. You lead the group now.'];
  expect(await newestNews(admin)).toEqual(heir);
  expect(await read()).toMatchObject({ author: { _id: demoId('P72') }, leadersCount: 1 });

  await admin.call('v2:groups.leaveFromMany', { groupIds });
  expect(await read()).toMatchObject({ author: null, leadersCount: 0 });
  // The same request from Lise fails before P72 is back in the group and succeeds afterwards, so
  // these three calls must stay in this order.
  expect(await outcome(lise.call('v2:groups.requestToJoin', ask))).toBe(409);
  await admin.call('v2:groups.requestToJoin', ask);
  expect(await outcome(lise.call('v2:groups.requestToJoin', ask))).toBe('ok');

  server.write((context) => deleteAccount(context, demoId('P72')));
  const unit = ['Evening Listeners', 'The last admin has left. You lead the unit now.'];
  expect(await newestNews(await server.logIn('Hanna'))).toEqual(unit);
});
