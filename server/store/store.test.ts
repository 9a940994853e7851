/*
 * These tests drive a store on a temporary folder through its tables, transactions, watchers and
 * remembered values. Each one starts from the same three tags and compares what reads return
 * before and after a transaction, or how often dependent work ran. Writes go through
 * `db.transaction`, and the tests that call `catchUp` do so after it to have stale watchers run
 * before they assert. Where data must outlast the process, the store is closed and opened again on
 * the same folder.
 */
import { createTestClock } from '../testing/clock';
import { afterTest, temporaryFolder } from '../testing';
import { openStore, type Store } from '.';

function setUp() {
  const folder = temporaryFolder();
  const clock = createTestClock();
  let db = openStore(folder, 'http://first', clock);
  afterTest(() => db.close());
  // Only inserts, so it needs a running transaction. All tags share one `createdAt`, so that date
  // cannot be what puts results in order.
  const tag = (_id: string, teamId: string, ...userIds: string[]) =>
    db.tags.insert({
      _id,
      teamId,
      userIds,
      label: _id,
      createdAt: new Date(0),
      createdBy: 'anna',
    });
  db.transaction(() => [tag('a', 'T1', 'anna'), tag('b', 'T2', 'anna', 'omar'), tag('c', 'T1')]);

  // Reassigns the local `db`, so the cleanup closes the newest store. The `db` that a test took
  // from `setUp` stays the closed one: go on with the returned store.
  function reopen(base = 'http://first') {
    db.close();
    return (db = openStore(folder, base, clock));
  }
  return { db, clock, tag, reopen };
}

const ids = (docs: { _id: string }[]) => docs.map(({ _id }) => _id).join('');

test('queries match values and list members, in the order of creation, also after a restart', () => {
  const { db, reopen } = setUp();
  const answers = (store: Store) =>
    [{ teamId: 'T1' }, { userIds: 'omar' }, { teamId: 'T1', userIds: 'anna' }, {}].map((query) =>
      ids(store.tags.find(query)),
    );
  // These queries also build the indexes, so the same queries after the writes show whether each
  // index was kept up to date.
  expect(answers(db)).toEqual(['ac', 'b', 'a', 'abc']);

  db.transaction(() => {
    db.tags.update('b', { teamId: 'T1', label: undefined });
    db.tags.update('a', { userIds: ['omar'] });
    db.tags.remove('c');
  });
  expect(answers(db)).toEqual(['ab', 'ab', 'b', 'ab']);
  expect(db.tags.get('b')?.label).toBe('b');
  // An undefined value is looked up like any other and finds nothing; it does not widen the query
  // to the whole table.
  expect(db.tags.find({ teamId: undefined })).toEqual([]);
  expect(answers(reopen())).toEqual(['ab', 'ab', 'b', 'ab']);
});

test('a failed transaction leaves nothing behind but what was meant to count anyway', () => {
  const { db, tag, reopen } = setUp();
  const effect = jest.fn();
  const attempt = () =>
    db.transaction(() => {
      db.tags.removeAll({ teamId: 'T1' });
      db.tags.update('b', { teamId: 'T1' });
      // The tag was removed two steps before, so this insert succeeds and takes a later position.
      // The rollback must bring back the old row for "ac" to come out in order.
      tag('a', 'T1');
      db.afterCommit(effect);
      db.afterRollback(() => tag('kept', 'T3'));
      tag('b', 'T1');
    });

  expect(attempt).toThrow('b is in tags already');
  expect(effect).not.toHaveBeenCalled();
  expect(ids(db.tags.find({ teamId: 'T1' }))).toBe('ac');
  expect(ids(reopen().tags.find({}))).toBe('abckept');
});

test('documents change only through a transaction', () => {
  const { db, tag } = setUp();
  expect(() => tag('d', 'T1')).toThrow('Only a transaction may write');
  // Stored documents are frozen deeply, so even a list inside one refuses the push.
  expect(() => db.tags.require('a').userIds.push('omar')).toThrow();
  expect(db.tags.get('d')).toBeUndefined();
});

