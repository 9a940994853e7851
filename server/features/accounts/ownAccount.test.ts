/*
 * Checks what people change about themselves and what their own documents then show, through
 * clients of a test server. The tests cover settings and refused input, the flags that hold a
 * person up, the rights that follow from units and groups, push switches and tokens, and the badge
 * document. Several change the store or the clock directly, to show that documents follow without
 * a call from the person concerned.
 */
import type { UserRecord } from '@protocol';
import { hasPassed } from '../../context';
import { later } from '../../lib/clock';
import { demoId, outcome, startTestServer } from '../../testing';
import { enterGroup } from '../groups';

test('every change reaches all connections of the person, and nobody else', async () => {
  const server = await startTestServer();
  // Two connections of the same person: changes go in on one and are read on the other.
  const [phone, tablet] = [await server.logIn('Anna'), await server.logIn('Anna')];
  const omar = await server.logIn('Omar');
  const avatar = {
    secure_url: `${server.url}/cloudinary/tuvo/image/upload/v1/tuvo/face1.jpg`,
    public_id: 'tuvo/face1',
    width: 600,
    height: 600,
    meta: { x: -0.5, y: 0, width: 120.25, height: 90 },
  };

  // The last name is not sent and so stays 'Berg'; the markup in the first name is stored as plain
  // text.
  await phone.call('user.settings', { firstname: '<b>Anne', bio: 'Hi', location: null });
  await phone.call('user.updateAvatar', avatar);
  await phone.call('user.setLocale', 'de-AT');
  await phone.call('v2:users.tracking', { optIn: false });
  expect(await tablet.me()).toMatchObject({
    firstname: '<b>Anne',
    lastname: 'Berg',
    emails: [{ address: 'anna@example.org' }],
    userData: { bio: 'Hi', location: null },
    avatar,
    locale: 'de',
    enableTracking: false,
  });
  await omar.sync();
  // An expected array of one entry also fixes the length, so a second user in Omar's collection
  // would fail here.
  expect(omar.collection('users').all()).toMatchObject([{ firstname: 'Omar' }]);
});

test('what is not the caller’s to store is refused whole', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const before = await anna.me();
  const avatar = (secure_url: string) =>
    anna.call('user.updateAvatar', { secure_url, public_id: 'a', width: 1, height: 1 });

  // In turn: somebody else's user id, an address that is Omar's but for its capital letter, a
  // picture from another host, and a path that climbs out of the picture folder.
  const calls = [
    anna.call('user.settings', { firstname: 'Anne' }, demoId('Omar')),
    anna.call('user.settings', { firstname: 'Anne', email: 'Omar@example.org' }),
    avatar('https://elsewhere.example/cloudinary/tuvo/image/upload/v1/tuvo/a.jpg'),
    avatar(`${server.url}/cloudinary/tuvo/image/upload/v1/tuvo/../../../../../../r/a.jpg`),
  ];
  expect(await Promise.all(calls.map(outcome))).toEqual(['not-allowed', 400, 400, 400]);
  // 'Anne' was a valid name in the second call, so an equal record proves that nothing is stored
  // when another field is refused.
  expect(await anna.me()).toEqual(before);
});

// Each row has a partial answer that must leave the flag up and a second one that clears it.
// Nora's blank last name does not count, and sending 'Vik' alone is enough afterwards because her
// first name is already stored.
test.each<[string, keyof UserRecord, object, object]>([
  ['Per', 'requireAcceptTerms', { agreeToTerms: false }, { agreeToTerms: true }],
  ['Nora', 'requireNewName', { firstname: 'Nora', lastname: ' ' }, { lastname: 'Vik' }],
])('%s is held by %s until the answer is whole', async (name, flag, partly, wholly) => {
  const client = await (await startTestServer()).logIn(name);
  await client.call('user.settings', partly);
  expect((await client.me())[flag]).toBe(true);
  await client.call('user.settings', wholly);
  expect((await client.me())[flag]).toBe(false);
});

