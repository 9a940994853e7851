import type { Clock } from '../lib/clock';
import { deepFreeze } from '../lib/values';
import { type Change, type Document, openDataFile } from './dataFile';
import { type Records, tableNames } from './records';
import { createTable, type Table } from './table';
import { createWatchers, type Watchers } from './watchers';

type Tables = { [Name in keyof Records]: Table<Records[Name]> };

/** All documents: read from memory, written through to the data file. */
export interface Store extends Tables, Pick<Watchers, 'watcher' | 'rerunAt'> {
  /** All or nothing. When it returns, the changes are in the file; the watchers run soon after. */
  transaction<Result>(work: () => Result): Result;
  /** For what cannot be taken back, such as an SMS: it happens once the writes are safe. */
  afterCommit(effect: () => void): void;
  /** For a write that must count although the call is refused, such as a wrong code. */
  afterRollback(write: () => void): void;
  /** `compute(db, id)` for a costly part of a publication, worked out anew only when it must be. */
  remember<Value>(compute: (db: Store, id: string) => Value, id: string): Value;
  close(): void;
}

interface Transaction {
  changes: Change[];
  afterCommit: (() => void)[];
  afterRollback: (() => void)[];
}

export function openStore(folder: string, base: string, clock: Clock) {
  const { rows, save, close } = openDataFile(folder, base);
  const watchers = createWatchers(clock);
  let lastPosition = rows.at(-1)?.position ?? 0;
  let running: Transaction | undefined;

  function current() {
    if (!running) throw new Error('Only a transaction may write');
    return running;
  }

  const newTable = (name: string) =>
    createTable<Document>({
      name,
      watchers,
      nextPosition: () => ++lastPosition,
      record: (change) => current().changes.push(change),
    });
  const parts = new Map<string, ReturnType<typeof newTable>>(
    tableNames.map((name) => [name, newTable(name)]),
  );
  const partOf = ({ before, after }: Change) => parts.get((after ?? before)?.table ?? '');
  for (const row of rows) parts.get(row.table)?.replace(undefined, deepFreeze(row));

  function commit({ changes, afterCommit }: Transaction) {
    for (const change of changes) {
      if (change.before) partOf(change)?.announce(change.before);
      if (change.after) partOf(change)?.announce(change.after);
    }
    afterCommit.forEach((effect) => effect());
    watchers.runStaleSoon();
  }

  function rollBack({ changes, afterRollback }: Transaction) {
    for (const change of changes.reverse()) partOf(change)?.replace(change.after, change.before);
    afterRollback.forEach(transaction);
  }

  function transaction<Result>(work: () => Result): Result {
    if (running) return work();
    const own: Transaction = (running = { changes: [], afterCommit: [], afterRollback: [] });
    let result: Result;
    try {
      result = work();
      save(own.changes);
    } catch (error) {
      running = undefined;
      rollBack(own);
      throw error;
    }
    running = undefined;
    commit(own);
    return result;
  }

  const tables = Object.fromEntries([...parts].map(([name, { table }]) => [name, table]));

  const db: Store = {
    ...(tables as Tables),
    transaction,
    afterCommit: (effect) => current().afterCommit.push(effect),
    afterRollback: (write) => current().afterRollback.push(write),
    remember: (compute, id) => watchers.remember(compute, id, () => compute(db, id)),
    watcher: watchers.watcher,
    rerunAt: watchers.rerunAt,
    close,
  };
  return db;
}
