/*
 * Checks the rules by which one change to the event form alters other fields: deadline, passes per
 * person, public listing and recurrence. The cases call the pure functions directly, with the
 * clock held at one moment because the deadline rules compare with the present.
 */
import { changedForm, emptyForm, type EventForm, pickedDeadline } from './eventForm';

/**
 * Months count from zero, so 4 is May and `at(5, 10)` is 5 May 2026, 10:00 local time.
 */
const at = (day: number, hour: number, minute = 0) => new Date(2026, 4, day, hour, minute);

// For each test it is 4 May, 10:00, which the expected dates below rely on.
beforeEach(() => jest.useFakeTimers({ now: at(4, 10) }));
afterEach(() => jest.useRealTimers());

const tomorrow = { start: at(5, 10), duration: 3600 };

// Columns are the case, the form before, the change and the expected deadline. For the event cut
// short, 1800 seconds from 10:00 end it at 10:30, so a deadline of 10:45 moves there. The last
// case touches neither times nor deadline, so even a passed deadline stays.
test.each<[string, Partial<EventForm>, Partial<EventForm>, Date | null]>([
  ['after the event', tomorrow, { rsvp: at(6, 9) }, at(5, 11)],
  ['before now', tomorrow, { rsvp: at(3, 9) }, at(4, 10)],
  ['none', { ...tomorrow, rsvp: at(4, 20) }, { rsvp: null }, null],
  [
    'of an event cut short',
    { ...tomorrow, rsvp: at(5, 10, 45) },
    { duration: 1800 },
    at(5, 10, 30),
  ],
  [
    'of an event moved to an earlier day',
    { ...tomorrow, rsvp: at(5, 6) },
    { start: at(4, 12) },
    at(4, 13),
  ],
  [
    'before a start that has passed',
    { start: at(4, 9), duration: 7200 },
    { rsvp: at(4, 8) },
    at(4, 9),
  ],
  [
    'that has passed, while the title changes',
    { ...tomorrow, rsvp: at(3, 9) },
    { title: 'Walk' },
    at(3, 9),
  ],
])('a deadline %s', (_, before, changes, rsvp) => {
  expect(changedForm({ ...emptyForm(), ...before }, changes).rsvp).toEqual(rsvp);
});

// At 10:00 a pick of 6:00 today has passed, so the earlier of the start and the end of today
// replaces it: 18:00 tonight, or the last millisecond of today if the event is tomorrow.
test.each([
  ['in two days', at(6, 6), at(8, 18), at(6, 6)],
  ['today, for an event tonight', at(4, 6), at(4, 18), at(4, 18)],
  ['today, for an event tomorrow', at(4, 6), at(5, 18), new Date(2026, 4, 4, 23, 59, 59, 999)],
])('a deadline picked %s leaves time to join', (_, picked, start, rsvp) =>
  expect(pickedDeadline(picked, start)).toEqual(rsvp),
);

test('the passes of one person never exceed the spots', () => {
  const few = changedForm({ ...emptyForm(), maxTickets: 5 }, { spots: 3 });
  expect(few.maxTickets).toBe(3);
  expect(changedForm(few, { maxTickets: 10 }).maxTickets).toBe(3);
  // Lifting the limit with -1 skips the cap but does not bring back the earlier 5.
  expect(changedForm(few, { spots: -1 }).maxTickets).toBe(3);
});

test('an event that moves to a private group leaves the public pages', () => {
  // The group lets people ask to join in both cases, so the account's `isPublic` alone decides the
  // outcome.
  const group = (isPublic: boolean) => ({
    _id: 'G',
    title: 'Harbour',
    coverImage: null,
    account: { _id: 'A', name: 'Marlhaven', isPublic },
    canRequestToJoin: true,
  });
  const open = changedForm({ ...emptyForm(), isPublic: true }, { groups: [group(true)] });
  expect(open.isPublic).toBe(true);
  expect(changedForm(open, { groups: [group(false)] }).isPublic).toBe(false);
});

test.each([
  ['Dtstart:20260101t000000z\nRrule:freq=weekly', /^DTSTART:20260508T.+\nRRULE:FREQ=WEEKLY$/],
  ['WEEKLY', /^WEEKLY$/],
  ['', /^$/],
])('the rule %j moves with the start', (recurrence, moved) => {
  const { start } = { start: at(8, 12) };
  // The patterns fix the new day, 8 May, and the upper case, but leave the time open. A rule
  // without a start line, or an empty one, comes through unchanged.
  expect(changedForm({ ...emptyForm(), recurrence }, { start }).recurrence).toMatch(moved);
});
