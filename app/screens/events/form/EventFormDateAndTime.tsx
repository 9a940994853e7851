/*
 * Edits an event's start and end, of which the form stores the start and a duration in seconds.
 * The end is worked out by endOf on each render, so moving the start carries the end along. Either
 * part of a moment, day or time, can be changed alone: the other is taken from the current value.
 */
import dayjs from 'dayjs';

import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { dayKey } from '@/Interface/Calendar';
import { FormItemDateTime } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';
import { calculateSecondsDiff, createDateTime } from '@/utils';

import { endOf } from './eventForm';
import type { EventFormProps } from './useEventForm';

/**
 * Given to the end's calendar as its limit, with tooLong as the notice. moveEnd itself does not
 * cap the duration.
 */
const LONGEST_DAYS = 7;

const timeOf = (date: Date) => dayjs(date).format('HH:mm');

const tooLong = (daysCount: number) => (
  <TipBubble
    variant="Warning"
    icon="Warning"
    header={__('events.create_wizard.ends.week_warning.header')}
  >
    {__('events.create_wizard.ends.week_warning.description', { daysCount })}
  </TipBubble>
);

/** When the event starts and ends. The end moves with the start. */
export function EventFormDateAndTime({ event }: EventFormProps) {
  const { form, change } = event;
  const { start } = form;
  const end = endOf(form);
  // On the start's own day the end's time is bounded by the start; on a later day any time will
  // do.
  const isOneDay = dayKey(start) === dayKey(end);

  // A start in the past becomes the current minute. At 14:35:40 the bound is 14:35:00, so a choice
  // of 14:20 turns into 14:35, while 14:35 itself is accepted.
  function moveStart(chosen: Date) {
    const now = dayjs().startOf('minute').toDate();
    change({ start: chosen < now ? now : chosen });
  }
  // From 18:00 to 20:30 stores 9000 seconds. An end before the start would be negative and is
  // stored as 0, so the event then ends as it starts.
  const moveEnd = (chosen: Date) =>
    change({ duration: Math.max(0, calculateSecondsDiff(start, chosen)) });

  return (
    <>
      <FormItemDateTime
        required
        margin="Small"
        label={__('events.create_wizard.date.title')}
        leftComponent={<Icons.Calendar variant="Start" />}
        dateValue={start}
        timeValue={timeOf(start)}
        onChangeDate={(day) => moveStart(createDateTime(day, timeOf(start)))}
        onChangeTime={(time) => moveStart(createDateTime(start, time))}
      >
        <Typography variant="Labels">{__('events.create_wizard.starts.label')}</Typography>
      </FormItemDateTime>
      <FormItemDateTime
        margin="Small"
        leftComponent={<Icons.Calendar variant="End" />}
        dateValue={end}
        timeValue={timeOf(end)}
        minimumDate={start}
        minimumTime={isOneDay ? start : undefined}
        markedDates={[dayKey(start), dayKey(end)]}
        daysLimit={LONGEST_DAYS}
        daysLimitComponent={tooLong}
        onChangeDate={(day) => moveEnd(createDateTime(day, timeOf(end)))}
        onChangeTime={(time) => moveEnd(createDateTime(end, time))}
      >
        <Typography variant="Labels">{__('events.create_wizard.ends.label')}</Typography>
      </FormItemDateTime>
    </>
  );
}
