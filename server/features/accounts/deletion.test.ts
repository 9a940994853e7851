/*
 * Deletes one account from request to confirmation on a test server, then checks what is gone, who
 * inherits, that open lines close and that the number can register again. The setup first creates
 * the rows whose removal is checked later.
 */
import { callFrame, demoId, demoIds, outcome, startTestServer } from '../../testing';

const ANNAS_NUMBER = '+4740000001';

test('a deleted person leaves a tombstone, heirs and a free number, and is hung up on everywhere', async () => {
  const personDeleted = jest.fn();
  const server = await startTestServer({}, [{ on: { personDeleted } }]);
  const { db } = server.context();
  const userId = demoId('Anna');
  // Without P71 as an owner, the group must end up with P1 alone.
  server.write(() => db.groupOwners.removeAll({ groupId: demoId('G1'), userId: demoId('P71') }));
  server.write(({ now }) =>
    db.marks.insert({ kind: 'like', userId, itemType: 'Groups', itemId: demoId('G2'), at: now }),
  );
  // Gives Anna a block in which she is the blocked one, for the check further down.
  await (await server.logIn('Omar')).call('user.block', userId);
  const tablet = await server.logIn('Anna');
  // Phone and laptop both resume the tablet's login, so one token serves several lines.
  const resume = String(await tablet.token());
  const [phone, laptop] = [await server.connectRaw(), await server.connectRaw()];
  await laptop.exchange(callFrame('login', { resume }));
  await phone.exchange(callFrame('login', { resume }), callFrame('v2:users.requestDeleteCode'));

  const code = server.codeFor(ANNAS_NUMBER);
  expect(await phone.exchange(callFrame('v2:users.confirmDelete', { code }))).toContainEqual(
    expect.objectContaining({ msg: 'result', result: true }),
  );
  // The other lines hear of it in their turns, and only then are they due to be hung up on.
  await laptop.exchange();
  // The hang-up waits for the test clock, so neither closed promise would settle without this.
  server.clock.advance(500);
  await Promise.all([phone.closed, laptop.closed]);

  expect(personDeleted.mock.calls).toMatchObject([[{}, { userId }]]);
  // The row itself must survive as a tombstone, only without these traces of the person.
  expect(JSON.stringify(db.users.get(userId))).not.toMatch(/Berg"|anna@|4740|harbour|face|Oslo/);
  for (const table of [
    db.unitMemberships,
    db.groupMemberships,
    db.groupOwners,
    db.marks,
    db.notifications,
  ]) {
    expect(table.find({ userId })).toEqual([]);
  }
  expect(db.blocks.find({ blockedUserId: userId })).toEqual([]);
  const adminsOf = (unit: string) =>
    db.unitMemberships.find({ teamId: demoId(unit), isAdmin: true }).map((each) => each.userId);
  expect([adminsOf('T1'), adminsOf('T2')]).toEqual([demoIds('P1, P2'), demoIds('P44')]);
  const groupId = demoId('G1');
  expect(db.groupOwners.find({ groupId })).toMatchObject([{ userId: demoId('P1') }]);
  expect(db.groups.get(groupId)?.contactId).toBeNull();
  expect(db.collaborations.findOne({ groupId, teamId: demoId('T3') })?.contactId).toBe(
    demoId('P47'),
  );

  const visitor = server.connect();
  // The old token is refused, and the number counts as new.
  expect(await outcome(visitor.login('login', { resume }))).toBe(403);
  expect(await visitor.call('requestPhoneVerification', ANNAS_NUMBER, 'en')).toMatchObject({
    newUser: true,
  });
});
