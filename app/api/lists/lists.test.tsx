/*
 * Runs the list hook and the DataFetch functions against a fake server under fake timers, and
 * checks what a screen shows, how many requests were made and what stays in the store. The tests
 * steer the server through shared variables: `rows` is its content, `latency` its delay, `failure`
 * what it throws, and `calls` the requests it got. A test usually mounts a list with `show`,
 * changes one of these, lets time pass and compares the list with the server's rows. Loaders and
 * entries live outside React, so they must be reset after each test, or one test's lists would
 * reach the next.
 */
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { after, fakeServer, pass, setOnline } from '@test/fakeServer';
import { act, cleanup, render, renderHook } from '@testing-library/react';
import { type ComponentProps, memo, type PropsWithChildren } from 'react';

import { createEmitter } from '@/core/base/createEmitter';
import { appStore, dataActions, StoreProvider } from '@/core/store';

import { CallError, connectionError } from '../wire';
import { DataFetch, type DataFetchOptions, defineList, type ListRow, useDataFetch } from '.';

const METHOD = 'v2:users.listBlocked';
/**
 * `version` is not sent to the server and is no part of the cache name, so changing it redraws the
 * hook with the same list. A change of `keyword` switches to another list.
 */
type Props = { keyword?: string; version?: number };
type Page = { page: number; pageSize: number; keyword?: string };

const people = defineList({
  key: 'Blocked.Users',
  name: METHOD,
  // An undefined keyword is left out by `toListRequest`, so a list without a search has the bare
  // method as its cache name.
  params: ({ keyword }: Props) => ({ keyword }),
});

let rows: { _id: string; firstname: string }[];
let latency: number;
let failure: Error | undefined;
let calls: unknown[][];

/**
 * Tests leave a screen and come back to it by emitting on these, without a navigator.
 */
const focus = { focus: createEmitter(), blur: createEmitter() };
const navigation = {
  isFocused: () => true,
  addListener: (type: keyof typeof focus, listener: () => void) => focus[type].subscribe(listener),
} as unknown as ComponentProps<typeof NavigationContext>['value'];

function Screen({ children }: PropsWithChildren) {
  return (
    <StoreProvider>
      <NavigationContext value={navigation}>
        <NavigationRouteContext value={{ key: 'People-1', name: 'People' }}>
          {children}
        </NavigationRouteContext>
      </NavigationContext>
    </StoreProvider>
  );
}

/**
 * `more` overrides fields of the descriptor for one test. The options stay fixed for the life of
 * the hook, and `rerender` changes only the props.
 */
async function show(more: Partial<DataFetchOptions<typeof METHOD, Props>> = {}, props: Props = {}) {
  const options = { ...people, ...more };
  const hook = renderHook((given: Props) => useDataFetch(options, given), {
    wrapper: Screen,
    initialProps: props,
  });
  // With no latency the first page has arrived after this. A test that sets a latency first gets
  // the list back while its first request is still under way.
  await pass();
  return {
    ...hook,
    // Reads the hook's result at the time of the call, so it shows the rows after the latest draw.
    ids: () => hook.result.current.data.map(({ _id }) => _id),
    async nextPage() {
      act(() => void hook.result.current.fetch({ background: true }));
      await pass();
    },
  };
}

const someRows = (name: string, count: number) =>
  Array.from({ length: count }, (_, index) => ({
    _id: `${name}${index}`,
    firstname: `Name ${index}`,
  }));
const storedLists = () => Object.keys(appStore.getState().data);
/**
 * Computed from `rows` as they are now, so after a change it gives what the server would answer,
 * not what was loaded before.
 */
const firstIds = (count: number) => rows.slice(0, count).map(({ _id }) => _id);

beforeEach(() => {
  jest.useFakeTimers();
  rows = someRows('p', 45);
  latency = 0;
  failure = undefined;
  calls = fakeServer({
    // Pages count from 0: page 1 of 20 gives rows 20 to 39. The answer is put together when the
    // request comes in and only then delayed, so a slow answer carries the rows of the time of
    // asking.
    [METHOD]({ page, pageSize, keyword = '' }: Page) {
      if (failure) throw failure;
      const found = rows.filter(({ firstname }) => firstname.includes(keyword));
      const items = found.slice(page * pageSize, (page + 1) * pageSize);
      return after(latency, { items, total: found.length, page, pageSize });
    },
  });
});

// The lists are unmounted first, because a list that somebody shows is not dropped from the
// registry. Unmounting alone is not enough: a list lingers for 30 seconds of a clock that stops
// here.
afterEach(() => {
  cleanup();
  DataFetch.resetAll();
  jest.useRealTimers();
});

