/*
 * Brings the server up in a fixed order and hands back its addresses and a way to close it. The
 * port decides the base address, the store needs that address, and the final settings need a
 * secret that may lie in the store. Demo data, tidying and the first round of routines come before
 * requests are served. HTTP, sockets and routines share one store and one clock through `context`.
 */
import { once } from 'node:events';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Feature } from './context';
import { serveSocket } from './ddp';
import { addNewDemoParts } from './demo';
import { allFeatures } from './features';
import { ownDocuments, userOfLogin } from './features/accounts';
import type { Backend } from './handlers';
import { serveHttp } from './http';
import { type Clock, MINUTE, systemClock } from './lib/clock';
import { StartFailure, toServerError } from './lib/errors';
import { randomToken } from './lib/secrets';
import { isObject } from './lib/values';
import { createOutbox } from './outside/outbox';
import type { GivenSettings, Settings } from './settings';
import { openStore, type Store } from './store';
import { tidyRecords } from './store/tidying';

/** Node's own 5 seconds now and then end a connection just as a client sends its next request. */
const IDLE_CONNECTION = 65_000;

interface ServerOptions {
  clock?: Clock;
  features?: readonly Feature[];
}

/** Opens the data, adds the demo data that it lacks, and only then answers. */
export async function startServer(given: GivenSettings, options: ServerOptions = {}) {
  const { clock = systemClock(given.clockAhead), features = allFeatures } = options;
  const http = createServer({ keepAliveTimeout: IDLE_CONNECTION });
  // Declared outside the `try` so that a start which fails halfway can close what it has opened.
  let db: Store | undefined;
  try {
    // The addresses follow the port, so "any port" has to be settled first.
    const port = given.port || (await listen(http, given));
    const base = given.base ?? `http://localhost:${port}`;
    const store = (db = openStore(given.dataFolder, base, clock));
    const secret = given.images.secret ?? madeUpSecret(store, 'images');
    const settings: Settings = { ...given, port, base, images: { ...given.images, secret } };
    const outbox = createOutbox();
    // A function rather than a value, because `now` has to be read afresh for each use.
    const context = () => ({ db: store, settings, outbox, features, now: new Date(clock.now()) });
    await addNewDemoParts(context);
    store.transaction(() => tidyRecords(store, context().now));

    let cancelRoutine = () => {};
    function routine() {
      for (const { everyMinute } of features) {
        try {
          if (everyMinute) store.transaction(() => everyMinute(context()));
        } catch (failure) {
          // It tries again in a minute. The others, and all who only read, go on meanwhile.
          toServerError(failure, 'a routine');
        }
      }
      // The next round is set only when this one is over, so rounds do not overlap. Each round
      // replaces `cancelRoutine`, which thus belongs to the timer that is waiting.
      cancelRoutine = clock.after(MINUTE, routine);
    }
    routine();

    const backend: Backend = { clock, context, userOfLogin, ownDocuments };
    serveHttp(http, backend);
    const closeSockets = serveSocket(http, backend);
    // With port 0 it has been listening since the port was settled, and listening twice would
    // throw. A fixed port opens only here, with the handlers in place.
    if (!http.listening) await listen(http, given);

    return {
      url: `http://localhost:${port}`,
      socketUrl: `ws://localhost:${port}/websocket`,
      context,
      async close() {
        // No further round may start, since it would write to a store that is about to close.
        cancelRoutine();
        const closed = once(http.close(), 'close');
        // Closing alone only turns new connections away; idle ones could hold it up for as long as
        // they are kept alive. The store closes last, once the connections have ended.
        http.closeAllConnections();
        await Promise.all([closeSockets(), closed]);
        store.close();
      },
    };
  } catch (error) {
    http.close();
    db?.close();
    throw error;
  }
}

async function listen(http: Server, { port, host }: GivenSettings) {
  try {
    await once(http.listen(port, host), 'listening');
    // Asked for port 0, the system picks one, and only the listening server can tell which.
    return (http.address() as AddressInfo).port;
  } catch (error) {
    throw new StartFailure(
      isObject(error) && error.code === 'EADDRINUSE'
        ? `Port ${port} is busy: end the program that uses it, or set TUVO_PORT to another port.`
        : `Cannot listen on ${host}:${port}: set TUVO_HOST and TUVO_PORT to what this machine allows.`,
      { cause: error },
    );
  }
}

/** The server makes the secrets that nobody gave it, once. */
function madeUpSecret(db: Store, _id: string) {
  // Writing needs a transaction, reading does not. Later starts find the stored value and write
  // nothing.
  const make = () => db.secrets.insert({ _id, value: randomToken() });
  return (db.secrets.get(_id) ?? db.transaction(make)).value;
}
