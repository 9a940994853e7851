import { actAs } from './wire';

/** Logs a demo person in over the wire. Gives what a browser keeps of a login, by storage key. */
export const storedLogin = (socketUrl: string, name: string) =>
  actAs(socketUrl, name, async (client) => {
    const user = client.user();
    const stored = JSON.stringify(user, function (this: Record<string, unknown>, key, value) {
      return this[key] instanceof Date ? { $date: this[key].getTime() } : value;
    });
    const token = await client.token();
    const storage = { 'secure/tuvo:token': token, 'state/user': stored };
    // Once a tester, always one, until they log out.
    return { user, storage: user?.test ? { ...storage, 'defaults/tuvo:isTester': '1' } : storage };
  });
