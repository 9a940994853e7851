/*
 * Drives the API services through their public entry points and judges them by what leaves them:
 * calls to a fake server, fetch requests, store state and hook results. A test first installs its
 * handlers with `fakeServer`, whose returned list records each call as the method name followed by
 * its arguments. Timers are fake, so waiting is done with `pass`, which has to come before an
 * assertion about work that is still pending. Spies stand in for the address book and the push
 * platform, while alerts and snackbars are read from the real store.
 */
import type { UserRecord } from '@protocol';
import { fakeServer, pass } from '@test/fakeServer';
import { act, cleanup, renderHook } from '@testing-library/react';

import { AppDefaults } from '@/core/base/AppDefaults';
import { appSettings } from '@/core/base/config';
import { AlertQueue, appBadgeActions, appStore, StoreProvider } from '@/core/store';

import {
  CallError,
  Cloudinary,
  coreApiActions,
  DataFetch,
  NotificationService,
  Tracking,
  useContacts,
  useTranslate,
  useViewability,
} from '.';
import { addressBook } from './contacts/addressBook';
import { platformPush } from './push/platformPush';
import { detectLanguage } from './reading/detectLanguage';

const wrapper = StoreProvider;
/**
 * The parts of a fetch response that the services read. Only 200 counts as `ok`, so a row's status
 * alone decides which branch is taken.
 */
const respond = (status: number, body: object) => ({
  ok: status === 200,
  status,
  json: async () => body,
});

// `void` drops the object that Jest returns here, because a hook may return only a promise or
// nothing.
beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  cleanup();
  // Undoes the spies, but not a `globalThis.fetch` that was assigned directly, so a test that
  // fetches installs its own.
  jest.restoreAllMocks();
});

describe('content actions', () => {
  // Plays the person who answers a confirmation. The action is already running when it arrives
  // here, and the catch is attached before the first wait, so a rejection turns into the word
  // 'rejected' instead of going unhandled. The wait gives the question time to reach the store,
  // and the button is then found by its style, not by its label.
  async function answering(choice: string, action: Promise<unknown>) {
    const outcome = action.catch(() => 'rejected');
    await pass();
    const question = appStore.getState().alerts[0]!;
    AlertQueue.answer(
      question,
      question.buttons.find(({ style }) => style === choice)!,
    );
    return outcome;
  }

  // Columns: the button, the notice, the outcome, the snackbar variants and whether the notice
  // leaves the lists. A refusal by the server rejects, shows one error and removes nothing; a
  // cancel resolves with undefined and shows nothing at all.
  test.each([
    ['destructive', 'n1', true, ['Success'], true],
    ['destructive', 'gone', 'rejected', ['Error'], false],
    ['cancel', 'n1', undefined, [], false],
  ])('blocking, answered with %s, of %s', async (choice, id, outcome, snackbars, isGone) => {
    // The spy still calls through, so the lists do their real work while the calls are recorded.
    const removeItem = jest.spyOn(DataFetch, 'removeItem');
    fakeServer({
      'v2:notices.block': ({ noticeId }: { noticeId: string }) =>
        noticeId === 'n1' || Promise.reject(new CallError({ error: 404, reason: 'Gone' })),
    });

    expect(await answering(choice, coreApiActions.blockContent('Notices', id))).toBe(outcome);
    expect(appStore.getState().snackbar.map(({ variant }) => variant)).toEqual(snackbars);
    const leftLists = ['Home.Feed', 'Group.Feed', 'Notices.List', 'Notices.Archive.List'];
    // The comparison covers order and number too: for 'n1' there must be four removals, from
    // 'Home.Feed' first to 'Notices.Archive.List' last.
    expect(removeItem.mock.calls).toEqual(isGone ? leftLists.map((key) => [key, id]) : []);
  });

  test('a kind without a method of its own is reported by the general one', async () => {
    const calls = fakeServer({ 'v2:users.reportContent': () => true });
    await answering('destructive', coreApiActions.reportContent('Groups', 'g1'));
    // The general method cannot tell the kind from its own name, so the kind travels beside the id
    // as `itemType`.
    expect(calls).toEqual([['v2:users.reportContent', { itemType: 'Groups', itemId: 'g1' }]]);
  });

  test('visible rows are marked as seen once, and made-up rows never', async () => {
    const calls = fakeServer({ 'v2:users.itemsSeenBy': () => true });
    // Stored rows have ids of 17 characters. The made-up 'ShowMoreRequests1' is 17 characters long
    // as well, so length alone does not tell the two apart.
    const [post, event, seen] = ['n', 'e', 's'].map((letter) => letter.repeat(17));
    // One row for each case: the first takes its kind from the hook, the second brings its own,
    // the third was seen earlier, and the last two exist only on the screen.
    const viewableItems = [
      { _id: post },
      { _id: event, feedItemType: 'Events' },
      { _id: seen, seenByUser: true },
      { _id: 'Week:2026-01-05' },
      { _id: 'ShowMoreRequests1' },
    ].map((item) => ({ item }));

    const { result } = renderHook(() => useViewability({ itemType: 'Notices' }));
    // The same rows are reported twice, with time between for the first report to go out. A single
    // call at the end shows that the second round added nothing.
    for (let report = 0; report < 2; report++) {
      void result.current.onViewableItemsChanged({ viewableItems });
      await pass();
    }
    const items = [
      { itemId: post, itemType: 'Notices' },
      { itemId: event, itemType: 'Events' },
    ];
    expect(calls).toEqual([['v2:users.itemsSeenBy', { items }]]);
  });
});

