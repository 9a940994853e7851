import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { ActionDrawer, Drawer } from '@/Interface/Overlays';
import { WheelPickerTime } from '@/Interface/WheelPicker';
import { createDateTime } from '@/utils';

interface TimeDrawerProps {
  /** Such as "14:30". Without it the wheel starts at the next full hour, from a later minimum on. */
  selectedTime?: string | null;
  minimumDate?: Date;
  /** The hour after midnight is given as "24:30": read the time with `createDateTime`. */
  onChoose?: (time: string) => void;
  chooseLabel?: string;
}

export function FormItemDateTimeDrawer({
  selectedTime,
  minimumDate,
  onChoose,
  chooseLabel = __('system.choose'),
}: TimeDrawerProps) {
  const [time, setTime] = useState(() => {
    // On an earlier day than its minimum, the wheel could not be turned at all.
    const day = minimumDate && minimumDate > new Date() ? minimumDate : undefined;
    return createDateTime(day, selectedTime || dayjs(day).add(1, 'hour').format('HH:00'));
  });
  useEffect(() => Keyboard.dismiss(), []);

  function choose() {
    onChoose?.(dayjs(time).format(time.getHours() === 0 ? '24:mm' : 'HH:mm'));
    Drawer.close();
  }

  return (
    <ActionDrawer
      aria-label={__('events.general.form.time.title')}
      footerAction={
        <Button variant="Primary" size="Large" onPress={choose}>
          {chooseLabel}
        </Button>
      }
    >
      <WheelPickerTime value={time} minimumDate={minimumDate} onValueChange={setTime} />
    </ActionDrawer>
  );
}