test('what a person may create follows their units and groups', async () => {
  const server = await startTestServer();
  // Turns the flags that are true into words, canCreateEvent into 'Event' for example. They keep
  // the order of the record's keys, so the strings below depend on the order in standingOf.
  const may = (user: UserRecord) =>
    Object.keys(user)
      .filter((key) => key.startsWith('canCreate') && user[key as keyof UserRecord])
      .map((key) => key.replace('canCreate', ''))
      .join(' ');
  // Group and Unit go together, as both hang on belonging to an organisation; Sofie has them
  // without any right from a unit or group.
  const expected = {
    Anna: 'Request Event Notice Group Unit',
    Omar: 'Request Notice',
    Sofie: 'Group Unit',
    Ali: '',
    P2: 'Notice Group Unit',
    P71: 'Event Notice',
  };
  for (const [name, kinds] of Object.entries(expected)) {
    expect([name, may(await (await server.logIn(name)).me())]).toEqual([name, kinds]);
  }

  const lise = await server.logIn('Lise');
  const [groupId, teamId] = [demoId('G14'), demoId('T12')];
  // Written straight to the store, yet Lise's record must show the new unit and right.
  server.write((context) => enterGroup(context, { groupId, teamId, userId: demoId('Lise') }));
  expect(await lise.me()).toMatchObject({ canCreateRequest: true, teams: [{ _id: teamId }] });
  // She is still a member, but a group with no features enabled gives her no rights.
  server.write(({ db }) => db.groups.update(groupId, { enabledFeatures: [] }));
  expect(may(await lise.me())).toBe('');
});

test('push switches are documents, those of a group with key and group apart', async () => {
  const anna = await (await startTestServer()).logIn('Anna');
  const set = (key: string, value = false) =>
    outcome(anna.call('settings.set', key, value, true, null, null));
  // The client sends switch and group id as one key joined by a dot; the document below has them
  // apart, as key and teamId.
  const groupSwitch = `perChannelPushNotification.${demoId('G1')}`;

  // The group's switch is set to true and then false, which must leave one document with the later
  // value.
  await Promise.all([set('eventsPushNotifications'), set(groupSwitch, true), set(groupSwitch)]);
  // An unknown switch, the group switch without a group, one with a part too many, and an unknown
  // switch with a group.
  const unknown = [
    'darkMode',
    'perChannelPushNotification',
    `${groupSwitch}.x`,
    `x.${demoId('G1')}`,
  ];
  for (const key of unknown) expect(await set(key)).toBe(400);
  expect(anna.collection('userSettings').all()).toMatchObject([
    { key: 'boardPushNotifications', value: true },
    { key: 'eventsPushNotifications', value: false },
    { key: 'noticesPushNotifications', value: true },
    { key: 'messagePushNotifications', value: true },
    { key: 'perChannelPushNotification', teamId: demoId('G1'), value: false },
  ]);
});

test('a push token belongs to the last person who sent it, until it is taken back', async () => {
  const server = await startTestServer();
  const holders = () => server.context().db.pushRegistrations.find({});
  // One after the other, because the order decides: Omar sends the same token last, and Anna's
  // registration must be gone.
  for (const name of ['Anna', 'Omar']) {
    await (await server.logIn(name)).call('notifications.register.push', 'token', 'ios', {});
  }
  expect(holders()).toMatchObject([{ userId: demoId('Omar') }]);
  // A fresh connection that has not logged in can take the token back.
  await server.connect().call('notifications.unregister.push', 'token', 'ios');
  expect(holders()).toEqual([]);
});

test('the badge document gets a new updatedAt only when a value changes', async () => {
  const server = await startTestServer({}, [
    {
      badges: {
        // Turns from 0 to 1 once two seconds have passed since start. That constant is assigned
        // further down, which works because the function first runs after it.
        teamsNewTerms: (context) => ({ new: Number(hasPassed(context, later(start, 2000))) }),
      },
    },
  ]);
  const start = server.context().now;
  const lise = await server.logIn('Lise');
  const badges = lise.follow('users.badges', {});
  const first = await badges();
  expect(first.badges).toHaveLength(7);

  // After one second the badge is still 0. Changing the bio must leave the whole document equal,
  // updatedAt included.
  server.clock.advance(1000);
  await lise.call('user.settings', { bio: 'No badge shows this' });
  expect(await badges()).toEqual(first);

  // The second second brings the change by time alone, with no write in between.
  server.clock.advance(1000);
  const next = await badges();
  expect(next.badges).toContainEqual({ badge: 'teamsNewTerms', value: { new: 1 } });
  expect(next.updatedAt > first.updatedAt).toBe(true);
});
