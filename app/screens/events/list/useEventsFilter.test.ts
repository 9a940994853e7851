/*
 * Runs the hook against a fake server and socket to show that stored choices stay as they are
 * while the outcome depends on where the list is. One set of choices is read twice, first for the
 * person's own lists and then for a group.
 */
import { fakeServer, pass } from '@test/fakeServer';
import { FakeSocket } from '@test/fakeSocket';
import { act, renderHook } from '@testing-library/react';

import { serverClient } from '@/api';
import { StoreProvider } from '@/core/store';

import { eventsFilter } from '../slices';
import '../start';
import { useEventsFilter } from './useEventsFilter';

test('a list is narrowed only by what can be chosen for it', async () => {
  jest.useFakeTimers();
  fakeServer({}, { _id: 'anna', teams: [{ _id: 'own' }] });
  Object.assign(globalThis, { WebSocket: FakeSocket });
  serverClient.connect('ws://server');
  await pass();
  FakeSocket.latest.accept();

  const { result, rerender } = renderHook(
    (groupId?: string) => ({
      ...useEventsFilter(groupId),
      ...eventsFilter.useActions(),
    }),
    { wrapper: StoreProvider },
  );
  // 'of the group' isn't among anna's units, so it is stored but not handed out yet.
  const chosen = { groupIds: ['g2'], unitIds: ['own', 'of the group'] };
  act(() => void result.current.setChoices(chosen));
  expect(result.current).toMatchObject({ groupIds: ['g2'], unitIds: ['own'] });

  // The group's record arrives only after the hook has rendered with its id, so its units become
  // known with the message below.
  rerender('g1');
  const fields = { sharedWithGroups: [{ team: { _id: 'of the group' } }] };
  act(() =>
    FakeSocket.latest.say({ msg: 'added', collection: 'boardTemplates', id: 'g1', fields }),
  );
  // Nothing was chosen anew: the other unit now passes, and the groups are emptied.
  expect(result.current).toMatchObject({ groupIds: [], unitIds: ['of the group'] });
  serverClient.disconnect();
});
