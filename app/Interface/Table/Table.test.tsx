/*
 * Exercises the table's rows through what they draw: the tests type, press and move focus, then
 * check the text on screen and the values handed to `onChange`. Rows that open a sheet are drawn
 * with `renderScreen`, which supplies the navigator, and the others with `render` alone. One
 * `onChange` mock is shared and read back through `reports`. Time is faked, so the effects of a
 * delay or an animation show only after `pass`.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fakeServer, pass } from '@test/fakeServer';
import { act, fireEvent, render, screen } from '@test/render';
import { resetStore } from '@test/store';
import { isValidElement, useState, type ReactElement, type ReactNode } from 'react';
import '@/Interface/Overlays/register';
import { LongTextInputForm } from '@/Interface/Pickers';
import { navigationRef } from '@/navigation';
import { findScreen } from '@/navigation/registry';
import * as Table from '.';
import { TableDivider, TableItem, TableNote, TableView } from '.';
import { arrangeChildren } from './arrangeChildren';

const Stack = createNativeStackNavigator();

/** Draws it in a screen that sheets and drawers can open over. */
const renderScreen = (element: ReactElement) =>
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false, presentation: 'transparentModal' }}>
        <Stack.Screen name="Root">{() => element}</Stack.Screen>
        {(['BottomSheet', 'Drawer'] as const).map((name) => (
          <Stack.Screen key={name} name={name} component={findScreen(name)!} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );

/**
 * Takes the last match, because an open sheet stands after the screen beneath it and can repeat
 * the row's text. The second that passes lets the sheet open or close before the next press.
 */
async function press(text: string | RegExp) {
  fireEvent.click(screen.getAllByText(text).at(-1)!);
  await pass(1000);
}
const type = (field: HTMLElement, value: string) => fireEvent.change(field, { target: { value } });
/**
 * Calls the DOM's own method, so that `document.activeElement` moves too; `act` flushes the
 * updates that follow.
 */
const focus = (field: HTMLElement) => act(() => field.focus());
const leave = (field: HTMLElement) => act(() => field.blur());

const onChange = jest.fn();
/**
 * The first argument of each call, in order: an expected list checks the values and the number of
 * calls together.
 */
const reports = () => onChange.mock.calls.map(([value]) => value);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  resetStore();
});
// Runs the timers that a test leaves pending while the clock is still its own.
afterEach(() => pass(1000));

describe('a table', () => {
  const row = <TableItem />;
  // Gives the names of the props that are exactly true, joined by a plus. `rounded` is left out
  // because every arranged row gets it.
  const flagsOf = (child: ReactNode) =>
    Object.entries(isValidElement<object>(child) ? child.props : {})
      .filter(([name, value]) => value === true && name !== 'rounded')
      .map(([name]) => name)
      .join('+');

  // prettier-ignore
  test.each<[string, ReactNode[], string[]]>([
    ['neighbours form a section', [row, row, row], ['first', '', 'last']],
    ['a divider parts them', [row, <TableDivider key="d" />, row], ['first+last', '', 'first+last']],
    ['so does a child that is left out', [row, false, row], ['first+last', '', 'first+last']],
    ['a fragment is opened', [row, <>{row}{row}</>, row], ['first', '', '', 'last']],
    ['the caller has the last word', [<TableItem key="r" first={false} />], ['last']],
    ['a note and a divider close up', [<TableNote key="n" />, <TableDivider key="d" />], ['smallBottomMargin', 'small']],
  ])('%s', (_, children, flags) => {
    // The length counts as well: the opened fragment makes four entries of three children, and the
    // child left out keeps an empty entry of its own.
    expect(arrangeChildren(children).map(flagsOf)).toEqual(flags);
  });

  test('keeps typed text with its row when an earlier one is taken out', () => {
    const table = (names: string[]) => (
      <TableView inline>
        {names.map((name) => (
          <Table.TableTextInputItem key={name} placeholder={name} />
        ))}
      </TableView>
    );
    const { rerender } = render(table(['A', 'B', 'C']));
    type(screen.getByPlaceholderText('B'), 'typed');
    // B moves from the second place to the first, so only its key can tie it to the field that
    // holds the text.
    rerender(table(['B', 'C']));
    expect(screen.getByDisplayValue('typed')).toBe(screen.getByPlaceholderText('B'));
  });
});

// The number is how many calls one press makes. `TableItem` only greys itself and still calls
// `onPress`, hence 1; the other rows have to hold the call back.
test.each([
  ['a plain row', <TableItem key="r" disabled onPress={onChange} />, 1],
  ['a check box', <Table.TableCheckboxItem key="r" disabled onChange={onChange} />, 0],
  ['a switch row', <Table.TableSwitchItem key="r" disabled onPress={onChange} />, 0],
  ['a card that links', <Table.TableCardLinkItem key="r" disabled onPress={onChange} />, 0],
])('what a press does to %s that is disabled', (_, element, presses) => {
  const { container } = render(element);
  fireEvent.click(container.querySelector('[role]')!);
  expect(onChange).toHaveBeenCalledTimes(presses);
});

