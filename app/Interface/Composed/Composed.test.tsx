/*
 * Puts small trees of nodes through the real drawing, link and step code, with navigation mounted
 * and timers faked. `show` mounts a tree as the root screen, and presses then go through its
 * accessible buttons. The route `/test/:method` notes what it was sent in `ran` and leaves its
 * report function in `finish`, so a test decides through `settle` when and how a running action
 * ends. `pass` moves the clock beyond the double-tap window and beyond delayed follow-ups.
 */
import type { CompositionNode } from '@protocol';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@test/render';
import { resetStore } from '@test/store';
import { useLayoutEffect } from 'react';
import { Text } from 'react-native';
import { Button } from '@/Interface/Button';
import { FullscreenModal } from '@/Interface/Overlays';
import '@/Interface/Overlays/register';
import { Navigate, navigationRef } from '@/navigation';
import { findScreen } from '@/navigation/registry';
import { cancel, el } from '../../../server/lib/trees';
import {
  dispatchAction,
  elementsOf,
  extractSheet,
  renderServerComposition,
  useModalAction,
  useServerComposition,
  useStep,
  type ComposedProps,
} from '.';
import { ActionDispatcher, type FinishReport } from './ActionDispatcher';
import './register';

/**
 * Receives the values of each run of the test route; emptied before each test, so counts start at
 * zero.
 */
const ran = jest.fn();
let finish: FinishReport | undefined;
// `routeParams` and `screens` are taken out, so expected calls list just the method and the data:
// `/test/close` with `data.threadId` gives `{ method: 'close', threadId: 'T' }`.
ActionDispatcher.registerRoute(
  '/test/:method',
  ({ routeParams, screens, ...values }, start, report) => {
    ran(values);
    start();
    // Overwritten by each run, so `settle` ends the latest one.
    finish = report;
  },
);
// Throws after `start`, so the failure meets an action that already counts as running.
ActionDispatcher.registerRoute('/broken', async (_, start) => {
  start();
  throw new Error('No connection');
});

const pass = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
const button = (name: string) => screen.getByRole('button', { name });
const press = (name: string) => fireEvent.click(button(name));
/**
 * The first argument is the result, the second is `carriedOut`. Before any run there is no report
 * to call, and this does nothing.
 */
const settle = (...report: Parameters<FinishReport>) => act(() => finish?.(...report));
/**
 * Reads the root navigator alone: whichever step is showing, the name is `FullscreenModal`.
 */
const inFront = () => navigationRef.getRootState()?.routes.at(-1)?.name;

const Action = (props: ComposedProps) => (
  <Button onPress={useModalAction(props).action}>{props.children}</Button>
);
/**
 * A body that brings its own header content. A child's layout effects run before its parent's, so
 * the step sets its title and actions after this, and `headerChildren` has to survive that.
 */
function Select() {
  const { navigation } = useStep();
  useLayoutEffect(
    () => navigation.setOptions({ headerChildren: <Text>Search</Text> }),
    [navigation],
  );
  // Mixes both forms of a choice, a plain id and an object with `_id`; both have to arrive as ids.
  return (
    <Button onPress={() => navigation.setParams({ selected: ['a', { _id: 'b' }] })}>Choose</Button>
  );
}
const renderers = { action: Action };
const modalRenderers = { select: Select };
const Stack = createNativeStackNavigator();

/**
 * `Root` and the `nodes` array are made once per call, so rendering again keeps the component
 * mounted and the memoized tree valid. The screens come from the registry, so the `register`
 * imports above must have run.
 */
