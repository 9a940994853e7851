import { WebSocket } from 'ws';

import { createWireClient } from '../../app/api/wire';
import { demoPeople } from '../../server/demo/demoPeople';

/** Logs a demo person in over the wire. Gives what a browser keeps of a login, by storage key. */
export async function storedLogin(socketUrl: string, name: string) {
  const person = demoPeople.find((person) => person.name === name);
  if (!person) throw new Error(`No demo person is called ${name}`);

  const client = createWireClient({ openSocket: (address) => new WebSocket(address) });
  client.connect(socketUrl);
  try {
    const { token } = await client.login('autoLoginTestUser', { userId: person._id });
    const user = client.user();
    const state = JSON.stringify({ user }, function (this: Record<string, unknown>, key, value) {
      return this[key] instanceof Date ? { $date: this[key].getTime() } : value;
    });
    return { user, storage: { 'secure/tuvo:token': token, 'state/tuvo-state': state } };
  } finally {
    client.disconnect();
  }
}
