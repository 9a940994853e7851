import type { Socket } from 'node:net';
import type { ServerMessage } from '@protocol';
import type { WebSocket } from 'ws';
import type { Clock } from '../lib/clock';
import { encode } from '../lib/values';

const SILENCE_BEFORE_PING = 25_000;
const MISSED_PINGS = 2;
/** After so many frames in a row a client waits until the others have had their turn. */
const FRAMES_A_TURN = 50;
/** A client that leaves this much unread is not listening any more. */
const MOST_UNSENT_BYTES = 32 * 1024 * 1024;

export interface Line {
  /** Where the client calls from. */
  address: string;
  send(message: ServerMessage): void;
  close(): void;
}

export interface Listener {
  /** While the promise is pending, no further frame is looked at. */
  onFrame(frame: string): void | Promise<void>;
  onClose(): void;
}

/** One client's socket: frames in their order, a fair share of the server's time, a heartbeat. */
export function openLine(
  socket: WebSocket,
  stream: Socket,
  clock: Clock,
  listen: (line: Line) => Listener,
) {
  const inbox: string[] = [];
  let waiting = false;
  let framesThisTurn = 0;
  let lastHeard = clock.elapsed();
  let missedPings = 0;
  let cancelHeartbeat = clock.after(SILENCE_BEFORE_PING, heartbeat);
  const listener = listen({
    address: stream.remoteAddress ?? '',
    send,
    close: () => socket.close(),
  });

  function send(message: ServerMessage) {
    if (socket.bufferedAmount > MOST_UNSENT_BYTES) return socket.terminate();
    // All that one turn has to say leaves in one write.
    if (!stream.writableCorked) {
      stream.cork();
      process.nextTick(() => stream.uncork());
    }
    socket.send(encode(message));
  }

  function heartbeat() {
    const quietFor = clock.elapsed() - lastHeard;
    if (quietFor < SILENCE_BEFORE_PING) {
      cancelHeartbeat = clock.after(SILENCE_BEFORE_PING - quietFor, heartbeat);
    } else if (missedPings++ < MISSED_PINGS) {
      send({ msg: 'ping' });
      cancelHeartbeat = clock.after(SILENCE_BEFORE_PING, heartbeat);
    } else socket.terminate();
  }

  const nextTurn = () =>
    new Promise<void>((resolve) => {
      framesThisTurn = 0;
      if (stream.writableNeedDrain) stream.once('drain', () => setImmediate(resolve));
      else setImmediate(resolve);
    });

  function handle(frame: string) {
    const pending = listener.onFrame(frame) ?? (++framesThisTurn >= FRAMES_A_TURN && nextTurn());
    if (!pending) return;
    waiting = true;
    void pending.then(catchUp);
  }

  function catchUp() {
    waiting = false;
    for (let frame; !waiting && (frame = inbox.shift()) !== undefined;) handle(frame);
    if (!waiting && socket.isPaused) socket.resume();
  }

  socket.on('message', (data) => {
    lastHeard = clock.elapsed();
    missedPings = 0;
    if (!waiting) return handle(String(data));
    // The rest stays in the client's own buffers.
    socket.pause();
    inbox.push(String(data));
  });
  // A broken or oversized frame; the socket closes by itself.
  socket.on('error', () => {});
  socket.on('close', () => {
    inbox.length = 0;
    cancelHeartbeat();
    listener.onClose();
  });
}
