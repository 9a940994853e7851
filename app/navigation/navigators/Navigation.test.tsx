/*
 * Drives the whole navigation tree with tiny screens on fake timers, and judges it by the route in
 * front, the store and the page as drawn. Screens are registered once, while the module loads, so
 * the tests share them. A test mounts the app with `start`, acts through `perform`, which also
 * lets the clock run, and then reads `front`, `tab` or `status`. `form` and `lastStep` carry data
 * between a test and the screens it opens, so `form` has to be set before the form is drawn.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@test/render';
import { resetStore } from '@test/store';
import { Linking, Text } from 'react-native';

import { DataFetch, WaitForConnection } from '@/api';
import { appStore, getTransitionsEnabled, NativeAlert } from '@/core/store';
import { __, Localization } from '@/i18n';

import {
  isAtRest,
  Navigate,
  type NavigationHandle,
  navigationQueue,
  navigationRef,
  registerScreens,
  registerScreensLater,
  routeTo,
  type ScreenProps,
  stackOf,
  tabState,
  useCancel,
  useHideTabBar,
} from '..';
import { tabRoutes } from '../routes';
import { Navigation } from '.';

// Jest lifts this call above the imports, so the factory builds its mocks itself instead of using
// anything declared below.
jest.mock('@/api', () => ({
  DataFetch: { forceRetryFailedHandlers: jest.fn() },
  WaitForConnection: jest.fn(),
}));

const Steps = createNativeStackNavigator();
/**
 * The handle of the step drawn last, with which a test tells `closeModal` which flow it means. It
 * is kept after the flow has closed.
 */
let lastStep: NavigationHandle;

function Step({ navigation }: { navigation: NavigationHandle }) {
  // The inline ref runs again whenever the step is drawn, and `void` keeps it from returning a
  // value, which React could take for a clean-up.
  return <Text ref={() => void (lastStep = navigation)} />;
}

const Wizard = () => (
  <Steps.Navigator screenOptions={{ headerShown: false }}>
    <Steps.Screen name="First" component={Step} />
    <Steps.Screen name="Second" component={Step} />
  </Steps.Navigator>
);

const Group = ({ route }: ScreenProps<'Group'>) => (
  <Text>{`Group ${route.params._id} in ${Localization.language}`}</Text>
);
// Reads the language when it is called, so the title only changes if the navigator asks for the
// options again.
Group.navigationOptions = () => ({ title: `Group in ${Localization.language}` });

function MagicSearch() {
  useHideTabBar();
  return null;
}

/**
 * `NoticeEdit` spreads this while it renders; a change made later reaches the screen only with its
 * next render.
 */
let form: { hasChanges: boolean; isSending: boolean };
const onCancel = jest.fn();

function NoticeEdit() {
  const { onPress } = useCancel({ ...form, onCancel });
  return <Text onPress={onPress}>Cancel</Text>;
}

const Licenses = () => <Text>All licences</Text>;
Licenses.navigationOptions = () => ({ title: 'Licences' });
/**
 * Each test decides whether this fetch fails or registers the screen that was asked for.
 */
const fetchOthers = jest.fn();

/**
 * Translates in its own render, so the header shows another language only once it is drawn again.
 */
const Heading = () => <Text>{__('groups.general.your_groups')}</Text>;
const GroupsRoot = () => null;
GroupsRoot.navigationOptions = () => ({ header: () => <Heading /> });

function Broken(): never {
  throw new Error('Broken');
}

const Empty = () => null;
/**
 * `Licenses` is registered nowhere up here, which is why opening it goes through `fetchOthers`.
 * The blank screens come first, and the ones with content follow.
 */
const others = [...Object.values(tabRoutes).flat(), 'Events', 'GroupAbout', 'Notices', 'Popup'];
registerScreens(Object.fromEntries(others.map((name) => [name, () => Empty])));
registerScreensLater(fetchOthers);
registerScreens({ GroupsRoot: () => GroupsRoot, NoticeEdit: () => NoticeEdit });
registerScreens({ LocationSelect: () => Broken });
registerScreens({ Group: () => Group, MagicSearch: () => MagicSearch, EventCreate: () => Wizard });

