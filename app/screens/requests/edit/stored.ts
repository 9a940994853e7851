import type { RequestRecord } from '@protocol';
import dayjs from 'dayjs';

import { createDateTime } from '@/utils';

import type { RequestDates, RequestValues } from '../form/values';

export const valuesOf = (request: RequestRecord): RequestValues => ({
  title: request.title,
  description: request.description,
  maxAgreements: request.maxAgreements ?? (request.allowMultipleAgreements ? null : 1),
  start: request.startDate ?? undefined,
  end: request.endDate ?? undefined,
  // Of one that is out already it says nothing any more.
  publishDate: (request.isQueued && request.publishDate) || undefined,
  repeat: '',
  allowDirectAgreements: request.allowDirectAgreements,
});

const isSameMinute = (one?: Date, other?: Date) =>
  one && other ? dayjs(one).isSame(other, 'minute') : one === other;

/** The dates that differ, as they are sent: null clears one. A date that was set back is no change. */
export const changedDates = (before: RequestDates, now: RequestDates) => ({
  ...(!isSameMinute(before.start, now.start) && { startDate: now.start ?? null }),
  ...(!isSameMinute(before.end, now.end) && { endDate: now.end ?? null }),
  ...(!isSameMinute(before.publishDate, now.publishDate) && {
    publishDate: now.publishDate ?? null,
  }),
});

/** The same time of day, today or else tomorrow. */
function nextStart(start: Date) {
  const today = createDateTime(undefined, dayjs(start).format('HH:mm'));
  return dayjs(today).isBefore(dayjs(), 'minute') ? dayjs(today).add(1, 'day').toDate() : today;
}

/** What is ahead and before the start still makes sense in a form for new dates. */
const keptPublishDate = ({ publishDate }: RequestDates, start?: Date) =>
  publishDate && start && publishDate > new Date() && publishDate < start ? publishDate : undefined;

/** The length stays, also over midnight. */
function withStart(dates: RequestDates, start: Date): RequestDates {
  const length = dates.end && dayjs(dates.end).diff(dates.start);
  return {
    ...dates,
    start,
    end: length === undefined ? undefined : dayjs(start).add(length).toDate(),
    publishDate: keptPublishDate(dates, start),
  };
}

/** A copy begins soon, however far ahead its model lies. */
export const datesForCopy = (dates: RequestDates): RequestDates =>
  dates.start
    ? withStart(dates, nextStart(dates.start))
    : { ...dates, end: undefined, publishDate: undefined };

/** A request that is asked again keeps a start that is still ahead. */
export const datesForRepost = (dates: RequestDates): RequestDates =>
  dates.start && dates.start > new Date()
    ? { ...dates, publishDate: keptPublishDate(dates, dates.start) }
    : datesForCopy(dates);
