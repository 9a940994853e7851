import type { DocumentFields } from '@protocol';
import { isSame } from '../lib/values';
import type { Line } from './line';

type Document = { _id: string } & DocumentFields;

/** The documents of one subscription, by collection. */
export type Documents = Record<string, Document[]>;

/** One subscription's part of the mirror. */
interface Share {
  /** Sends what differs from the client's copies; with `inFull`, every document whole. */
  show(documents: Documents, inFull?: boolean): void;
}

interface Copy {
  collection: string;
  /** What the client has. */
  sent: Document;
  /** The subscriptions that hold it, oldest first. The newest one's form is the one that counts. */
  forms: Map<Share, Document>;
}

/** The changed top-level fields. The app ignores removed fields, so one that is gone is null. */
function differences(before: Document, after: Document) {
  let fields: DocumentFields | undefined;
  for (const key in after) {
    if (!isSame(before[key], after[key])) (fields ??= {})[key] = after[key] ?? null;
  }
  for (const key in before) {
    if (!(key in after) && before[key] != null) (fields ??= {})[key] = null;
  }
  return fields;
}

/** What one client holds, so that only differences travel. */
export function createMirror(send: Line['send']) {
  const copies = new Map<string, Copy>();
  const newest = (copy: Copy) => [...copy.forms].at(-1);

  function sendWhole(copy: Copy, document: Document) {
    const { _id: id, ...fields } = (copy.sent = document);
    send({ msg: 'added', collection: copy.collection, id, fields });
  }

  function sendChanges(copy: Copy, document: Document) {
    const fields = differences(copy.sent, document);
    copy.sent = document;
    if (fields) send({ msg: 'changed', collection: copy.collection, id: document._id, fields });
  }

  function hold(share: Share, key: string, collection: string, form: Document, inFull: boolean) {
    const copy = copies.get(key) ?? { collection, sent: form, forms: new Map() };
    const isNew = !copy.forms.has(share);
    copies.set(key, copy);
    copy.forms.set(share, form);
    if (newest(copy)?.[0] !== share) return;
    if (isNew || inFull) sendWhole(copy, form);
    else sendChanges(copy, form);
  }

  function release(share: Share, key: string) {
    const copy = copies.get(key);
    if (!copy?.forms.delete(share)) return;
    const form = newest(copy)?.[1];
    if (!form) {
      copies.delete(key);
      send({ msg: 'removed', collection: copy.collection, id: copy.sent._id });
    } else if (!isSame(form, copy.sent)) sendWhole(copy, form);
  }

  return function createShare(): Share {
    let held = new Map<string, [collection: string, form: Document]>();
    const share: Share = {
      show(documents, inFull = false) {
        const before = held;
        held = new Map();
        for (const [collection, forms] of Object.entries(documents)) {
          for (const form of forms) held.set(`${collection}/${form._id}`, [collection, form]);
        }
        for (const key of before.keys()) if (!held.has(key)) release(share, key);
        for (const [key, [collection, form]] of held) hold(share, key, collection, form, inFull);
      },
    };
    return share;
  };
}
