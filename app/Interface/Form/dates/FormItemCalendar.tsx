/*
 * Shows a chosen day in a row and opens a calendar drawer to change it. The drawer answers with a
 * day key, which becomes a Date before the owner gets it; the row shows the new day once the owner
 * passes it back as `value`.
 */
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
  /** The first day that can be chosen: today unless given. */
  minimumDate?: DayLike;
  /** Gets the local midnight of the chosen day. */
  onChange?: (day: Date) => void;
  /**
   * Told just before the drawer opens, not in place of it.
   */
  onPress?: () => void;
  rightComponent?: ReactNode;
}

/** A row for one day. */
export function FormItemCalendar({
  value,
  minimumDate,
  onChange,
  onPress,
  children,
  ...props
}: FormItemCalendarProps) {
  const choose = useStableCallback((day: string) => onChange?.(createDateTime(day)));

  // The drawer's element keeps the `value` and `minimumDate` of the moment it was opened.
  function open() {
    onPress?.();
    Drawer.open(<FormItemCalendarDrawer value={value} minDate={minimumDate} onChoose={choose} />);
  }

  return (
    <FormItemSelect {...props} onPress={open}>
      {children}
      {!!value && <RowValue>{dayjs(value).format('dddd, LL')}</RowValue>}
    </FormItemSelect>
  );
}
