// React Native's own WebSocket and Expo's own fetch, with Node in place of their native halves.
import { DeviceEventEmitter, NativeModules } from 'react-native';
import type { WebSocket } from 'ws';

const { outside } = globalThis;
const sockets = new Map<number, WebSocket>();
/** The calls and subscriptions that the server has not answered yet, and the open requests. */
const open = new Set<unknown>();
outside.isWaiting = () => open.size > 0;

function noteSent({ msg, id }: { msg: string; id?: string }) {
  // The kind is part of the key, so a method and a subscription with the same id stay apart, as in
  // "method 3" and "sub 3".
  if (msg === 'method' || msg === 'sub') open.add(`${msg} ${id}`);
  if (msg === 'unsub') open.delete(`sub ${id}`);
}
function noteReceived({ msg, id, subs = [] }: { msg: string; id?: string; subs?: string[] }) {
  if (msg === 'result') open.delete(`method ${id}`);
  if (msg === 'nosub') open.delete(`sub ${id}`);
  // One message can answer several subscriptions: subs of ["4", "5"] clears both "sub 4" and "sub
  // 5".
  if (msg === 'ready') subs.forEach((sub) => open.delete(`sub ${sub}`));
}

// React Native's WebSocket class calls these methods and listens for the emitted events, which it
// tells apart by the socket's id.
Object.assign(NativeModules.WebSocketModule, {
  connect(url: string, _protocols: unknown, _options: unknown, id: number) {
    const emit = (name: string, fields = {}) =>
      DeviceEventEmitter.emit(`websocket${name}`, { id, ...fields });
    // Both platforms name the socket's own host as the origin.
    const socket = new outside.WebSocket(url, { origin: outside.serverUrl });
    socket
      .on('open', () => emit('Open'))
      .on('message', (data) => {
        // Noted before the app hears of it, so calls that its handlers send in reply are added
        // after this answer is struck off.
        noteReceived(JSON.parse(String(data)));
        emit('Message', { type: 'text', data: String(data) });
      })
      .on('error', ({ message }) => emit('Failed', { message }))
      .on('close', (code) => {
        // A closed socket brings no more answers. Entries left behind would keep isWaiting true
        // for good.
        open.clear();
        emit('Closed', { code, reason: '' });
      });
    sockets.set(id, socket);
  },
  send(text: string, id: number) {
    noteSent(JSON.parse(text));
    sockets.get(id)?.send(text);
  },
  close: (code: number, reason: string, id: number) => sockets.get(id)?.close(code, reason),
});

interface NativeCall {
  method: string;
  headers: [string, string][];
  redirect: RequestRedirect;
}

/**
 * Filled by NativeRequest.start, because the response object exists before there is an answer to
 * put in it.
 */
const answers = new WeakMap<object, Response>();

class NativeResponse extends expo.SharedObject {
  /**
   * Holds only once start has stored an answer. Before that, the members that read from it throw.
   */
  private get answer() {
    return answers.get(this)!;
  }
  get _rawHeaders() {
    return [...this.answer.headers];
  }
  get status() {
    return this.answer.status;
  }
  get url() {
    return this.answer.url;
  }
  text() {
    return this.answer.text();
  }
  arrayBuffer() {
    return this.answer.arrayBuffer();
  }
}

class NativeRequest {
  constructor(private response: NativeResponse) {}
  async start(
    url: string,
    { method, headers, redirect }: NativeCall,
    body?: Uint8Array<ArrayBuffer>,
  ) {
    // Only the test server can be reached. Any other address rejects the request, as a failed
    // connection would.
    if (!url.startsWith(outside.serverUrl)) throw new Error(`No internet for ${url}`);
    open.add(this);
    try {
      answers.set(this.response, await outside.fetch(url, { method, headers, redirect, body }));
    } finally {
      // Runs on failure too, so a failed request does not count as waiting. On success the headers
      // are in, though the body may still be unread.
      open.delete(this);
    }
  }
  cancel() {}
}

jest.doMock('expo/src/winter/fetch/ExpoFetchModule', () => ({
  ExpoFetchModule: { NativeRequest, NativeResponse },
}));

// What the phone's start-up installs, and the preset leaves out.
jest.requireActual('react-native/Libraries/Core/setUpXHR');
jest.requireActual('react-native/Libraries/Core/setUpNavigator');
NativeModules.FileReaderModule = {};
jest.requireActual('expo/src/winter/FormData').installFormDataPatch(FormData);
jest.requireActual('expo/src/winter/AbortSignal').installAbortSignalPatch(AbortSignal);
const { Headers, Request, Response } = jest.requireActual('whatwg-fetch');
const { URL, URLSearchParams } = jest.requireActual('expo/src/winter/url');
const installed = {
  URL,
  URLSearchParams,
  Headers,
  Request,
  Response,
  self: globalThis,
  fetch: jest.requireActual('expo/src/winter/fetch').fetch,
  // Each piece of work is told that it has 50 ms left, whatever the time. The timer's handle is
  // returned, so clearTimeout can cancel it.
  requestIdleCallback: (work: (deadline: object) => void) =>
    setTimeout(work, 1, { timeRemaining: () => 50 }),
  cancelIdleCallback: clearTimeout,
};
// Defining the property replaces an existing global even where it is an accessor, and leaves it
// open to later replacement.
for (const [name, value] of Object.entries(installed)) {
  Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
}
