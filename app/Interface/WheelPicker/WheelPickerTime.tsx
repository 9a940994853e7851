import dayjs from 'dayjs';
import { StyleSheet } from 'react-native';
import { __ } from '@/i18n';
import type { WheelPickerTimeProps } from './types';
import { Wheel } from './Wheel';
import { WheelFrame } from './WheelFrame';

const twoDigits = (count: number) =>
  Array.from({ length: count }, (_, number) => String(number).padStart(2, '0'));

const HOURS = twoDigits(24);
const MINUTES = twoDigits(60);

/** Chooses a time of day on the 24-hour clock. */
export function WheelPickerTime({ value, onValueChange, style }: WheelPickerTimeProps) {
  const time = dayjs(value);
  return (
    <WheelFrame style={style}>
      <Wheel
        aria-label={__('system.hours_label')}
        labels={HOURS}
        index={time.hour()}
        onSelect={(hour) => onValueChange?.(time.hour(hour).toDate())}
        rowStyle={styles.hour}
      />
      <Wheel
        aria-label={__('system.minutes_label')}
        labels={MINUTES}
        index={time.minute()}
        onSelect={(minute) => onValueChange?.(time.minute(minute).toDate())}
        rowStyle={styles.minute}
      />
    </WheelFrame>
  );
}

// Each wheel takes half of the width to be dragged by, while the numbers stand together.
const styles = StyleSheet.create({
  hour: { left: 'auto', width: 72 },
  minute: { right: 'auto', width: 72 },
});
