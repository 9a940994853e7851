/*
 * Shows a duration as a row, or as a chip beside a day chip, and opens the drawers that change
 * them. The hook joins the day chip's label and drawer with those of the duration, and the
 * component only chooses the layout. Values stay with the owner.
 */
import type { ReactNode } from 'react';
import { useStableCallback } from '@/hooks';
import { Drawer } from '@/Interface/Overlays';
import { Chip, ChipRow, useDayChip, type ChipRowProps } from '../dates/chips';
import { FormItemSelect } from '../FormItemLink';
import { RowValue } from '../FormItemRow';
import { durationLabel } from './durations';
import { FormItemTimeTrackDrawer, type DurationProps } from './FormItemTimeTrackDrawer';

export interface FormItemTimeTrackProps extends ChipRowProps, DurationProps {
  /** Asks for the day too; both are then chips. */
  withDate?: boolean;
  rightComponent?: ReactNode;
}

/** The texts and drawers of a duration, for screens that draw their own row. */
export function useFormItemTimeTrack(props: FormItemTimeTrackProps) {
  const { value, allowEmpty } = props;
  const choose = useStableCallback((seconds: number | null) => props.onChoose?.(seconds));

  function openDrawer() {
    props.onPress?.();
    Drawer.open(<FormItemTimeTrackDrawer {...{ value, allowEmpty }} onChoose={choose} />);
  }

  // Without a `dateValue` the day label shows today, as dayjs reads undefined as now.
  return { ...useDayChip(props), valueLabel: durationLabel(value), openDrawer };
}

/** How long something takes or took. */
export function FormItemTimeTrack(props: FormItemTimeTrackProps) {
  // The default is null because undefined would set off any default of the component that receives
  // it.
  const { withDate, color, rightComponent = null, children } = props;
  const { dateLabel, valueLabel, openCalendarDrawer, openDrawer } = useFormItemTimeTrack(props);

  // `onPress` comes after the spread, so `openDrawer` takes the place of the owner's handler,
  // which it calls itself before opening.
  if (!withDate) {
    return (
      <FormItemSelect {...props} rightComponent={rightComponent} onPress={openDrawer}>
        {children}
        <RowValue>{valueLabel}</RowValue>
      </FormItemSelect>
    );
  }

  const chips = (
    <>
      <Chip color={color} onPress={openCalendarDrawer}>
        {dateLabel}
      </Chip>
      <Chip color={color} onPress={openDrawer}>
        {valueLabel}
      </Chip>
    </>
  );
  return <ChipRow {...props} chips={chips} />;
}