// The number counts runs beyond the first. The watcher reads tag a by its query and a secret that
// does not exist yet, so a missing document counts as read too. Tag c shares the team but lists
// nobody, so it answers no question about anna.
test.each<[string, number, (db: Store) => unknown]>([
  ['a match changes', 1, (db) => db.tags.update('a', { label: 'new' })],
  ['a document starts to match', 1, (db) => db.tags.update('b', { teamId: 'T1' })],
  ['a document stops matching', 1, (db) => db.tags.update('a', { teamId: 'T2' })],
  ['a document it missed appears', 1, (db) => db.secrets.insert({ _id: 'late', value: '' })],
  [
    'two things change at once',
    1,
    (db) => [db.tags.remove('a'), db.secrets.insert({ _id: 'late', value: '' })],
  ],
  ['another document changes', 0, (db) => db.tags.update('b', { label: 'new' })],
  ['a document matches in part', 0, (db) => db.tags.update('c', { label: 'new' })],
  ['a write changes nothing', 0, (db) => db.tags.update('a', { userIds: ['anna'] })],
])('a watcher, when %s, runs %i more times', (_case, runs, change) => {
  const { db } = setUp();
  const work = jest.fn(() => [
    db.tags.find({ teamId: 'T1', userIds: 'anna' }),
    db.secrets.get('late'),
  ]);
  const watcher = db.watcher(work);
  watcher.run();
  db.transaction(() => change(db));
  watcher.catchUp();
  expect(work).toHaveBeenCalledTimes(1 + runs);

  watcher.stop();
  db.transaction(() => db.tags.removeAll({}));
  watcher.catchUp();
  expect(work).toHaveBeenCalledTimes(1 + runs);
});

test('watchers run by themselves, and calls are answered in between', async () => {
  const { db } = setUp();
  const order: string[] = [];
  const watch = (name: string) =>
    db.watcher(() => {
      order.push(name + db.tags.require('a').label);
      for (const start = performance.now(); performance.now() - start < 10;);
    });
  [watch('first '), watch('second ')].forEach((each) => each.run());
  db.transaction(() => db.tags.update('a', { label: 'new' }));
  // Queued after the commit, yet it must get its turn before the second watcher. The first two
  // entries, cut off below, come from the initial runs.
  setImmediate(() => order.push('a call'));
  while (order.length < 5) await new Promise(setImmediate);
  expect(order.slice(2)).toEqual(['first new', 'a call', 'second new']);
});

test('a remembered value is worked out once a change, and is never older than its reader', () => {
  const { db } = setUp();
  const labelOf = jest.fn((store: Store, id: string) => store.tags.require(id).label);
  const seen: string[] = [];
  const watcher = db.watcher(() =>
    seen.push(db.tags.require('c').label + db.remember(labelOf, 'a')),
  );
  watcher.run();
  function change(work: () => void) {
    db.transaction(work);
    watcher.catchUp();
  }

  change(() => db.tags.update('c', { label: '1' }));
  expect(labelOf).toHaveBeenCalledTimes(1);
  change(() => db.tags.update('a', { label: '2' }));
  change(() => {
    db.tags.update('c', { label: '3' });
    db.tags.update('a', { label: '4' });
    // Inside the transaction the remembered value must already reflect the uncommitted label, 4
    // instead of 2.
    expect(db.remember(labelOf, 'a')).toBe('4');
  });
  expect(seen).toEqual(['ca', '1a', '12', '34']);
});

test('dates last, and pictures follow the server to a new address while typed texts do not', () => {
  const { db, reopen } = setUp();
  const secure_url = 'http://first/cloudinary/a.jpg';
  // The message holds the same address in the form of a JSON field, plus a null character and half
  // a surrogate pair. It must come back unchanged, while the address in `image` moves from first
  // to second.
  const comment = db.transaction(() =>
    db.comments.insert({
      itemType: 'Notices',
      itemId: 'n',
      message: `"secure_url":"${secure_url}" \0 \ud83d`,
      image: { secure_url, public_id: 'a', width: 1, height: 1 },
      createdBy: 'anna',
      createdAt: new Date(5),
      removed: false,
    }),
  );
  expect(reopen('http://second').comments.get(comment._id)).toEqual({
    ...comment,
    image: { ...comment.image, secure_url: 'http://second/cloudinary/a.jpg' },
  });
});