describe('paging', () => {
  // The last column is the number of requests for 45 rows: 20 a page takes three, 40 a page takes
  // two. Fixed arguments give a page size of 0, for which `hasNextPage` is false, so one request
  // is all.
  test.each([
    ['the default size', {}, 3],
    ['the size of the descriptor', { pageSize: 40 }, 2],
    ['a size among the parameters', { params: { pageSize: 40 } }, 2],
    ['fixed arguments', { forceParams: { page: 0, pageSize: 999 } }, 1],
  ])('goes to the end and no further with %s', async (_, options, requests) => {
    const list = await show(options);
    // Asks more often than there are pages, to show that a list at its end sends nothing.
    for (let tries = 0; tries < 4; tries++) await list.nextPage();

    expect(calls).toHaveLength(requests);
    expect(list.ids()).toEqual(firstIds(45));
    expect(list.result.current).toMatchObject({ total: 45, isLoading: false });
  });

  // In the last two cases the total stays 45, so a comparison of totals alone would not notice
  // that rows have moved.
  test.each<[string, () => unknown]>([
    ['one row has gone', () => rows.splice(3, 1)],
    ['more rows than a page holds have gone', () => rows.splice(0, 25)],
    ['nearly all rows have gone', () => rows.splice(0, 44)],
    ['a row has come', () => rows.unshift(...someRows('new', 1))],
    ['more rows than a page holds have come', () => rows.unshift(...someRows('new', 25))],
    ['one has gone and one has come after it', () => rows.push(...rows.splice(3, 1))],
    ['one has moved up from further down', () => rows.unshift(...rows.splice(44, 1))],
  ])('after %s, the next page leaves the list as it is on the server', async (_, change) => {
    const list = await show();
    await list.nextPage();
    change();
    await list.nextPage();
    // Three pages of 20 reach at most 60 rows. With 25 new rows the server has 70 and the list
    // shows 60; with 44 gone it shows the one that is left.
    expect(list.ids()).toEqual(firstIds(Math.min(rows.length, 60)));
  });

  test('however rows come and go between the pages, none is skipped or shown twice', async () => {
    let seed = 1;
    // A fixed seed makes each run the same, so a failing round can be repeated. The product stays
    // below 2^53 and is therefore exact. The first draw is 48271, and 48271 % 60 is 31, so round 0
    // starts with 76 rows.
    const random = (below: number) => (seed = (seed * 48271) % 2147483647) % below;
    for (let round = 0; round < 100; round++) {
      // Holds the row objects that have been on the server for the whole round. Only these must be
      // shown in the end.
      const stayed = new Set((rows = someRows('p', 45 + random(60))));
      const list = await show({}, { version: round });
      while (list.result.current.hasNextPage) {
        for (let changes = random(6); changes > 0; changes--) {
          // The seed in the name keeps the ids of one insertion apart from those of another.
          if (random(2)) rows.splice(random(rows.length), 0, ...someRows(`new${seed}-`, random(9)));
          for (const row of rows.splice(random(rows.length), random(9))) {
            stayed.delete(row);
            // Some of them are taken out on this device.
            if (random(2)) act(() => DataFetch.removeItem(people, row._id));
          }
        }
        await list.nextPage();
      }
      // Rows deleted after they were loaded may still be shown, so they are left out. A new row
      // may be missing if it came in above the part already loaded, so it is expected only if
      // shown. A row that stayed must be there, once and in the server's order.
      const shown = list.ids().filter((id) => rows.some(({ _id }) => _id === id));
      const expected = rows.filter((row) => stayed.has(row) || shown.includes(row._id));
      expect(shown).toEqual(expected.map(({ _id }) => _id));
      list.unmount();
      // Every round has the same cache name, since `version` is not part of it. Without the reset
      // the next round would start from the entry of this one.
      DataFetch.resetAll();
    }
  });

  test('a page that failed is asked for again, not skipped', async () => {
    const list = await show();
    failure = new CallError({ error: 500, reason: 'Oops' });
    await list.nextPage();
    expect(list.result.current).toMatchObject({ error: failure, isLoading: false });

    failure = undefined;
    await list.nextPage();
    // The second page follows the first: 40 rows in order, with no gap where the failed request
    // was.
    expect(list.ids()).toEqual(firstIds(40));
    expect(list.result.current.error).toBeUndefined();
  });

  test('a restart of the server costs somebody who has scrolled neither rows nor the next page', async () => {
    const list = await show();
    // The lock stands for somebody who has scrolled down. It makes the retry after the lost
    // connection bring back all pages instead of the first alone.
    list.result.current.lockAutoRefresh();
    await list.nextPage();
    failure = connectionError('Lost');
    await list.nextPage();
    expect(list.result.current).toMatchObject({ isReconnecting: true, error: undefined });

    failure = undefined;
    act(DataFetch.forceRetryAllPending);
    await pass();
    expect(list.ids()).toEqual(firstIds(45));

    // A pull to refresh starts again from the first page, even while the list is locked.
    act(() => void list.result.current.fetch({ reload: true }));
    expect(list.result.current.isRefreshing).toBe(true);
    await pass();
    expect(list.ids()).toEqual(firstIds(20));
  });
});

