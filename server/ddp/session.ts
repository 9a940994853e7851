/*
 * Turns the text frames of one connection into calls and subscriptions and writes the answers. The
 * handler tables are built once per backend; login, handshake state and subscriptions belong to a
 * single connection and live in the closure of openSession. A frame is parsed, pending changes are
 * sent, and then it is dispatched. A promise returned from onFrame holds up the frames behind it,
 * so answers keep the order of the calls.
 */
import { type ClientMessage, methods, publications, type ServerError } from '@protocol';
import { PROTOCOL_VERSION } from '@protocol/constants';
import type { Caller, MethodExtras, VisitorContext } from '../context';
import { type Backend, checkedArgs, handlersOf, transact } from '../handlers';
import { noLogin, notFound, toServerError } from '../lib/errors';
import { idFrom, randomId } from '../lib/secrets';
import { decode } from '../lib/values';
import type { Line, Listener } from './line';
import { createSubscriptions } from './subscriptions';

/** Ids that open something by themselves are made from seeds, so none may be short. */
const isSeed = (value: unknown): value is string | undefined =>
  value === undefined || (typeof value === 'string' && value.length >= 17 && value.length <= 64);

type Message<Kind> = Extract<ClientMessage, { msg: Kind }>;

/** Gives nothing for a frame that is not a message of ours. */
function readMessage(frame: string): ClientMessage | undefined {
  // Decoding may throw, and so does destructuring when the frame is `null`; both end as a bad
  // request.
  try {
    const { msg, id, method, name, version, randomSeed, params = [] } = decode(frame);
    if (msg === 'connect') return { msg, version: String(version), support: [] };
    if (msg === 'ping' || msg === 'pong') return typeof id === 'string' ? { msg, id } : { msg };
    // A missing `params` has become an empty list by now, but an explicit null or a text is
    // refused.
    if (typeof id !== 'string' || !Array.isArray(params)) return undefined;
    if (msg === 'method' && typeof method === 'string' && isSeed(randomSeed)) {
      return { msg, id, method, params, randomSeed };
    }
    if (msg === 'sub' && typeof name === 'string') return { msg, id, name, params };
    return msg === 'unsub' ? { msg, id } : undefined;
  } catch {
    return undefined;
  }
}

/** Long enough for an answer to arrive first. */
const HANG_UP_AFTER = 500;

/** Gives the function that serves one connection: its handshake, login, calls and subscriptions. */
export function createSessions(backend: Backend) {
  const { db, features } = backend.context();
  const methodHandlers = handlersOf(methods, features, 'methods');
  const publicationHandlers = handlersOf(publications, features, 'publications');

  return function openSession(line: Line): Listener {
    let state: 'new' | 'connected' | 'closed' = 'new';

    const caller: Caller = {
      address: line.address,
      loginId: undefined,
      // The login is set before the restart because composing reads it through `viewer`. A call
      // may finish after its socket has closed; the state then keeps stopped subscriptions from
      // running again.
      switchLogin: (loginId) =>
        db.afterCommit(() => {
          caller.loginId = loginId;
          if (state === 'connected') subscriptions.restartAll();
        }),
    };

    // Made afresh for each use, so the user follows the current `loginId` and may be missing.
    function viewer(): VisitorContext {
      const context = backend.context();
      return Object.assign(context, { user: backend.userOfLogin(context, caller.loginId) });
    }

    /** The device comes back by itself, has its login refused, and so reaches the welcome screen. */
    function hangUpOnLostLogin() {
      // A `loginId` without a user is a lost login. A visitor who has none keeps the connection.
      if (caller.loginId) backend.clock.after(HANG_UP_AFTER, line.close);
    }

    const subscriptions = createSubscriptions(backend, line, viewer, hangUpOnLostLogin);

    function connect({ version }: Message<'connect'>) {
      if (version === PROTOCOL_VERSION) {
        state = 'connected';
        return line.send({ msg: 'connected', session: randomId() });
      }
      line.send({ msg: 'failed', version: PROTOCOL_VERSION });
      line.close();
    }

    function runMethod({ method, params, randomSeed }: Message<'method'>) {
      const entry = methodHandlers.get(method);
      if (!entry) throw notFound('Method not found');
      return transact(
        () => {
          const context = viewer();
          const userId = context.user?._id;
          if (entry.access === 'user' && !userId) throw noLogin();
          // The user's id goes into a seeded id, so the same seed from two people does not mean
          // the same input. Without a seed or a login the id is random.
          const newId: MethodExtras['newId'] = (...parts) =>
            randomSeed && userId ? idFrom([randomSeed, userId, method, ...parts]) : randomId();
          return Object.assign(context, { caller, newId });
        },
        (context) => entry.handle(context, ...checkedArgs(entry.args, params)),
      );
    }

    function answer({ id }: Message<'method'>, result: unknown, error?: ServerError) {
      // What the call has changed comes first.
      subscriptions.catchUp();
      line.send({ msg: 'result', id, result, error });
      line.send({ msg: 'updated', methods: [id] });
    }

    // Goes through `answer`, so a failed call is followed by `updated` as well.
    const fail = (message: Message<'method'>, failure: unknown) =>
      answer(message, undefined, toServerError(failure, message.method));

    function call(message: Message<'method'>) {
      try {
        const outcome = runMethod(message);
        if (!(outcome instanceof Promise)) return answer(message, outcome);
        // `catch` comes last to cover a failure in `answer`, too. The line goes on through a bare
        // `then`, so a rejection that got out would leave the connection waiting.
        return outcome
          .then((result) => answer(message, result))
          .catch((failure) => fail(message, failure));
      } catch (failure) {
        return fail(message, failure);
      }
    }

    function subscribe({ id, name, params }: Message<'sub'>) {
      try {
        const entry = publicationHandlers.get(name);
        if (!entry) throw notFound('Publication not found');
        const args = checkedArgs(entry.args, params);
        // The arguments are checked once; this function runs again whenever the document is
        // composed anew.
        subscriptions.start(id, name, (context) => ({
          [entry.collection]: [entry.handle(context, ...args) as { _id: string }],
        }));
      } catch (failure) {
        // Also ends a running subscription with the same id: reusing `1` with an unknown name
        // takes the old one's documents back.
        subscriptions.refuse(id, name, failure);
      }
    }

    const complain = (reason: string) => line.send({ msg: 'error', reason });

    return {
      onFrame(frame) {
        const message = readMessage(frame);
        if (!message) return complain('Bad request');
        // Changes go out before the frame has its effect: an `unsub` right after a rename gives
        // `changed`, then `nosub`.
        subscriptions.catchUp();
        if (message.msg === 'ping') return line.send({ msg: 'pong', id: message.id });
        if (message.msg === 'pong') return;
        if (message.msg === 'connect') {
          return state === 'new' ? connect(message) : complain('Already connected');
        }
        if (state !== 'connected') return complain('Must connect first');
        if (message.msg === 'method') return call(message);
        return message.msg === 'sub' ? subscribe(message) : subscriptions.unsubscribe(message.id);
      },
      onClose() {
        state = 'closed';
        subscriptions.stopAll();
      },
    };
  };
}