function show(...nodes: CompositionNode[]) {
  const Root = () => useServerComposition(nodes, renderers, modalRenderers);
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Root" component={Root} />
        <Stack.Screen name="ModalPrompt" component={findScreen('ModalPrompt')!} />
        <Stack.Screen name="FullscreenModal" component={findScreen('FullscreenModal')!} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

beforeEach(() => {
  jest.useFakeTimers();
  resetStore();
  ran.mockClear();
});
// Ends an action that a test left running and outlasts the 600 ms double-tap window, so that
// neither reaches into the next test.
afterEach(() => {
  settle(false);
  pass(1000);
  jest.restoreAllMocks();
});

describe('drawing', () => {
  test('shows the text of an unknown tag and skips an unknown kind of node', () => {
    const comment = { type: 'comment' } as unknown as CompositionNode;
    // `constructor` exists on every plain object, so this also proves that renderers are looked up
    // among a table's own keys. The text inside both unknown tags must remain.
    show(el('constructor', {}, comment, el('b', {}, 'Kari')));
    expect(document.body.textContent).toBe('Kari');
  });

  test('names a step once for a tree, without writing into it', () => {
    const nodes = [el('action', {}, 'Open', el('modal', { full: true }))];
    const sent = JSON.stringify(nodes);
    // Drawing needs no mounted component here, so the properties of the drawn element can be read
    // directly.
    const draw = () => elementsOf(renderServerComposition(nodes, renderers), 'action')[0]?.props;

    const { goToModal, screens = {}, children } = draw() ?? {};
    expect(children).toBe('Open');
    expect(Object.keys(screens)).toEqual([goToModal]);
    // The second draw has to find the prepared tree again; a new name wouldn't match a step that
    // was opened under the old one.
    expect(draw()?.goToModal).toBe(goToModal);
    expect(JSON.stringify(nodes)).toBe(sent);
  });

  test('reads the entries of the first menu only', () => {
    const entry = el('action', { href: '/leave', mode: 'negative' }, 'Leave');
    // The search goes depth first, so the sheet nested in the box comes before the later one at
    // the top. Reading that later one instead would give two entries.
    const root = el(
      'subject',
      {},
      'Hi',
      el('box', {}, el('sheet', {}, entry)),
      el('sheet', {}, entry, entry),
    );
    expect(extractSheet({ elements: [root] })).toEqual([
      { label: 'Leave', href: '/leave', mode: 'negative' },
    ]);
    expect(extractSheet(undefined)).toEqual([]);
  });
});

describe('a link', () => {
  // The first two rows end in `openUrl` with a path of the app: the host is dropped and `/group/G`
  // becomes `/groups/G`. The other two open a screen with its parameters.
  test.each([
    ['https://tuvo.example/groups', 'openUrl', ['/groups']],
    ['/group/G', 'openUrl', ['/groups/G']],
    ['/notices/P', 'to', ['Notice', { _id: 'P' }]],
    ['/notices/P/comment/C', 'to', ['Notice', { _id: 'P', highlightComment: 'C' }]],
  ] as const)('%s navigates, and leaves no spinner', (href, way, target) => {
    const navigate = jest.spyOn(Navigate, way).mockImplementation();
    const onStart = jest.fn();
    ActionDispatcher.dispatch({ href, onStart });
    expect(navigate.mock.calls).toEqual([target]);
    // Navigating has no end to report, so a start would leave the spinner turning.
    expect(onStart).not.toHaveBeenCalled();
  });

  test('without a route does nothing', () => {
    const onFinish = jest.fn();
    ActionDispatcher.dispatch({ href: '/nowhere', onFinish });
    expect(onFinish).not.toHaveBeenCalled();
  });

  // The second dispatch can report only if the first failure released the link. Both give
  // undefined as the result, and the error doesn't escape from the dispatch.
  test('whose route throws reports a failure and can be tried again', async () => {
    const onFinish = jest.fn();
    await act(async () => ActionDispatcher.dispatch({ href: '/broken', onFinish }));
    await act(async () => ActionDispatcher.dispatch({ href: '/broken', onFinish }));
    expect(onFinish.mock.calls.map(([result]) => result)).toEqual([undefined, undefined]);
  });

  test('runs once for a double tap, even if it is done at once', () => {
    const action = dispatchAction({ href: '/test/v2:a.b_dot_c' });
    action();
    // Ending the run before the second tap leaves the double-tap window as the one thing that can
    // stop it. The 2000 ms afterwards show that no late call follows either.
    settle(true);
    action();
    pass(2000);
    expect(ran.mock.calls).toEqual([[{ method: 'v2:a.b_dot_c' }]]);
  });
});

describe('an action', () => {
  test('sends its data, takes no press while it runs, and follows up afterwards', () => {
    const href = '/test/close';
    // Two elements share one link, and only the first has data, so the recorded call also tells
    // which of them ran.
    show(el('action', { href, 'data.threadId': 'T' }, 'Close'), el('action', { href }, 'Twin'));
    press('Close');
    // The double-tap window is over by now, so the next presses are refused because the link is
    // still running, for its twin too.
    pass(2000);
    press('Close');
    press('Twin');
    pass(2000);
    expect(ran.mock.calls).toEqual([[{ method: 'close', threadId: 'T' }]]);

    // A function as the result is the follow-up: it is called once, after which the button takes
    // presses again.
    const goBack = jest.fn();
    settle(goBack);
    pass(300);
    expect(goBack).toHaveBeenCalledTimes(1);
    press('Close');
    expect(ran).toHaveBeenCalledTimes(2);
  });

  // Follows the order in `runElement`: a full-screen step wins over the link, the link wins over a
  // plain prompt, and `skipModal` holds back a prompt that would otherwise open.
  test.each([
    [{ href: '/test/x' }, { full: true }, 'FullscreenModal', 0],
    [{ href: '/test/x' }, {}, 'Root', 1],
    [{}, {}, 'ModalPrompt', 0],
    [{ skipModal: true }, {}, 'Root', 0],
  ])('with %j and a modal with %j leaves %s in front', (attributes, modal, front, runs) => {
    show(el('action', attributes, 'Go', el('modal', modal, el('title', {}, 'Sure?'))));
    press('Go');
    expect(inFront()).toBe(front);
    expect(ran).toHaveBeenCalledTimes(runs);
  });
});

describe('a step', () => {
  beforeEach(() => {
    const submit = el('action', { action: 'submit', href: '/test/add' }, 'Send');
    const extra = el('action', { href: '/test/extra' }, 'Extra');
    // `extra` is neither cancel nor submit, so it stays in the body, while the other two actions
    // move to the header.
    const step = el('modal', { full: true, id: 'who' }, cancel('en'), submit, el('select'), extra);
    show(el('action', { 'data.closeRequest': true }, 'Open', step));
    press('Open');
  });

  test('has room in its header for what the body puts there', () => {
    expect(screen.getByText('Search')).toBeTruthy();
  });

  test("sends the chosen ids with its opener's data, and closes only on success", () => {
    press('Confirm');
    // A failed send leaves the step open, and the 1000 ms let the same button be pressed again.
    settle(false);
    pass(1000);
    expect(inFront()).toBe('FullscreenModal');

    press('Choose');
    press('Confirm');
    settle(true);
    // No choice is sent as an empty list, not left out. `closeRequest` comes from the element that
    // opened the step.
    expect(ran.mock.calls.flat()).toEqual([
      { method: 'add', selected: [], closeRequest: true },
      { method: 'add', selected: ['a', 'b'], closeRequest: true },
    ]);
    expect(inFront()).toBe('Root');
  });

  // The result is false in both rows, so `carriedOut` alone decides: left undefined, the button
  // stays disabled as processed; false makes it usable again.
  test.each([
    [undefined, 'true'],
    [false, null],
  ])('a button whose link reports carriedOut %s has aria-disabled %s', (carriedOut, disabled) => {
    press('Extra');
    settle(false, carriedOut);
    expect(button('Extra').getAttribute('aria-disabled')).toBe(disabled);
  });

  test("isn't opened if the tree lacks it", () => {
    press('Cancel');
    pass(1000);
    // Without any screens there is no step of that name to start from, so the root has to stay in
    // front.
    act(() => FullscreenModal.show({ screens: {}, initialRouteName: 'make-agreement' }));
    expect(inFront()).toBe('Root');
  });
});
