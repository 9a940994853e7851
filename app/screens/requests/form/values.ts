import { updateRRule } from '@protocol/recurrence';
import dayjs from 'dayjs';

import { createDateTime, deviceClock, roundToTime } from '@/utils';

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

/** Moves the request: its length stays, and it repeats from the new start on. */
export function moveStart({ start: from, end, repeat }: RequestDates, start: Date) {
  const length = from && end ? dayjs(end).diff(from) : undefined;
  return {
    start,
    end: length === undefined ? undefined : dayjs(start).add(length).toDate(),
    repeat: updateRRule(repeat, start, deviceClock),
  };
}

export const moveStartDay = (dates: RequestDates, day: string) =>
  moveStart(dates, createDateTime(day, dates.start ? timeOf(dates.start) : FIRST_START));

/** Without a start there is nothing that could end or repeat. */
export const clearStart = () => ({ start: undefined, end: undefined, repeat: '' });

/** An end that is earlier than the start is on the next day. At the start itself there is none. */
export function moveEnd({ start }: RequestDates, time: string) {
  const end = dayjs(createDateTime(start, time));
  if (end.isSame(start, 'minute')) return { end: undefined };
  return { end: (end.isBefore(start) ? end.add(1, 'day') : end).toDate() };
}

/** Another day keeps the time, and the first one takes the present, unless each starts at `time`. */
export const movePublishDay = (
  { publishDate }: RequestDates,
  day: string,
  time = timeOf(publishDate ?? roundToTime()),
) => ({ publishDate: createDateTime(day, time) });

/** What keeps a form from being sent. */
export type Flaw = 'words' | 'dates';

export function flawOf(values: RequestValues): Flaw | undefined {
  if (!values.description.trim()) return 'words';
  return isPublishedTooLate(values) ? 'dates' : undefined;
}

export const isPublishedTooLate = ({ start, publishDate }: RequestDates) =>
  !!start && !!publishDate && publishDate >= start;
