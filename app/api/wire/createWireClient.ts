import type {
  CollectionName,
  Collections,
  LoginResult,
  MethodArgs,
  MethodName,
  MethodResult,
  PublicationArgs,
  PublicationName,
  ServerMessage,
} from '@protocol';

import { createAccount } from './account';
import { type Call, createCalls } from './calls';
import { createDocuments, type DocumentMessage } from './documents';
import { createEvents } from './events';
import { createLine } from './line';
import { type Clock, memoryStorage, type Socket, systemClock, type TokenStorage } from './outside';
import { createSubscriptions } from './subscriptions';

/** "connecting" is only the first attempt after `connect`; retries happen while "disconnected". */
export type Status = 'connecting' | 'connected' | 'disconnected';

export type LoginMethod = {
  [Name in MethodName]: MethodResult<Name> extends LoginResult ? Name : never;
}[MethodName];

type Events = {
  status: [status: Status];
  socketOpen: [];
  /** After every login, resumed or new. */
  login: [];
  /** The server has refused the stored login. A failed login method only rejects its promise. */
  loginFailed: [error: unknown];
  document: [message: DocumentMessage];
  storageError: [error: unknown];
};

interface WireOptions {
  openSocket(address: string): Socket;
  clock?: Clock;
  storage?: TokenStorage;
}

/** What the server sends to a logged-in person without being asked. */
const OWN_COLLECTIONS = ['users', 'userSettings'];

export type WireClient = ReturnType<typeof createWireClient>;

export function createWireClient({
  openSocket,
  clock = systemClock,
  storage = memoryStorage(),
}: WireOptions) {
  let address: string | undefined;
  /** Between `connect` or `reconnect` and `disconnect`. */
  let wanted = false;
  let status: Status = 'disconnected';
  let resuming = false;

  const events = createEvents<Events>();
  const documents = createDocuments();
  const users = documents.collection<Collections['users']>('users');

  const line = createLine({
    openSocket,
    clock,
    onOpen: () => events.emit('socketOpen'),
    onUp: catchUp,
    onDown: () => fallBackTo('disconnected'),
    onMessage: receive,
  });
  const calls = createCalls(line.send, clock);
  const subscriptions = createSubscriptions({
    send: line.send,
    isUp: isConnected,
    onAllAnswered: dropWhatIsGone,
  });
  const account = createAccount({
    storage,
    onLogin() {
      subscriptions.startIdle();
      events.emit('login');
    },
    onRefused: (error) => events.emit('loginFailed', error),
    onForget: () => OWN_COLLECTIONS.forEach(documents.empty),
    onStorageError: (error) => events.emit('storageError', error),
  });

  function isConnected() {
    return status === 'connected';
  }

  /** The server handles messages in order, so everything can follow right behind the login. */
  function catchUp() {
    status = 'connected';
    const resume = account.resumeCall(() => {
      resuming = false;
      dropWhatIsGone();
    });
    resuming = resume !== undefined;
    if (resume) calls.sendNow(resume);
    subscriptions.startIdle();
    calls.sendWaiting();
    dropWhatIsGone();
    events.emit('status', status);
  }

  function dropWhatIsGone() {
    if (!resuming && subscriptions.allAnswered()) documents.dropLeftOver();
  }

  function fallBackTo(next: Exclude<Status, 'connected'>) {
    const previous = status;
    status = next;
    subscriptions.connectionLost();
    documents.markLeftOver();
    calls.failInFlight();
    if (next !== previous) events.emit('status', next);
  }

  function receive(message: ServerMessage) {
    switch (message.msg) {
      case 'result':
        return calls.answer(message.id, message.result, message.error);
      case 'added':
      case 'changed':
      case 'removed':
        if (message.msg === 'added') subscriptions.noteAdded(message.collection, message.id);
        documents.receive(message);
        return events.emit('document', message);
      case 'ready':
        return message.subs.forEach(subscriptions.markReady);
      case 'nosub':
        return subscriptions.markEnded(message.id, message.error);
    }
  }

  function dial() {
    wanted = true;
    // The token has to be at hand the moment the line is up.
    void account.restored.then(() => {
      if (wanted && address && !line.hasSocket()) line.open(address);
    });
  }

  const dispatch = (call: Call) => (isConnected() ? calls.sendNow(call) : calls.wait(call));

  const call = <Name extends MethodName>(method: Name, ...params: MethodArgs<Name>) =>
    create(undefined, method, ...params);

  /** A call that makes something. Sent again with the same seed, it finds what it has made. */
  function create<Name extends MethodName>(
    randomSeed: string | undefined,
    method: Name,
    ...params: MethodArgs<Name>
  ) {
    return new Promise<MethodResult<Name>>((resolve, reject) =>
      dispatch({ method, params, randomSeed, resolve, reject }),
    );
  }

  return {
    on: events.on,

    /** Connects and keeps connecting. Calling it again leaves the former server. */
    connect(to: string) {
      if (address && address !== to) calls.failWaiting('The server was changed');
      address = to;
      line.close();
      dial();
      fallBackTo('connecting');
    },
    /** Tries at once instead of at the next retry, also after `disconnect`. */
    reconnect: dial,
    disconnect() {
      wanted = false;
      line.close();
      fallBackTo('disconnected');
    },
    status: () => status,
    isConnected,

    call,
    create,
    subscribe: <Name extends PublicationName>(name: Name, ...args: PublicationArgs<Name>) =>
      subscriptions.subscribe(name, args),
    collection: <Name extends CollectionName>(name: Name) =>
      documents.collection<Collections[Name]>(name),

    /** Drops the documents that neither a running subscription nor the login holds. */
    purge() {
      const isOwn = (name: string) => account.userId() !== null && OWN_COLLECTIONS.includes(name);
      documents.dropLeftOver((name, id) => isOwn(name) || subscriptions.holds(name, id));
    },

    /** Calls any method that logs in, and keeps its answer as the session. */
    login<Name extends LoginMethod>(method: Name, ...params: MethodArgs<Name>) {
      return new Promise<LoginResult>((resolve, reject) =>
        dispatch(account.asLogin({ method, params, resolve, reject })),
      );
    },
    /** Ends the login on this device, while the open connection may still use it for a farewell. */
    forgetLogin: account.forget,
    async logout() {
      account.forget();
      if (isConnected()) await call('logout');
    },
    user: () => users.findOne(account.userId()),
    userId: account.userId,
    isLoggingIn: account.isLoggingIn,
    /** Why the stored login could not be resumed. */
    loginError: account.loginError,
    hasToken: () => account.token() !== null,
    /** The login token, as soon as the storage has been read. */
    token: () => account.restored.then(account.token),
  };
}
