/*
 * Runs the hook inside the store and a hand-made route, against a fake server and fake timers,
 * while the connection is lost and comes back. Offline it must settle on an empty list that isn't
 * loading. Once the line is back it must ask again by itself, without a call to reload, and hold
 * the day the server gives.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { fakeServer, pass, setOnline } from '@test/fakeServer';
import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';

import { serverClient } from '@/api';
import { StoreProvider } from '@/core/store';

import { useDayStatuses } from './useDayStatuses';

const inAgenda = ({ children }: { children: ReactNode }) => (
  <StoreProvider>
    <NavigationRouteContext value={{ key: 'agenda', name: 'RequestsAgenda' }}>
      {children}
    </NavigationRouteContext>
  </StoreProvider>
);

test('days asked for without a line get their colours once it is back', async () => {
  jest.useFakeTimers();
  const day = { _id: '2027-03-01', open: 1, userAgreements: 0, status: -1 };
  fakeServer({ 'v2:requests.listStatusByDate': () => [day] });
  setOnline(false);
  const span = { firstDay: '2027-03-01', lastDay: '2027-03-07' };
  const { result } = renderHook(() => useDayStatuses('scheduledRequests', span), {
    wrapper: inAgenda,
  });
  await pass(10_000);
  expect(result.current).toMatchObject({ statuses: [], isLoading: false });

  jest.spyOn(serverClient, 'isConnected').mockReturnValue(true);
  setOnline(true);
  await pass(1000);
  expect(result.current.statuses).toEqual([day]);
});
