/*
 * Pins down, in two tables, which texts are read as the code of a pass and how many passes
 * somebody can still take.
 */
import { appSettings } from '@/core/base/config';

import { passAddress, readPassCode } from './passCode';
import { passesLeft } from './places';

// The pattern isn't anchored, so another scheme in front and a query behind do no harm. A hyphen
// fits neither id, which is why Ev-1 gives undefined.
test.each([
  ['as the app writes it', passAddress('Ev1', 'Ti2'), { eventId: 'Ev1', ticketId: 'Ti2' }],
  ['of another host', 'tuvo://x/events/Ev1/tickets/Ti2?a=b', { eventId: 'Ev1', ticketId: 'Ti2' }],
  ['an event', `${appSettings.webApp}/events/Ev1`, undefined],
  ['without its event', '/tickets/Ti2', undefined],
  ['with another sign in an id', '/events/Ev-1/tickets/Ti2', undefined],
  ['any other text', 'Hello', undefined],
])('a code %s', (_, text, code) => expect(readPassCode(text)).toEqual(code));

// In the last row 10 - 3 = 7 places are free, but only 4 - 3 = 1 is left of the personal limit,
// and the smaller number wins. With 5 seats and 8 people, -3 is raised to 0.
test.each([
  ['no limit but their own', { seats: -1, participantCount: 900 }, 0, 4],
  ['room for two', { seats: 10, participantCount: 8 }, 0, 2],
  ['a full event', { seats: 10, participantCount: 10 }, 1, 0],
  ['more people than places', { seats: 5, participantCount: 8 }, 0, 0],
  ['passes already', { seats: 10, participantCount: 3 }, 3, 1],
])('somebody who may hold four passes, with %s', (_, places, held, left) => {
  const pass = { _id: 'T', userId: 'U', addedBy: 'U' };
  const tickets = Array.from({ length: held }, () => ({
    ...pass,
    user: { _id: 'U', firstname: '', lastname: '', avatar: null },
  }));
  expect(passesLeft({ ...places, tickets, maxTickets: 4 })).toBe(left);
});
