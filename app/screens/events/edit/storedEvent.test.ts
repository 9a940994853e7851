/*
 * Checks how a stored event turns into form values: which start and deadline copyOf picks for a
 * given moment, and which fields remain to be sent after formOf, draftOf and changedFields have
 * run.
 */
import type { EventGroupRow, EventRecord } from '@protocol';

import { changedFields } from '@/utils';

import { draftOf } from '../form/eventForm';
import { copyOf, formOf } from './storedEvent';

/**
 * Months count from zero, so 4 is May.
 */
const at = (day: number, hour: number, minute = 0) => new Date(2026, 4, day, hour, minute);

const group = (_id: string): EventGroupRow => ({
  _id,
  title: _id,
  coverImage: null,
  account: { _id: 'A1', name: 'Org', isPublic: false },
  canRequestToJoin: false,
});

const record = {
  name: 'Walk',
  description: 'Bring shoes',
  image: null,
  startDate: at(1, 18),
  duration: 3600,
  rsvpDate: at(1, 12),
  seats: -1,
  maxTickets: 1,
  team: null,
  groups: [group('open'), group('closed')],
  location: { formattedAddress: 'The park', custom: true },
  repeat: null,
  showParticipants: true,
  isPublic: false,
  commentsEnabled: true,
  notifyOnJoin: false,
} as Partial<EventRecord> as EventRecord;

afterEach(() => jest.useRealTimers());

// The record starts on the 1st at 18:00 with a deadline at 12:00. Copied on the 4th at 09:00, both
// move three days and noon is still ahead; at 17:00 noon has passed, so the deadline is null.
// Thirty seconds past 18:00 still counts as today, because the comparison is by the minute.
test.each([
  ['an hour early', at(4, 17), at(4, 18), null],
  ['in the morning', at(4, 9), at(4, 18), at(4, 12)],
  ['in its minute', new Date(2026, 4, 4, 18, 0, 30), at(4, 18), null],
  ['a minute late', at(4, 18, 1), at(5, 18), at(5, 12)],
])('a copy made %s starts when the hour next comes', (_, now, start, rsvp) => {
  jest.useFakeTimers({ now });
  expect(copyOf(record, [])).toMatchObject({ start, rsvp });
});

test('only what has changed is sent, and never a group that is closed to the person', () => {
  // The group "closed" isn't on offer here, so formOf marks it disabled. It stays in
  // before.groups, yet the expected groupIds leave it out.
  const before = formOf(record, [group('open'), group('new')]);
  const change = (changes: Partial<typeof before>) =>
    changedFields(draftOf(before), draftOf({ ...before, ...changes }));

  expect(change({})).toEqual({});
  expect(change({ title: 'Run', rsvp: null })).toEqual({ name: 'Run', rsvpDate: null });
  expect(change({ groups: [...before.groups, group('new')] })).toEqual({
    groupIds: ['open', 'new'],
  });
});