test('a switch is named by its row, and reports its new state', () => {
  render(<Table.TableSwitchItem onChange={onChange}>Events</Table.TableSwitchItem>);
  fireEvent.click(screen.getByRole('switch', { name: 'Events' }));
  expect(reports()).toEqual([true]);
});

test('a text row counts what is typed, and takes over only a value that changes', () => {
  const row = (value: string) => <Table.TableTextInputItem value={value} maxLength={10} />;
  const { rerender } = render(row('a'));
  type(screen.getByRole('textbox'), 'abc');
  // The same value again: a row that copied its prop on each render would fall back to 1/10 here.
  rerender(row('a'));
  screen.getByText('3/10');
  rerender(row('other'));
  screen.getByDisplayValue('other');
});

test('a wrong address is called wrong only once its field is left', () => {
  render(<Table.TableEmailInputItem />);
  const field = screen.getByRole('textbox');
  focus(field);
  type(field, 'anna@');
  expect(screen.queryByRole('alert')).toBeNull();
  leave(field);
  expect(screen.getByRole('alert').textContent).toBe('Email is not valid');
});

describe('a phone row', () => {
  // The start gives the country code and the typed text the rest: +45 and 20123456 are joined.
  // With +47 the leading 0 of 041234567 is dropped, and an emptied field reports an empty text,
  // not a bare code.
  test.each([
    ['+45', '20123456', '+4520123456'],
    ['+1', '2125550100', '+12125550100'],
    ['+47', '041234567', '+4741234567'],
    ['+4741234567', '', ''],
  ])('that starts from %s reports %j as %j', (value, typed, reported) => {
    render(<Table.TablePhoneInputItem value={value} onChange={onChange} />);
    type(screen.getByRole('textbox'), typed);
    expect(onChange).toHaveBeenLastCalledWith(reported);
  });

  test('shows a wrong number as wrong each time that it is left', () => {
    // Nothing is typed here: the number is wrong from the start, draws no alert while its field
    // has focus, and draws one once it is left.
    render(<Table.TablePhoneInputItem value="+4712" />);
    const field = screen.getByRole('textbox');
    focus(field);
    expect(screen.queryByRole('alert')).toBeNull();
    leave(field);
    expect(screen.getByRole('alert').textContent).toBe('Phone number is not valid');
  });
});

test('invitee cards grow to their limit, and a blank one in the middle goes once it is left', async () => {
  render(<Table.TableMemberInviteItem max={3} onChange={onChange} />);
  // Queried anew at each use, since cards come and go.
  const phones = () => screen.getAllByPlaceholderText('Type number to invite');
  type(phones()[0]!, '+47 412 34 567');
  type(screen.getByLabelText('Name'), 'Anna');
  await press('+ Add another');
  expect(document.activeElement).toBe(phones()[1]);

  fireEvent.click(screen.getByText('+ Add another'));
  await pass(150);
  // The third card reaches `max`, so the button has to be gone.
  expect(screen.queryByText('+ Add another')).toBeNull();
  // Focus is now in the blank middle card, on its name instead of its phone number. That does not
  // count as leaving it, so all three cards outlast the wait.
  focus(screen.getAllByLabelText('Name')[1]!);
  await pass(300);
  expect(phones()).toHaveLength(3);

  // With focus in the first card the blank middle one goes, and three become two.
  focus(phones()[0]!);
  await pass(300);
  expect(phones()).toHaveLength(2);
  // `toMatchObject` wants arrays of equal length, so the blank card that remains must not be
  // reported. The spaces typed into the number are gone as well.
  expect(reports().at(-1)).toMatchObject([
    { inviteType: 'PHONE_NUMBER', name: 'Anna', phoneNumber: '+4741234567' },
  ]);
});

describe('a select row', () => {
  // The key 0 is falsy but a real choice: a row that tested its value for truth would show "Open"
  // in its place.
  const values = [
    { key: 0, label: 'Private' },
    { key: 20, label: 'Open', default: true },
  ];

  // Without a value the default's key, 20, is reported before any press. A given value is shown
  // and not reported back.
  test.each([
    [undefined, 'Open', [20]],
    [0, 'Private', []],
  ])('with the value %s shows %s and reports %j', (value, label, reported) => {
    render(<Table.TableSelectItem {...{ values, value, onChange }} />);
    screen.getByText(label);
    expect(reports()).toEqual(reported);
  });

  test('reports a choice, and nothing for Cancel', async () => {
    renderScreen(<Table.TableSelectItem {...{ values, onChange }} value={20} />);
    // Opens and cancels, then opens and chooses. The single 0 shows that the first round made no
    // call.
    for (const text of ['Open', 'Cancel', 'Open', 'Private']) await press(text);
    expect(reports()).toEqual([0]);
  });
});

