import type { StyleProp, ViewStyle } from 'react-native';
import { __ } from '@/i18n';
import { Wheel } from './Wheel';
import { WheelFrame } from './WheelFrame';

export interface WheelItem<Value> {
  label: string;
  value: Value;
}

interface WheelPickerProps<Value> {
  data: readonly WheelItem<Value>[];
  /** With a value that no item has, the wheel stands on the first. */
  value?: Value;
  onValueChange?: (value: Value) => void;
  'aria-label'?: string;
  style?: StyleProp<ViewStyle>;
}

/** Chooses one item of a list, inside a drawer. */
export function WheelPicker<Value>({
  data,
  value,
  onValueChange,
  'aria-label': label = __('system.choose'),
  style,
}: WheelPickerProps<Value>) {
  const index = data.findIndex((item) => item.value === value);
  return (
    <WheelFrame style={style}>
      <Wheel
        aria-label={label}
        labels={data.map((item) => item.label)}
        index={Math.max(0, index)}
        onSelect={(row) => data[row] && onValueChange?.(data[row].value)}
      />
    </WheelFrame>
  );
}
