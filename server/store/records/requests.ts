import type { OfferState, RequestState } from '@protocol';

/** What all occurrences of a series have in common. */
export interface RequestContent {
  groupId: string;
  createdBy: string;
  authorTeamId: string | null;
  /** Published under the unit's shared profile. */
  asTeamProfile: boolean;
  title: string;
  description: string;
  timezone: string;
  /** Null means no limit. */
  maxAgreements: number | null;
  allowDirectAgreements: boolean;
}

/** A line of a request's history; its text is written for each reader. */
export interface RequestChange {
  kind: 'edited' | 'agreed' | 'agreementRemoved' | 'closed' | 'reposted' | 'askerGone';
  at: Date;
  userId: string;
  /** The other side of an agreement. */
  withUserId: string | null;
}

/** A help request. */
export interface StoredRequest extends RequestContent {
  _id: string;
  status: RequestState;
  createdAt: Date;
  updatedAt: Date;
  publishDate: Date | null;
  startDate: Date | null;
  endDate: Date | null;
  expiry: Date;
  /** Who could help as it came out, and has not heard of it yet. Null until it comes out. */
  uncalledIds?: string[] | null;
  /** The units through which they will. Missing until it comes out, and in older data files. */
  waitingTeamIds?: string[] | null;
  /** In older data files instead: the units whose people have heard of it. */
  announcedTeamIds?: string[];
  closedToNewOffers: boolean;
  /** Born as registered work. */
  allowSelfRegistration: boolean;
  repeatId: string | null;
  /** The series that it has left. People still hear of it in its turn. */
  formerRepeatId?: string | null;
  parentRequestId: string | null;
  replacedById: string | null;
  changes: RequestChange[];
}

/** `_id` is the `repeatId` of its occurrences. */
export interface StoredSeries {
  _id: string;
  rule: string;
  content: RequestContent;
  /** Seconds from an occurrence's start to its end, and from its publishing to its start. */
  length: number | null;
  publishAhead: number | null;
  madeUntil: Date;
  stopped: boolean;
}

export interface StoredOffer {
  _id: string;
  requestId: string;
  userId: string;
  /** Null on work that its author did alone, and on that of an earlier round. */
  threadId: string | null;
  status: OfferState;
  createdAt: Date;
  agreedAt: Date | null;
  /**
   * Since when its hours are due, as it stood when the request ended or was asked again. Missing while the
   * request itself can tell; in older data files then null.
   */
  dueSince?: Date | null;
  /** Null until time is registered. */
  time: {
    /** Seconds; null is the report "No duration". */
    duration: number | null;
    date: Date;
    createdAt: Date;
    updatedAt: Date;
    updatedBy: string;
    /** For the responder and the group's owners and admins only. */
    message: string;
  } | null;
}
