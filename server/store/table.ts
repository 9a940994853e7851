import { randomId } from '../lib/secrets';
import { deepFreeze, defined, isSame } from '../lib/values';
import type { Change, Document, Row } from './dataFile';
import type { Readers, Watchers } from './watchers';

type Plain = string | number | boolean | null;

/** Every field named must have this value; a field that is a list must hold it. */
export type Query<Doc> = {
  [Field in keyof Doc]?: Extract<Doc[Field] extends (infer Item)[] ? Item : Doc[Field], Plain>;
};

/**
 * Documents of one kind. They are frozen, and come in the order of their creation.
 * Reads are look-ups in memory: each field gets an index the first time a query names it.
 */
export interface Table<Doc extends Document> {
  get(id: string | null | undefined): Readonly<Doc> | undefined;
  /** For an id that the stored data vouches for. Ids from a caller go through `get`. */
  require(id: string): Readonly<Doc>;
  /** `{}` gives the whole table. */
  find(query: Query<Doc>): Readonly<Doc>[];
  findOne(query: Query<Doc>): Readonly<Doc> | undefined;
  has(query: Query<Doc>): boolean;
  /** Makes a random `_id` where none is given. */
  insert(doc: Omit<Doc, '_id'> & Partial<Document>): Readonly<Doc>;
  /** Inserts the document, or replaces the one with its `_id`. */
  put(doc: Doc): Readonly<Doc>;
  /** Fields that are `undefined` stay as they are. */
  update(id: string, fields: Partial<Omit<Doc, '_id'>>): Readonly<Doc>;
  remove(id: string): void;
  removeAll(query: Query<Doc>): void;
}

/** The rows under each value of one field. */
type Index<Doc extends Document> = Map<unknown, Set<Row<Doc>>>;

/** Who has asked for documents by these fields, and for which values. */
interface Questions {
  fields: string[];
  readers: Readers;
}

interface TableOptions {
  name: string;
  watchers: Watchers;
  nextPosition(): number;
  /** Takes a write into the running transaction. */
  record(change: Change): void;
}

const valuesOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : [value]);
const holds = (value: unknown, wanted: unknown) =>
  Array.isArray(value) ? value.includes(wanted) : value === wanted;

/** What a question by these fields must ask for to find the document, as `noteQuestion` writes it. */
const answeredBy = (doc: object, fields: string[]) =>
  fields.reduce(
    (keys, field) =>
      valuesOf(doc[field as keyof object]).flatMap((value) =>
        keys.map((key) => `${key}${value}\n`),
      ),
    [''],
  );

export function createTable<Doc extends Document>(options: TableOptions) {
  const { name, watchers, nextPosition, record } = options;
  const rows = new Map<string, Row<Doc>>();
  const readers: Readers = new Map();
  const indexes = new Map<keyof Doc, Index<Doc>>();
  const questions = new Map<string, Questions>();

  function enter(index: Index<Doc>, field: keyof Doc, row: Row<Doc>) {
    for (const value of valuesOf(row.doc[field])) {
      index.set(value, (index.get(value) ?? new Set<Row<Doc>>()).add(row));
    }
  }

  function leave(index: Index<Doc>, field: keyof Doc, row: Row<Doc>) {
    for (const value of valuesOf(row.doc[field])) {
      const others = index.get(value);
      if (others?.delete(row) && others.size === 0) index.delete(value);
    }
  }

  function indexOn(field: keyof Doc) {
    const known = indexes.get(field);
    if (known) return known;
    const index: Index<Doc> = new Map();
    rows.forEach((row) => enter(index, field, row));
    indexes.set(field, index);
    return index;
  }

  /** Swaps one row for another in memory; either may be missing. */
  function replace(before: Row<Doc> | undefined, after: Row<Doc> | undefined) {
    if (after) rows.set(after.doc._id, after);
    else if (before) rows.delete(before.doc._id);
    indexes.forEach((index, field) => {
      if (before) leave(index, field, before);
      if (after) enter(index, field, after);
    });
  }

  function noteQuestion(query: Query<Doc>) {
    if (!watchers.isReading()) return;
    let [form, key] = ['', ''];
    for (const field in query) {
      form += `${field} `;
      key += `${query[field]}\n`;
    }
    const known = questions.get(form) ?? { fields: Object.keys(query), readers: new Map() };
    questions.set(form, known);
    watchers.noteRead(known.readers, key);
  }

  /** The fewest rows that hold all matches: those under the query's rarest value. */
  function candidates(query: Query<Doc>) {
    noteQuestion(query);
    let best: Iterable<Row<Doc>> = rows.values();
    let fewest = Infinity;
    for (const field in query) {
      const found = indexOn(field).get(query[field]);
      if (!found) return [];
      if (found.size < fewest) [best, fewest] = [found, found.size];
    }
    return best;
  }

  function matches(doc: Doc, query: Query<Doc>) {
    for (const field in query) if (!holds(doc[field], query[field])) return false;
    return true;
  }

  function find(query: Query<Doc>) {
    const found: Row<Doc>[] = [];
    for (const row of candidates(query)) if (matches(row.doc, query)) found.push(row);
    return found.sort((a, b) => a.position - b.position).map((row) => row.doc);
  }

  function get(id: string | null | undefined) {
    if (id == null) return undefined;
    watchers.noteRead(readers, id);
    return rows.get(id)?.doc;
  }

  function require(id: string) {
    const doc = get(id);
    if (!doc) throw new Error(`${id} is missing in ${name}`);
    return doc;
  }

  function write(before: Row<Doc> | undefined, after: Row<Doc> | undefined) {
    record({ before, after });
    replace(before, after);
  }

  function put(doc: Doc) {
    const before = rows.get(doc._id);
    if (before && isSame(before.doc, doc)) return before.doc;
    const position = before?.position ?? nextPosition();
    write(before, { table: name, position, doc: deepFreeze(doc) as Doc });
    return doc;
  }

  function remove(id: string) {
    const before = rows.get(id);
    if (before) write(before, undefined);
  }

  const table: Table<Doc> = {
    get,
    require,
    find,
    findOne: (query) => find(query)[0],
    has(query) {
      for (const row of candidates(query)) if (matches(row.doc, query)) return true;
      return false;
    },
    insert(doc) {
      const _id = doc._id ?? randomId();
      if (rows.has(_id)) throw new Error(`${_id} is in ${name} already`);
      return put({ ...doc, _id } as Doc);
    },
    put,
    update: (id, fields) => put({ ...require(id), ...defined(fields) }),
    remove,
    removeAll: (query) => find(query).forEach((doc) => remove(doc._id)),
  };

  /** Marks as stale whoever has read this row, or asked a question that it answers. */
  function announce(row: Row<Doc>) {
    watchers.noteChange(readers, row.doc._id);
    questions.forEach((asked) => {
      for (const key of answeredBy(row.doc, asked.fields)) watchers.noteChange(asked.readers, key);
    });
  }

  return { table, replace, announce };
}
