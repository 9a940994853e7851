/*
 * Holds the server's documents in memory by collection name and id, and tells the listeners of a
 * collection when one is put or removed. Server messages come in through `receive`; readers take a
 * `collection` handle over the same maps. When the connection is lost, `markLeftOver` notes the
 * ids present; an added or removed message takes its id off that list, and `dropLeftOver` later
 * removes the rest.
 */
import type { DocumentFields as Fields, ServerMessage } from '@protocol';

import { createEvents, type Stop } from './events';

export type DocumentMessage = Extract<ServerMessage, { collection: string }>;

/** The local copies of one server collection. A copy is replaced when it changes, never altered. */
export interface Collection<Document> {
  findOne(id: string | null | undefined): Document | undefined;
  all(): Document[];
  /** Changes the local copy only. */
  update(id: string, fields: Partial<Document>): void;
  onChange(listener: () => void): Stop;
}

export function createDocuments() {
  const collections = new Map<string, Map<string, Fields>>();
  const changes = createEvents<Record<string, []>>();
  /** What an earlier connection brought and the present one has not sent again yet. */
  const leftOver = new Map<string, Set<string>>();

  // Made on first use and then kept, even when empty: the handles from `collection` capture this
  // map, so a new map in its place would leave them reading old data.
  function copiesOf(collection: string) {
    let copies = collections.get(collection);
    if (!copies) collections.set(collection, (copies = new Map()));
    return copies;
  }

  function put(collection: string, id: string, document: Fields) {
    copiesOf(collection).set(id, document);
    changes.emit(collection);
  }

  // Merges top-level fields only, so a nested object in `fields` replaces the former one whole. An
  // unknown id is ignored and tells no listener.
  function update(collection: string, id: string, fields: Fields) {
    const known = copiesOf(collection).get(id);
    if (known) put(collection, id, { ...known, ...fields });
  }

  function remove(collection: string, id: string) {
    leftOver.get(collection)?.delete(id);
    if (copiesOf(collection).delete(id)) changes.emit(collection);
  }

  function add(collection: string, id: string, fields: Fields) {
    leftOver.get(collection)?.delete(id);
    const known = copiesOf(collection).get(id);
    const document = { ...fields, _id: id };
    // Every reconnect sends everything again; what is unchanged must not redraw.
    if (!known || JSON.stringify(known) !== JSON.stringify(document)) put(collection, id, document);
  }

  return {
    receive(message: DocumentMessage) {
      const { collection, id } = message;
      if (message.msg === 'changed') update(collection, id, message.fields);
      else if (message.msg === 'added') add(collection, id, message.fields);
      else remove(collection, id);
    },

    markLeftOver() {
      collections.forEach((copies, collection) => leftOver.set(collection, new Set(copies.keys())));
    },

    dropLeftOver(isKept: (collection: string, id: string) => boolean = () => false) {
      // `remove` takes ids out of the very set being walked, which a JavaScript Set allows. A kept
      // id stays marked for a later call.
      leftOver.forEach((ids, collection) =>
        ids.forEach((id) => isKept(collection, id) || remove(collection, id)),
      );
    },

    empty(collection: string) {
      copiesOf(collection).forEach((_, id) => remove(collection, id));
    },

    collection<Document>(name: string): Collection<Document> {
      const copies = copiesOf(name) as Map<string, Document>;
      return {
        findOne: (id) => (id ? copies.get(id) : undefined),
        all: () => [...copies.values()],
        update: (id, fields) => update(name, id, fields),
        onChange: (listener) => changes.on(name, listener),
      };
    },
  };
}
