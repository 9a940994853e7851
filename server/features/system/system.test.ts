/*
 * Runs the general calls against a real test server. Version limits and the image secret come in
 * through environment settings, and restarts show what outlives the process. The usage events are
 * read straight from the server's store, since the call itself answers with an empty object.
 */
import { createHash } from 'node:crypto';
import { outcome, startTestServer } from '../../testing';

test('an app version is judged by the limits of its platform', async () => {
  const server = await startTestServer({
    TUVO_MIN_VERSION_ANDROID: '1.9.0',
    TUVO_NEW_VERSION_ANDROID: '1.10.2',
    TUVO_MIN_VERSION_IOS: '3.0.0',
  });
  const client = server.connect();
  // The versions compare number by number: 1.9.0 is older than 1.10.2, though as text it would
  // sort after it. For ios no recommended version is set, so no alert comes, and an unreadable
  // version is let through.
  const cases: [platform: string, version: string, supported: boolean, alert: boolean][] = [
    ['android', 'v1.8.99', false, true],
    ['android', 'v1.9.0', true, true],
    ['web', 'v1.10.1', true, true],
    ['android', 'v1.10.2', true, false],
    ['ios', 'v2.0.0', false, false],
    ['ios', 'vundefined', true, false],
    ['constructor', 'v0.0.1', true, false],
  ];
  for (const [platform, version, ...expected] of cases) {
    const answer = await client.call('shouldUpgrade', { platform, version });
    expect([platform, version, ...Object.values(answer)]).toEqual([platform, version, ...expected]);
  }
});

test('uploads are signed for those who are logged in, with a secret that lasts', async () => {
  const server = await startTestServer();
  const sign = async () => (await server.logIn('Anna')).call('v2:images.signUpload');
  expect(await outcome(server.connect().call('v2:images.signUpload'))).toBe(403);

  const first = await sign();
  await server.restart();
  // The timestamp is compared as well, so the server's clock must show the same second in both
  // answers.
  expect(await sign()).toEqual(first);

  await server.restart({ TUVO_IMAGE_SECRET: 'given' });
  const signature = createHash('sha1').update(`timestamp=${first.timestamp}given`).digest('hex');
  expect(await sign()).toEqual({ ...first, signature });
});

test('a usage event that is sent again counts once', async () => {
  const server = await startTestServer();
  const track = (event: string) =>
    fetch(`${server.url}/track?itemType=Onboarding&itemId=1.0&sessionId=s&event=${event}`);
  for (const event of ['StepWelcome', 'StepWelcome', 'StepName']) await track(event);
  const events = server.context().db.usageEvents.find({});
  // Three calls leave two events, because both StepWelcome calls get the same id within the
  // minute.
  expect(events).toMatchObject([{ event: 'StepWelcome' }, { event: 'StepName' }]);
});
