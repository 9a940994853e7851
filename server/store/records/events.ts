import type { Locale, MongoLocation, UploadedImage } from '@protocol';

export interface StoredEvent {
  _id: string;
  createdAt: Date;
  createdBy: string;
  groupIds: string[];
  /** The organising unit. */
  teamId: string | null;
  name: string;
  description: string;
  image: UploadedImage | null;
  location: MongoLocation;
  startDate: Date;
  /** Seconds. */
  duration: number;
  rsvpDate: Date | null;
  /** -1 means unlimited. */
  seats: number;
  maxTickets: number;
  /** The recurrence text; it moves on to the next event of the series. */
  repeat: string | null;
  showParticipants: boolean;
  isPublic: boolean;
  commentsEnabled: boolean;
  notifyOnJoin: boolean;
  isCancelled: boolean;
  removed: boolean;
}

export interface StoredTicket {
  _id: string;
  eventId: string;
  /** "named" is taken by a person for somebody else; "guest" is added by an organiser. */
  kind: 'own' | 'named' | 'guest';
  /** A user, a temporary user, or an id made for this ticket alone. */
  userId: string;
  /** The holder's name where there is no account to tell it. */
  guest: { firstname: string; lastname: string } | null;
  /** For an own ticket its holder, even when an organiser added them. */
  addedBy: string;
  addedToEventBy: string | null;
  /** The language in which somebody without an account was invited. */
  locale?: Locale;
  createdAt: Date;
  checkinAt: Date | null;
  checkinBy: string | null;
}
