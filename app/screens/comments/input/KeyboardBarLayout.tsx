import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { KeyboardAvoidingContainer, useMainViewInsets } from '@/Interface/MainView';
import { useFootBar } from '@/Interface/Snackbar';

interface KeyboardBarLayoutProps {
  /** Stands at the foot of the screen, and on the keyboard while that is open. */
  bar: ReactNode;
  backgroundColor: string;
  children: ReactNode;
}

export function KeyboardBarLayout({ bar, backgroundColor, children }: KeyboardBarLayoutProps) {
  // The keyboard covers the room that the bar keeps for the tab bar or the screen's edge.
  const { bottomContentInset: room } = useMainViewInsets();
  const onLayout = useFootBar();
  return (
    <KeyboardAvoidingContainer
      automaticOffset
      keyboardVerticalOffset={bar ? -room : 0}
      style={[styles.fill, { backgroundColor }]}
    >
      {children}
      {!!bar && (
        <View onLayout={onLayout} style={{ paddingBottom: room }}>
          {bar}
        </View>
      )}
    </KeyboardAvoidingContainer>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
