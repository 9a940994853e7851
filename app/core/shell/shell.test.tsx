/*
 * Runs the shell's listeners and hooks against the app's store, with a fake server, fake timers
 * and mocks for the chime, the push endpoint and navigation. Badge documents are handed straight
 * to takeBadges, taps go through the handler that Notification installs, and the errands run
 * inside a component that renders nothing. Each test starts from a reset store and cleared mocks,
 * but state carries over between the calls within one test, which several of them build on.
 */
import type { BadgeValues, UserBadgesRecord } from '@protocol';
import { fakeServer, pass, setOnline } from '@test/fakeServer';
import { fireEvent, render, screen } from '@test/render';
import { resetStore } from '@test/store';
import { render as renderBare } from '@testing-library/react';
import { AppState, Text } from 'react-native';

import { NotificationService, type PushNotification } from '@/api';
import { platformPush } from '@/api/push/platformPush';
import { appStore, badgesActions, coreStateActions } from '@/core/store';
import { defaultTheme, ThemeProvider } from '@/Interface/Theme';
import { handleTuvoUrl, Navigate, navigationRef, registerScreens, stackOf } from '@/navigation';

import { ApiSubscriptions } from './badges/ApiSubscriptions';
import { chime } from './badges/chime';
import { takeBadges } from './badges/takeBadges';
import { CrashGuard } from './CrashGuard';
import { useAvatarPrompt, useRedirectAfterOnboarding } from './errands';
import { Notification } from './push/Notification';
import { setPushEndpoint } from './push/pushEndpoint';

jest.mock('./badges/chime', () => ({ chime: jest.fn() }));
jest.mock('./push/pushEndpoint', () => ({ setPushEndpoint: jest.fn() }));
jest.mock('@/navigation/links/TuvoUri', () => ({ handleTuvoUrl: jest.fn() }));
jest.mock('@/navigation/navigationRef', () => ({
  // Queued work runs at once, so a test can expect its result without a mounted navigator.
  navigationQueue: (work: () => void) => work(),
  navigationRef: { isReady: () => true, getRootState: jest.fn() },
}));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  resetStore();
});

describe('badges', () => {
  const demand = { userVerifications: [{ _id: 'ID_PORTEN_NO', groups: [{ _id: 'choir' }] }] };

  /** Hands the versions of a document to one listener. */
  function follow(...versions: Partial<Record<keyof BadgeValues, object>>[]) {
    const documents = versions.map((values) => ({
      badges: Object.entries(values).map(([badge, value]) => ({ badge, value })),
    })) as UserBadgesRecord[];
    // The first version has no predecessor, so each call of follow acts as a fresh listener on the
    // same store.
    documents.forEach((document, index) => takeBadges(document, documents[index - 1]));
    return appStore.getState();
  }

  it('chimes only when more threads are new than before', () => {
    // The first 3 has nothing to compare with; 3 to 4 and 2 to 5 chime, 4 to 2 and 2 to 2 do not.
    follow(...[3, 4, 2, 2, 5].map((count) => ({ threads: { new: count } })));
    expect(chime).toHaveBeenCalledTimes(2);
  });

  it('lets a fresh listener take over zeros, and leaves what the document lacks', () => {
    follow({ threads: { new: 5 }, notifications: { new: 7 }, teamsNewTerms: { new: 2 } });
    // teamsNewTerms is absent from this second document, so its 2 survives, whereas the zeros are
    // present and overwrite 5 and 7.
    const { appBadge, badges } = follow({ threads: { new: 0 }, notifications: { new: 0 } });

    expect(appBadge).toEqual({ notifications: 0, threads: 0 });
    expect([badges.notifications.new, badges.teamsNewTerms.new]).toEqual([0, 2]);
  });

  it('takes the number of an earlier run off the icon when nothing is new', () => {
    const setIconBadge = jest.spyOn(platformPush, 'setIconBadge');
    follow({ threads: { new: 0 }, notifications: { new: 0 } });
    expect(setIconBadge).toHaveBeenCalledWith(0);
  });

  it('starts again with the last counts, and with no demand until the server repeats it', () => {
    follow({ notifications: { new: 7 }, ...demand });
    appStore.dispatch(badgesActions.keepCounts());
    const { notifications, userVerifications } = appStore.getState().badges;
    expect([notifications.new, userVerifications.idPorten]).toEqual([7, []]);
  });

  it('withdraws a demand for verification that the server no longer makes', () => {
    expect(follow(demand).badges.userVerifications.idPorten).toEqual([{ _id: 'choir' }]);
    // The first version raises the demand, the second holds none of that kind, and the change
    // dispatches an empty list of groups.
    expect(follow(demand, { userVerifications: [] }).badges.userVerifications.idPorten).toEqual([]);
  });

  it.each([
    [null, 3],
    [new Date(), 0],
  ])('sends somebody verified at %s to the verification, %i times in 3 s', async (at, times) => {
    registerScreens({ ExternalVerification: () => () => null });
    const open = jest.spyOn(Navigate, 'to').mockResolvedValue(true);
    const drawer = { name: 'Drawer', params: { isStatic: true } };
    const showRoute = (name: string) =>
      jest
        .mocked(navigationRef.getRootState)
        .mockReturnValue(
          stackOf({ name }, drawer) as ReturnType<typeof navigationRef.getRootState>,
        );
    fakeServer({}, { _id: 'tor', verifyByIdPorten: at });
    follow(demand);

    // While the verification is already on display, it must not be opened on top of itself.
    showRoute('ExternalVerification');
    render(<ApiSubscriptions />);
    await pass(3000);
    expect(open).not.toHaveBeenCalled();

    showRoute('HomeRoot');
    await pass(3000);
    // Navigate.to is mocked, so nobody leaves HomeRoot and the unverified person is sent again and
    // again: three times in three seconds.
    expect(open).toHaveBeenCalledTimes(times);
  });
});

