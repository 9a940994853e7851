import type { Context, MethodExtras } from '../context';
import type { Table } from '../store';
import { DAY, later } from './clock';
import { hashOf } from './secrets';
import { encode } from './values';

/** What the person has changed since their last try. A field that they have emptied is null. */
type Changes<Given> = {
  [Field in keyof Given]?:
    Exclude<Given[Field], undefined> | (undefined extends Given[Field] ? null : never);
};

interface Steps<Doc, Given> {
  /** Asks for the right, stores the thing under this id, and tells people. */
  make(_id: string): unknown;
  /** Gives what an earlier try has made the last words, or removes it, and it is made anew. */
  change(_id: string, changes: Changes<Given>): unknown;
  isRemoved?(doc: Doc): boolean;
  /** Tells several things of one call apart. */
  part?: number;
  /** Where the form stands, such as the event of a guest list. At another place it makes another thing. */
  place?: string;
}

const KEPT_FOR = 30 * DAY;

const hashesOf = (given: object) =>
  Object.fromEntries(
    Object.entries(given).map(([field, value]) => [field, hashOf(encode({ value })).slice(0, 12)]),
  );

/**
 * Makes one thing, however often the call arrives, and answers its id: when only the answer was lost,
 * the next try finds the thing. What others have done to it meanwhile stays, but if they have removed
 * it, it is made anew.
 */
export function makeOnce<Doc extends { _id: string; removed?: boolean }, Given extends object>(
  { db, now, newId }: Context & MethodExtras,
  table: Table<Doc>,
  given: Given,
  { make, change, isRemoved = ({ removed }) => !!removed, part = 0, place }: Steps<Doc, Given>,
): string {
  const sent = hashesOf(given);
  const where = place ? [place] : [];
  let round = 0;
  for (;;) {
    const _id = newId(part, round, ...where);
    const made = table.get(_id);
    if (made && isRemoved(made)) {
      round++;
      continue;
    }
    const before = db.tries.get(_id)?.sent ?? {};
    db.tries.put({ _id, sent, at: now });
    if (!made) {
      make(_id);
      return _id;
    }
    const changed = Object.keys({ ...before, ...sent }).filter(
      (field) => sent[field] !== before[field],
    );
    if (changed.length === 0) return _id;
    const changes = changed.map((field) => [field, given[field as keyof Given] ?? null]);
    change(_id, Object.fromEntries(changes) as Changes<Given>);
  }
}

/** No form stays open for so long. */
export function forgetOldTries({ db, now }: Context) {
  for (const { _id, at } of db.tries.find({})) {
    if (!at || later(at, KEPT_FOR) <= now) db.tries.remove(_id);
  }
}
