/*
 * Drives the overlays through a navigation container that holds an empty Root and six overlay
 * screens, with the snackbar and alert hosts beside it. The tests open and close overlays through
 * the services or by key and press, move a fake clock on, and then compare route names, texts by
 * role and callback calls. Closing takes time, so what a test checks before and after `pass`
 * differs on purpose. Everything is mounted anew for each test, and the store is reset before
 * that.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@test/render';
import { resetStore } from '@test/store';
import { ConfirmPrompt } from '@/api';
import { NativeAlert, Snackbar } from '@/core/store';
import { Button } from '@/Interface/Button';
import { SnackbarOverlay } from '@/Interface/Snackbar';
import { Typography } from '@/Interface/Typography';
import { Navigate, navigationRef } from '@/navigation';
import { findScreen } from '@/navigation/registry';
import {
  ActionDrawer,
  ActionDrawerOption,
  ActionDrawerUserHeader,
  AlertHost,
  BottomSheet,
  Drawer,
  ModalPrompt,
  Popup,
  SplashScreen,
  type BottomSheetParams,
} from '.';
import { ModalLayer } from './ModalLayer';
import './register';

const Stack = createNativeStackNavigator();
const overlays = [
  'Drawer',
  'ModalPrompt',
  'BottomSheet',
  'Dialog',
  'Popup',
  'SplashScreen',
] as const;

/**
 * Timers fire inside `act`, so the renders that they cause are done before the next line of the
 * test.
 */
const pass = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
/**
 * `void` drops what the step returns. A promise handed back to `act` would make it asynchronous,
 * and the checks that follow at once would come too early.
 */
const run = (step: () => unknown) => act(() => void step());
const press = (text: string) => fireEvent.click(screen.getByText(text));
const escape = () => fireEvent.keyDown(document.body, { key: 'Escape' });
/**
 * Names of the routes above Root, lowest first, so an empty array means that no overlay is left.
 */
const shown = () =>
  navigationRef
    .getRootState()
    ?.routes.slice(1)
    .map(({ name }) => name);
/**
 * `getAllByRole` throws when nothing matches, so this can't be used to show that something is
 * absent.
 */
const texts = (role: string) => screen.getAllByRole(role).map((element) => element.textContent);

beforeEach(() => {
  // This comes before the render, so that timers started while mounting are on the fake clock too.
  jest.useFakeTimers();
  resetStore();
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false, presentation: 'transparentModal' }}>
        <Stack.Screen name="Root">{() => null}</Stack.Screen>
        {overlays.map((name) => (
          <Stack.Screen key={name} name={name} component={findScreen(name)!} />
        ))}
      </Stack.Navigator>
      <SnackbarOverlay />
      <AlertHost />
    </NavigationContainer>,
  );
});
// Lets a closing that a test left halfway run out before the next test starts.
afterEach(() => pass(1000));

describe('a drawer', () => {
  const open = (title: string, params = {}) =>
    run(() => Drawer.open(<ActionDrawer title={title} />, params));

  test('drops an opening within 200 ms of the last one', () => {
    open('First');
    pass(150);
    // Second comes at 150 ms and is dropped. Third comes at 250 ms, only 100 ms after Second, and
    // still opens: a dropped opening doesn't start the wait again.
    open('Second');
    expect(texts('heading')).toEqual(['First']);
    pass(100);
    open('Third');
    expect(texts('heading')).toEqual(['Third']);
  });

  test('runs the first close callback only, after its route has gone', () => {
    const seen: unknown[] = [];
    open('Locked', { lock: true });
    // Neither Escape nor Back may take a locked drawer away; only the service's own `close` below
    // does.
    escape();
    run(navigationRef.goBack);
    pass(1000);
    run(() => Drawer.close(() => seen.push(shown())));
    run(() => Drawer.close(() => seen.push('second')));
    // This also shows that the lock held. With the drawer gone, `close` would have run its
    // callback at once.
    expect(seen).toEqual([]);
    pass(1000);
    // The inner array is what `shown` gave inside the first callback: no overlay route was left by
    // then. The second callback never ran.
    expect(seen).toEqual([[]]);
  });

  test('runs the callback at once where there is no drawer', () => {
    const callback = jest.fn();
    Drawer.close(callback);
    expect(callback).toHaveBeenCalledTimes(1);
  });

  test('that is closing takes only itself away', () => {
    open('Old');
    pass(1000);
    run(Drawer.close);
    // New opens while Old is still on its way out, so an exit that simply removed the topmost
    // route would take New instead.
    open('New');
    pass(1000);
    expect(texts('heading')).toEqual(['New']);
  });

  test('keeps the choice when Back is pressed while it closes', () => {
    const callback = jest.fn();
    open('Menu');
    run(() => Drawer.close(callback));
    // Back cuts the closing short. The callback must neither get lost with the route nor run a
    // second time when the clock moves on.
    run(navigationRef.goBack);
    pass(1000);
    expect(callback).toHaveBeenCalledTimes(1);
  });

  test('tells its opener of a dismissal once', () => {
    const onChange = jest.fn();
    run(() => Drawer.open(<ActionDrawer onHandleSheetChange={onChange} />));
    escape();
    escape();
    pass(1000);
    // One call with -1, although Escape was pressed twice.
    expect(onChange.mock.calls).toEqual([[-1]]);
    expect(shown()).toEqual([]);
  });

  test.each([{ disabled: true }, { processing: true }])(
    'takes no press on a row that is %j',
    (state) => {
      const onPress = jest.fn();
      render(
        <ActionDrawerOption {...state} onPress={onPress}>
          Row
        </ActionDrawerOption>,
      );
      press('Row');
      expect(onPress).not.toHaveBeenCalled();
    },
  );

  // The `[^D]*` leaves no room for "Drivers" between the name and "2 units": one team is named,
  // several are only counted.
  test.each([
    [{ teams: [{ name: 'Drivers' }], isAdmin: true }, /Drivers.*Admin$/],
    [{ teams: [{ name: 'Drivers' }, { name: 'Cooks' }] }, /Berg[^D]*2 units$/],
    [{ isInviteToJoin: true }, /InvitedAnna Berg$/],
  ])('heads a person with %j', (facts, text) => {
    const user = { firstname: 'Anna', lastname: 'Berg', ...facts };
    expect(render(<ActionDrawerUserHeader user={user} />).container.textContent).toMatch(text);
  });
});

