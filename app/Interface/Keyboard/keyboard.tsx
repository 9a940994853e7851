import { useKeyboardState } from 'react-native-keyboard-controller';

export {
  KeyboardAvoidingView,
  KeyboardProvider,
  KeyboardStickyView,
} from 'react-native-keyboard-controller';

/** 0 while the keyboard is away. */
export const useKeyboardHeight = () =>
  useKeyboardState(({ isVisible, height }) => (isVisible ? height : 0));
