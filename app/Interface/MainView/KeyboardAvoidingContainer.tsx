import type { ViewProps } from 'react-native';

import { KeyboardAvoidingView } from './scrollers';

interface KeyboardAvoidingContainerProps extends ViewProps {
  behavior?: 'padding' | 'height';
  /** The height of what stands above it on the screen. */
  keyboardVerticalOffset?: number;
  /** Measures that height itself; `keyboardVerticalOffset` is then added to it. */
  automaticOffset?: boolean;
}

/** Keeps fields and footers above the on-screen keyboard. */
export function KeyboardAvoidingContainer({
  behavior = 'padding',
  ...props
}: KeyboardAvoidingContainerProps) {
  return <KeyboardAvoidingView behavior={behavior} {...props} />;
}
