/*
 * Runs `useEventsOnMap` against a fake server, within the store and a stub of the navigation
 * context that says the screen has focus. The server's handler reads `items` at each call, so the
 * test changes the next answer by assigning that variable before it reloads.
 */
import { NavigationContext } from '@react-navigation/native';
import { fakeServer, pass } from '@test/fakeServer';
import { sampleEvent } from '@test/feedSamples';
import { act, renderHook } from '@testing-library/react';
import type { ContextType, ReactNode } from 'react';
import { Provider } from 'react-redux';

import { appStore } from '@/core/store';

import { useEventsOnMap } from './useEventsOnMap';

/**
 * Longitude comes first, as in GeoJSON. Without coordinates the location has no point at all.
 */
const at = (_id: string, ...coordinates: [number, number] | []) => ({
  ...sampleEvent,
  _id,
  location: coordinates.length ? { point: { type: 'Point', coordinates } } : {},
});

const navigation = { isFocused: () => true, addListener: () => () => {} };
const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={appStore}>
    <NavigationContext value={navigation as unknown as ContextType<typeof NavigationContext>}>
      {children}
    </NavigationContext>
  </Provider>
);

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('only real places get a pin, and a refresh swaps the pins, twice in the same area too', async () => {
  let items = [at('oslo', 10.7, 59.9), at('nowhere'), at('unset', 0, 0)];
  const calls = fakeServer({ 'v2:events.listUpcoming': () => ({ items, total: items.length }) });
  const { result } = renderHook(() => useEventsOnMap(), { wrapper });
  const pins = () => result.current.events.map(({ _id }) => _id);
  await pass(1000);
  expect(pins()).toEqual(['oslo']);

  const area = { north: 61, south: 60, east: 6, west: 5 };
  // The first round sets a new area, which fetches by itself. The second gives an equal area as a
  // new object, so the hook must fetch explicitly. In both, the old pins stay until the answer is
  // there.
  for (const name of ['bergen', 'voss']) {
    items = [at(name, 5.3, 60.4)];
    act(() => result.current.reload({ ...area }));
    expect(pins()).not.toEqual([]);
    await pass(1000);
    expect(pins()).toEqual([name]);
  }
  expect(calls.at(-1)?.[1]).toMatchObject({ box: area, pageSize: 0 });
});
