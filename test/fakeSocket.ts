/*
 * Stands in for a web socket, so that a test can play the server without a network. Frames that
 * the client sends are parsed into `sent`, where `callsOf` and the answering methods find them;
 * what the test says goes to the listeners that the client has registered.
 */
import type { ClientMessage } from '@protocol';

type Listener = (event: { data: unknown }) => void;

/** A web socket whose far end is the test. */
export class FakeSocket {
  /**
   * Shared by all tests that load this module, and not emptied here.
   */
  static opened: FakeSocket[] = [];

  static get latest() {
    const socket = FakeSocket.opened.at(-1);
    if (!socket) throw new Error('No socket was opened');
    return socket;
  }

  readonly address: string;
  readonly sent: ClientMessage[] = [];
  closed = false;
  private readonly listeners = new Map<string, Listener>();

  constructor(address: string) {
    this.address = address;
    FakeSocket.opened.push(this);
  }

  addEventListener(type: string, listener: Listener) {
    // One listener is kept per type, so a later one replaces the earlier.
    this.listeners.set(type, listener);
  }

  send(frame: string) {
    this.sent.push(JSON.parse(frame));
  }

  close() {
    // Only notes the wish to close; the client's `close` listener runs when the test calls
    // `hangUp`.
    this.closed = true;
  }

  /** The server's side from here on. */
  accept() {
    this.listeners.get('open')?.({ data: undefined });
    this.say({ msg: 'connected', session: 'session' });
  }

  hangUp() {
    this.listeners.get('close')?.({ data: undefined });
  }

  say(...messages: (object | string)[]) {
    for (const message of messages) {
      // A string goes out as it stands, which lets a test send a frame that is not JSON.
      const data = typeof message === 'string' ? message : JSON.stringify(message);
      this.listeners.get('message')?.({ data });
    }
  }

  callsOf(method: string) {
    return this.sent.flatMap((sent) =>
      sent.msg === 'method' && sent.method === method ? [sent] : [],
    );
  }

  /** Answers the latest call of that method. */
  answer(method: string, result: unknown) {
    this.say({ msg: 'result', id: this.latestCall(method).id, result });
  }

  refuse(method: string, error: number | string, more: object = {}) {
    const id = this.latestCall(method).id;
    this.say({ msg: 'result', id, error: { error, reason: 'Refused', ...more } });
  }

  /** Answers a login as the server does: the person's own document first. */
  admit(method: string, id: string, fields: object = {}) {
    this.say({ msg: 'added', collection: 'users', id, fields });
    this.answer(method, { id, token: `token-of-${id}` });
  }

  private latestCall(method: string) {
    const call = this.callsOf(method).at(-1);
    if (!call) throw new Error(`"${method}" was not called`);
    return call;
  }
}
