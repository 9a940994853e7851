import { Keyboard, StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { KeyboardStickyView, useKeyboardHeight } from '@/Interface/Keyboard';

/** Puts the keyboard away: in a text of many lines its own key starts a new one. */
export function KeyboardDone() {
  if (useKeyboardHeight() === 0) return null;
  return (
    <KeyboardStickyView style={styles.bar}>
      <Button
        variant="Grey"
        size="Small"
        leftComponent={<Icons.Chevron direction="Down" />}
        onPress={() => Keyboard.dismiss()}
      >
        {__('system.done')}
      </Button>
    </KeyboardStickyView>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', right: 0, bottom: 0, padding: 8 },
});
