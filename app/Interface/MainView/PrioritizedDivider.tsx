import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { MainViewScroll, type MainViewScrollProps } from './MainView';

interface PrioritizedDividerProps extends Omit<MainViewScrollProps, 'contentContainerStyle'> {
  upperComponent?: ReactNode;
  lowerComponent?: ReactNode;
  /** The part that keeps its natural height. The other fills the rest, down to its minimum. */
  priority?: 'Lower' | 'Upper';
  minUpperComponentHeight?: number;
  minLowerComponentHeight?: number;
}

/** Two parts that share the height of the screen, and scroll when they need more. */
export function PrioritizedDivider({
  upperComponent,
  lowerComponent,
  priority,
  minUpperComponentHeight = 0,
  minLowerComponentHeight = 0,
  ...props
}: PrioritizedDividerProps) {
  // Laid absolutely, the yielding part's content has no say in its height.
  const part = (content: ReactNode, minHeight: number, yields: boolean) => (
    <View style={[{ minHeight }, yields && styles.filling]}>
      {yields ? <View style={StyleSheet.absoluteFill}>{content}</View> : content}
    </View>
  );
  return (
    <MainViewScroll
      keyboardShouldPersistTaps="handled"
      {...props}
      contentContainerStyle={styles.filling}
    >
      {part(upperComponent, minUpperComponentHeight, priority === 'Lower')}
      {part(lowerComponent, minLowerComponentHeight, priority === 'Upper')}
    </MainViewScroll>
  );
}

const styles = StyleSheet.create({ filling: { flexGrow: 1 } });
