import type { ClientMessage, ServerMessage } from '@protocol';

import { decode, encode } from './codec';
import type { Clock, Socket } from './outside';

/** How long a handshake may take, how long silence may last before a ping, and the ping's answer. */
const PATIENCE = 10_000;
const FIRST_RETRY = 250;
const LONGEST_RETRY = 4000;

interface LineOptions {
  openSocket(address: string): Socket;
  clock: Clock;
  onOpen(): void;
  /** The server has answered the handshake. */
  onUp(): void;
  /** An attempt has failed or the line is lost; the next attempt is already planned. */
  onDown(): void;
  onMessage(message: ServerMessage): void;
}

/** Keeps one socket to the server alive: handshake, heartbeat and retries. */
export function createLine({ openSocket, clock, onOpen, onUp, onDown, onMessage }: LineOptions) {
  let socket: Socket | undefined;
  let cancelTimer: (() => void) | undefined;
  let failures = 0;
  let heard = false;

  const send = (message: ClientMessage) => socket?.send(encode(message));

  /** The line needs one timer at a time: the handshake's, the heartbeat's or the retry's. */
  function plan(ms: number, work: () => void) {
    cancelTimer?.();
    cancelTimer = clock.after(ms, work);
  }

  function close() {
    cancelTimer?.();
    const closing = socket;
    socket = undefined;
    closing?.close();
  }

  function open(address: string) {
    close();

    function retry() {
      close();
      const pause = Math.min(FIRST_RETRY * 2 ** failures++, LONGEST_RETRY);
      // Spread out, so that a restarted server does not meet all its clients in the same instant.
      plan(pause * (1 - Math.random() / 4), () => open(address));
      onDown();
    }

    function listen(pinged: boolean) {
      heard = false;
      plan(PATIENCE, () => {
        if (heard) return listen(false);
        if (pinged) return retry();
        send({ msg: 'ping' });
        listen(true);
      });
    }

    function receive(message: ServerMessage) {
      heard = true;
      if (message.msg === 'connected') {
        failures = 0;
        listen(false);
        onUp();
      } else if (message.msg === 'ping') send({ msg: 'pong', id: message.id });
      else onMessage(message);
    }

    try {
      socket = openSocket(address);
    } catch {
      return retry();
    }
    // A socket that was given up may still report; only the current one counts.
    const own = socket;
    const lost = () => own === socket && retry();
    own.addEventListener('close', lost);
    own.addEventListener('error', lost);
    own.addEventListener('open', () => {
      if (own !== socket) return;
      send({ msg: 'connect', version: '1', support: ['1'] });
      onOpen();
    });
    own.addEventListener('message', ({ data }) => {
      const message = own === socket && decode(String(data));
      if (message) receive(message);
    });
    plan(PATIENCE, retry);
  }

  return { open, close, send, hasSocket: () => socket !== undefined };
}
