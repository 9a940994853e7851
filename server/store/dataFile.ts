import fs from 'node:fs';
import path from 'node:path';
import Database from 'libsql';
import { notStored, StartFailure } from '../lib/errors';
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

const START_AFRESH = 'keep a copy of the file, then run "npm run reset", which removes all data.';

/** The SQLite file that makes the documents last. `base` is the server's public address. */
export function openDataFile(folder: string, base: string) {
  // Pictures are kept without the server's address, so that they follow it to another port or host.
  const [relative, absolute] = ['"secure_url":"/cloudinary/', `"secure_url":"${base}/cloudinary/`];
  const file = fileIn(folder);

  function readRows(database: Database.Database): Row[] {
    const select = database.prepare('SELECT position, tableName, body FROM documents ORDER BY 1');
    return (select.raw().all() as [number, string, string][]).map(([position, table, body]) => {
      try {
        const doc = decode(body.replaceAll(relative, absolute));
        return { table, position, doc: { ...doc, _id: String(doc._id) } };
      } catch (cause) {
        const what = `Record ${position} (${table}) of ${file} cannot be read`;
        throw new StartFailure(`${what}: ${START_AFRESH}`, { cause });
      }
    });
  }

  function open() {
    try {
      fs.mkdirSync(folder, { recursive: true });
      const database = new Database(file);
      database.exec(SETUP);
      return { database, rows: readRows(database) };
    } catch (error) {
      if (error instanceof StartFailure) throw error;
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

  function writeTogether(changes: Change[]) {
    database.exec('BEGIN');
    try {
      changes.forEach(write);
      database.exec('COMMIT');
    } catch (error) {
      // A full disk has undone it already.
      if (database.inTransaction) database.exec('ROLLBACK');
      throw error;
    }
  }

  let isStuck = false;

  return {
    rows,

    /** All or nothing. What stands in its way is logged once, until something is stored again. */
    save(changes: Change[]) {
      if (changes.length === 0) return;
      try {
        // A single statement is all or nothing by itself, and much quicker.
        if (changes.length > 1) writeTogether(changes);
        else changes.forEach(write);
      } catch (error) {
        if (!codeOf(error).startsWith('SQLITE_')) throw error;
        if (!isStuck) console.error(`Nothing can be stored. ${adviceFor(error, file)}`);
        isStuck = true;
        throw notStored();
      }
      if (isStuck) console.error('Changes are stored again.');
      isStuck = false;
    },

    close() {
      try {
        // Prepared statements keep the connection open until they are collected: let go by hand.
        database.exec(`
          PRAGMA journal_mode = DELETE;
          PRAGMA locking_mode = NORMAL;
          SELECT 1 FROM documents LIMIT 1;`);
      } catch {
        // On a full disk the log stays beside the file, and the next start takes it in.
      }
      database.close();
    },
  };
}

/**
 * Removes the file, unless a server has it open, from whatever folder and on whatever port. Says
 * whether there was one.
 */
export function removeDataFile(folder: string) {
  const file = fileIn(folder);
  if (!fs.existsSync(file)) return false;
  const database = new Database(file);
  try {
    database.exec('BEGIN EXCLUSIVE; COMMIT;');
  } catch (error) {
    // It may well be damaged.
    if (isInUse(error)) throw new StartFailure(adviceFor(error, file));
  } finally {
    database.close();
  }
  for (const part of ['', '-journal', '-wal', '-shm']) fs.rmSync(file + part, { force: true });
  return true;
}

const fileIn = (folder: string) => path.join(folder, 'tuvo.db');

const codeOf = (error: unknown) => (isObject(error) ? String(error.code) : '');
const isInUse = (error: unknown) => codeOf(error).startsWith('SQLITE_BUSY');

function adviceFor(error: unknown, file: string) {
  const code = codeOf(error);
  if (isInUse(error)) {
    return `Another Tuvo server is using ${file}: end it, or set TUVO_DATA to another folder.`;
  }
  if (/^(ENOSPC|EDQUOT|SQLITE_FULL)$/.test(code)) {
    return `The disk with ${file} is full: make room, or set TUVO_DATA to a folder on another disk.`;
  }
  // A file that cannot be opened comes without a code.
  if (/^(|E[A-Z]+|SQLITE_(CANTOPEN|READONLY).*)$/.test(code)) {
    return `Cannot write to ${file}: set TUVO_DATA to a folder that you may write to.`;
  }
  if (code.startsWith('SQLITE_IOERR')) {
    return `The disk with ${file} fails: mend it, or set TUVO_DATA to a folder on another disk.`;
  }
  return `The data file ${file} is damaged: ${START_AFRESH}`;
}
