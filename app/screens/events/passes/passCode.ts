import { appSettings } from '@/core/base/config';

/** What the code of a pass says: an address of the web app. */
export const passAddress = (eventId: string, ticketId: string) =>
  `${appSettings.webApp}/events/${eventId}/tickets/${ticketId}`;

/** Reads a code, whatever host it names. Nothing for one that is no pass. */
export function readPassCode(text: string) {
  const [, eventId, ticketId] = /events\/([a-zA-Z\d]+)\/tickets\/([a-zA-Z\d]+)/.exec(text) ?? [];
  return eventId && ticketId ? { eventId, ticketId } : undefined;
}
