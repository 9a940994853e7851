// A browser makes room for its keyboard itself, so the library would only lengthen the start.
import { View, type ViewProps } from 'react-native';

export { Fragment as KeyboardProvider } from 'react';
export { KeyboardAvoidingView } from 'react-native';

export const KeyboardStickyView = ({ offset, ...props }: ViewProps & { offset?: object }) => (
  <View {...props} />
);

export const useKeyboardHeight = () => 0;
