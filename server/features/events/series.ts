import {
  countingStart,
  createRecurrenceString,
  datesOf,
  parseRecurrenceString,
} from '@protocol/recurrence';
import type { Context } from '../../context';
import { HOUR, later } from '../../lib/clock';
import { clockIn } from '../../lib/localTime';
import type { StoredEvent } from '../../store';
import { notify } from '../notifications';
import { createEvent } from './create';
import { replaceHost } from './leaving';
import { eventNews } from './news';
import { hostOf, insidersOf, isSilent } from './rights';

/** The next date of the rule that lies ahead, its deadline, and the rule as it goes on from there. */
function nextDate(context: Context, { repeat, startDate, rsvpDate }: StoredEvent) {
  if (!repeat) return undefined;
  const clock = clockIn(context.settings.timeZone);
  const recurrence = countingStart(parseRecurrenceString(repeat, startDate), clock);
  const after = later(context.now > startDate ? context.now : startDate, 1);
  const [start] = datesOf(recurrence, clock, { from: after, limit: 1 });
  if (!start) return undefined;

  const { count } = recurrence.parts;
  const gone = count ? datesOf(recurrence, clock, { to: after }).length : 0;
  const parts = count ? { ...recurrence.parts, count: count - gone } : recurrence.parts;
  // On the clocks of the place, so that the deadline keeps its hour when summer time ends.
  const delay = clock.toWall(start).getTime() - clock.toWall(startDate).getTime();
  return {
    startDate: start,
    rsvpDate: rsvpDate && clock.fromWall(later(clock.toWall(rsvpDate), delay)),
    repeat: repeat.includes(':') ? createRecurrenceString({ start, parts }) : repeat,
  };
}

/**
 * A series has one coming event. Some hours after that has begun, the next date becomes an event of
 * its own and takes the rule over. Where events are switched off it waits.
 */
export function continueSeries(context: Context) {
  const { db, now, settings } = context;
  const due = db.events
    .find({ removed: false })
    .filter(
      (event) =>
        event.repeat &&
        later(event.startDate, settings.seriesHours * HOUR) <= now &&
        !isSilent(db, event),
    );
  for (const last of due) {
    const event = hostOf(db, last) ? last : replaceHost(context, last);
    const next = nextDate(context, event);
    db.events.update(event._id, { repeat: null });
    if (!next) continue;

    const { _id, createdAt, ...fields } = event;
    const published = createEvent(context, { ...fields, ...next, isCancelled: false });
    notify(
      context,
      insidersOf(db, published),
      eventNews(context, published, 'published', event.createdBy),
    );
  }
}
