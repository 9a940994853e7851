/*
 * Runs the long text screen in a real navigator with a save that the test settles by hand. It
 * covers a double press, a failed save and then a successful one.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@test/render';

import { LongTextInputForm } from '@/Interface/Pickers';
import { navigationRef } from '@/navigation';

import { LongTextScreen } from './LongTextScreen';

const Stack = createNativeStackNavigator();

test('an editor that closes itself waits for its caller, and keeps a text that was not saved', async () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Form">{() => null}</Stack.Screen>
        <Stack.Screen name="LongTextInputForm" component={LongTextScreen as never} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const saved: string[] = [];
  // Each onSave replaces this function, so it always settles the latest save.
  let answer = (_isSaved: boolean) => {};
  const onSave = (text: string) => {
    saved.push(text);
    return new Promise<void>((resolve, reject) => {
      answer = (isSaved) => (isSaved ? resolve() : reject(new Error('offline')));
    });
  };
  await act(async () => LongTextInputForm.show({ title: 'About', closeOnSave: true, onSave }));
  const field = () => screen.queryByLabelText<HTMLTextAreaElement>('About');
  fireEvent.change(field()!, { target: { value: 'Tea' } });

  const save = screen.getByRole('button', { name: 'Save' });
  fireEvent.click(save);
  // The first save is still pending here, so this press must not add a second 'Tea'.
  fireEvent.click(save);
  await act(async () => answer(false));
  expect([saved, field()?.value]).toEqual([['Tea'], 'Tea']);

  fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  // Now the promise resolves: the second 'Tea' is the retry, and the null field shows that the
  // screen has closed.
  await act(async () => answer(true));
  expect([saved, field()]).toEqual([['Tea', 'Tea'], null]);
});
