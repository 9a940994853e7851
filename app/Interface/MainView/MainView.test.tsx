/*
 * Tests lists and screens by the text they leave in the document and by the calls they make.
 * `fruits` draws a list whose rows are names and whose placeholders are single dots, so a short
 * string tells which state shows. Time is faked and moved on by `pass`, and `scrollTo` supplies
 * the sizes that the test document lacks. The screen tests run in a real navigator, set up by
 * `open`.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@test/render';
import { resetStore } from '@test/store';
import { type ReactElement, useState } from 'react';
import { Text } from 'react-native';

import { CallError, type ListState } from '@/api';

import {
  MainView,
  MainViewList,
  MainViewListSearch,
  MainViewStaticDataList,
  type MainViewStaticDataListProps,
  type RowProps,
  useScrolledToEnd,
} from '.';

interface Fruit {
  _id: string;
  name: string;
}
type Props = Partial<MainViewStaticDataListProps<Fruit>>;

const fruit = (name: string) => ({ _id: name, name });
const [apple, pear, tip] = [fruit('apple'), fruit('pear'), fruit('tip')];
const offline = new CallError({ error: 'connection', reason: 'No connection' });

const drawn = jest.fn();
/**
 * React Compiler is told to skip this component, so `drawn` counts each of its draws.
 */
function FruitRow({ name, onPress }: RowProps<Fruit>) {
  'use no memo';
  drawn(name);
  return <Text onPress={onPress}>{`${name} `}</Text>;
}
const Dot = () => <Text>.</Text>;

const fruits = (props: Props) => (
  <MainViewStaticDataList
    ItemComponent={FruitRow}
    ItemPlaceholderComponent={Dot}
    pageSize={3}
    emptyState={{ title: 'None' }}
    {...props}
  />
);

/**
 * A list at rest whose records are not yet counted, as `total` is -1. Its mocks are new in each
 * call, so a test has to keep the object whose calls it checks.
 */
const serverList = (state: Partial<ListState>): ListState => ({
  ...{ isLoading: false, isRefreshing: false, isReconnecting: false, error: undefined },
  ...{ total: -1, hasNextPage: false },
  ...{ fetch: jest.fn(), lockAutoRefresh: jest.fn(), unlockAutoRefresh: jest.fn() },
  ...state,
});

