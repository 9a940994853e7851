import type { KeyboardEvent } from 'react';
import { Platform, Text, type TextProps } from 'react-native';

/** A pressable run inside a text. */
export function TextLink({ onPress, ...props }: TextProps & { onPress: () => void }) {
  const keyboard = Platform.OS === 'web' && {
    onKeyDown(event: KeyboardEvent) {
      if (event.key !== 'Enter') return;
      // A pressable around the text would take the key as well.
      event.stopPropagation();
      onPress();
    },
  };
  return <Text role="link" allowFontScaling={false} {...props} {...keyboard} onPress={onPress} />;
}
