import { once } from 'node:events';
import {
  type BadgeName,
  type BadgeValues,
  collections,
  type MethodArgs,
  type MethodName,
  methods,
  type PublicationArgs,
  type PublicationDocument,
  type PublicationName,
  publications,
  type ServerMessage,
} from '@protocol';
import { WebSocket } from 'ws';
import { type CallError, createWireClient, memoryStorage } from '@/api/wire';

/** The code of a call's error, or "ok". */
export const outcome = (call: Promise<unknown>) =>
  call.then(
    () => 'ok',
    ({ error }: CallError) => error,
  );

export const idsOf = ({ items }: { items: { _id: string }[] }) => items.map(({ _id }) => _id);

export type TestClient = ReturnType<typeof createTestClient>;

/**
 * The app's own client. Every answer and document that a test reads through it must fit its
 * schema exactly, so a stored field that leaks fails whichever test comes by.
 */
export function createTestClient(socketUrl: string, token?: string) {
  const wire = createWireClient({
    openSocket: (address) => new WebSocket(address),
    storage: memoryStorage(token),
  });
  wire.connect(socketUrl);

  /** Resolves once everything that the server has sent so far is here. */
  const sync = () => wire.call('v2:users.isAuthenticated');

  return {
    ...wire,
    sync,

    async call<Name extends MethodName>(name: Name, ...args: MethodArgs<Name>) {
      const result = await wire.call(name, ...args);
      expect(result).toEqual(methods[name].result.parse(result));
      return result;
    },

    /** The own user document as it is now. */
    async me() {
      await sync();
      const user = collections.users.parse(wire.user());
      expect(wire.user()).toEqual(user);
      return user;
    },

    /** Subscribes. The answer reads the document as it is then, or throws what ended it. */
    follow<Name extends PublicationName>(name: Name, ...args: PublicationArgs<Name>) {
      const subscription = wire.subscribe(name, ...args);
      const { collection } = publications[name];
      return async (id?: string) => {
        await sync();
        if (subscription.error()) throw subscription.error();
        const documents = wire.collection(collection);
        const document = id ? documents.findOne(id) : documents.all()[0];
        expect(document).toEqual(collections[collection].parse(document));
        return document as PublicationDocument<Name>;
      };
    },
  };
}

/** Subscribes to the badges. The answer reads one of them as it is then. */
export function followBadges(client: TestClient) {
  const read = client.follow('users.badges', {});
  return async <Name extends BadgeName>(name: Name) =>
    (await read()).badges.find(({ badge }) => badge === name)?.value as BadgeValues[Name];
}

/** A bare socket past the handshake, for tests of the frames themselves and of bad manners. */
export async function openRawClient(socketUrl: string) {
  const socket = new WebSocket(socketUrl);
  const closed = new Promise<number>((resolve) => socket.on('close', resolve));
  const received: ServerMessage[] = [];
  socket.on('message', (data) => received.push(JSON.parse(String(data))));
  socket.on('error', () => {});
  await once(socket, 'open');

  const send = (frame: unknown) =>
    socket.send(typeof frame === 'string' ? frame : JSON.stringify(frame));

  /** Sends the frames; gives all that has arrived since the last exchange, their answers included. */
  async function exchange(...frames: unknown[]) {
    [...frames, { msg: 'ping', id: 'end' }].forEach(send);
    const end = () => received.findIndex((each) => each.msg === 'pong' && each.id === 'end');
    while (end() < 0) await once(socket, 'message');
    return received.splice(0, end() + 1).slice(0, -1);
  }

  await exchange({ msg: 'connect', version: '1', support: ['1'] });
  return { socket, closed, send, exchange };
}

/** The frame of a method call, for a raw client. */
export const callFrame = (method: string, ...params: unknown[]) =>
  ({ msg: 'method', id: method, method, params }) as const;
