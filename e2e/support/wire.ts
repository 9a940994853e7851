/*
 * Lends a logged-in client for a demo person to a callback, returns what that gives, and
 * disconnects even when the login or the callback fails.
 */
import { WebSocket } from 'ws';

import { createWireClient, type WireClient } from '../../app/api/wire';
import { demoPeople } from '../../server/demo/demoPeople';

/** Acts as a demo person from another device, straight over the wire. */
export async function actAs<Result>(
  socketUrl: string,
  name: string,
  act: (client: WireClient) => Promise<Result>,
) {
  const person = demoPeople.find((person) => person.name === name);
  if (!person) throw new Error(`No demo person is called ${name}`);

  const client = createWireClient({ openSocket: (address) => new WebSocket(address) });
  client.connect(socketUrl);
  try {
    await client.login('autoLoginTestUser', { userId: person._id });
    // The await keeps the socket open until the callback has settled; finally would otherwise run
    // first.
    return await act(client);
  } finally {
    client.disconnect();
  }
}