describe('pictures', () => {
  // Success needs both a 200 and a `secure_url`; either one alone is a failure. The service's own
  // message wins over the general text with the status, and a successful answer is returned
  // together with the caller's `uiKey`.
  test.each([
    [200, { secure_url: 'there' }, { secure_url: 'there', uiKey: 'avatar' }],
    [200, {}, 'Upload failed with status 200'],
    [401, { error: { message: 'Bad signature' } }, 'Bad signature'],
    [500, { secure_url: 'there' }, 'Upload failed with status 500'],
  ])('an upload answered with %d and %j', async (status, body, outcome) => {
    fakeServer({ 'v2:images.signUpload': () => ({ timestamp: 7, signature: 'signed' }) });
    // The first fetch reads the local picture into a blob, and those after it are answered as the
    // image service. The order matters, since both go through the same function.
    const fetch = jest
      .fn()
      .mockResolvedValueOnce({ blob: async () => new Blob(['bytes']) })
      .mockResolvedValue(respond(status, body));
    globalThis.fetch = fetch;

    const upload = Cloudinary.upload({ path: 'blob:picture' }, { uiKey: 'avatar' });
    expect(await upload.catch((error) => error.message)).toEqual(outcome);

    const [address, request] = fetch.mock.lastCall;
    expect(address).toMatch(/\/v1_1\/tuvo\/image\/upload$/);
    // The headers must stay unset: fetch writes the multipart content type itself, with the
    // boundary that belongs to this form.
    expect(request.headers).toBeUndefined();
    // Form fields are text, so the timestamp 7 arrives as '7'. The file size of 5 is the length of
    // 'bytes', which shows that the blob's content was sent and not its path.
    expect(Object.fromEntries(request.body)).toMatchObject({
      timestamp: '7',
      api_key: 'demo',
      signature: 'signed',
      file: { name: 'mobile-image.jpg', size: 5 },
    });
  });

  test('an upload over a line that hangs fails after two minutes', async () => {
    fakeServer({ 'v2:images.signUpload': () => ({ timestamp: 7, signature: 'mark' }) });
    // A fetch without options is the local read and succeeds. The upload gets a promise that
    // nothing but its abort signal can settle.
    globalThis.fetch = jest.fn().mockImplementation(async (address, request) => {
      if (!request) return { blob: async () => new Blob(['picture']) };
      return new Promise((_, reject) => (request.signal.onabort = () => reject(new Error('Gone'))));
    });
    const upload = Cloudinary.upload('blob:picture').catch((error) => error.message);
    await pass(119_000);
    // The upload stands first in the race, so it would win if it had settled. Getting 'waiting'
    // after 119 seconds proves that it has not; two more seconds take it past the limit of 120.
    expect(await Promise.race([upload, 'waiting'])).toBe('waiting');
    await pass(2000);
    expect(await upload).toBe('Gone');
  });

  test('only addresses of the image service are rewritten', () => {
    const ours = `http://${appSettings.images.domain}/tuvo/image/upload/`;
    const foreign = 'https://example.org/upload/a.png';
    // A fractional width is rounded up, 99.5 to 100, and the transformation goes between `upload/`
    // and the file name. Without a width the address stays as it was.
    expect(Cloudinary.scale(`${ours}a.png`, { width: 99.5 })).toBe(`${ours}w_100,c_fill/a.png`);
    expect(Cloudinary.scale(`${ours}a.png`)).toBe(`${ours}a.png`);
    expect(Cloudinary.jpeg(`${ours}a.png`)).toBe(`${ours}a.jpg`);
    expect(Cloudinary.jpeg(Cloudinary.scale(foreign, { width: 10 }))).toBe(foreign);
  });
});

