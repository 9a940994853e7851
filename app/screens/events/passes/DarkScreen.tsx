import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';

import { darkroom, DarkroomClose } from '@/Interface/Pickers';
import { useLeave } from '@/navigation';

/** A whole screen on black, whatever the theme: for codes, and for the camera that reads them. */
export function DarkScreen({ children }: { children: ReactNode }) {
  const leave = useLeave();
  return (
    <View style={styles.ground}>
      <StatusBar animated barStyle="light-content" />
      {children}
      <DarkroomClose onPress={leave} />
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, overflow: 'hidden', backgroundColor: darkroom.ground },
});
