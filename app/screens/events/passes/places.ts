import type { EventRecord } from '@protocol';

type Places = Pick<EventRecord, 'seats' | 'maxTickets' | 'participantCount' | 'tickets'>;

/** How many passes somebody may still take who holds these already. */
export function passesLeft({ seats, maxTickets, participantCount, tickets }: Places) {
  const free = seats === -1 ? Infinity : seats - participantCount;
  return Math.max(0, Math.min(free, maxTickets - tickets.length));
}
