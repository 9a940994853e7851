/*
 * Checks who receives a press when buttons and pressable cards are nested, and how state, keyboard
 * and quick repeated clicks change that. The tests render real components and look them up by role
 * and name, so they also cover what assistive technology is told.
 */
import { useState } from 'react';
import { fireEvent, render, screen } from '@test/render';
import { TouchablePush } from '@/Interface/Pressable';
import { Button } from '.';

test.each([
  [{}, 1],
  [{ disabled: true }, 0],
  [{ processing: true }, 0],
])('a button with %j takes %i presses, and never passes one to its card', (state, presses) => {
  const [onPress, onCardPress] = [jest.fn(), jest.fn()];
  // React reports a button nested in a button through console.error, so the spy also guards the
  // markup that the two components produce together.
  const complaints = jest.spyOn(console, 'error');
  render(
    <TouchablePush aria-label="Card" onPress={onCardPress}>
      <Button {...state} onPress={onPress}>
        Join
      </Button>
    </TouchablePush>,
  );
  fireEvent.click(screen.getByRole('button', { name: 'Join' }));
  expect(onPress).toHaveBeenCalledTimes(presses);
  expect(onCardPress).not.toHaveBeenCalled();
  expect(complaints).not.toHaveBeenCalled();
});

test('a busy button keeps the room of its label under a spinner', () => {
  render(<Button processing>Save</Button>);
  expect(screen.getByRole('button', { name: 'Save', busy: true })).toBeTruthy();
  // The label is made transparent rather than removed: its text still sets the width and still
  // names the button.
  expect(getComputedStyle(screen.getByText('Save')).opacity).toBe('0');
  expect(screen.getByRole('progressbar')).toBeTruthy();
});

test('without a handler it is no control, and a press goes to what is around it', () => {
  const onCardPress = jest.fn();
  render(
    <TouchablePush onPress={onCardPress}>
      <Button>Member</Button>
    </TouchablePush>,
  );
  fireEvent.click(screen.getByText('Member'));
  expect(onCardPress).toHaveBeenCalledTimes(1);
  // The card is the one button left; a Button without a handler must not show up as a second.
  expect(screen.getAllByRole('button')).toHaveLength(1);
});

test.each([
  ['button', 'Enter'],
  ['button', ' '],
  ['checkbox', ' '],
  ['link', 'Enter'],
] as const)('the keyboard presses a %s once with "%s"', (role, key) => {
  const onPress = jest.fn();
  render(<TouchablePush role={role} onPress={onPress} />);
  fireEvent.keyDown(screen.getByRole(role), { key });
  // Both halves of the key stroke are sent because a press may be tied to either, and must not
  // come from both.
  fireEvent.keyUp(screen.getByRole(role), { key });
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('the second half of a double tap is not for the button that the first has brought', () => {
  const taps: string[] = [];
  function Answer() {
    const [answer, setAnswer] = useState('Join');
    const press = () => {
      taps.push(answer);
      setAnswer('Going');
    };
    return <Button onPress={press}>{answer}</Button>;
  }
  render(<Answer />);
  // `detail` is the click's place in a quick series. Click 1 takes "Join" and brings "Going",
  // click 2 is dropped, and click 3 and the fresh 1 each take "Going": four clicks, three taps.
  for (const detail of [1, 2, 3, 1]) fireEvent.click(screen.getByRole('button'), { detail });
  expect(taps).toEqual(['Join', 'Going', 'Going']);
});
