/*
 * Checks who owns the state of each control. Marks, and a switch with its own `onPress`, change
 * only with their `value`; a plain switch moves at once and may go back; segments leave the choice
 * to the caller. State is read through roles and ARIA attributes, as a screen reader would find
 * it.
 */
import { act, fireEvent, render, screen } from '@test/render';
import { HapticFeedback } from '@/utils';
import { Checkbox, RadioButton, SegmentedControl, Switch } from '.';

const isOn = (role: string) => screen.getByRole(role).getAttribute('aria-checked') === 'true';
/**
 * Throws when no element, or more than one, has the role and name.
 */
const press = (role: string, name?: string | RegExp) =>
  fireEvent.click(screen.getByRole(role, { name }));

// `RadioButton` appears twice because its check mark look also changes its role to "checkbox".
describe.each([
  ['a radio button', 'radio', RadioButton, {}],
  ['a round check mark', 'checkbox', RadioButton, { indicator: 'Checkmark' }],
  ['a checkbox', 'checkbox', Checkbox, {}],
  ['a switch with its own press handler', 'switch', Switch, {}],
] as const)('%s', (_, role, Mark, look) => {
  test('reports a press, and changes only with its value', () => {
    const onPress = jest.fn();
    const { rerender } = render(<Mark {...look} onPress={onPress} />);
    press(role);
    // The press was reported, yet the mark is still off, as no new `value` came.
    expect([onPress.mock.calls.length, isOn(role)]).toEqual([1, false]);

    rerender(<Mark {...look} value disabled onPress={onPress} />);
    press(role);
    // The count stays at 1: the second press met a disabled mark.
    expect([onPress.mock.calls.length, isOn(role)]).toEqual([1, true]);
  });
});

describe('a switch', () => {
  test('moves at once, and ticks once though the value follows', () => {
    const tick = jest.spyOn(HapticFeedback, 'selection');
    const onValueChange = jest.fn();
    const { rerender } = render(<Switch onValueChange={onValueChange} />);
    press('switch');
    expect(isOn('switch')).toBe(true);

    rerender(<Switch value onValueChange={onValueChange} />);
    // The press has already moved the switch, so the matching `value` brings no second tick.
    expect(tick).toHaveBeenCalledTimes(1);
    rerender(<Switch value={false} onValueChange={onValueChange} />);
    expect(isOn('switch')).toBe(false);
    // Only the press is reported; the changes that came through `value` are not.
    expect(onValueChange.mock.calls).toEqual([[true]]);
  });

  test.each([
    ['stays when the change succeeds', () => Promise.resolve(), true],
    ['goes back when it fails', () => Promise.reject(new Error('offline')), false],
  ])('%s', async (_, change, expected) => {
    render(<Switch onValueChange={change} />);
    press('switch');
    // Lets the promise's handlers run, and React apply a rollback, before the switch is read.
    // `value` is never passed, so only the outcome of the change can make the two cases differ.
    await act(() => Promise.resolve());
    expect(isOn('switch')).toBe(expected);
  });
});

test('segments report every press but that of a disabled one, and leave the choice to the caller', () => {
  const onChange = jest.fn();
  const values = ['New', { label: 'Open', badge: 3 }, 'Closed'];
  render(<SegmentedControl values={values} selectedIndex={0} disabled={[2]} onChange={onChange} />);
  // The badge's count is part of the segment's accessible name, hence the pattern for the second
  // one.
  for (const name of ['New', /Open\s*3/, 'Closed']) press('tab', name);

  // Index 0 is reported although it was already selected; the disabled index 2 is not.
  expect(onChange.mock.calls).toEqual([[0], [1]]);
  expect(screen.getByRole('tab', { selected: true }).textContent).toBe('New');
});
