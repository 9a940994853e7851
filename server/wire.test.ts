/*
 * Runs the app's wire client against a real server process, with two clients logged in as the same
 * person. The phone logs in by SMS and subscribes, and the tablet makes changes that the phone
 * must receive by push. The server is then stopped and started again on the same ports and data,
 * after which the phone must carry on without a new login or subscription by the test.
 */
import fs from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { WebSocket } from 'ws';

import { createWireClient, type WireClient } from '@/api/wire';

import { startLocalServer } from '../scripts/lib/localServer';
import { freePorts } from '../scripts/lib/ports';
import { stop } from '../scripts/lib/processes';

const ANNA = { id: 'uAnnaBerg00000001', phone: '+4740000001' };

/** Resolves as soon as the condition holds after one of the source's changes. */
function until(onChange: (listener: () => void) => () => void, condition: () => unknown) {
  return new Promise<void>((resolve) => {
    const stopListening = onChange(check);
    function check() {
      if (!condition()) return;
      stopListening();
      resolve();
    }
    // The condition may hold already, with no further change to come. This must follow the
    // assignment of `stopListening`, which `check` uses.
    check();
  });
}

it('logs in by SMS, sees pushed changes and survives a restart of the server', async () => {
  const dataFolder = fs.mkdtempSync(path.join(tmpdir(), 'tuvo-'));
  // Both starts share these ports and this folder, so clients find the server again at the same
  // address with its data.
  const env = { ...(await freePorts(23)), TUVO_DATA: dataFolder };
  let server = await startLocalServer(env);
  const clients: WireClient[] = [];

  function openClient() {
    const client = createWireClient({ openSocket: (address) => new WebSocket(address) });
    client.connect(`ws://127.0.0.1:${env.TUVO_PORT}/websocket`);
    clients.push(client);
    return client;
  }

  try {
    const phone = openClient();
    await phone.call('requestPhoneVerification', ANNA.phone, 'en');
    const sms = await fetch(
      `http://127.0.0.1:${env.TUVO_PORT}/dev/sms?phone=${encodeURIComponent(ANNA.phone)}`,
    );
    await phone.login('verifyPhone', ANNA.phone, (await sms.json()).code);
    expect(phone.user()).toMatchObject({ _id: ANNA.id, firstname: 'Anna' });
    expect(phone.user()?.createdAt).toBeInstanceOf(Date);
    expect(await phone.call('v2:users.isAuthenticated')).toBe(ANNA.id);

    const badges = phone.collection('userBadges');
    const subscription = phone.subscribe('users.badges', {});
    await until(subscription.onChange, subscription.ready);
    expect(badges.findOne(ANNA.id)).toBeDefined();

    const tablet = openClient();
    await tablet.login('autoLoginTestUser', { userId: ANNA.id });
    async function rename(firstname: string) {
      await tablet.call('user.settings', { firstname });
      // The call's answer reaches only the tablet; the phone's copy changes once the server pushes
      // it.
      await until(phone.collection('users').onChange, () => phone.user()?.firstname === firstname);
    }
    await rename('Annika');

    const user = phone.user();
    const vanished = jest.fn();
    const sentAgain = jest.fn();
    // Looks at every change, so even a brief absence of the badges during the restart is caught.
    badges.onChange(() => badges.findOne(ANNA.id) ?? vanished());
    phone.on('document', ({ collection }) => collection === 'userBadges' && sentAgain());
    await stop(server);
    server = await startLocalServer(env);
    await until(
      (listener) => phone.on('document', listener),
      () => sentAgain.mock.calls.length,
    );

    expect(await phone.call('v2:users.isAuthenticated')).toBe(ANNA.id);
    // `toBe` compares identity: the document sent again must not replace an equal one.
    expect(phone.user()).toBe(user);
    expect(subscription.ready()).toBe(true);
    expect(vanished).not.toHaveBeenCalled();
    // Renaming once more shows that the tablet's calls and the pushes to the phone both work after
    // the restart.
    await rename('Anna');
  } finally {
    clients.forEach((client) => client.disconnect());
    await stop(server);
    fs.rmSync(dataFolder, { recursive: true, force: true });
  }
}, 60_000);
