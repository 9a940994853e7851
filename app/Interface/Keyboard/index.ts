export {
  KeyboardAvoidingView,
  KeyboardProvider,
  KeyboardStickyView,
  useKeyboardHeight,
} from './keyboard';