describe('the unit picker', () => {
  const teams = [
    { _id: 'n', name: 'North' },
    { _id: 's', name: 'South' },
  ];
  const marked = () =>
    screen.getAllByRole('menuitem').map((option) => option.getAttribute('aria-current'));

  // From North alone, pressing South gives both and pressing North leaves South. Unconfirmed, each
  // step is reported at once and "Done" adds nothing; confirmable, only the final choice is
  // reported, or nothing after "Cancel".
  test.each([
    [false, 'Done', [['n', 's'], ['s']]],
    [true, 'Confirm', [['s']]],
    [true, 'Cancel', []],
  ])('confirmable: %s, ended by %s, reports %j', async (confirmable, ending, reported) => {
    renderScreen(
      <Table.TableSelectTeamItem multiple value={['n']} {...{ teams, confirmable, onChange }} />,
    );
    for (const text of ['1 group selected', 'South', 'North']) await press(text);
    // Read before the sheet closes: the marks follow the presses in both modes, and only the
    // reporting differs.
    expect(marked()).toEqual(['false', 'true']);
    await press(ending);
    expect(reports()).toEqual(reported);
  });

  test("offers the user's own units by name, and leaves the screen's parameters alone", async () => {
    // Stored with South first, so "n" for the first option shows that the names are sorted.
    resetStore({ user: { _id: 'anna', teams: [...teams].reverse() } });
    renderScreen(
      <Table.TableSelectTeamItem closeOnChange placeholder="Unit" onChange={onChange} />,
    );
    await press('Unit');
    fireEvent.click(screen.getAllByRole('menuitem')[0]!);
    await pass(1000);
    expect(reports()).toEqual(['n']);
    // One route is left, so the sheet has closed, and its parameters are still undefined: the
    // choice did not travel through them.
    expect(navigationRef.getRootState()?.routes.map(({ params }) => params)).toEqual([undefined]);
  });
});

describe('the organisation row', () => {
  const items = [
    { _id: 'b', name: 'Bay' },
    { _id: 'a', name: 'Alder' },
  ];
  // Holds the value as a screen would, so a fallback that the row reports comes back to it as its
  // value.
  function Row({ start }: { start?: string }) {
    const [value, setValue] = useState(start);
    return <Table.TableSelectOrganizationItem value={value} onChange={setValue} />;
  }

  // An unknown id and a missing one both end at "Alder". It is second in the reply, so the
  // fallback is not simply the first item received.
  test.each([
    ['b', items, 'Bay'],
    ['gone', items, 'Alder'],
    [undefined, items, 'Alder'],
    [undefined, [], 'You are not a member of any organization'],
  ])('starts from %s', async (start, items, text) => {
    fakeServer({ 'v2:accounts.list': () => ({ items }) });
    render(<Row start={start} />);
    screen.getByText('Retrieving...');
    await pass();
    screen.getByText(text);
  });

  test('offers to try again after a failure', async () => {
    // Only the first call fails, so "Alder" can come from nothing but a second request.
    const list = jest.fn().mockRejectedValueOnce({ error: 404 }).mockReturnValue({ items });
    fakeServer({ 'v2:accounts.list': list });
    render(<Row />);
    await pass();
    await press('Try again');
    screen.getByText('Alder');
  });
});

test('a long text shows without its markup, and can be edited or removed', async () => {
  const show = jest.spyOn(LongTextInputForm, 'show').mockImplementation();
  const value = '<p>Tea  <b>&amp;</b>  cake</p>';
  renderScreen(<Table.TableLongTextInputItem rich removable value={value} onSave={onChange} />);
  // The row shows the text with tags removed and the entity decoded, while the stubbed form must
  // receive the markup untouched. Removing reports null.
  for (const text of ['Tea & cake', 'Edit', 'Tea & cake', 'Remove']) await press(text);
  expect(show.mock.calls).toMatchObject([[{ initialValue: value, rich: true }]]);
  expect(reports()).toEqual([null]);
});

// 24:30 reads as 12:30 AM, and confirming it unchanged must give 24:30 back, not 00:30.
test('a time after midnight keeps its hour 24 through the picker', async () => {
  renderScreen(<Table.TableTimeItem value="24:30" onChange={onChange} />);
  await press('12:30 AM');
  await press('Select');
  expect(reports()).toEqual(['24:30']);
});

test('a moment in the past opens at the next minute', async () => {
  // Set before the row is drawn. The 20 seconds past 9:40 are rounded up, so an unchanged picker
  // confirms 9:41 on May 6 in place of the past May 1.
  jest.setSystemTime(new Date(2030, 4, 6, 9, 40, 20));
  renderScreen(<Table.TableDateTimeItem value={new Date(2030, 4, 1, 8)} onChange={onChange} />);
  await press('Wed, May 1, 8:00 AM');
  await press('Confirm');
  expect(reports()).toEqual([new Date(2030, 4, 6, 9, 41)]);
});