/**
 * Runs due timers and the promises between them inside `act`. The default second outlasts the 500
 * ms for which `Navigate.to` holds a request.
 */
const wait = (time = 1000) => act(() => jest.advanceTimersByTimeAsync(time));
const front = () => navigationRef.getCurrentRoute()?.name;
const tab = (name: string) => screen.getByRole('tab', { name });
const status = () => appStore.getState().navigationStatus;

/**
 * The action's promise is dropped on purpose: it may need the clock, which only moves on the next
 * line, so awaiting it here would hang.
 */
async function perform(action: () => unknown, time?: number) {
  act(() => void action());
  await wait(time);
}

async function start(user = {}) {
  resetStore({ user: { _id: 'me', ...user } });
  render(
    <Navigation
      loggedIn
      isOnboardingStack={false}
      requireAcceptTerms={false}
      requireNewName={false}
      requireNewPhone={false}
    />,
  );
  // Leaves room for several tries of `navigationQueue`, which looks for the container every 100
  // ms.
  await wait(2000);
}

beforeEach(() => {
  jest.useFakeTimers();
  // The address bar has its own journeys in a real browser.
  for (const move of ['go', 'pushState', 'replaceState'] as const) {
    // With `go` silenced no popstate follows, so the address bar's own timer of one second ends
    // its way back.
    jest.spyOn(history, move).mockImplementation();
  }
  jest.mocked(WaitForConnection).mockResolvedValue(true);
});

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

// The first job is tried at 0 ms and then 50 times at 100 ms intervals, so it is given up at 5000
// ms. The second is queued only then and still has its retries when the container mounts.
// `Navigate.to` is awaited with the clock standing still, so its false must come without a timer.
test('without a container requests answer false, and queued work waits five seconds for one', async () => {
  const [dropped, kept] = [jest.fn(), jest.fn()];
  navigationQueue(dropped);
  await wait(5000);
  navigationQueue(kept);
  expect(await Navigate.to('Notices')).toBe(false);
  await start();
  expect([dropped.mock.calls.length, kept.mock.calls.length, front()]).toEqual([0, 1, 'HomeRoot']);
});

// The first fetch rejects and brings up the error state. "Try again" clears the failure, which
// runs the effect of `FetchedScreen` once more, and the second fetch registers the screen. The
// document title shows that its options were asked for too.
test('a screen that could not be fetched is fetched again on request', async () => {
  fetchOthers
    .mockRejectedValueOnce(new Error('Offline'))
    .mockImplementation(async () => registerScreens({ Licenses: () => Licenses }));
  await start();
  await perform(() => Navigate.to('Licenses'));
  expect(screen.queryByText('All licences')).toBeNull();
  await perform(() => fireEvent.click(screen.getByText('Try again')));
  expect(screen.getByText('All licences')).toBeTruthy();
  expect(document.title).toBe('Licences · Tuvo');
});

test('a screen that breaks is reported, and leaves the form beneath it as it is', async () => {
  const report = (globalThis.reportError = jest.fn());
  // React logs an error caught by a boundary, which would clutter the output here.
  jest.spyOn(console, 'error').mockImplementation();
  form = { hasChanges: true, isSending: false };
  await start();
  await perform(() => Navigate.immediate('NoticeEdit', { _id: 'N' }));
  const cancel = screen.getByText('Cancel');
  await perform(() => Navigate.immediate('LocationSelect'));
  expect(screen.getByRole('alert').textContent).toContain('Something went wrong');
  expect(report.mock.calls).toEqual([[new Error('Broken')]]);

  await perform(() => fireEvent.click(screen.getByRole('button', { name: 'Back' })));
  expect([front(), screen.getByText('Cancel')]).toEqual(['NoticeEdit', cancel]);
});

