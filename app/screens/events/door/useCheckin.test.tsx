import { act, renderHook } from '@testing-library/react';

import { CallError } from '@/api';
import { appStore } from '@/core/store';

import { eventServerActions } from '../actions';
import { passAddress } from '../passes/passCode';
import { useCheckin } from './useCheckin';

const pass = { eventId: 'Here', ticketId: 'T', firstname: 'Omar', lastname: 'Ali' };
const failure = (error: number | string) => new CallError({ error, reason: '' });

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  ['a pass of this event', async () => pass, { ticket: pass, isRefused: false }, 0],
  ['a pass of another', async () => ({ ...pass, eventId: 'There' }), { isRefused: true }, 0],
  ['an unknown pass', () => Promise.reject(failure(404)), { isRefused: true }, 0],
  ['no line to ask', () => Promise.reject(failure('connection')), { isRefused: false }, 1],
])('%s', async (_, answer, shown, snackbars) => {
  jest.spyOn(eventServerActions, 'validateCheckIn').mockImplementation(answer);
  const { result } = renderHook(() => useCheckin('Here', () => {}));
  await act(() => result.current.read(passAddress('Here', 'T')));
  expect(result.current).toMatchObject(shown);
  expect(appStore.getState().snackbar).toHaveLength(snackbars);

  act(() => jest.advanceTimersByTime(800));
  expect(result.current).toMatchObject({ isRefused: false, isScanning: !('ticket' in shown) });
});
