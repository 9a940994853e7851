import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

export interface SnapControlsProps {
  page: number;
  last: number;
  buttonsTop?: number;
  onMove: (by: 1 | -1) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Lets arrow keys and the mouse turn the pages in a browser. */
export const SnapControls = ({ style, children }: SnapControlsProps) => (
  <View style={style}>{children}</View>
);

/** Where a browser may bring the list to rest. */
export const SnapPoints: (props: { count: number; pageWidth: number }) => ReactNode = () => null;

export const snapStyle: ViewStyle | undefined = undefined;
