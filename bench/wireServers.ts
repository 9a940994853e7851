// The two servers of the wire measurements, in a process of their own.
import { methods } from '@protocol';
import { openMethod } from '@protocol/define';
import { WebSocketServer } from 'ws';
import { z } from 'zod';

import { allFeatures } from '../server/features';
import { readSettings } from '../server/settings';
import { startServer } from '../server/startServer';

// The bare one reads each frame and sends it back, or on to the other client.
const bare = new WebSocketServer({ host: '127.0.0.1', port: Number(process.env.WEB_PORT) });
bare.on('connection', (socket) =>
  socket.on('message', (data) => {
    const frame = JSON.parse(String(data));
    const receivers = frame.toAll ? bare.clients : [socket];
    for (const receiver of receivers) receiver.send(JSON.stringify(frame));
  }),
);

// Ours, with one more method, which answers with its checked argument.
const Document = z.object({ title: z.string(), rows: z.array(z.object({ text: z.string() })) });
Object.assign(methods, { echo: openMethod([Document], Document) });
const echo = { methods: { echo: (_: unknown, document: unknown) => document } as object };
void startServer(readSettings(process.env), { features: [...allFeatures, echo] });
