/*
 * Exercises the form rows and fields through what a user sees and does: labels, roles, presses and
 * alerts. Time is faked, so delays pass only when a test advances them. The chooser, the editor
 * and the drawer are replaced by spies, which lets a test count what a press would have opened.
 * Small helpers at the top find fields, type, press, wait and collect errors for the tests below.
 */
import { createRef, useState } from 'react';
import { act, fireEvent, render, screen } from '@test/render';
import { appStore, coreStateActions } from '@/core/store';
import { Drawer } from '@/Interface/Overlays';
import { LocationSelect, LongTextInputForm } from '@/Interface/Pickers';
import { Typography } from '@/Interface/Typography';
import {
  FormAddMembers,
  FormItemFailed,
  FormItemLink,
  FormItemLoading,
  FormItemLocation,
  FormItemLongText,
  FormItemSwitch,
  FormPhoneNumberInput,
  FormTextInput,
  type FormAddMembersHandle,
  type FormItemLongTextHandle,
  type FormTextInputProps,
} from '.';

// The region sets the default calling code, so the phone tests below expect 45 on any machine.
jest.mock('expo-localization', () => ({
  getLocales: () => [{ languageTag: 'en-DK', regionCode: 'DK' }],
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const field = (name: string, index = 0) => screen.getAllByLabelText<HTMLInputElement>(name)[index]!;
const type = (input: HTMLElement, value: string) => fireEvent.change(input, { target: { value } });
const press = (name: string | RegExp, index = 0) =>
  fireEvent.click(screen.getAllByRole('button', { name })[index]!);
/**
 * `act` lets React finish the updates that the timers cause before the test reads the screen.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const errors = () => screen.queryAllByRole('alert').map((alert) => alert.textContent);

test('choices that did not come are asked for again once the line is back', () => {
  const onRetry = jest.fn();
  render(<FormItemFailed label="Group" onRetry={onRetry} />);
  const { setConnected, setConnecting, setDisconnected } = coreStateActions;
  // Neither losing the line nor trying to connect may ask again; only the connected state does.
  for (const change of [setDisconnected, setConnecting])
    act(() => void appStore.dispatch(change()));
  expect(onRetry).not.toHaveBeenCalled();
  act(() => void appStore.dispatch(setConnected()));
  expect(onRetry).toHaveBeenCalledTimes(1);
});

test('choices that do not come can be asked for again', () => {
  const onRetry = jest.fn();
  render(<FormItemLoading label="Group" onRetry={onRetry} />);
  expect(screen.queryByText('Try again')).toBeNull();
  wait(10_000);
  fireEvent.click(screen.getByText('Try again'));
  expect(onRetry).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Try again')).toBeNull();
});

describe('the text field', () => {
  // Holds the value as a real form would, but may change it on the way, so the field gets back
  // something other than what was typed.
  function Owner({ clean, ...props }: FormTextInputProps & { clean: (text: string) => string }) {
    const [value, setValue] = useState('');
    return (
      <FormTextInput
        label="Name"
        {...props}
        value={value}
        onChangeText={(text) => setValue(clean(text))}
      />
    );
  }

  // In the first row the owner holds `Anna` while the field still shows the space typed after it;
  // a field that copied the value back would swallow each space between words.
  test.each([
    ['trims', (text: string) => text.trim(), 'Anna '],
    ['rewrites', (text: string) => text.toUpperCase(), 'ANNA '],
    ['refuses', () => '', ''],
  ])('shows the right text when its owner %s what is typed', (_, clean, shown) => {
    render(<Owner clean={clean} />);
    type(field('Name'), 'Anna ');
    expect(field('Name').value).toBe(shown);
  });

  test('takes a value that arrives late, counts it and clears it', () => {
    const onChangeText = jest.fn();
    const props = { label: 'Name', maxLength: 60, onChangeText };
    const { rerender } = render(<FormTextInput {...props} value="" />);
    expect(screen.queryByRole('button')).toBeNull();

    rerender(<FormTextInput {...props} value="Anna" />);
    expect(field('Name').value).toBe('Anna');
    expect(screen.getByText('4/60')).toBeTruthy();

    press('Clear');
    wait(0);
    // One call only: the value that arrived from the owner wasn't reported back as a change.
    expect(onChangeText.mock.calls).toEqual([['']]);
  });

  test.each([
    [false, []],
    [true, ['Too short']],
  ])('with alwaysShowError %s, the errors in focus are %j', (alwaysShowError, shown) => {
    render(<FormTextInput label="Name" error="Too short" alwaysShowError={alwaysShowError} />);
    act(() => field('Name').focus());
    expect(errors()).toEqual(shown);

    act(() => field('Name').blur());
    const notes = document.getElementById(field('Name').getAttribute('aria-describedby')!);
    expect(notes?.textContent).toBe('Too short');
  });
});

// Without a value the field reports its default at once, so the owner learns the prefix. A value
// that was passed in isn't reported. The number with prefix 46 is shown in groups, the one with 33
// as it came.
test.each([
  [undefined, '', [[{ prefix: '45', number: '' }]]],
  [{ prefix: '46', number: '701234567' }, '701 234 567', []],
  [{ prefix: '33', number: '612345678' }, '612345678', []],
])('a phone field that mounts with %j shows %j and reports %j', (value, text, reports) => {
  const onChange = jest.fn();
  render(<FormPhoneNumberInput value={value} onChange={onChange} />);
  expect(field('Phone number').value).toBe(text);
  expect(onChange.mock.calls).toEqual(reports);
});

test('a switch row is one control that follows its owner; disabled rows take no press', () => {
  const [onChange, never] = [jest.fn(), jest.fn()];
  render(
    <>
      <FormItemSwitch onChange={onChange}>
        <Typography>Comments</Typography>
      </FormItemSwitch>
      <FormItemSwitch variant="Checkbox" disabled onChange={never} />
      <FormItemLink disabled onPress={never} />
    </>,
  );
  for (const role of ['switch', 'checkbox', 'button']) fireEvent.click(screen.getByRole(role));
  expect(onChange).toHaveBeenCalledTimes(1);
  expect(never).not.toHaveBeenCalled();
  // The row stays unchecked after its press, as the owner passed no new value.
  expect(screen.getByRole('switch', { name: 'Comments', checked: false })).toBeTruthy();
});

test('a location row opens one chooser on a double tap, and asks first if it can be emptied', () => {
  const chooser = jest.spyOn(LocationSelect, 'show').mockImplementation();
  const drawer = jest.spyOn(Drawer, 'open').mockImplementation();
  const { rerender } = render(<FormItemLocation removable />);
  press('Add');
  // The second press comes 300 ms after the first and must open nothing more.
  wait(300);
  press('Add');
  wait(2000);
  expect(chooser).toHaveBeenCalledTimes(1);

  rerender(<FormItemLocation removable value={{ custom: true, formattedAddress: 'Quay, Oslo' }} />);
  press('Quay, Oslo');
  // The chooser's count is still 1 from before: a filled, removable row opens the drawer instead.
  expect([chooser, drawer].map((spy) => spy.mock.calls.length)).toEqual([1, 1]);
});

test('a long text row previews its words, and asks first if they can be removed', () => {
  const editor = jest.spyOn(LongTextInputForm, 'show').mockImplementation();
  const drawer = jest.spyOn(Drawer, 'open').mockImplementation();
  const row = createRef<FormItemLongTextHandle>();
  const { rerender } = render(<FormItemLongText ref={row} allowEmpty title="About" />);
  press(/Add/);
  expect(editor).toHaveBeenLastCalledWith(expect.objectContaining({ initialValue: '' }));

  // Tags and the entity are turned into readable words for the row, while the editor gets the
  // markup untouched.
  const value = '<p>Tea &amp;</p>  <b>cakes</b>';
  rerender(<FormItemLongText ref={row} rich title="About" value={value} />);
  press(/Tea & cakes/);
  expect(editor).toHaveBeenLastCalledWith(expect.objectContaining({ initialValue: value }));

  // Signs that look like the start of a tag must survive in a text that isn't formatted.
  const plain = 'Tea < coffee > water';
  rerender(<FormItemLongText ref={row} allowEmpty title="About" value={plain} />);
  press(/Tea < coffee > water/);
  // The editor opened for the empty row and for the one without `allowEmpty`; the filled row that
  // may be emptied opened the drawer.
  expect([editor, drawer].map((spy) => spy.mock.calls.length)).toEqual([2, 1]);
  row.current?.openForm('Suggested');
  expect(editor).toHaveBeenLastCalledWith(expect.objectContaining({ initialValue: 'Suggested' }));
});

test('invitees are reported, checked and removed row by row', () => {
  const form = createRef<FormAddMembersHandle>();
  const onChange = jest.fn();
  const validate = () => {
    let isValid;
    act(() => void (isValid = form.current?.validate().isValid));
    return [isValid, ...errors()];
  };
  render(<FormAddMembers ref={form} min={1} max={2} onChange={onChange} />);
  press('Add another');
  press('Add another');
  expect(screen.getByText('2 of 2')).toBeTruthy();

  type(field('Phone number'), '12');
  // The first row holds `12` and the second nothing, which gives one error each.
  expect(validate()).toEqual([false, 'Phone number is not valid', 'Phone number is required']);
  // Focus on the first row's name hides the error about its phone number.
  act(() => field('Name').focus());
  expect(errors()).toEqual(['Phone number is required']);

  // One row is now blank and the other complete, which meets `min`, so the blank one is no error.
  type(field('Phone number'), '');
  type(field('Phone number', 1), '20123456');
  type(field('Name', 1), 'Ida');
  expect(validate()).toEqual([true]);

  // Both at once: the last one stays.
  press('Remove', 0);
  press('Remove', 0);
  wait(1000);
  expect(field('Name').value).toBe('Ida');
  expect(onChange).toHaveBeenLastCalledWith([
    {
      _id: expect.any(String),
      inviteType: 'PHONE_NUMBER',
      name: 'Ida',
      phoneNumber: '+4520123456',
    },
  ]);
});