describe('an option sheet', () => {
  function offer(params?: BottomSheetParams) {
    const callback = jest.fn();
    // Choices are reported by their place in this array: Cancel is 0, Apple 1, Banana 2 and Done
    // 3. The left action isn't in it and is reported as 'left'.
    const options = ['Cancel', 'Apple', { label: 'Banana' }, 'Done'];
    const buttons = { cancelButtonIndex: 0, submitButtonIndex: 3, leftAction: 'Reset' };
    run(() => BottomSheet.showBottomSheetWithOptions({ options, ...buttons, ...params }, callback));
    return callback;
  }

  test.each([
    ['Banana', 2],
    ['Cancel', 0],
    ['Done', 3],
    ['Reset', 'left'],
  ])('reports %s as %s once it has gone', (label, choice) => {
    const callback = offer();
    // The cancel and submit options are taken out of the rows, yet Apple and Banana keep the
    // indexes 1 and 2.
    expect(texts('menuitem')).toEqual(['Apple', 'Banana']);
    press(label);
    // A second press while the sheet is closing must not replace the first choice.
    press('Apple');
    expect(callback).not.toHaveBeenCalled();
    pass(1000);
    expect(callback.mock.calls).toEqual([[choice]]);
  });

  test('reports a dismissal without a value', () => {
    const callback = offer();
    escape();
    pass(1000);
    // One call with no arguments, which tells a dismissal from the cancel option's 0.
    expect(callback.mock.calls).toEqual([[]]);
  });

  test('can stay open, and a search does not shift the indexes', () => {
    const callback = offer({ closeOnChange: false, searchable: true });
    // The capitals, the accent and the trailing space must all be ignored for this to find Banana.
    fireEvent.change(screen.getByRole('searchbox'), { target: { value: 'BÁN ' } });
    expect(texts('menuitem')).toEqual(['Banana']);
    press('Banana');
    // Banana is now the only row but still reports 2. The call comes without any wait, because the
    // sheet isn't closing.
    expect(callback.mock.calls).toEqual([[2]]);
    pass(1000);
    expect(shown()).toEqual(['BottomSheet']);
  });
});

test('a composed prompt shows its content, its actions last first, then Cancel', () => {
  // Each action ends its text with a bar, so the order can be read from the dialog's text as a
  // whole.
  const Action = ({ action }: { _element: string; action: string }) => (
    <Typography>{action}|</Typography>
  );
  const actions = ['cancel', 'a', 'b'].map((name) => (
    <Action key={name} _element="action" action={name} />
  ));
  run(() => ModalPrompt.show([...actions, 'Sure?|']));
  expect(texts('dialog')).toEqual(['Sure?|b|a|cancel|']);

  // The second call must add its key beside the first, not replace the whole record.
  run(() => ModalPrompt.setProcessing(1, true));
  run(() => ModalPrompt.setProcessing(2, true));
  expect(ModalPrompt.getParam('processing')).toEqual({ 1: true, 2: true });
});

