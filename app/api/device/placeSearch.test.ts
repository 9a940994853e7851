/*
 * Tests the place search at two levels: how two answers are merged into one list, then the timing
 * rules of the hook on top. A replaced `fetch` leaves each request open in `requests` until a test
 * answers it, so the test chooses the order of the answers. The list keeps the order of sending,
 * and a fake clock drives the throttle.
 */
import { act, renderHook } from '@testing-library/react';

import { appStore, coreStateActions } from '@/core/store';
import { pass } from '@test/fakeServer';
import { resetStore } from '@test/store';

import { GooglePlaces } from './GooglePlaces';
import { usePlaceSearch } from './usePlaceSearch';

/** The requests so far, each waiting to be answered with place ids or a status. */
let requests: { query: URLSearchParams; answer: (found: string[] | string) => void }[];

beforeEach(() => {
  jest.useFakeTimers();
  resetStore();
  requests = [];
  globalThis.fetch = (address) =>
    new Promise((resolve) => {
      const answer = (found: string[] | string) => {
        const body = Array.isArray(found)
          ? { status: 'OK', predictions: found.map((place_id) => ({ place_id })) }
          : { status: found };
        resolve({ json: async () => body } as Response);
      };
      requests.push({ query: new URL(String(address)).searchParams, answer });
    });
});

const ids = (places: { place_id: string }[] | null) =>
  places && places.map((place) => place.place_id);

// In the first row whole words come first and the second 'ski' is dropped. ZERO_RESULTS counts as
// an empty list, but OVER_QUERY_LIMIT on one side makes the whole search null.
test.each([
  [
    ['ski', 'vei'],
    ['skien', 'ski'],
    ['ski', 'vei', 'skien'],
  ],
  ['ZERO_RESULTS', ['skien'], ['skien']],
  [['ski'], 'OVER_QUERY_LIMIT', null],
])('whole words %j and beginnings %j give %j', async (words, beginnings, expected) => {
  const search = GooglePlaces.autocomplete({ input: ' Ski' });
  expect(requests.map(({ query }) => query.get('input'))).toEqual(['Ski ', 'Ski']);
  requests[0]?.answer(words);
  requests[1]?.answer(beginnings);
  expect(ids(await search)).toEqual(expected);
});

test('the countries are the caller’s, else the chosen one, the phone’s, or Norway', () => {
  function asked(countries?: string[]) {
    void GooglePlaces.autocomplete({ input: 'a', countries });
    return requests.at(-1)?.query.get('components');
  }
  expect(asked()).toBe('country:no');
  resetStore({ user: { phone: { number: '+46701234567', verified: true } } });
  // 'restricted' is not taken as a country, so the search falls through to the phone number: +46
  // gives `se`.
  expect(asked(['restricted'])).toBe('country:se');
  appStore.dispatch(coreStateActions.setCountry('de'));
  expect(asked()).toBe('country:de');
  expect(asked(['dk', 'se'])).toBe('country:dk|country:se');
});

test('typing is throttled, and a late answer replaces neither a newer one nor a cleared field', async () => {
  const { result, rerender } = renderHook((text) => usePlaceSearch(text, {}), { initialProps: '' });
  const answer = (text: string) =>
    act(async () =>
      requests
        .filter(({ query }) => query.get('input')?.trim() === text)
        .forEach((request) => request.answer([text])),
    );

  // The first letter is asked at once and the last text when the interval ends; 'os' is skipped.
  // Each search sends two requests, hence four.
  ['o', 'os', 'osl'].forEach((text) => rerender(text));
  await pass(800);
  expect(requests.map(({ query }) => query.get('input'))).toEqual(['o ', 'o', 'osl ', 'osl']);
  await answer('osl');
  // The older search answers last, when its turn is no longer the latest.
  await answer('o');
  expect(ids(result.current.places)).toEqual(['osl']);

  rerender('oslx');
  await pass(800);
  expect(result.current.missed).toBeUndefined();
  await act(async () => requests.slice(-2).forEach((request) => request.answer([])));
  expect(result.current).toMatchObject({ places: [], missed: expect.stringContaining('oslx') });

  rerender('oslo');
  await pass(800);
  rerender('');
  expect(result.current.places).toEqual([]);
  // A new text after the clearing must not let the answer for 'oslo' in.
  rerender('b');
  await answer('oslo');
  expect(result.current.places).toEqual([]);
});
