import { parseRecurrenceString, updateRRule } from '@protocol/recurrence';
import dayjs from 'dayjs';

import { createDateTime, roundToTime } from '@/utils';

/** What a person writes and chooses for a help request. */
export interface RequestValues {
  title: string;
  description: string;
  /** Null means no limit. */
  maxAgreements: number | null;
  /** Missing means "flexible". */
  start?: Date;
  end?: Date;
  /** Missing means at once. */
  publishDate?: Date;
  /** A recurrence text, or "" for once. */
  repeat: string;
  allowDirectAgreements: boolean;
}

export const emptyValues: RequestValues = {
  title: '',
  description: '',
  maxAgreements: 1,
  repeat: '',
  allowDirectAgreements: false,
};

export type RequestDates = Pick<RequestValues, 'start' | 'end' | 'publishDate' | 'repeat'>;

const FIRST_START = '08:00';
const timeOf = (date: Date) => dayjs(date).format('HH:mm');

/** The end of a request lies on the day of its start. */
const onDayOf = (start: Date, end: dayjs.Dayjs) =>
  end.isSame(start, 'day') ? end.toDate() : createDateTime(start, '23:59');

/** The rule for the new start. Old texts such as "WEEKLY" have no start of their own. */
function repeatFrom(repeat: string, start: Date) {
  try {
    parseRecurrenceString(repeat);
    return updateRRule(repeat, start);
  } catch {
    return repeat;
  }
}

/** Moves the request: its length stays, and it repeats from the new start on. */
export function moveStart({ start: from, end, repeat }: RequestDates, start: Date) {
  const length = from && end ? dayjs(end).diff(from) : undefined;
  return {
    start,
    end: length === undefined ? undefined : onDayOf(start, dayjs(start).add(length)),
    repeat: repeatFrom(repeat, start),
  };
}

export const moveStartDay = (dates: RequestDates, day: string) =>
  moveStart(dates, createDateTime(day, dates.start ? timeOf(dates.start) : FIRST_START));

/** Without a start there is nothing that could end or repeat. */
export const clearStart = () => ({ start: undefined, end: undefined, repeat: '' });

export function moveEnd({ start }: RequestDates, time: string) {
  const end = createDateTime(start, time);
  return { end: start && end < start ? start : end };
}

/** Another day keeps the time. The first one takes the present. */
export const movePublishDay = ({ publishDate }: RequestDates, day: string) => ({
  publishDate: createDateTime(day, timeOf(publishDate ?? roundToTime())),
});

/** What keeps a form from being sent. */
export type Flaw = 'words' | 'dates';

export function flawOf(values: RequestValues): Flaw | undefined {
  if (!values.description.trim()) return 'words';
  return isPublishedTooLate(values) ? 'dates' : undefined;
}

export const isPublishedTooLate = ({ start, publishDate }: RequestDates) =>
  !!start && !!publishDate && publishDate >= start;
