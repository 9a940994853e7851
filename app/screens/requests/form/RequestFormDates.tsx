/*
 * Renders the two date rows of a request form, one for the start with its end time and one for the
 * publish date. Neither row keeps state: each shows what is in `value` and turns a pick into a
 * partial change through the helpers in `values`, which the parent then merges. A row gets a clear
 * action only while it has a date to clear.
 */
import dayjs from 'dayjs';

import { __ } from '@/i18n';
import { FormItemDateTime } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';
import { createDateTime } from '@/utils';

import {
  clearStart,
  moveEnd,
  movePublishDay,
  moveStart,
  moveStartDay,
  type RequestDates,
} from './values';

interface RequestFormDatesProps {
  /**
   * The start row passes all dates to the helpers, since moving the start also carries the end and
   * the recurrence along.
   */
  value: RequestDates;
  /**
   * The parent spreads the change over its values, so a key set to undefined clears that value,
   * while a key left out keeps it.
   */
  onChange: (change: Partial<RequestDates>) => void;
}

/**
 * Gives undefined without a date, so the time field stays unset instead of showing the present
 * time.
 */
const timeOf = (date?: Date) => date && dayjs(date).format('HH:mm');

/** When the help is needed. */
export function RequestFormDateAndTime({ value, onChange }: RequestFormDatesProps) {
  const { start, end } = value;
  return (
    <FormItemDateTime
      margin="Small"
      leftComponent={<Icons.Calendar variant="Start" />}
      emptyLabel={start ? undefined : __('requests.create.no_start_date')}
      dateValue={start}
      timeValue={timeOf(start)}
      endTimeValue={timeOf(end)}
      onChangeDate={(day) => onChange(moveStartDay(value, day))}
      onChangeTime={(time) => onChange(moveStart(value, createDateTime(start, time)))}
      onChangeEndTime={(time) => onChange(moveEnd(value, time))}
      onClear={start && (() => onChange(clearStart()))}
    >
      <Typography variant="Labels" numberOfLines={1}>
        {__('requests.export.start_date')}
      </Typography>
    </FormItemDateTime>
  );
}

interface PublishDateProps extends RequestFormDatesProps {
  /** The form was sent with a publish date that is not before the start. */
  isTooLate: boolean;
  /** When a chosen day starts. */
  dayStart?: string;
}

/** When the others get to see the request. */
export function RequestFormPublishDate({ value, onChange, isTooLate, dayStart }: PublishDateProps) {
  // Without `dayStart` a new day keeps the chosen time. With "08:00" each newly picked day starts
  // at eight, even if another time was set before.
  const { publishDate } = value;
  return (
    <FormItemDateTime
      multiline
      margin="Small"
      color="Warning"
      leftComponent={<Icons.Calendar />}
      emptyLabel={publishDate ? undefined : __('requests.create_wizard.publish_date.no_date')}
      error={isTooLate && __('requests.create_wizard.publish_date.error')}
      dateValue={publishDate}
      timeValue={timeOf(publishDate)}
      onChangeDate={(day) => onChange(movePublishDay(value, day, dayStart))}
      onChangeTime={(time) => onChange({ publishDate: createDateTime(publishDate, time) })}
      onClear={publishDate && (() => onChange({ publishDate: undefined }))}
    >
      <Typography variant="Labels">{__('requests.create_wizard.publish_date.title')}</Typography>
    </FormItemDateTime>
  );
}