// Undecided is not the same as refused: undefined lets the anonymous onboarding event through,
// false stops that one too. Identifying the person takes an explicit true.
test.each([
  [true, ['Home Page Viewed', 'Onboarding Viewed'], 1],
  [undefined, ['Onboarding Viewed'], 0],
  [false, [], 0],
])('with the consent %p analytics gets %j', (enableTracking, events, identified) => {
  const user = { _id: 'anna', enableTracking } as UserRecord;
  const client = { register: jest.fn(), identify: jest.fn(), capture: jest.fn(), reset: jest.fn() };
  // The same user goes to the store and to `Login`, because events read the consent from the store
  // while `Login` reads it from its argument.
  fakeServer({}, user);
  Tracking.init(client, {});

  Tracking.Login(user);
  Tracking.HomePageViewed();
  Tracking.OnboardingViewed({ step: 'Welcome' });
  expect(client.capture.mock.calls.map(([name]) => name)).toEqual(events);
  expect(client.identify).toHaveBeenCalledTimes(identified);
});

test('push: the last of two quick tokens is registered, and the icon shows the larger count', async () => {
  const calls = fakeServer({ 'notifications.register.push': () => true });
  jest.spyOn(platformPush, 'requestToken').mockResolvedValue('first');
  const setIconBadge = jest.spyOn(platformPush, 'setIconBadge');

  NotificationService.configure();
  // Half a second is too short for 'first' to be registered, so 'second' replaces it and is the
  // only token that the server hears of.
  await pass(500);
  NotificationService.registerAction('second');
  await pass(1000);
  expect(calls).toEqual([['notifications.register.push', 'second', 'web', {}]]);
  expect(AppDefaults.getPushToken()).toBe('second');

  appStore.dispatch(appBadgeActions.setThreads(5));
  appStore.dispatch(appBadgeActions.setNotifications(3));
  // The icon shows the larger of 5 and 3, not their sum of 8. The second count leaves that maximum
  // at 5, so the icon is not set again.
  expect(setIconBadge.mock.calls).toEqual([[5]]);
});

