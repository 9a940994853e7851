import type { ClientMessage, ServerError } from '@protocol';

import { encode, positional } from './codec';
import { CallError } from './errors';
import { createEvents, type Stop } from './events';

/** One owner's hold on a publication. Owners with equal arguments share one server subscription. */
export interface Subscription {
  /** The documents have arrived. Stays true while the connection is away. */
  ready(): boolean;
  error(): CallError | undefined;
  onChange(listener: () => void): Stop;
  /** Asks the server afresh; the documents stay in place meanwhile. */
  restart(): void;
  stop(): void;
}

interface Shared {
  name: string;
  params: unknown[];
  owners: number;
  /** Its id on the present connection, while it runs there. */
  id?: string;
  ready: boolean;
  error?: CallError;
  /** The documents that came with it, as "collection/id". */
  holds: Set<string>;
  events: ReturnType<typeof createEvents<{ change: [] }>>;
}

interface SubscriptionsOptions {
  send(message: ClientMessage): void;
  isUp(): boolean;
  /** The server has answered every subscription that it was asked for. */
  onAllAnswered(): void;
}

export function createSubscriptions({ send, isUp, onAllAnswered }: SubscriptionsOptions) {
  const byArguments = new Map<string, Shared>();
  const running = new Map<string, Shared>();
  /** In the order of asking, which is the order in which the server answers. */
  const unanswered = new Map<string, Shared>();
  let lastId = 0;

  function end(id: string | undefined) {
    if (id && running.delete(id)) send({ msg: 'unsub', id });
  }

  function start(shared: Shared) {
    if (!isUp()) return;
    const previous = shared.id;
    const id = (shared.id = String(++lastId));
    running.set(id, shared);
    unanswered.set(id, shared);
    send({ msg: 'sub', id, name: shared.name, params: shared.params });
    // Only now, or the server would take the documents away in between.
    end(previous);
  }

  function setState(shared: Shared, ready: boolean, error?: CallError) {
    if (shared.ready === ready && shared.error === error) return;
    shared.ready = ready;
    shared.error = error;
    shared.events.emit('change');
  }

  function restart(shared: Shared) {
    start(shared);
    // An old refusal says nothing of this try; what has arrived still counts.
    setState(shared, shared.ready);
  }

  function answered(id: string) {
    if (unanswered.delete(id) && unanswered.size === 0) onAllAnswered();
  }

  function subscribe(name: string, args: unknown[]): Subscription {
    const params = positional(args);
    const key = name + encode(params);
    const shared = byArguments.get(key) ?? {
      name,
      params,
      owners: 0,
      ready: false,
      holds: new Set(),
      events: createEvents(),
    };
    byArguments.set(key, shared);
    shared.owners++;
    // A new owner gives a refused subscription another try.
    if (!shared.id) restart(shared);

    let stopped = false;
    return {
      ready: () => shared.ready,
      error: () => shared.error,
      onChange: (listener) => shared.events.on('change', listener),
      restart() {
        if (!stopped) restart(shared);
      },
      stop() {
        if (stopped) return;
        stopped = true;
        if (--shared.owners > 0) return;
        byArguments.delete(key);
        end(shared.id);
      },
    };
  }

  return {
    subscribe,
    allAnswered: () => unanswered.size === 0,

    /** Starts those that do not run: all after a reconnect, the refused ones after a login. */
    startIdle: () => byArguments.forEach((shared) => shared.id ?? start(shared)),

    connectionLost() {
      running.clear();
      unanswered.clear();
      byArguments.forEach((shared) => (shared.id = undefined));
    },

    noteAdded(collection: string, id: string) {
      unanswered.values().next().value?.holds.add(`${collection}/${id}`);
    },

    holds: (collection: string, id: string) =>
      [...byArguments.values()].some((shared) => shared.holds.has(`${collection}/${id}`)),

    markReady(id: string) {
      const shared = running.get(id);
      answered(id);
      if (shared) setState(shared, true);
    },

    markEnded(id: string, error?: ServerError) {
      const shared = running.get(id);
      running.delete(id);
      if (shared) {
        shared.id = undefined;
        shared.holds.clear();
        setState(shared, false, error && new CallError(error));
      }
      answered(id);
    },
  };
}
