import type { EventRecord } from '@protocol';
import dayjs from 'dayjs';
import isoWeek from 'dayjs/plugin/isoWeek';

import { __ } from '@/i18n';
import { formatWithoutYear } from '@/utils';

dayjs.extend(isoWeek);

/** The line over the events of one week. */
export interface Week {
  _id: string;
  week: string;
  range: string;
}

function describeWeek(start: dayjs.Dayjs, now: Date) {
  const weeksAhead = Math.round(start.diff(dayjs(now).startOf('isoWeek'), 'week', true));
  if (weeksAhead === 0) return __('system.this_week');
  if (weeksAhead === 1) return __('system.next_week');
  return __('system.week_number', { week: start.isoWeek() });
}

/** Puts a line before the first event of each week. The events keep their order. */
export function withWeeks(events: readonly EventRecord[], now: Date): (EventRecord | Week)[] {
  const met = new Set<string>();
  return events.flatMap((event) => {
    const start = dayjs(event.startDate).startOf('isoWeek');
    const _id = `Week:${start.format('YYYY-MM-DD')}`;
    if (met.has(_id)) return [event];
    met.add(_id);
    const range = `${formatWithoutYear(start, 'll')} - ${start.endOf('isoWeek').format('ll')}`;
    return [{ _id, week: describeWeek(start, now), range }, event];
  });
}
