import fs from 'node:fs';
import path from 'node:path';
import Database from 'libsql';
import { StartFailure } from '../lib/errors';
import { decode, encode, isObject } from '../lib/values';

export interface Document {
  readonly _id: string;
}

/** A document with its place in the order of creation, which is also its key in the file. */
export interface Row<Doc extends Document = Document> {
  readonly table: string;
  readonly position: number;
  readonly doc: Doc;
}

export interface Change {
  before: Row | undefined;
  after: Row | undefined;
}

// The log survives a killed process without a flush at every commit. The exclusive lock keeps a
// second server out: each would work on its own copy of the documents.
const SETUP = `
  PRAGMA journal_mode = WAL;
  PRAGMA synchronous = NORMAL;
  CREATE TABLE IF NOT EXISTS documents (
    position INTEGER PRIMARY KEY, tableName TEXT NOT NULL, body TEXT NOT NULL
  );
  PRAGMA locking_mode = EXCLUSIVE;
  BEGIN EXCLUSIVE; COMMIT;`;

/** The SQLite file that makes the documents last. `base` is the server's public address. */
export function openDataFile(folder: string, base: string) {
  // Pictures are kept without the server's address, so that they follow it to another port or host.
  const [relative, absolute] = ['"secure_url":"/cloudinary/', `"secure_url":"${base}/cloudinary/`];
  const file = path.join(folder, 'tuvo.db');

  function readRows(database: Database.Database): Row[] {
    const select = database.prepare('SELECT position, tableName, body FROM documents ORDER BY 1');
    return (select.raw().all() as [number, string, string][]).map(([position, table, body]) => {
      const doc = decode(body.replaceAll(relative, absolute));
      return { table, position, doc: { ...doc, _id: String(doc._id) } };
    });
  }

  function open() {
    try {
      fs.mkdirSync(folder, { recursive: true });
      const database = new Database(file);
      database.exec(SETUP);
      return { database, rows: readRows(database) };
    } catch (error) {
      throw new StartFailure(adviceFor(error, file), { cause: error });
    }
  }

  const { database, rows } = open();
  const put = database.prepare('INSERT OR REPLACE INTO documents VALUES (?, ?, ?)');
  const drop = database.prepare('DELETE FROM documents WHERE position = ?');

  function write({ before, after }: Change) {
    if (after) {
      put.run([after.position, after.table, encode(after.doc).replaceAll(absolute, relative)]);
    } else if (before) drop.run([before.position]);
  }
  const writeTogether = database.transaction((changes: Change[]) => changes.forEach(write));

  return {
    rows,
    /** All or nothing. A single statement is that by itself, and much quicker. */
    save: (changes: Change[]) =>
      changes.length > 1 ? writeTogether(changes) : changes.forEach(write),
    close() {
      // Prepared statements keep the connection open until they are collected: let go by hand.
      database.exec(`
        PRAGMA journal_mode = DELETE;
        PRAGMA locking_mode = NORMAL;
        SELECT 1 FROM documents LIMIT 1;`);
      database.close();
    },
  };
}

function adviceFor(error: unknown, file: string) {
  const code = isObject(error) ? String(error.code) : '';
  if (code.startsWith('SQLITE_BUSY')) {
    return `Another Tuvo server is using ${file}: end it, or set TUVO_DATA to another folder.`;
  }
  if (/^(E[A-Z]+|SQLITE_(CANTOPEN|READONLY|FULL).*)$/.test(code)) {
    return `Cannot write to ${file}: set TUVO_DATA to a folder that you may write to.`;
  }
  return `The data file ${file} is damaged: run "npm run reset" to start afresh.`;
}
