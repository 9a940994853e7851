/*
 * Checks when the connection banner speaks, which buttons and titles a stack header shows, and
 * when an action takes presses. The banner tests dispatch to the store and move a fake clock,
 * while the header tests open a navigator with ready-made routes, so that options travel through
 * navigation. Results are read mostly by role and label, as assistive technology would find them.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@test/render';
import { resetStore } from '@test/store';

import { appStore, coreStateActions } from '@/core/store';

import {
  ConnectionBar,
  createHeaderStackNavigator,
  type HeaderOptions,
  StackHeaderAction,
} from '.';

// Each test starts connected and in the foreground, with the fake clock in place before a
// component can set a timer.
beforeEach(() => {
  jest.useFakeTimers();
  resetStore({ foreground: true, connection: [{ state: true, timestamp: 0 }] });
});

describe('the connection banner', () => {
  const changes = {
    lost: coreStateActions.setDisconnected,
    trying: coreStateActions.setConnecting,
    back: coreStateActions.setConnected,
  };
  // A word dispatches a change of the connection; a number lets that many milliseconds pass.
  type Step = keyof typeof changes | number;

  // Time moves in whole steps of 100 ms, so a wait of 250 would last 300.
  function play(steps: Step[]) {
    for (const step of steps) {
      if (typeof step === 'string') act(() => void appStore.dispatch(changes[step]()));
      // One phase starts the timer of the next only once it is drawn.
      else for (let ms = 0; ms < step; ms += 100) act(() => jest.advanceTimersByTime(100));
    }
  }
  const banner = () => screen.queryByRole('status')?.textContent ?? 'nothing';

  // The waits sit close to the limits: 1000 + 1900 = 2900 ms stays under the 3000 of a loss worth
  // telling, and 2000 + 1000 just reaches it. After a return the phases take 400 + 1700 + 400 =
  // 2500 ms, so the banner is gone by 2600.
  it.each<[string, Step[], RegExp]>([
    ['keeps quiet about a short loss', ['lost', 1000, 'trying', 1900, 'back', 1000], /nothing/],
    ['counts tries as part of the loss', ['lost', 2000, 'trying', 1000], /No internet/],
    ['stays while the tries fail', ['lost', 3000, 'trying', 5000, 'lost', 9000], /No internet/],
    ['tells of the return', ['lost', 3000, 'back', 600], /You are connected/],
    ['goes by itself', ['lost', 3000, 'back', 2600], /nothing/],
    [
      'believes no return that does not last',
      ['lost', 3000, 'back', 200, 'lost', 600],
      /No internet/,
    ],
  ])('%s', (_, steps, expected) => {
    render(<ConnectionBar />);
    play(steps);
    expect(banner()).toMatch(expected);
  });

  it('shows at once on a screen opened during a loss, and can be closed after it', () => {
    // Dispatched before the render, so that the banner's first phase is already "lost" and no wait
    // is needed.
    play(['lost']);
    render(<ConnectionBar />);
    expect(banner()).toMatch(/No internet/);
    expect(screen.queryByRole('button')).toBeNull();

    // 400 ms is just the length of "swapping", after which the close button exists. The 400 ms
    // after the click are those of "leaving".
    play(['back', 400]);
    fireEvent.click(screen.getByRole('button', { name: 'Close' }));
    play([400]);
    expect(banner()).toBe('nothing');
  });

  it('ignores a loss in the background', () => {
    // 5000 ms would be more than enough for a loss in the foreground. The return stays silent too,
    // because "lost" was never entered.
    resetStore({ foreground: false, connection: [] });
    render(<ConnectionBar />);
    play([5000, 'back', 600]);
    expect(banner()).toBe('nothing');
  });
});

describe('the header of a stack', () => {
  const Stack = createHeaderStackNavigator();
  const Blank = () => null;

  function openStack(depth: number, options: HeaderOptions) {
    const ref = createNavigationContainerRef();
    const routes = Array.from({ length: depth }, () => ({ name: 'Page' }));
    render(
      <NavigationContainer ref={ref} initialState={{ routes }}>
        <Stack.Navigator>
          <Stack.Screen name="Page" component={Blank} options={options as object} />
        </Stack.Navigator>
      </NavigationContainer>,
    );
    return ref;
  }

  // An absent left component gives "Back" from the second screen on, whereas null asks for no
  // button at any depth.
  it.each<[number, HeaderOptions, string[]]>([
    [1, {}, []],
    [1, { leftComponent: 'Close' }, ['Close']],
    [2, {}, ['Back']],
    [2, { leftComponent: null }, []],
  ])('at depth %i with %j has the buttons %j', (depth, options, labels) => {
    openStack(depth, options);
    const buttons = screen.queryAllByRole('button');
    expect(buttons.map((button) => button.getAttribute('aria-label'))).toEqual(labels);
  });

  // With neither `alwaysShowTitle` nor a scroll value no title is drawn. The other rows show that
  // `title` wins over `headerTitle`, and showing over hiding.
  it.each<[HeaderOptions, string | undefined]>([
    [{ title: 'Posts' }, undefined],
    [{ title: 'Posts', headerTitle: 'Other', alwaysShowTitle: true }, 'Posts'],
    [{ headerTitle: () => 'Asked', alwaysShowTitle: true, alwaysHideTitle: true }, 'Asked'],
  ])('with %j is headed %s', (options, heading) => {
    openStack(1, options);
    expect(screen.queryByRole('heading')?.textContent).toBe(heading);
  });

  it('leaves one screen for a double tap', () => {
    const navigation = openStack(3, {});
    const back = screen.getByRole('button', { name: 'Back' });
    // Both clicks share one act, so the second comes before the header is drawn anew. Only the
    // focus check in the back action can stop it from popping a second screen.
    act(() => {
      back.click();
      back.click();
    });
    expect(navigation.getRootState()?.routes).toHaveLength(2);
  });
});

it.each([
  [{}, 1],
  [{ disabled: true }, 0],
  [{ processing: true }, 0],
])('an action with %j takes %i presses', (state, presses) => {
  const onPress = jest.fn();
  render(
    <StackHeaderAction {...state} onPress={onPress}>
      Save
    </StackHeaderAction>,
  );
  // A processing action draws a spinner in place of its label, so the click goes to the spinner
  // then.
  fireEvent.click(screen.queryByText('Save') ?? screen.getByRole('progressbar'));
  expect(onPress).toHaveBeenCalledTimes(presses);
});
