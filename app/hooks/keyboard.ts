import { useEffect, useState } from 'react';
import { Keyboard, type KeyboardEvent, Platform } from 'react-native';

/** Whether the on-screen keyboard is shown, and how many ms it takes to move. */
export function useKeyboard() {
  const [state, setState] = useState(() => ({
    keyboardShown: Keyboard.isVisible(),
    keyboardDuration: 0,
  }));

  useEffect(() => {
    const follow = (keyboardShown: boolean) => (event?: KeyboardEvent) =>
      setState({ keyboardShown, keyboardDuration: event?.duration ?? 0 });
    // Only iOS tells beforehand.
    const moment = Platform.OS === 'ios' ? 'Will' : 'Did';
    const listeners = [
      Keyboard.addListener(`keyboard${moment}Show`, follow(true)),
      Keyboard.addListener(`keyboard${moment}Hide`, follow(false)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);
  return state;
}

/** Whether the keyboard is shown; on Android one tick late, when the layout has followed it. */
export function useKeyboardShownLatency(): boolean {
  const { keyboardShown } = useKeyboard();
  const [hasSettled, setHasSettled] = useState(keyboardShown);
  const isLate = Platform.OS === 'android';

  useEffect(() => {
    if (!isLate) return;
    const timer = setTimeout(() => setHasSettled(keyboardShown));
    return () => clearTimeout(timer);
  }, [isLate, keyboardShown]);
  return keyboardShown && (hasSettled || !isLate);
}
