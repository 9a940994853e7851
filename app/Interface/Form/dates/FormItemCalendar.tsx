import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { useStableCallback } from '@/hooks';
import type { DayLike } from '@/Interface/Calendar';
import { Drawer } from '@/Interface/Overlays';
import { createDateTime } from '@/utils';
import { FormItemSelect } from '../FormItemLink';
import { RowValue, type RowFieldProps } from '../FormItemRow';
import { FormItemCalendarDrawer } from './FormItemCalendarDrawer';

interface FormItemCalendarProps extends RowFieldProps {
  value?: DayLike | null;
  /** Gets the local midnight of the chosen day. */
  onChange?: (day: Date) => void;
  onPress?: () => void;
  rightComponent?: ReactNode;
}

/** A row for one day, today or later. */
export function FormItemCalendar({
  value,
  onChange,
  onPress,
  children,
  ...props
}: FormItemCalendarProps) {
  const choose = useStableCallback((day: string) => onChange?.(createDateTime(day)));

  function open() {
    onPress?.();
    Drawer.open(<FormItemCalendarDrawer value={value} onChoose={choose} />);
  }

  return (
    <FormItemSelect {...props} onPress={open}>
      {children}
      {!!value && <RowValue>{dayjs(value).format('dddd, LL')}</RowValue>}
    </FormItemSelect>
  );
}
