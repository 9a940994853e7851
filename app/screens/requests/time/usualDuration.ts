import type { RequestRecord } from '@protocol';
import dayjs from 'dayjs';

/** The planned length in seconds, in whole minutes. Over midnight it says little about the work. */
export function usualDuration({
  startDate,
  endDate,
}: Pick<RequestRecord, 'startDate' | 'endDate'>) {
  if (!startDate || !endDate || !dayjs(startDate).isSame(endDate, 'day')) return undefined;
  const minutes = dayjs(endDate).diff(startDate, 'minute');
  return minutes > 0 ? minutes * 60 : undefined;
}
