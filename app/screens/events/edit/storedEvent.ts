import type { EventGroupRow, EventRecord } from '@protocol';
import dayjs from 'dayjs';

import { createDateTime } from '@/utils';

import { changedForm, type EventForm } from '../form/eventForm';

/** An event as the form holds it. `offered` are the groups in which the person may publish. */
export const formOf = (event: EventRecord, offered: EventGroupRow[]): EventForm => ({
  groups: event.groups.map((group) => ({
    ...group,
    disabled: !offered.some(({ _id }) => _id === group._id),
  })),
  title: event.name,
  description: event.description,
  image: event.image,
  start: event.startDate,
  duration: event.duration,
  rsvp: event.rsvpDate,
  location: event.location,
  spots: event.seats,
  maxTickets: event.maxTickets,
  organizer: event.team,
  recurrence: event.repeat?.frequency ?? '',
  showParticipants: event.showParticipants,
  isPublic: event.isPublic,
  commentsEnabled: event.commentsEnabled,
  notifyOnJoin: event.notifyOnJoin,
});

/** The same event, the next time that its hour comes. Its deadline moves along, unless it has passed. */
export function copyOf(event: EventRecord, offered: EventGroupRow[]): EventForm {
  const now = dayjs();
  const today = createDateTime(now, dayjs(event.startDate).format('HH:mm'));
  const start = now.isAfter(today, 'minute') ? dayjs(today).add(1, 'day') : dayjs(today);
  const days = start.startOf('day').diff(dayjs(event.startDate).startOf('day'), 'day');
  const rsvp = event.rsvpDate && dayjs(event.rsvpDate).add(days, 'day');
  return changedForm(formOf(event, offered), {
    start: start.toDate(),
    rsvp: rsvp?.isAfter(now) ? rsvp.toDate() : null,
  });
}
