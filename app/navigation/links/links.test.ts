import { addresses } from '@test/addresses';
import { resetStore } from '@test/store';

import type { RouteRecord, StateRecord } from '../state';
import { addressTrail } from './addressTrail';
import { isSupportedHost } from './hosts';
import { RecentUrlTracker } from './RecentUrlTracker';
import { dispatchRoute, findPushRoute, stateForAddress } from './RouteDispatcher';
import { getFullPath } from './shortLinks';

const WEB_APP = 'http://localhost:8081';
const SHORT = 'http://localhost:3000';

function describeRoute({ name, params = {}, state }: RouteRecord): string[] {
  const values = Object.entries(params)
    .filter(([key, value]) => value && key !== 'isModal')
    .map(([key, value]) => `${key}=${value}`);
  const own = name.endsWith('Root') ? [] : [values.length ? `${name}(${values})` : name];
  return [...own, ...(state?.routes.flatMap(describeRoute) ?? [])];
}

const describeState = (state?: StateRecord) =>
  state?.routes.map((route) => describeRoute(route).join(' ')).join(' + ');

beforeEach(() => resetStore({ user: { _id: 'me' } }));
afterEach(() => jest.useRealTimers());

test.each(addresses.map(([address, screens, shownAs = address]) => [address, screens, shownAs]))(
  '%s opens its screens, which give the address back',
  (address, screens, shownAs) => {
    const state = dispatchRoute(address);
    expect(describeState(state)).toBe(screens);
    expect(addressTrail(state).at(-1)).toBe(shownAs);
  },
);

test.each([
  ['tuvo://groups/G', 'Groups Group(_id=G)'],
  [`${WEB_APP}/groups/G/#top`, 'Groups Group(_id=G)'],
  [`${SHORT}/r/invites/I`, 'Home + GroupInvite(_id=I)'],
  ['/groups/a%20b', 'Groups Group(_id=a b)'],
  ['/groups/100%', 'Groups Group(_id=100%)'],
  [
    '/groups/G/members?from=mail&filter=ADMIN',
    'Groups Group(_id=G) GroupMembers(_id=G,filter=ADMIN)',
  ],
  ['/groups/G?groupId=other', 'Groups Group(_id=G)'],
  ['/events/E?afterOnboarding=1', 'Home Events Event(_id=E)'],
  ['/groups/G/unknown', undefined],
  ['Home', undefined],
  ['', undefined],
])('reads the address "%s"', (address, screens) => {
  expect(describeState(dispatchRoute(address))).toBe(screens);
});

test.each([
  ['/groups/G', 'Group(_id=G)'],
  ['/groups/membershipRequests', 'GroupsMembershipRequests'],
  ['/groups/G/recruitment/U', 'GroupInviteMemberRecruitment(_id=G,unitId=U)'],
  ['/groups/G/about', undefined],
  ['/groups/new', undefined],
])('%s over the open screens is %s', (address, screen) => {
  const route = findPushRoute(address);
  expect(route && describeRoute(route).join()).toBe(screen);
});

test('a visitor sees events, is asked to log in for the rest, and nothing is pushed', () => {
  resetStore();
  expect(describeState(stateForAddress('/events/E/comments/C'))).toBe(
    'Welcome Event(_id=E,highlightComment=C)',
  );
  expect(describeState(stateForAddress('/groups/G'))).toBe(
    'Welcome NotOnboarded(address=/groups/G)',
  );
  expect(stateForAddress('/unknown')).toBeUndefined();
  expect(dispatchRoute('/groups/G')).toBeUndefined();
  expect(findPushRoute('/events/E')).toBeUndefined();
});

test.each([
  [`${WEB_APP}/groups`, true],
  ['https://staging.localhost:8081', true],
  [`${SHORT}/a/code`, true],
  ['tuvo://home', true],
  ['http://localhost:9999/groups', false],
  ['http://localhost:8081.evil.example/', false],
  ['http://localhost:8081@evil.example/', false],
  ['https://myapp.example/x', false],
  ['/groups', false],
])("%s is the app's own: %s", (address, expected) => {
  expect(isSupportedHost(address)).toBe(expected);
});

test('a short link is asked for once a day, a failure again at once, and a chain leads nowhere', async () => {
  jest.useFakeTimers();
  const answer = (url: string) => ({ ok: true, json: async () => ({ url }) });
  const fetch = jest.fn().mockRejectedValueOnce(new Error('offline'));
  fetch.mockResolvedValue(answer(`${WEB_APP}/invites/I`));
  globalThis.fetch = fetch;

  expect(await getFullPath(`${SHORT}/a/one`)).toBe(false);
  expect(await getFullPath(`${SHORT}/a/one`)).toBe('/invites/I');
  await getFullPath(`${SHORT}/a/one`);
  expect(fetch).toHaveBeenCalledTimes(2);
  jest.advanceTimersByTime(24 * 60 * 60 * 1000);
  await getFullPath(`${SHORT}/a/one`);
  expect(fetch).toHaveBeenCalledTimes(3);

  fetch.mockResolvedValue(answer(`${SHORT}/a/one`));
  expect(await getFullPath(`${SHORT}/a/two`)).toBe(false);
  fetch.mockResolvedValue({ status: 404 });
  expect(await getFullPath(`${SHORT}/a/unknown`)).toBe(false);
});

test('an address is ignored while it is handled and for two seconds, unless ten others came', () => {
  jest.useFakeTimers();
  const { startProcessing, finishProcessing } = RecentUrlTracker;
  expect(startProcessing('/a')).toBe(true);
  jest.advanceTimersByTime(5000);
  expect(startProcessing('/a')).toBe(false);
  finishProcessing('/a');
  jest.advanceTimersByTime(1999);
  expect(startProcessing('/a')).toBe(false);
  jest.advanceTimersByTime(1);
  expect(startProcessing('/a')).toBe(true);

  for (let other = 0; other < 10; other++) startProcessing(`/${other}`);
  expect(startProcessing('/a')).toBe(true);
});
