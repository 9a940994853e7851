/*
 * Draws a number of placeholder rows, and can lay such rows over a list on a view that fills it.
 */
import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

/**
 * Gives undefined without a row component, and an empty array for a count of 0.
 */
export const placeholderRows = (Row: ComponentType | undefined, count: number) =>
  Row && Array.from({ length: count }, (_, index) => <Row key={index} />);

export interface TestModeProps {
  /** Lays the placeholders over the rows, to compare their shapes. */
  testMode?: boolean;
  testModeStyle?: StyleProp<ViewStyle>;
}

export function TestOverlay({
  testMode,
  testModeStyle,
  children,
}: TestModeProps & { children: ReactNode }) {
  return testMode && <View style={[StyleSheet.absoluteFill, testModeStyle]}>{children}</View>;
}
