/*
 * Edits the optional deadline for joining. Each pick combines a day with a time and passes through
 * pickedDeadline together with the event's start before it is stored; null means no deadline.
 */
import dayjs from 'dayjs';

import { __ } from '@/i18n';
import { dayKey } from '@/Interface/Calendar';
import { FormItemDateTime } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';
import { createDateTime } from '@/utils';

import { endOf, pickedDeadline } from './eventForm';
import type { EventFormProps } from './useEventForm';

/** A picked day closes early in the morning, unless a time is picked too. */
const USUAL_TIME = '06:00';

/** Until when people can join. */
export function EventFormRSVP({ event }: EventFormProps) {
  const { rsvp, start, ...form } = event.form;
  // The calendar ends with the event's last day, not with its start.
  const lastDay = dayKey(endOf({ start, ...form }));
  // A new day always brings back the usual time: with a deadline on the 10th at 18:00, picking the
  // 12th proposes the 12th at 06:00. A time alone counts only once there is a day to attach it to.
  const pick = (day: Date | string, time: string) =>
    event.change({ rsvp: pickedDeadline(createDateTime(day, time), start) });

  return (
    <FormItemDateTime
      multiline
      margin="Small"
      color="Warning"
      label={__('units.settings.general.title')}
      leftComponent={<Icons.Clock variant="Quarter" />}
      emptyLabel={rsvp ? undefined : __('events.create_wizard.rsvp.none')}
      dateValue={rsvp}
      timeValue={rsvp && dayjs(rsvp).format('HH:mm')}
      maximumDate={lastDay}
      markedDates={[dayKey(start), lastDay]}
      periodVariant="PeriodWithSelection"
      onChangeDate={(day) => pick(day, USUAL_TIME)}
      onChangeTime={(time) => rsvp && pick(rsvp, time)}
      onClear={rsvp ? () => event.change({ rsvp: null }) : undefined}
    >
      <Typography variant="Labels">{__('events.create_wizard.rsvp.label')}</Typography>
    </FormItemDateTime>
  );
}
