import type { UploadedImage } from '@protocol';
import { RequestStatus } from '@protocol/constants';
import { partsOfAddress } from '../lib/pictures';
import { isObject, isSame } from '../lib/values';
import type { Store } from './openStore';
import type { Table } from './table';

/** Data files have always held it among the parts of the demo data. */
const NOTE = 'tidyRecords';
const NAMES = ['name', 'title', 'firstname', 'lastname'];

/**
 * Once over all that a data file holds, since older ones were written with less care: names come into
 * one line, the sizes of the pictures that records show are noted, and work that somebody had registered
 * alone and deleted loses its hours too.
 */
export function tidyRecords(db: Store, now: Date) {
  if (db.demoParts.get(NOTE)) return;
  db.demoParts.insert({ _id: NOTE, addedAt: now });

  function tidied(value: unknown, field = ''): unknown {
    if (typeof value === 'string') {
      return NAMES.includes(field) ? value.replace(/\s*[\r\n]\s*/g, ' ') : value;
    }
    if (!isObject(value) || value instanceof Date) return value;
    if (Array.isArray(value)) return value.map((each) => tidied(each));
    const { secure_url, width = 0, height = 0 } = value as Partial<UploadedImage>;
    if (secure_url) db.pictures.put({ _id: partsOfAddress(secure_url).name, width, height });
    return Object.fromEntries(Object.entries(value).map(([key, each]) => [key, tidied(each, key)]));
  }

  const deletedWork = { status: RequestStatus.REMOVED, allowSelfRegistration: true };
  for (const { _id: requestId } of db.requests.find(deletedWork))
    db.offers.removeAll({ requestId });

  const named = [db.users, db.tempUsers, db.organisations, db.units, db.groups, db.invites];
  const written = [db.notices, db.comments, db.requests, db.series, db.events, db.tickets];
  const shown = [...named, ...written, db.messages, db.notifications];
  for (const table of shown as unknown as Table<{ _id: string }>[]) {
    for (const doc of table.find({})) {
      const tidy = tidied(doc) as typeof doc;
      if (!isSame(tidy, doc)) table.put(tidy);
    }
  }
}
