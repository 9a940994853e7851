/*
 * Checks that InputSearch passes typing and clearing on to its caller without changing the text
 * itself.
 */
import { fireEvent, render, screen } from '@test/render';
import { createRef } from 'react';
import type { TextInput } from 'react-native';
import { InputSearch } from './InputSearch';

test('the field reports what is typed and leaves the clearing to its caller', () => {
  const [onChangeText, onClear] = [jest.fn(), jest.fn()];
  const ref = createRef<TextInput>();
  render(<InputSearch {...{ ref, onChangeText, onClear }} showClear bottomSheet />);
  const field = screen.getByRole<HTMLInputElement>('searchbox', { name: 'Search' });

  fireEvent.change(field, { target: { value: 'Anna' } });
  fireEvent.click(screen.getByRole('button', { name: 'Clear' }));
  expect(onChangeText.mock.calls).toEqual([['Anna']]);
  expect(onClear).toHaveBeenCalledTimes(1);
  // No value is passed, so the field keeps its own text, and pressing the clear button leaves it
  // there.
  expect(field.value).toBe('Anna');

  // The ref reaches the text input itself, not the pill around it.
  ref.current?.clear();
  expect(field.value).toBe('');
});
