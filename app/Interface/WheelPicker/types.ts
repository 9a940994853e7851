import type { StyleProp, ViewStyle } from 'react-native';

export interface WheelPickerTimeProps {
  value?: Date;
  /** Only the wheel of iOS keeps to it: callers check the time that they get. */
  minimumDate?: Date;
  /** Gets the day of `value` at the new time. */
  onValueChange?: (value: Date) => void;
  style?: StyleProp<ViewStyle>;
}