describe('notifications', () => {
  const tapped = (data: PushNotification['data']) => ({ data, userInteraction: true });
  const post = { msgId: 'm1', href: '/posts/1' };

  function start(opening?: PushNotification) {
    const calls = fakeServer({ 'notifications.read': () => true });
    // A tap waits until the login state is there; set beforehand, it lets the handler go on
    // without polling.
    appStore.dispatch(coreStateActions.appRehydrated('VERIFIED'));
    jest.spyOn(NotificationService, 'popInitialNotification').mockReturnValueOnce(opening);
    const install = jest.spyOn(NotificationService, 'onHandleNotification');
    const { unmount } = render(<Notification userId="anna" />);
    // The latest handler is the one in force. Unmounting installs undefined, hence the optional
    // call.
    const deliver = (notification: PushNotification) => install.mock.lastCall?.[0]?.(notification);
    return { calls, deliver, unmount };
  }

  // The columns are a title, the notification that opened the app, those delivered later, the
  // addresses opened and the ids marked read. In the second row the delivery acts first and the
  // opening one is the repeat, because both carry m1. Without an id the address is the key, and m2
  // is not even marked read, as it has no address.
  it.each<[string, PushNotification | undefined, PushNotification[], string[], string[]]>([
    ['the one that opened the app', tapped(post), [], ['/posts/1'], ['m1']],
    ['one tap reported twice', tapped(post), [tapped({ payload: post })], ['/posts/1'], ['m1']],
    ['one address twice', undefined, [tapped({ href: '/a' }), tapped({ href: '/a' })], ['/a'], []],
    ['one without an address', undefined, [tapped({ msgId: 'm2' })], [], []],
    ['one that was not tapped', undefined, [{ data: post, userInteraction: false }], [], []],
  ])('handles %s', async (_, opening, delivered, opened, read) => {
    const { calls, deliver } = start(opening);
    delivered.forEach(deliver);
    // As long as the delay in Notification, so that the opening notification gets its turn.
    await pass(1000);

    expect(jest.mocked(handleTuvoUrl).mock.calls.flat()).toEqual(opened);
    expect(calls.map(([, id]) => id)).toEqual(read);
  });

  it.each([
    [19_000, 1],
    [21_000, 0],
  ])('marks it read if the connection is back soon enough: %i ms', async (away, count) => {
    const { calls, deliver } = start();
    setOnline(false);
    deliver(tapped(post));
    // The call made offline waits for the connection: after 19 s it still goes out, after 21 s it
    // has been given up.
    await pass(away);
    setOnline(true);
    await pass();
    expect(calls).toHaveLength(count);
  });

  it('tells the push extension where to report, until the logout', () => {
    start().unmount();
    expect(jest.mocked(setPushEndpoint).mock.calls.flat()).toEqual([
      'http://localhost:3000/push-received/anna',
      '',
    ]);
  });
});

test('where the app breaks it says so without the store, and starts again without a line', async () => {
  globalThis.reportError = jest.fn();
  // React logs an error that a boundary catches; it is expected here, so the output is kept quiet.
  jest.spyOn(console, 'error').mockImplementation();
  let isBroken = true;
  function App() {
    if (isBroken) throw new Error('Broken');
    return <Text>Home</Text>;
  }
  renderBare(
    <ThemeProvider theme={defaultTheme}>
      <CrashGuard>
        <App />
      </CrashGuard>
    </ThemeProvider>,
  );
  // Mended before the click, or the new attempt to draw App would throw again.
  isBroken = false;
  fireEvent.click(screen.getByRole('button', { name: 'Start Tuvo again' }));
  await pass();
  expect(screen.getByText('Home')).toBeTruthy();
});

describe('errands', () => {
  function Errands({ isSettledIn = true }) {
    useAvatarPrompt(isSettledIn);
    useRedirectAfterOnboarding(isSettledIn);
    return null;
  }

  it.each([
    [8, undefined, 'active', 1],
    [6, undefined, 'active', 0],
    [8, { secure_url: 'face.png' }, 'active', 0],
    [8, undefined, 'background', 0],
  ] as const)('asks for a picture after %i days with %j when %s', (days, avatar, state, times) => {
    registerScreens({ ProfileChooseAvatar: () => () => null });
    const open = jest.spyOn(Navigate, 'to').mockResolvedValue(true);
    jest.spyOn(AppState, 'currentState', 'get').mockReturnValue(state);
    resetStore({ user: { _id: 'ali', avatar }, avatarCheck: Date.now() - days * 86_400_000 });

    // Mounted twice: the first prompt notes its date in the store, so the second finds less than 7
    // days gone and the count stays at 1.
    render(<Errands />).unmount();
    render(<Errands />);
    expect(open).toHaveBeenCalledTimes(times);
  });

  it("keeps a visitor's address until the onboarding is over, then opens it once", () => {
    resetStore({ user: { _id: 'nora' }, redirectAfterOnboarding: '/events/7' });
    const { rerender } = render(<Errands isSettledIn={false} />);
    expect(handleTuvoUrl).not.toHaveBeenCalled();

    rerender(<Errands />);
    // The path has no query of its own, so the mark is joined to it with a question mark.
    expect(jest.mocked(handleTuvoUrl).mock.calls).toEqual([['/events/7?afterOnboarding=true']]);
    expect(appStore.getState().redirectAfterOnboarding).toBeNull();
  });
});