// A page pushed within a tab is enough to make the answer false, and so is a flow over the tabs;
// only the bare tabs give true.
test.each([
  ['the tabs', tabState('Home'), true],
  ['a page', tabState('Home', [routeTo('Notices')]), false],
  ['a flow', tabState('Home', [], { name: 'EventCreate', state: stackOf({ name: '1' }) }), false],
])('with %s open, may everything be drawn anew?', (_, state, expected) => {
  expect(isAtRest(state)).toBe(expected);
});

// Events is asked for at 200 ms and starts the wait afresh: at 699 ms nothing has moved, at 700 ms
// it opens, and the request for Notices has answered false.
test('of a burst of requests only the last is carried out', async () => {
  await start();
  const first = Navigate.to('Notices');
  await wait(200);
  const second = Navigate.to('Events');
  await wait(499);
  expect(front()).toBe('HomeRoot');
  await wait(1);
  expect([await first, await second, front()]).toEqual([false, true, 'Events']);

  // Going back counts as a request as well: it cancels the pending Notices, though there is
  // nothing to go back to.
  await perform(() => [Navigate.to('Notices'), Navigate.back()]);
  expect(front()).toBe('HomeRoot');
});

// Group opens in whichever tab is in front, here Groups beneath the popup, while Archive brings
// Messages to the front. The next press on Groups finds Group still open, and a press on the tab
// already in front returns to its root.
test('a tab keeps its screens, and a route asked for from an overlay opens in the tab in front', async () => {
  await start({ showMembersTab: true });
  await perform(() => fireEvent.click(tab('Groups')));
  await perform(() => fireEvent.click(tab('Your units')));
  await perform(() => fireEvent.click(tab('Groups')));
  await perform(() => Navigate.immediate('Popup'));
  await perform(() => Navigate.immediate('Group', { _id: 'G' }));
  expect(tab('Groups').getAttribute('aria-selected')).toBe('true');

  await perform(() => Navigate.immediate('Archive'));
  expect([front(), tab('Messages').getAttribute('aria-selected')]).toEqual(['Archive', 'true']);
  await perform(() => fireEvent.click(tab('Groups')));
  expect(front()).toBe('Group');
  await perform(() => fireEvent.click(tab('Groups')));
  expect(front()).toBe('GroupsRoot');
});

test('the store learns what kind of screen is in front, and an overlay leaves that alone', async () => {
  await start();
  expect(appStore.getState().lastVisit).toHaveProperty('HomeRoot');
  await perform(() => Navigate.immediate('MagicSearch'));
  expect(status()).toEqual({ isModal: false, tabVisibility: false });
  expect(screen.queryByRole('tablist')).toBeNull();

  // The popup lies over the flow, yet the status still describes the flow.
  await perform(() => Navigate.immediate('EventCreate'));
  await perform(() => Navigate.immediate('Popup'));
  expect(status()).toEqual({ isModal: true, tabVisibility: true });
});

// The popup is opened over the flow before the flow is closed, so removing whatever is on top
// would fail here. Popping the popup then uncovers Notices, which shows that the flow beneath it
// has gone.
test('closeModal leaves a flow from any step, and never touches what lies around it', async () => {
  await start();
  await perform(() => Navigate.immediate('Notices'));
  for (const step of ['First', 'Second']) {
    await perform(() => Navigate.immediate('EventCreate'));
    await perform(() => navigationRef.navigate(step));
    await perform(() => Navigate.immediate('Popup'));
    await perform(() => Navigate.closeModal(lastStep));
    expect(front()).toBe('Popup');
    await perform(() => Navigate.pop());
    expect(front()).toBe('Notices');
  }

  // An outdated handle and no handle at all must both leave Notices open when there is no flow.
  await perform(() => [Navigate.closeModal(lastStep), Navigate.closeModal()]);
  expect(front()).toBe('Notices');
});