describe('loading', () => {
  test('offline a list shows what it had, and fills by itself later', async () => {
    const entry = {
      items: [{ _id: 'old' }],
      total: 1,
      page: 0,
      pageSize: 20,
      timestamp: Date.now(),
    };
    appStore.dispatch(dataActions.setData({ cacheName: METHOD, entry }));
    setOnline(false);
    const list = await show();
    await pass(10_000);
    expect(list.ids()).toEqual(['old']);
    expect(list.result.current.isReconnecting).toBe(true);

    setOnline(true);
    await pass(5010);
    expect(list.ids()).toEqual(firstIds(20));
    expect(list.result.current.isLoading).toBe(false);
  });

  // The first answer was made before the row went and still begins with `p0`. Only a second
  // request can bring `p1` to the top, and both reloads, by key and by descriptor, must share it.
  test('reloads that are asked for during a fetch become one more fetch after it', async () => {
    latency = 100;
    const list = await show();
    rows.shift();
    void DataFetch.reload('Blocked.Users');
    void DataFetch.reload(people);
    await pass(500);
    expect(calls).toHaveLength(2);
    expect(list.ids()[0]).toBe('p1');
  });

  test('an answer that was overtaken is dropped', async () => {
    latency = 1000;
    // The first request is on its way with the old rows. The retry below is answered at once, and
    // the slow answer comes in afterwards, within the 2000 ms.
    const list = await show();
    latency = 0;
    rows.shift();
    act(DataFetch.forceRetryAllPending);
    await pass(2000);
    expect(list.ids()[0]).toBe('p1');
  });

  test('each search has its own list, also when only special letters differ', async () => {
    rows = [
      { _id: 'a', firstname: 'Åse' },
      { _id: 'b', firstname: 'Øse' },
    ];
    latency = 1000;
    const list = await show({}, { keyword: 'Åse' });
    latency = 0;
    list.rerender({ keyword: 'Øse' });
    await pass(2000);
    expect(list.ids()).toEqual(['b']);
  });

  test('a list that keeps failing is retried three times', async () => {
    failure = new CallError({ error: 403, reason: 'Not authorized' });
    await show();
    for (let tries = 0; tries < 6; tries++) {
      act(() => DataFetch.forceRetryFailedHandlers());
      await pass();
    }
    // The first load and three retries, although six were asked for.
    expect(calls).toHaveLength(4);
  });
});

describe('refreshing', () => {
  test('by the clock while in front and not locked, and on coming back', async () => {
    const list = await show({ refreshOnScreen: 'People', autoRefresh: 25_000 });
    // Each step acts, waits, and gives the number of requests since the start. The functions are
    // picked from the hook before the first step; they keep working because the hook makes them
    // once.
    const steps: [what: () => void, wait: number, total: number][] = [
      [focus.focus.emit, 1000, 1],
      [() => {}, 25_000, 2],
      [list.result.current.lockAutoRefresh, 25_000, 2],
      [list.result.current.unlockAutoRefresh, 25_000, 3],
      [focus.blur.emit, 60_000, 3],
      [focus.focus.emit, 410, 4],
      [list.unmount, 60_000, 4],
    ];
    const totals = [];
    for (const [what, wait] of steps) {
      what();
      await pass(wait);
      totals.push(calls.length);
    }
    expect(totals).toEqual(steps.map(([, , total]) => total));
  });

  test('a change of properties too soon after a fetch reloads when the second is over', async () => {
    const list = await show({ shouldReloadOnUpdate: ({ props }) => props.version === 1 });
    list.rerender({ version: 1 });
    await pass(900);
    expect(calls).toHaveLength(1);
    await pass(200);
    expect(calls).toHaveLength(2);

    list.rerender({ version: 2 });
    await pass(2000);
    expect(calls).toHaveLength(2);
  });
});