const shown = () => document.body.textContent?.trim();
/**
 * `act` has the redraws that timers cause finished before the next expectation.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

function scrollTo(top: number, { viewport = 600, content = 1000 } = {}) {
  const scroller = screen.getByTestId('scroller');
  // Nothing is laid out in the test document, so the sizes are set by hand. `configurable` lets a
  // second scroll define them again.
  Object.defineProperties(scroller, {
    offsetHeight: { value: viewport, configurable: true },
    scrollHeight: { value: content, configurable: true },
  });
  fireEvent.scroll(scroller, { target: { scrollTop: top } });
  pass(200);
}

beforeEach(() => {
  jest.useFakeTimers();
  resetStore();
});

describe('a paged list', () => {
  const FAILED = 'ErrorSome errors occurred.';
  const sections = [{ title: 'Ripe', count: 1, data: [apple] }];

  // Three dots are one `pageSize` of placeholders: a total of 2 without rows still gives three. A
  // lost connection keeps the rows, while a plain error clears rows and header alike.
  it.each<[string, Props, string]>([
    ['no count yet', { headerData: [tip] }, 'tip ...'],
    ['a count but no rows yet', { total: 2 }, '...'],
    ['the next page on its way', { data: [apple], total: 2, loading: true }, 'apple ...'],
    ['a refresh', { data: [apple], total: 1, refreshing: true }, 'apple'],
    ['no rows', { headerData: [tip], total: 0 }, 'tip None'],
    ['rows that the server did not count', { data: [apple], total: 0, dataTotal: 1 }, 'apple'],
    ['an error', { headerData: [tip], data: [apple], total: 1, error: new Error() }, FAILED],
    ['an error before the first count', { error: new Error() }, FAILED],
    ['no connection', { data: [apple], total: 1, error: offline }, 'apple'],
    ['sections', { headerData: [tip], sections }, 'tip Ripe (1)apple'],
    ['sections to come', { sections: [], loadingData: [{ title: 'Soon', data: [] }] }, 'Soon...'],
    ['no sections', { headerData: [tip], sections: [], loading: false }, 'None'],
    [
      'no sections, by their count',
      { headerData: [tip], sections: [], total: 0, includeHeaderDataOnEmpty: true },
      'tip None',
    ],
  ])('with %s', (_, props, expected) => {
    render(fruits(props));
    expect(shown()).toBe(expected);
  });

  it('lets the loading state trail by 300 ms, so that a short load never shows', () => {
    const { rerender } = render(fruits({ total: 0, loading: false }));
    rerender(fruits({ total: 0, loading: true }));
    // 299 ms and then 1 more pin the limit to exactly 300.
    pass(299);
    expect(shown()).toBe('None');
    pass(1);
    expect(shown()).toBe('...');
  });

  it.each([
    [false, /connect your device/],
    [true, /longer than usual/],
  ])('says after 10 s why nothing came (connected: %s), and tries again', (state, reason) => {
    resetStore({ connection: [{ state, timestamp: 0 }] });
    const list = serverList({ isLoading: true });
    const { rerender } = render(fruits({ list }));
    pass(9999);
    expect(shown()).toBe('...');
    pass(1);
    expect(shown()).toMatch(reason);

    fireEvent.click(screen.getByRole('button', { name: 'Try again' }));
    expect(list.fetch).toHaveBeenCalledWith({ reload: true });
    expect(shown()).toBe('...');

    // A second full wait goes by before the rows come, so they arrive late once more. The 300 ms
    // are those by which the loading state trails.
    pass(10_000);
    rerender(fruits({ list: serverList({ total: 1 }), data: [apple] }));
    pass(300);
    expect(shown()).toBe('apple');
  });

  it('redraws only the row that changed, and presses with the latest handler', () => {
    const { rerender } = render(fruits({ data: [apple, pear], total: 2, onPress: jest.fn() }));
    drawn.mockClear();
    const onPress = jest.fn();
    // `apple` stays the same object, while the pear is a new one under the same id. The handler
    // changes too, yet must not cause the apple to be drawn again.
    rerender(fruits({ data: [apple, { ...pear, name: 'perry' }], total: 2, onPress }));
    expect(drawn.mock.calls).toEqual([['perry']]);

    // This row was last drawn with the old handler and still has to reach the new one, with its
    // record and not the press event.
    fireEvent.click(screen.getByText('apple'));
    expect(onPress).toHaveBeenCalledWith(apple);
  });

  it('holds timed reloads back while it is scrolled down', () => {
    const list = serverList({ total: 1 });
    render(fruits({ list, data: [apple], testID: 'scroller' }));
    scrollTo(400);
    expect(list.lockAutoRefresh).toHaveBeenCalled();
    // Checked before going back, so that the release is known to come from the return to the top.
    expect(list.unlockAutoRefresh).not.toHaveBeenCalled();
    scrollTo(0);
    expect(list.unlockAutoRefresh).toHaveBeenCalled();
  });
});

describe('a screen', () => {
  const Stack = createNativeStackNavigator();

  // The navigator's header is off, so its text stays out of the page; the returned ref gives
  // access to the options of the current screen.
  function open(content: ReactElement) {
    const ref = createNavigationContainerRef();
    render(
      <NavigationContainer ref={ref}>
        <Stack.Navigator screenOptions={{ headerShown: false, title: 'Earlier' }}>
          <Stack.Screen name="Page">{() => content}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>,
    );
    return ref;
  }

  it('hands the header the scroll value of its own list, whatever is around or beside it', () => {
    // The second list skips the header, so it must not replace the value of the first, which is
    // the one that scrolls.
    const navigation = open(
      <MainView title="" subtitle="Outer">
        <MainViewList testID="scroller" />
        <MainViewList skipHeader title="Aside" />
      </MainView>,
    );
    scrollTo(120);
    const options: { animatedValue?: { get(): number } } = navigation.getCurrentOptions() ?? {};
    expect(options).toMatchObject({ title: 'Earlier', subtitle: 'Outer' });
    expect(options.animatedValue?.get()).toBe(120);
  });

  const EndSign = () => useScrolledToEnd() && <Text>At the end</Text>;
  const isAtEnd = () => !!screen.queryByText('At the end');

  it('reports the last 32 points as the end, once for each change', () => {
    const onScrollToEnd = jest.fn();
    open(
      <MainViewList testID="scroller" onScrollToEnd={onScrollToEnd}>
        <EndSign />
      </MainViewList>,
    );
    // 1000 of content less 600 of viewport puts the end at 400, and 32 before that is 368, so 367
    // falls just short.
    scrollTo(367);
    expect(isAtEnd()).toBe(false);
    scrollTo(368);
    scrollTo(400);
    expect(isAtEnd()).toBe(true);
    scrollTo(0);
    // 368 and 400 both lie in the end zone and make one call; neither the first draw nor 367 made
    // any.
    expect(onScrollToEnd.mock.calls).toEqual([[true], [false]]);
  });

  it('takes the end back when a longer page replaces one that was scrolled to its end', () => {
    // The changed `key` mounts a new list, so the end reached in the old one must not carry over.
    function Steps() {
      const [step, setStep] = useState(1);
      return (
        <MainViewList key={step} testID="scroller">
          <Text onPress={() => setStep(2)}>Next</Text>
          <EndSign />
        </MainViewList>
      );
    }
    open(<Steps />);
    scrollTo(400);
    fireEvent.click(screen.getByText('Next'));
    scrollTo(0);
    expect(isAtEnd()).toBe(false);
  });
});

it('the search bar spins only for a longer load, and its clear button empties it', () => {
  const onChange = jest.fn();
  const search = (isLoading: boolean) => (
    <MainViewListSearch value="an" {...{ onChange, isLoading }} />
  );
  const { rerender } = render(search(false));
  pass(1000);

  rerender(search(true));
  // The spinner has to be still away after 200 ms and there by 300.
  pass(200);
  expect(screen.queryByRole('progressbar')).toBeNull();
  pass(100);
  expect(screen.queryByRole('progressbar')).not.toBeNull();

  fireEvent.click(screen.getByRole('button', { name: 'Clear' }));
  expect(onChange).toHaveBeenCalledWith('');
  // The `value` property is still "an" here, so the field has to empty itself without waiting for
  // a new one.
  expect(screen.getByRole<HTMLInputElement>('searchbox').value).toBe('');
});
