import { once } from 'node:events';
import type { Server } from 'node:http';
import { WebSocketServer } from 'ws';
import type { Backend } from '../handlers';
import { openLine } from './line';
import { createSessions } from './session';

/** A whole address book fits. */
const LARGEST_FRAME = 4 * 1024 * 1024;

/** Serves the web socket on an HTTP server; the answer ends all its connections. */
export function serveSocket(http: Server, backend: Backend) {
  const openSession = createSessions(backend);
  const { settings } = backend.context();
  // Phones send the server's own, or none.
  const origins = [
    ...settings.origins,
    new URL(settings.base).origin,
    `http://localhost:${settings.port}`,
  ];
  const sockets = new WebSocketServer({
    noServer: true,
    path: '/websocket',
    maxPayload: LARGEST_FRAME,
    // Any page may open a socket to this machine. Without this it could log in, too.
    verifyClient: ({ origin }: { origin?: string }) => !origin || origins.includes(origin),
  });

  http.on('upgrade', (request, stream, head) =>
    sockets.handleUpgrade(request, stream, head, (socket) =>
      openLine(socket, request.socket, backend.clock, openSession),
    ),
  );

  return async function close() {
    const closed = once(sockets, 'close');
    sockets.close();
    sockets.clients.forEach((socket) => socket.terminate());
    await closed;
  };
}
