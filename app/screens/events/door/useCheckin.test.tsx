/*
 * Runs the check-in hook without a camera, by handing it the text of a pass. The table covers what
 * one read can lead to, with the server action replaced. The last test goes through a fake server
 * instead, to follow one pass from a double read to a check-in that came too late.
 */
import { fakeServer, pass as wait } from '@test/fakeServer';
import { act, renderHook } from '@testing-library/react';

import { CallError } from '@/api';
import { appStore } from '@/core/store';

import { eventServerActions } from '../actions';
import { passAddress } from '../passes/passCode';
import { useCheckin } from './useCheckin';

const pass = { eventId: 'Here', ticketId: 'T', firstname: 'Omar', lastname: 'Ali' };
const failure = (error: number | string) => new CallError({ error, reason: '' });

// The refusal's delay can then be skipped instead of waited for.
beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  ['a pass of this event is shown', async () => pass, { ticket: pass, isRefused: false }, 0],
  [
    'a pass of another is refused',
    async () => ({ ...pass, eventId: 'There' }),
    { isRefused: true },
    0,
  ],
  ['an unknown pass is refused', () => Promise.reject(failure(404)), { isRefused: true }, 0],
  [
    'without a line the failure is told',
    () => Promise.reject(failure('connection')),
    { isRefused: false },
    1,
  ],
])('%s', async (_, answer, shown, snackbars) => {
  jest.spyOn(eventServerActions, 'validateCheckIn').mockImplementation(answer);
  const { result } = renderHook(() => useCheckin('Here', () => {}));
  await act(() => result.current.read(passAddress('Here', 'T')));
  expect(result.current).toMatchObject(shown);
  expect(appStore.getState().snackbar).toHaveLength(snackbars);

  // As long as a refusal lasts. Afterwards the scanner reads again, except in the row that has a
  // ticket in hand.
  act(() => jest.advanceTimersByTime(800));
  expect(result.current).toMatchObject({ isRefused: false, isScanning: !('ticket' in shown) });
});

test('a pass is asked for once, and said to be used if another organiser was faster', async () => {
  const used = { ...pass, checkinAt: '2026-05-04T18:00:00.000Z' };
  // The first answer is for the reading, the second for the question that follows the refused
  // check-in.
  const answers = [pass, used];
  const calls = fakeServer({
    'v2:events.validateCheckin': () => answers.shift(),
    'v2:events.checkin': () =>
      Promise.reject(new CallError({ error: 409, reason: 'checked-in-already' })),
  });
  const { result } = renderHook(() => useCheckin('Here', () => {}));
  const { read } = result.current;
  // Both calls come from the same render, so no state could tell the second about the first. Only
  // the hook's ref stops it.
  act(() => [1, 2].forEach(() => void read(passAddress('Here', 'T'))));
  await wait(100);
  expect(calls).toHaveLength(1);
  // Taken from the current result, because the function of the first render knows of no ticket.
  act(result.current.checkIn);
  await wait(100);
  expect(result.current.ticket).toEqual(used);
  expect(appStore.getState().snackbar.map(({ body }) => body)).toEqual([
    'This pass has been used already.',
  ]);
});