test.each([
  ['Popup', Popup],
  ['SplashScreen', SplashScreen],
])('%s closes itself, not the drawer over it', (_, service) => {
  const callback = jest.fn();
  run(service.open);
  // The drawer lies on top, so a service that closed the topmost route would remove the wrong one.
  run(() => Drawer.open(<ActionDrawer />));
  run(() => service.close(callback));
  pass(1000);
  expect(shown()).toEqual(['Drawer']);
  expect(callback).toHaveBeenCalledTimes(1);
});

test("a splash screen's content can take over the closing", () => {
  const closeFunc = jest.fn();
  run(SplashScreen.open);
  run(() => SplashScreen.setParams({ closeFunc }));
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  run(SplashScreen.close);
  pass(1000);
  // Once from the button and once from the service. With `closeFunc` set, neither of them removes
  // the route.
  expect(closeFunc).toHaveBeenCalledTimes(2);
  expect(shown()).toEqual(['SplashScreen']);
});

test('a locked dialog forgets the requests to close it', () => {
  run(() => Navigate.immediate('Dialog', { lock: true }));
  escape();
  // Unlocking must not let the earlier Escape take effect late: the dialog is still there 1000 ms
  // on, and only a new Escape closes it.
  run(() => Navigate.setParams({ lock: false }));
  pass(1000);
  expect(shown()).toEqual(['Dialog']);
  escape();
  pass(1000);
  expect(shown()).toEqual([]);
});

test('alerts take turns, and Escape answers only with Cancel and only the alert', () => {
  const onCancel = jest.fn();
  run(() => Drawer.open(<ActionDrawer />));
  run(() =>
    ConfirmPrompt({
      title: 'Sure?',
      actions: [{ variant: 'Destructive' }, { variant: 'Cancel', onPress: onCancel }],
    }),
  );
  run(() => NativeAlert.alert('Notice'));
  // Only the first alert is up. Cancel is drawn first although it was given last.
  expect(texts('alertdialog')).toEqual(['Sure?CancelConfirm']);
  escape();
  // The second Escape must not call `onCancel` again, answer the notice, which offers only OK, or
  // reach the drawer underneath.
  escape();
  pass(1000);
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(texts('alertdialog')).toEqual(['NoticeOK']);
  expect(shown()).toEqual(['Drawer']);
});

test('the focus comes back to what was put in place of the opener', () => {
  // The button is keyed by its text, so a new text mounts a new button and the one that had the
  // focus leaves the document.
  const form = (row: string, isAsking = false) => (
    <>
      <Button key={row} onPress={() => {}}>
        {row}
      </Button>
      {isAsking && (
        <ModalLayer label="Date" onEscape={() => {}}>
          {null}
        </ModalLayer>
      )}
    </>
  );
  const { rerender } = render(form('No date'));
  act(() => screen.getByRole('button', { name: 'No date' }).focus());
  rerender(form('No date', true));
  // The opener is replaced while the layer is still open, so on closing there is no old button to
  // give the focus back to.
  rerender(form('14 February', true));
  expect(document.activeElement).toBe(screen.getByRole('dialog'));
  rerender(form('14 February'));
  expect(document.activeElement?.textContent).toBe('14 February');
});

test('snackbars leave one by one, by their time or by a tap', () => {
  const onDismiss = jest.fn();
  const bodies = () => screen.queryAllByTestId(/-Body$/).map((body) => body.textContent);
  // Two separate steps, the display time and then 200 ms to leave, with rendering brought up to
  // date in between.
  const fadeAfter = (ms: number) => [ms, 200].forEach(pass);
  run(() => Snackbar.add({ body: 'First' }));
  pass(2000);
  run(() => Snackbar.add({ body: 'Second' }));
  run(() => Snackbar.add({ body: 'Tapped', onDismiss }));
  press('Tapped');
  pass(200);
  expect(bodies()).toEqual(['First', 'Second']);
  // First was added at 0 and Second at 2000. The clock now goes from 2200 to 4200, which ends
  // First's time but leaves Second at an age of 2200 ms.
  fadeAfter(1800);
  expect(bodies()).toEqual(['Second']);
  fadeAfter(1800);
  expect(bodies()).toEqual([]);
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

test('a sheet uncovers its options of the last success, but not of a failure', () => {
  run(() => Snackbar.add({ body: 'Saved' }));
  run(() => Snackbar.add({ body: 'Not sent', variant: 'Error' }));
  run(() => Drawer.open(<ActionDrawer title="Menu" />));
  // Added after the sheet opened, this success stays: the clearing happens at the opening, not for
  // as long as the sheet is up.
  run(() => Snackbar.add({ body: 'Copied' }));
  const bodies = screen.getAllByTestId(/-Body$/).map((body) => body.textContent);
  expect(bodies).toEqual(['Not sent', 'Copied']);
});
