import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';

export interface GrowingTextInputProps extends Omit<TextInputProps, 'multiline'> {
  ref?: Ref<TextInput>;
  value: string;
}

/** A bare field that is as high as its text, up to the `maxHeight` of its style. */
export function GrowingTextInput(props: GrowingTextInputProps) {
  return <TextInput multiline allowFontScaling={false} {...props} />;
}
