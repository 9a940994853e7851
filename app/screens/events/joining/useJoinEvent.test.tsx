/*
 * Runs the event page's two hooks together against a fake server, to see how a join and a deleted
 * event show up in what the page holds. Each test lets the event load first, then changes the
 * server's answers and presses the button or makes another call. The real app store is used, so
 * messages can be read from it.
 */
import { NavigationContext } from '@react-navigation/native';
import { fakeServer, pass } from '@test/fakeServer';
import { sampleEvent } from '@test/feedSamples';
import { act, renderHook } from '@testing-library/react';
import type { ContextType, ReactNode } from 'react';
import { Provider } from 'react-redux';

import { alreadyTold, CallError, runAction } from '@/api';
import { appStore, NativeAlert } from '@/core/store';

import { useEvent } from '../event/useEvent';
import { useJoinEvent } from './useJoinEvent';

/**
 * The least the hooks need of a navigation: a screen in focus, and a listener whose unsubscribe
 * function does nothing.
 */
const navigation = { isFocused: () => true, addListener: () => () => {} };
const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={appStore}>
    <NavigationContext value={navigation as unknown as ContextType<typeof NavigationContext>}>
      {children}
    </NavigationContext>
  </Provider>
);

/** The page of an event with its button. */
function usePage() {
  const { event, error, update } = useEvent('e');
  // Hooks cannot be called conditionally, so the sample fills in until the event has loaded, and
  // again when it is gone.
  return { event, error, ...useJoinEvent(event ?? sampleEvent, update) };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const stored = { ...sampleEvent, _id: 'e', seenByUser: true, isParticipant: false, tickets: [] };
/**
 * Returns a function, so the rejected promise arises only when the call is made.
 */
const refuse = (error: number | string) => () =>
  Promise.reject(new CallError({ error, reason: '' }));

test('somebody who has joined is told so, though the line breaks right after', async () => {
  const server = {
    'v2:events.single': (): unknown => stored,
    'v2:events.join': () => {
      // From here a reload of the event fails, so the new count must come from the join itself and
      // not from the server.
      server['v2:events.single'] = refuse('connection');
      return true;
    },
  };
  fakeServer(server);
  const { result } = renderHook(usePage, { wrapper });
  await pass(100);
  act(result.current.press);
  await pass(1000);
  expect(result.current.event).toMatchObject({
    isParticipant: true,
    participantCount: stored.participantCount + 1,
  });
  // The failed reload must not leave a message that makes the join look failed.
  expect(appStore.getState().snackbar).toEqual([]);
});

test.each([
  ['somebody wants to join', true, ['This event is not available']],
  ['anything else is refused there', false, []],
])('an event that was deleted leaves its page when %s', async (_, joins, alerts) => {
  const server = { 'v2:events.single': (): unknown => stored };
  fakeServer(server);
  const alert = jest.spyOn(NativeAlert, 'alert').mockImplementation(() => {});
  const { result } = renderHook(usePage, { wrapper });
  await pass(100);
  // The event loads first and is refused only now, as if deleted while its page was open.
  server['v2:events.single'] = refuse(404);
  act(() => {
    if (joins) result.current.press();
    else void runAction({ call: refuse(404) }).catch(alreadyTold);
  });
  await pass(1000);
  // Only the title of each alert is compared. A join brings one alert, the other call none, yet
  // both must empty the page and leave the 404.
  expect(alert.mock.calls.map(([title]) => title)).toEqual(alerts);
  expect(result.current).toMatchObject({ event: undefined, error: { error: 404 } });
});
