/*
 * Checks who gets to see a help request and what each viewer is shown of it: visibility, feeds,
 * dialogues, the menu, the lists of readers, what an account deletion leaves behind and the
 * figures per day. Each test starts its own server on demo people and requests, so what one test
 * writes, or how far it moves the clock, does not reach the next. Most checks log a person in and
 * call the server's methods as a client would; a few pass server.context() straight to the reading
 * functions. Time moves when a test advances server.clock, which is how publication, delays and
 * expiry are brought about.
 */
import { DAY, HOUR, later } from '../../../lib/clock';
import {
  demoId,
  demoIds,
  idsOf,
  outcome,
  startTestServer,
  type TestServer,
} from '../../../testing';
import { deleteAccount } from '../../accounts';
import { requestsForFeed } from '../rights';
import { requestRow } from './records';

/** Those of the people for whom the request opens. */
async function whoSees(server: TestServer, request: string, people: string) {
  // Names are tried one after another and kept in the order given, so a result can be compared
  // with a plain string such as 'Anna, Kari'. When nobody sees the request, the result is an empty
  // string.
  const seeing: string[] = [];
  for (const name of people.split(', ')) {
    // Reporting serves as the probe, because it has to find the request for that person first. The
    // promise is deliberately not awaited here: outcome takes it as it is and turns a refusal into
    // a value, where an await would throw and end the test.
    const report = (await server.logIn(name)).call('v2:requests.report', {
      requestId: demoId(request),
    });
    if ((await outcome(report)) === 'ok') seeing.push(name);
  }
  return seeing.join(', ');
}

test('managers see a request at once, helpers once it is published and their unit’s delay is over', async () => {
  const server = await startTestServer();
  server.write(({ db }) => {
    // The delay and the right to contribute belong to the tie between a group and a unit, not to
    // the unit itself, so the id to update is that of the collaboration.
    const unit = (name: string) =>
      db.collaborations.findOne({ groupId: demoId('G1'), teamId: demoId(name) })?._id ?? '';
    // The delay is stored in seconds, while DAY is in milliseconds: two days become 172800, which
    // hasWaited multiplies by 1000 again.
    db.collaborations.update(unit('T3'), { requestDelay: (2 * DAY) / 1000 });
    // hasReached passes over a unit that may not contribute, however long its people have waited.
    db.collaborations.update(unit('T5'), { canContribute: false });
  });
  const { publishDate } = server.context().db.requests.require(demoId('R9'));

  expect(await whoSees(server, 'R9', 'Anna, Kari, P71, Omar, Ingrid')).toBe('Anna, Kari, P71');
  // Lands one hour after publication, however far off that was: with 5 hours to go, the clock
  // moves 6. Omar's wait is over at once, while two days' delay still holds Ingrid back.
  server.clock.advance(Number(publishDate) - server.clock.now() + HOUR);
  expect(await whoSees(server, 'R9', 'Omar, Ingrid, P65')).toBe('Omar');
  // Now two days and one hour after publication, so a delay of two days has passed as well.
  server.clock.advance(2 * DAY);
  expect(await whoSees(server, 'R9', 'Ingrid, P65, P2, Lise')).toBe('Ingrid');
  expect(await whoSees(server, 'R55', 'Anna, P20')).toBe('');
});

test('a block hides the blocker’s requests, but for an agreement, and not the other way round', async () => {
  const server = await startTestServer();
  await (await server.logIn('Anna')).call('user.block', demoId('Omar'));

  // Omar has answered R2, as the test of dialogues below shows, but an answer without an agreement
  // does not outlast a block. Kari, whom nobody blocked, still sees it.
  expect(await whoSees(server, 'R2', 'Omar, Kari')).toBe('Kari');
  // roleIn lets an agreement through before the block can hide the request.
  expect(await whoSees(server, 'R4', 'Omar')).toBe('Omar');
  // hasBlocked is asked in one direction, from the request's author to the viewer, so having
  // blocked somebody does not take their requests away from Anna.
  expect(await whoSees(server, 'R11', 'Anna')).toBe('Anna');
});

test('feeds hold the next of a series, and expired requests for managers only', async () => {
  const server = await startTestServer();
  // Narrows the feed to the seven requests that matter here, so other demo requests can change
  // without breaking the test. The feed's own order is kept, and toEqual compares it too.
  const among = (name: string) =>
    idsOf({ items: requestsForFeed(server.context(), demoId(name)) }).filter((id) =>
      demoIds('R7, R8, R20-R24').includes(id),
    );

  // R7 has expired and belongs to no series, so it stays for whoever manages it and is missing for
  // Omar. Of the series, the occurrence with the earliest expiry among those still open stands for
  // the rest.
  expect(among('Anna')).toEqual(demoIds('R7, R21'));
  expect(among('Omar')).toEqual(demoIds('R21'));
  // Three days on, R21 is overdue. An overdue occurrence leaves the feed even for its managers,
  // which is what lets R22 move up.
  server.clock.advance(3 * DAY);
  expect(among('Anna')).toEqual(demoIds('R7, R22'));
});

