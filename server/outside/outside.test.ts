import { demoId, startTestServer } from '../testing';
import { send } from './outbox';
import { shortCodeFor } from './shortLinks';

test('short links lead into the web app, and nowhere else', async () => {
  const server = await startTestServer({ TUVO_WEBAPP: 'https://app.test' });
  const makeCode = () => server.write((context) => shortCodeFor(context, '/invites/i1'));
  const code = makeCode();
  // Asking again for the same path gives the code that exists already.
  expect(makeCode()).toBe(code);
  // In the third case the encoded slash and the query must arrive unchanged. In the last, the
  // slash before the `@` keeps it in the path, so the host stays the web app's.
  const cases: [path: string, status: number, location: string | null][] = [
    [`/a/${code}`, 302, 'https://app.test/invites/i1'],
    ['/a/unknown', 404, null],
    ['/r/posts/a%2Fb?x=1', 302, 'https://app.test/posts/a%2Fb?x=1'],
    ['/r/@evil.test', 302, 'https://app.test/@evil.test'],
  ];
  // Redirects are not followed, so that status and `Location` can be seen.
  for (const [path, ...expected] of cases) {
    const { status, headers } = await fetch(server.url + path, {
      method: 'HEAD',
      redirect: 'manual',
    });
    expect([path, status, headers.get('Location')]).toEqual([path, ...expected]);
  }
  // Who asks for JSON gets the target in the body instead of a redirect.
  const asJson = await fetch(`${server.url}/a/${code}`, {
    headers: { Accept: 'application/json' },
  });
  expect(await asJson.json()).toEqual({ url: 'https://app.test/invites/i1' });
});

test('the terms come in the language asked for, and may be framed', async () => {
  const { url } = await startTestServer();
  // "NO" is taken in capitals, and "fr", which has no text of its own, falls back to English.
  for (const [locale, title] of [
    ['NO', 'Vilkår for bruk'],
    ['de', 'Nutzungsbedingungen'],
    ['fr', 'Terms of use'],
  ]) {
    const response = await fetch(`${url}/terms/?compact=1&locale=${locale}`);
    expect(await response.text()).toContain(`<h1>${title}</h1>`);
    // That directive would limit who may frame the page. The matcher also fails on null, so the
    // header itself must be there.
    expect(response.headers.get('Content-Security-Policy')).not.toContain('frame-ancestors');
  }
});

test('the outbox page shows letters as text', async () => {
  const server = await startTestServer();
  server.write((context) => {
    send(context, 'sms', { phone: '+4740000001', text: 'Older', code: '0042' });
    send(context, 'sms', { phone: '+4740000001', text: 'Newer' });
    send(context, 'mail', { to: 'anna@example.org', subject: '<img src=x>', html: '<img src=y>' });
    const push = {
      kind: 'post',
      title: 'Hello',
      alert: '',
      badge: 1,
      tag: '',
      href: '/',
      msgId: null,
    };
    send(context, 'push', { ...push, userId: demoId('Omar'), heldBackBy: 'aSwitch' });
  });
  const page = await (await fetch(`${server.url}/dev`)).text();
  // The `s` flag lets `.*` run across lines, so this checks the order: the newer SMS first, then
  // mail, then pushes with the person's name in place of the id.
  expect(page).toMatch(/Newer.*Older.*0042.*anna@example.org.*Omar Ali.*held back by aSwitch/s);
  // Both the subject and the body of the mail contain an image tag, and neither may reach the page
  // as markup.
  expect(page).not.toContain('<img');
});
