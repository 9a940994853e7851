import DateTimePicker from '@react-native-community/datetimepicker';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useTheme } from '@/Interface/Theme';
import type { WheelPickerTimeProps } from './types';

export function WheelPickerTime({
  value,
  minimumDate,
  onValueChange,
  style,
}: WheelPickerTimeProps) {
  const { name, typography } = useTheme();

  // The wheel moves up to its minimum without saying so.
  useEffect(() => {
    if (value && minimumDate && value < minimumDate) onValueChange?.(minimumDate);
  }, [value, minimumDate, onValueChange]);

  return (
    <DateTimePicker
      mode="time"
      display="spinner"
      // The only way to ask this wheel for the 24-hour clock.
      locale="en_GB"
      value={value ?? new Date()}
      minimumDate={minimumDate}
      textColor={typography.AlmostBlack}
      themeVariant={name === 'dark' ? 'dark' : 'light'}
      onValueChange={(_, date) => onValueChange?.(date)}
      style={[styles.wheel, style]}
    />
  );
}

const styles = StyleSheet.create({ wheel: { alignSelf: 'center', height: 215 } });
