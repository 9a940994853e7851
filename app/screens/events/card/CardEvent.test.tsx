/*
 * Renders an event card with a few fields changed and checks the text of its link. The table
 * covers single states at a fixed moment, while the last test moves a fake clock over one mounted
 * card.
 */
import type { EventRecord } from '@protocol';
import { inHours, sampleEvent } from '@test/feedSamples';
import { act, render, screen } from '@test/render';
import { resetStore } from '@test/store';

import { CardEvent } from './CardEvent';

/**
 * Each pass is recorded as added by the viewer, 'me'. So pass('me') is the viewer's own, and
 * pass('a') is one they took for a guest.
 */
const pass = (userId: string) => ({ _id: userId, userId, addedBy: 'me', user: sampleEvent.author });

/**
 * The store is reset first because the card compares ticket holders with the signed-in user.
 * Fields given here override those of the sample.
 */
function textOf(fields: Partial<EventRecord>) {
  resetStore({ user: { _id: 'me' } });
  render(<CardEvent {...sampleEvent} {...fields} onPress={() => {}} />);
  return screen.getAllByRole('link')[0]?.textContent;
}

// A plain string may match anywhere in the text. A pattern ending in $ also proves what comes
// last: "8 going" at the end means that no button follows.
test.each<[string, Partial<EventRecord>, string | RegExp]>([
  ['no limit', { seats: -1 }, 'Unlimited spots'],
  ['overbooked', { seats: 5, participantCount: 6 }, 'Fully booked'],
  ['nearly full', { seats: 5, participantCount: 3 }, '2 spots of 5 left'],
  ['36 hours to answer', { rsvpDate: inHours(36) }, 'Registration closing soon'],
  ['60 hours to answer', { rsvpDate: inHours(60) }, 'Registration open'],
  ['a minute too late', { rsvpDate: inHours(-1 / 60) }, 'Registration closed'],
  ['a monthly rule', { repeat: { frequency: 'RRULE:FREQ=MONTHLY' } }, 'Recurring'],
  ['another year', { startDate: new Date(2099, 4, 17, 9) }, 'Sun, May 17 9:00 AM'],
  ['live', { startDate: inHours(-1) }, /Join event$/],
  ['over', { startDate: inHours(-2), endDate: inHours(-1) }, /See event details$/],
  ['cancelled', { isCancelled: true, isParticipant: true }, /lighthouseSee event details$/],
  ['closed to the viewer', { canJoin: false, showJoinGroup: true }, /8 going$/],
  ['two passes', { isParticipant: true, tickets: [pass('me'), pass('a')] }, /another joined$/],
  ["only a guest's pass", { isParticipant: true, tickets: [pass('a')] }, /You have 1 pass$/],
])('an event card says: %s', (_, fields, expected) => {
  expect(textOf(fields)).toMatch(expected);
});

// 80 hours are about 3.3 days, beyond the three-day limit for the notice.
test('a distant deadline and a daily rule go unmentioned', () => {
  const text = textOf({ rsvpDate: inHours(80), repeat: { frequency: 'RRULE:FREQ=DAILY' } });
  expect(text).not.toMatch(/Registration|Recurring/);
});

test('a card that stays on the screen follows its event', () => {
  jest.useFakeTimers({ now: new Date(2026, 4, 4, 12) });
  const rsvpDate = inHours(1);
  expect(textOf({ startDate: inHours(2), endDate: inHours(3), rsvpDate })).toMatch(/Join event$/);
  const textAfter = (hours: number) => {
    // The extra millisecond carries the clock past the deadline, since a deadline exactly now
    // still counts as open. From noon, the first call lands just after 13:00 and the second just
    // after 15:00, when the event has ended.
    act(() => jest.advanceTimersByTime(hours * 60 * 60_000 + 1));
    return screen.getAllByRole('link')[0]?.textContent;
  };
  expect(textAfter(1)).toMatch(/Registration closed.*going$/);
  expect(textAfter(2)).toMatch(/See event details$/);
  jest.useRealTimers();
});