test('dialogues show to managers and their own responder; names in the history are escaped', async () => {
  const server = await startTestServer();
  // The first name carries markup and the last name looks like a slot of the history texts, so
  // both escaping and filling are put to the test.
  await (
    await server.logIn('Kari')
  ).call('user.settings', { firstname: '<a href="x">', lastname: '{name}' });
  // Builds the card as the named person would get it, by putting them in as the user of a newly
  // made context, without logging in. The context is made per call, so changes written earlier in
  // the test count.
  const rowFor = (name: string) => {
    const context = server.context();
    return requestRow(
      { ...context, user: context.db.users.require(demoId(name)) },
      context.db.requests.require(demoId('R2')),
    );
  };
  const responders = (name: string) => rowFor(name).offers.map(({ author }) => author._id);

  // Anna manages the request and gets both offers, Omar gets his own, and Ingrid gets none.
  expect(['Anna', 'Omar', 'Ingrid'].map(responders)).toEqual([
    demoIds('Omar, Kari'),
    demoIds('Omar'),
    [],
  ]);
  // The count covers all offers on the request, including those the viewer is not shown: Ingrid's
  // list is empty, yet she is told of 2.
  expect(rowFor('Ingrid').offersCount).toBe(2);
  // Angle brackets and quotes come out as character references inside the server's own bold tags.
  // The last name stays {name} to the letter, which shows that an inserted value is not filled in
  // a second time.
  expect(rowFor('Anna').changes[0]?.text).toBe(
    '<b>&#60;a href=&#34;x&#34;&#62; {name}</b> ended the agreement with <b>Anna Berg</b>',
  );
});

test.each([
  ['an open request', 'Anna', 'R1', { tip: true, copy: true }],
  ['one that is not out yet, which nobody else sees', 'Anna', 'R9', { tip: false, copy: true }],
  ['registered work, which asks for nothing', 'P6', 'R56', { tip: true, copy: false }],
])('the menu of %s', async (_, name, request, offered) => {
  const author = await (await startTestServer()).logIn(name);
  const { statusDetails } = await author.call('v2:requests.single', { requestId: demoId(request) });
  // The menu is nested deep in the details, so it is searched as text instead of being walked
  // through.
  const menu = JSON.stringify(statusDetails);
  // Tipping is recognised by a string that ends in /tip, hence the closing quote in the search.
  // Copying works the other way round: it is on offer unless a noCopy flag says otherwise. By
  // roleIn, a queued request cannot be tipped about, and self-registered work cannot be copied.
  expect({ tip: menu.includes('/tip"'), copy: !menu.includes('"noCopy":true') }).toEqual(offered);
});

test('who has seen a request is for those who answer for it', async () => {
  const server = await startTestServer();
  const [anna, omar] = [await server.logIn('Anna'), await server.logIn('Omar')];
  const requestId = demoId('R1');
  // Stands for Omar's app telling the server that R1 has been on his screen.
  await omar.call('v2:users.itemsSeenBy', { items: [{ itemType: 'Requests', itemId: requestId }] });

  expect(idsOf(await anna.call('v2:requests.listSeenBy', { requestId }))).toEqual(demoIds('Omar'));
  // These are the members who can see R1, without its author and without Omar, who has just seen
  // it.
  expect((await anna.call('v2:requests.listNotSeen', { requestId })).total).toBe(53);
  // An answer tells as much.
  await anna.call('v2:requests.addAgreements', { requestId, users: demoIds('P6') });
  // P6 has reported nothing, but readersOf counts helpers as readers. One person thus moves from
  // one list to the other: 1 + 1 = 2 here, and 53 - 1 = 52 below.
  expect((await anna.call('v2:requests.listSeenBy', { requestId })).total).toBe(2);
  expect((await anna.call('v2:requests.listNotSeen', { requestId })).total).toBe(52);
  // Omar can see the request itself, so he is told that he may not do this, not that the request
  // is missing.
  expect(await outcome(omar.call('v2:requests.listSeenBy', { requestId }))).toBe('not-allowed');
});

test('a deleted person’s open requests go, and their name from inboxes; solved ones and posts stay', async () => {
  const server = await startTestServer();
  server.write((context) => deleteAccount(context, demoId('Kari')));
  const anna = await server.logIn('Anna');

  // The two requests fare differently: R14 has gone even for Anna, while R15 can still be seen.
  expect([await whoSees(server, 'R14', 'Anna'), await whoSees(server, 'R15', 'Anna')]).toEqual([
    '',
    'Anna',
  ]);
  // The post keeps an author with an empty first name, and deletedBy holds the deleted person's
  // own id.
  expect((await anna.call('v2:users.feed')).items[0]).toMatchObject({
    author: { firstname: '', deletedBy: demoId('Kari') },
  });
  // The large page size is there to get the inbox in one answer, since the next check searches its
  // whole text for the surname.
  const inbox = await anna.call('notifications.list', { pageSize: 999 });
  expect(JSON.stringify(inbox)).not.toContain('Nordmann');
});

test('days tell what is open, what is agreed and what is solved', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const { now } = server.context();
  // Nine days to either side of now, a window that has to include the start of R8.
  const days = await anna.call('v2:requests.listStatusByDate', {
    fromDate: later(now, -9 * DAY),
    toDate: later(now, 9 * DAY),
  });
  const { startDate } = await anna.call('v2:requests.single', { requestId: demoId('R8') });
  // Days are keyed by the first ten characters of the ISO string, which is the date in UTC and not
  // in local time. Without a start date the key would be undefined, and the check below would
  // fail.
  const day = startDate?.toISOString().slice(0, 10);
  expect(days.find(({ _id }) => _id === day)).toMatchObject({ open: 0, status: 2 });
});
