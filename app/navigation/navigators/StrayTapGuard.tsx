import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { screenClosed, STRAY_TAP_TIME } from '@/core/base/screenClosed';

let closedAt = -Infinity;
screenClosed.subscribe(() => (closedAt = performance.now()));

/** Right after a screen has closed, a tap does nothing. Scrolling, which is native, goes on. */
export const StrayTapGuard = ({ children }: { children: ReactNode }) => (
  <View
    onStartShouldSetResponderCapture={() => performance.now() - closedAt < STRAY_TAP_TIME}
    style={styles.fill}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