// Each case tries Cancel and then Back. Unchanged, only one of them calls `onCancel` and the form
// is left; changed, both do, and the form stays because the mock closes nothing; while sending,
// neither has an effect.
test.each([
  ['unchanged', { hasChanges: false, isSending: false }, 1, 'HomeRoot'],
  ['changed', { hasChanges: true, isSending: false }, 2, 'NoticeEdit'],
  ['being sent', { hasChanges: true, isSending: true }, 0, 'NoticeEdit'],
])('Cancel and Back in a form that is %s', async (_, state, asked, then) => {
  form = state;
  // The mock is shared by the cases, so its count has to start from zero.
  onCancel.mockClear();
  await start();
  await perform(() => Navigate.immediate('NoticeEdit', { _id: 'N' }));
  await perform(() => fireEvent.click(screen.getByText('Cancel')));
  await perform(() => Navigate.back());
  expect([onCancel.mock.calls.length, front()]).toEqual([asked, then]);
});

// Groups still has a page to go back from, but Back pressed in Home must neither close that page
// nor switch tabs.
test('back does nothing where no way leads back', async () => {
  await start();
  await perform(() => fireEvent.click(tab('Groups')));
  await perform(() => Navigate.immediate('Group', { _id: 'G' }));
  await perform(() => fireEvent.click(tab('Home')));
  await perform(() => Navigate.back());
  expect(front()).toBe('HomeRoot');
  await perform(() => fireEvent.click(tab('Groups')));
  expect(front()).toBe('Group');
});

test('another language redraws screen, title, headers and tabs where they stand', async () => {
  await start();
  await perform(() => fireEvent.click(tab('Groups')));
  expect(screen.getByText('Your groups')).toBeTruthy();
  await perform(() => Navigate.immediate('Group', { _id: 'G' }));
  await perform(() => Localization.setLocale('nb'));
  expect(screen.getByText('Group G in nb')).toBeTruthy();
  expect(document.title).toBe('Group in nb · Tuvo');
  expect(tab(__('nav.groups'))).toBeTruthy();
  expect(screen.getByText(__('groups.general.your_groups'))).toBeTruthy();
  // The language outlives the test, and later ones expect English.
  await perform(() => Localization.setLocale('en'));
});

// `navigateToUrl` opens Group in the tab in front, Home, whereas `openUrl` moves to the Groups tab
// and puts its screens in place of the old ones. Afterwards the cover is off and transitions are
// on again.
test('addresses replace the screens, open over them, or go to the browser', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await start();
  await perform(() => Navigate.navigateToUrl('http://localhost:8081/groups/A'));
  expect([front(), tab('Home').getAttribute('aria-selected')]).toEqual(['Group', 'true']);

  await perform(() => Navigate.openUrl('/groups/B'));
  expect(screen.getByText('Group B in en')).toBeTruthy();
  expect(tab('Groups').getAttribute('aria-selected')).toBe('true');
  expect(DataFetch.forceRetryFailedHandlers).toHaveBeenCalled();
  expect([appStore.getState().screenCover, getTransitionsEnabled()]).toEqual([false, true]);

  await perform(() => Navigate.navigateToUrl('/groups/B/about'));
  expect(front()).toBe('GroupAbout');

  // Of these two only the https address is handed to `Linking`, and neither moves the app.
  await perform(() => Navigate.openUrl('javascript:alert(1)'));
  await perform(() => Navigate.openUrl('https://myapp.example/home'));
  expect(openURL.mock.calls).toEqual([['https://myapp.example/home']]);
  expect(front()).toBe('GroupAbout');
});

test('a link without a connection covers the screen, then says so and changes nothing', async () => {
  const alert = jest.spyOn(NativeAlert, 'alert').mockImplementation();
  // Takes the place of the quick yes from `beforeEach`: the answer is false, and comes after ten
  // seconds. The cover is checked after one second, the alert after eleven.
  jest
    .mocked(WaitForConnection)
    .mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 10_000, false)));
  await start();
  await perform(() => Navigate.openUrl('/events'));
  expect(appStore.getState().screenCover).toBe(true);
  await wait(10_000);
  expect(alert.mock.calls[0]?.[0]).toBe('Unable to load');
  expect([appStore.getState().screenCover, front()]).toEqual([false, 'HomeRoot']);
});