describe('contacts', () => {
  const contact = (
    _id: string,
    firstname: string,
    lastname: string,
    company: string,
    number: string,
  ) => ({
    _id,
    firstname,
    middlename: '',
    lastname,
    company,
    phoneNumbers: [number],
  });

  test('are sorted, matched, searched, and kept for the next screen', async () => {
    // Two of the four are to drop out: '112' is no full phone number, and the last contact has
    // neither a name nor a company.
    const read = jest
      .spyOn(addressBook, 'read')
      .mockResolvedValue([
        contact('renee', 'Renée', 'Vik', '', '400 00 002'),
        contact('bakery', '', '', 'Bakery', '400 00 777'),
        contact('short', 'Police', '', '', '112'),
        contact('nameless', '', '', '', '400 00 003'),
      ]);
    // The server sends back the contacts it was given and adds `tuvoUserId` to the one it knows.
    const calls = fakeServer(
      {
        'user.matchContacts': (_country: string, sent: { _id: string }[]) =>
          sent.map((one) => (one._id === 'renee' ? { ...one, tuvoUserId: 'u1' } : one)),
      },
      { _id: 'anna', phone: { number: '+4740000001' } },
    );
    renderHook(() => useContacts(), { wrapper });
    await pass();
    // A second screen mounts after the first has loaded. The hook is passed directly, so
    // `initialProps` and each later `rerender` value become its search text.
    const { result, rerender } = renderHook(useContacts, { wrapper, initialProps: '' });
    await pass();

    // Bakery sorts before Renée by its company, as it has no name. The numbers have lost their
    // spaces and gained the +47 of the user's own country.
    expect(result.current.data.flatMap(({ phoneNumbers }) => phoneNumbers)).toEqual([
      '+4740000777',
      '+4740000002',
    ]);
    expect([read.mock.calls.length, calls.length, calls[0]?.[1]]).toEqual([1, 1, 'NO']);

    // Case and accents are ignored, 'tuvo' finds the contact matched by the server, and
    // punctuation in a number does not count, so '0-777' is found in +4740000777. Several words
    // widen the search: 'vik bak' finds both, still in sorted order.
    const found = {
      RENEE: ['renee'],
      tuvo: ['renee'],
      '0-777': ['bakery'],
      'vik bak': ['bakery', 'renee'],
      zzz: [],
    };
    for (const [search, ids] of Object.entries(found)) {
      rerender(search);
      expect(result.current.data.map(({ _id }) => _id)).toEqual(ids);
    }
  });

  test.each([
    ['undefined', 1],
    ['denied', 1],
    ['blocked', 0],
  ] as const)(
    'from the permission "%s" a person who says no is asked %d times',
    async (permission, times) => {
      fakeServer({});
      jest.spyOn(addressBook, 'checkPermission').mockResolvedValue(permission);
      const request = jest.spyOn(addressBook, 'requestPermission').mockResolvedValue('denied');
      const { result } = renderHook(() => useContacts(), { wrapper });
      // Ten seconds leave room for a repeated question, so the count also shows that a no is
      // accepted.
      await pass(10_000);
      expect(request).toHaveBeenCalledTimes(times);
      expect(result.current).toMatchObject({ loading: false, data: [] });
    },
  );
});

describe('translation', () => {
  // The last row is too little text for a verdict, and the answer is then undefined instead of a
  // guess.
  test.each([
    ['Can anyone help me carry a sofa on Saturday?', 'en'],
    ['Kan noen hjelpe meg med å bære en sofa på lørdag?', 'no'],
    ['Kan någon hjälpa mig att bära en soffa på lördag?', 'sv'],
    ['Kann mir jemand am Samstag helfen, ein Sofa zu tragen?', 'de'],
    ['Midsummer breakfast', undefined],
  ])('%p is in %p', (text, language) => expect(detectLanguage(text)).toBe(language));

  test('Norwegian that might be Danish is offered to those who read neither', () => {
    const text = `Til alle som vil være med på dugnad. Lørdag om to uker møtes vi ved inngangen
      klokka ti. Vi skal rake løv, male benkene og rydde i sykkelboden, og det finnes oppgaver for
      alle, både tunge og lette. Ta gjerne med egne hansker og en rive hvis du har.`;
    // Either language is accepted for an English reader, as the two are close in writing. A reader
    // of Norwegian is offered nothing for the same text.
    expect(['no', 'da']).toContain(detectLanguage(text, 'en'));
    expect(detectLanguage(text, 'no')).toBeUndefined();
  });

  test('it is all or nothing, and ends with an edit of the texts', async () => {
    appSettings.translation.key = 'key';
    // Each request carries one text. Upper case marks a translation, and only 'bad' is refused, so
    // one half of a pair can fail.
    globalThis.fetch = jest.fn().mockImplementation(async (_address, { body }) => {
      const { q } = JSON.parse(body);
      const translations = [{ translatedText: q.toUpperCase() }];
      return q === 'bad' ? respond(403, {}) : respond(200, { data: { translations } });
    });

    const { result, rerender } = renderHook(useTranslate, { initialProps: ['hei', 'du'] });
    await act(() => result.current.onTranslate());
    // A new array with equal texts keeps the translation, so the texts are compared by content and
    // not by identity.
    rerender(['hei', 'du']);
    expect(result.current.result).toEqual(['HEI', 'DU']);

    // One changed text drops the whole translation, and the originals show again until the next
    // request.
    rerender(['hei', 'bad']);
    expect(result.current.result).toEqual(['hei', 'bad']);
    await act(() => result.current.onTranslate());
    // 'hei' was translated this time, but its result is discarded along with the failed 'bad'.
    expect(result.current).toMatchObject({
      translated: undefined,
      error: 'Translation failed',
      loading: false,
    });
    expect(appStore.getState().snackbar.at(-1)?.body).toBe('Unable to translate the text.');
  });
});