describe('ownership', () => {
  test('two screens share a list, and the last one out stops it', async () => {
    // Both hooks get the same cache name, and so one loader with two owners.
    const [first, second] = [await show(), await show()];
    first.unmount();
    // Longer than the 30 seconds that an abandoned list lingers, so a list stopped too early would
    // be gone by now.
    await pass(60_000);
    rows.shift();
    void DataFetch.reload('Blocked.Users');
    await pass();
    expect(second.ids()).toEqual(firstIds(20));

    second.unmount();
    // Emptied in place, since the fake server adds to this very array.
    calls.length = 0;
    DataFetch.forceRetryAllPending();
    await pass(30_000);
    expect({ calls, stored: storedLists() }).toEqual({ calls: [], stored: [] });
  });

  test('neither many searches nor many starts make the store grow', async () => {
    for (let day = 0; day < 365; day++) {
      // The extra millisecond puts day 7 just over the age limit of seven days; days 0 to 6 stay.
      const timestamp = Date.now() - day * 24 * 3_600_000 - 1;
      const entry = { items: [], total: 0, page: 0, pageSize: 20, timestamp };
      appStore.dispatch(dataActions.setData({ cacheName: `day ${day}`, entry }));
    }
    const list = await show();
    for (let search = 0; search < 30; search++) {
      list.rerender({ keyword: String(search) });
      await pass();
    }
    // Seven entries from earlier starts, the five searches left last, and the one that is shown.
    expect(storedLists()).toHaveLength(7 + 5 + 1);
  });
});

describe('items', () => {
  test('patches reach every list of a key, and totals follow what really changed', async () => {
    const [all, search] = [await show(), await show({}, { keyword: 'Name 1' })];
    act(() => {
      DataFetch.removeItem('Blocked.Users', 'p0');
      DataFetch.updateItem(people, 'p1', { firstname: 'Renamed' });
      DataFetch.addItem(search.result.current.cacheName, { _id: 'new' });
      DataFetch.addItem(search.result.current.cacheName, { _id: 'new', firstname: 'Twice' });
    });

    // The first list goes from 45 to 44. The search matches `Name 1` and `Name 10` to `Name 19`,
    // 11 rows without `p0`, so the removal leaves its total alone. The second `new` replaces the
    // first, which makes 12.
    expect([all, search].map(({ result }) => result.current.total)).toEqual([44, 12]);
    expect(all.result.current.data[0]?.firstname).toBe('Renamed');
    expect(search.result.current.data.slice(0, 2)).toMatchObject([
      { firstname: 'Twice', temp: true, cacheName: search.result.current.cacheName },
      { firstname: 'Renamed' },
    ]);
    expect(DataFetch.getItem(people, 'p2')?.firstname).toBe('Name 2');
  });

  test('rows and functions keep their identity from draw to draw', async () => {
    const list = await show();
    const { data, fetch } = list.result.current;
    list.rerender({ version: 1 });
    expect(list.result.current.data).toBe(data);
    expect(list.result.current.fetch).toBe(fetch);
  });

  test('among 80 lists a changed item redraws one row, and an idle reload nothing', async () => {
    // Each of the 80 searches finds 20 rows, exactly one page. The brackets keep a search for
    // `<7>` from finding `<17>`.
    rows = Array.from({ length: 1600 }, (_, index) => ({
      _id: `p${index}`,
      firstname: `<${index % 80}>`,
    }));
    const drawn = jest.fn();
    // With `memo` a row draws again only when its object is another one, so this also checks that
    // unchanged items keep their rows.
    const Row = memo(function Row({ row }: { row: ListRow<typeof METHOD> }) {
      drawn(row._id);
      return null;
    });
    function List({ keyword }: Props) {
      'use no memo';
      drawn(keyword);
      return useDataFetch(people, { keyword }).data.map((row) => <Row key={row._id} row={row} />);
    }
    render(
      rows.slice(0, 80).map(({ firstname }) => <List key={firstname} keyword={firstname} />),
      { wrapper: Screen },
    );
    await pass();

    async function drawnBy(change: () => void) {
      drawn.mockClear();
      act(() => void change());
      await pass();
      return drawn.mock.calls.flat();
    }
    const state = appStore.getState();
    expect(await drawnBy(() => DataFetch.reload(people))).toEqual([]);
    // An answer equal to what is stored is not dispatched at all, not even for a newer timestamp.
    expect(appStore.getState()).toBe(state);

    // 87 % 80 is 7, and the new name still contains `<7>`, so the row stays in the same list and
    // only that list and this row may draw.
    rows[87] = { _id: 'p87', firstname: '<7> changed' };
    expect(await drawnBy(() => DataFetch.reload(people))).toEqual(['<7>', 'p87']);
    expect(await drawnBy(() => DataFetch.updateItem(people, 'p3', { lastname: 'X' }))).toEqual([
      '<3>',
      'p3',
    ]);
  });
});
