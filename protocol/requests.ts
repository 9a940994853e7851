import { z } from 'zod';
import { Id, Named, Paging, Person, ShortUnit, Titled, UploadedImage } from './common';
import { OfferStatus, RequestStatus } from './constants';
import { SeenByPage } from './content';
import { method, publication } from './define';
import { ServerComposition } from './trees';

export const RequestState = z.enum(RequestStatus);
export type RequestState = z.infer<typeof RequestState>;

export const OfferState = z.enum(OfferStatus);
export type OfferState = z.infer<typeof OfferState>;

const OfferTime = z.object({
  /** The conversation about the offer. */
  channelId: Id,
  /** Seconds; null means that "No duration" was reported, missing that nothing is registered. */
  duration: z.number().nullish(),
  durationDate: z.date().optional(),
  durationCreatedAt: z.date().optional(),
  durationUpdatedAt: z.date().optional(),
});

export const OfferRecord = OfferTime.extend({ status: OfferState, author: Person });
export type OfferRecord = z.infer<typeof OfferRecord>;

const href = z.string().optional();

/** A heading of a help request: a person, a unit or a group. */
export const RequestTitle = z.union([
  Person.extend({ href }),
  ShortUnit.extend({ href }),
  Titled.extend({ avatar: UploadedImage.nullable(), href }),
]);
export type RequestTitle = z.infer<typeof RequestTitle>;

const RequestBase = z.object({
  _id: Id,
  title: z.string(),
  description: z.string(),
  author: Person,
  authorTeam: ShortUnit.nullable(),
  group: Titled,
  account: z.object({ name: z.string() }),
  majorTitle: RequestTitle,
  minorTitle: RequestTitle.nullable(),
  createdAt: z.date(),
  updatedAt: z.date(),
  publishDate: z.date().nullable(),
  isQueued: z.boolean(),
  /** Null means "flexible". */
  startDate: z.date().nullable(),
  endDate: z.date().nullable(),
  expiry: z.date(),
  isRepeating: z.boolean(),
  repeatId: Id.nullable(),
  previousInstanceId: Id.nullable(),
  nextInstanceId: Id.nullable(),
  newRequestId: z.object({ replace: Id }).nullable(),
  offers: z.array(OfferRecord),
  offersCount: z.int(),
  agreementsCount: z.int(),
  /** Null means no limit. */
  maxAgreements: z.int().nullable(),
  remainingAgreements: z.int(),
  allowMultipleAgreements: z.boolean(),
  allowDirectAgreements: z.boolean(),
  allowSelfRegistration: z.boolean(),
  totalDuration: z.number(),
  seenByUser: z.boolean(),
  seenBy: z.object({ facesCount: z.int() }),
  canListSeenBy: z.boolean(),
  changes: z.array(z.object({ text: z.string(), date: z.date(), user: Person })),
  status: RequestState,
});

/** A help request on its own screen. */
export const RequestRecord = RequestBase.extend({ statusDetails: ServerComposition });
export type RequestRecord = z.infer<typeof RequestRecord>;

/** A help request on a card. */
export const RequestRow = RequestBase.extend({ statusSummary: ServerComposition });
export type RequestRow = z.infer<typeof RequestRow>;

export const RequestListData = z.object({
  requestsCount: z.int(),
  withStartDate: z.int(),
  withoutStartDate: z.int(),
  nextListingStartDate: z.date().optional(),
  filter: z.object({ repeat: z.object({ title: z.string() }) }).optional(),
});
export type RequestListData = z.infer<typeof RequestListData>;

export const StatusByDateRecord = z.object({
  /** "YYYY-MM-DD" */
  _id: z.string(),
  open: z.int(),
  userAgreements: z.int(),
  /** -1 nothing to colour, 0 nothing solved, 1 some solved, 2 all solved. */
  status: z.literal([-1, 0, 1, 2]),
});
export type StatusByDateRecord = z.infer<typeof StatusByDateRecord>;

/** A help request with the viewer's own hours, registered or awaited. */
export const MyTimeRow = RequestBase.pick({
  _id: true,
  title: true,
  description: true,
  createdAt: true,
  updatedAt: true,
  author: true,
  group: true,
}).extend({
  authorTeam: Named.nullable(),
  offers: z.tuple([OfferTime]),
  offer: OfferTime,
  hasDuration: z.literal([0, 1]),
  duration: z.number().optional(),
  updateDuration: ServerComposition,
});
export type MyTimeRow = z.infer<typeof MyTimeRow>;

export const requestMethods = {
  'v2:requests.listSeenBy': method([Paging.extend({ requestId: Id })], SeenByPage),
  'v2:requests.listNotSeen': method([Paging.extend({ requestId: Id })], SeenByPage),
};

export const requestPublications = {
  'v2:requests.single': publication([z.object({ requestId: Id })], 'posts'),
};
