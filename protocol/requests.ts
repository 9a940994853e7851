/*
 * Describes help requests, their offers and the hours registered for them, together with the calls
 * that read and change them. One base shape is extended for the single screen and for cards, and
 * cut down for the list of hours, so a change to it reaches all three. Arguments are put together
 * from small shared pieces in the same way. An offer is identified by its conversation: `addOffer`
 * returns a `threadId`, and the calls for agreement steps and hours take one.
 */
import { z } from 'zod';
import {
  Id,
  Ids,
  LONGEST_LIST,
  LongText,
  Named,
  OneLine,
  paged,
  Paging,
  Person,
  ShortGroup,
  ShortText,
  ShortUnit,
  Titled,
  UploadedImage,
} from './common';
import { OfferStatus, RequestStatus } from './constants';
import { SeenByPage } from './content';
import { Done, method, publication } from './define';
import { MessageId, MessageText } from './messages';
import { ServerComposition } from './trees';

/**
 * The values come from `RequestStatus`, and a record with any other status fails as a whole.
 */
export const RequestState = z.enum(RequestStatus);
export type RequestState = z.infer<typeof RequestState>;

export const OfferState = z.enum(OfferStatus);
export type OfferState = z.infer<typeof OfferState>;

/**
 * The hours of an offer, kept apart from status and author because `MyTimeRow` carries them
 * without those two. Code that reads `duration` has to tell null from missing, so a plain test for
 * truth is not enough.
 */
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
/**
 * The union takes the first shape that fits, in the order person, unit, titled. An object schema
 * drops undeclared keys by default, so reordering the shapes can change which fields survive.
 */
export type RequestTitle = z.infer<typeof RequestTitle>;

/**
 * Nullable fields here must still be present: a request without a start sends `startDate: null`,
 * and leaving the key out fails. Dates have to be `Date` objects, not strings. The two shapes
 * built on this differ only in their view of the status, `statusDetails` or `statusSummary`.
 */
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

/**
 * Stands once beside the rows of a page, in the `data` of `requestPage`, and describes the list
 * rather than a single row.
 */
export const RequestListData = z.object({
  requestsCount: z.int(),
  withStartDate: z.int(),
  withoutStartDate: z.int(),
  nextListingStartDate: z.date().optional(),
  filter: z.object({ repeat: z.object({ title: z.string() }) }).optional(),
});
export type RequestListData = z.infer<typeof RequestListData>;

/**
 * One day of a calendar. The day travels as a string, so the reader's time zone cannot shift it to
 * a neighbouring date.
 */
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
  /** Where it is missing, `_id` is the request's. */
  requestId: Id.optional(),
  authorTeam: Named.nullable(),
  offers: z.tuple([OfferTime]),
  offer: OfferTime,
  hasDuration: z.literal([0, 1]),
  duration: z.number().optional(),
  updateDuration: ServerComposition,
});
/**
 * `offers` is a tuple, so exactly one entry passes and an empty list fails. `authorTeam` is not
 * picked from the base but declared anew, with the smaller `Named` in place of `ShortUnit`.
 */
export type MyTimeRow = z.infer<typeof MyTimeRow>;

export const RequestFilter = z.enum(['all', 'active', 'closed', 'expired']);
export type RequestFilter = z.infer<typeof RequestFilter>;

/**
 * The limits shared by the lists and the overview by date. Here null and missing both pass for
 * every field; `listStatusByDate` lays `Period` over it, which makes `fromDate` and `toDate`
 * required there.
 */
const Scope = z.object({
  groupId: Id.nullish(),
  filter: RequestFilter.nullish(),
  fromDate: z.date().nullish(),
  toDate: z.date().nullish(),
  repeatId: Id.nullish(),
  timezone: ShortText.nullish(),
});

/**
 * `withStartDate: false` is a choice of its own, so a test for truth would confuse it with null or
 * missing.
 */
const RequestSelection = Paging.extend({
  ...Scope.shape,
  /** `false`: only those without a start. */
  withStartDate: z.boolean().nullish(),
  /** In a group: those that this person wrote. */
  forUserId: Id.nullish(),
});
export type RequestSelection = z.infer<typeof RequestSelection>;

/**
 * Shared by the three request lists, so that their pages have the same form whichever of them is
 * called.
 */
const requestPage = paged(RequestRow).extend({ data: RequestListData });

/** Somebody who can be agreed with. */
export const RequestHelperRow = Person.extend({
  teams: z.array(ShortUnit),
  isOwner: z.boolean(),
  isAdmin: z.boolean(),
});
export type RequestHelperRow = z.infer<typeof RequestHelperRow>;

const TipReceiver = Person.extend({ fromUnit: ShortUnit.optional() });
export type TipReceiver = z.infer<typeof TipReceiver>;

/**
 * Plain fields to spread into an object, not a schema. `create`, `update` and `repost` take them;
 * `updateRepeat` does not, so a series cannot be given new dates through it.
 */
const dates = {
  startDate: z.date().nullish(),
  endDate: z.date().nullish(),
  publishDate: z.date().nullish(),
};
/**
 * 1 and 20 pass, 0 and 21 are refused. "No limit" is therefore null, as in `RequestBase`, and
 * never 0.
 */
const places = {
  maxAgreements: z.int().min(1).max(20).nullish(),
  allowDirectAgreements: z.boolean().optional(),
};
/** Seconds; null is the report "No duration". */
const WorkTime = z.object({
  duration: z.number().positive().max(360_000).nullish(),
  durationDate: z.date().nullish(),
  message: z.string().max(250).nullish(),
});
/**
 * The longest duration is 360,000 seconds, which is 100 hours. Zero is refused because the number
 * must be positive, so "No duration" has to be sent as null.
 */
export type WorkTime = z.infer<typeof WorkTime>;

/**
 * Hours can come along with a new request, since this extends `WorkTime`. The 60 characters of the
 * title are measured on what `OneLine` gives out. `repeat` is checked only as a short text here;
 * whether it is a readable recurrence shows when it is parsed.
 */
const NewRequest = WorkTime.extend({
  groupId: Id,
  authorTeamId: Id.nullish(),
  title: OneLine.pipe(z.string().max(60)).optional(),
  description: LongText,
  timezone: ShortText,
  ...dates,
  ...places,
  allowMultipleAgreements: z.boolean(),
  /** A recurrence text, or "" for once. */
  repeat: ShortText.nullish(),
  /** What it is a copy of. */
  parentRequestId: Id.nullish(),
  allowSelfRegistration: z.boolean().optional(),
});
export type NewRequest = z.infer<typeof NewRequest>;

const ofRequest = z.object({ requestId: Id });
/**
 * Names one offer through its conversation, where `ofRequest` names the request with all its
 * offers.
 */
const ofThread = z.object({ threadId: Id });
/**
 * A person may be given as a bare id or as an object with `_id`, even mixed in one list, so the
 * receiver must handle both. An empty list passes too.
 */
const Agreements = ofRequest.extend({
  users: z.array(z.union([Id, z.object({ _id: Id })])).max(LONGEST_LIST),
  closeToNewOffers: z.boolean().optional(),
});
/**
 * All but `requestId` may be left out. For `maxAgreements` null and missing both pass and arrive
 * as different values.
 */
const ChangedWords = ofRequest.extend({
  timezone: ShortText.optional(),
  title: OneLine.pipe(z.string().max(60)).optional(),
  description: LongText.optional(),
  ...places,
});
/**
 * Both ends are required, unlike in `Scope`. Where the two are combined, this one must be spread
 * last, or its stricter fields would be lost.
 */
const Period = z.object({
  fromDate: z.date(),
  toDate: z.date(),
  timezone: ShortText.nullish(),
});

/**
 * Each entry pairs the list of arguments with the shape of the answer. `update` and `updateRepeat`
 * answer with an id, as `create` does, while most other changes answer `Done`; a caller should go
 * on with the id it gets back.
 */
export const requestMethods = {
  'v2:requests.single': method([ofRequest], RequestRecord),
  'v2:requests.list': method([RequestSelection], requestPage),
  'v2:requests.listByAuthor': method([RequestSelection], requestPage),
  'v2:requests.listAgreements': method([RequestSelection], requestPage),
  /** Over the same requests as the list that `by` names. */
  'v2:requests.listStatusByDate': method(
    [Scope.extend({ ...Period.shape, by: z.enum(['author', 'agreements']).nullish() })],
    z.array(StatusByDateRecord),
  ),
  'v2:requests.hasOffer': method([ofRequest], z.object({ threadId: Id.optional() })),
  'v2:requests.listSeenBy': method([Paging.extend({ requestId: Id })], SeenByPage),
  'v2:requests.listNotSeen': method([Paging.extend({ requestId: Id })], SeenByPage),
  'v2:groups.listForNewRequests': method(
    [Paging],
    paged(ShortGroup.extend({ avatar: UploadedImage.nullable() })),
  ),
  /** Those who have answered the request come first. */
  'v2:groups.listCanContributeMembers': method(
    [Paging.extend({ groupId: Id, authorId: Id.nullish(), requestId: Id.nullish() })],
    paged(RequestHelperRow),
  ),
  /** Those who can see the request. */
  'v2:groups.listMembersForTipRequest': method(
    [Paging.extend({ groupId: Id, requestId: Id.nullish(), exclude: z.array(Id).nullish() })],
    paged(TipReceiver),
  ),

  'v2:requests.create': method([NewRequest], Id),
  'v2:requests.update': method(
    [ChangedWords.extend({ ...dates, independent: z.boolean().optional() })],
    Id,
  ),
  /** This occurrence of a series and all later ones. */
  'v2:requests.updateRepeat': method([ChangedWords], Id),
  /** `deleteInstances` -1 removes the whole series. */
  'v2:requests.stopRepeat': method(
    [ofRequest.extend({ deleteInstances: z.int().optional() })],
    Done,
  ),
  'v2:requests.close': method([ofRequest], Done),
  'v2:requests.delete': method([ofRequest], Done),
  'v2:requests.repost': method(
    [ofRequest.extend({ timezone: ShortText.optional(), ...dates })],
    Done,
  ),

  'v2:requests.addOffer': method(
    [ofRequest.extend({ body: MessageText, messageId: MessageId })],
    z.object({ threadId: Id }),
  ),
  'v2:requests.addAgreements': method([Agreements], Done),
  'v2:requests.removeAgreements': method([Agreements], Done),
  'v2:requests.directAgreement': method([ofRequest.extend(WorkTime.shape)], Done),
  'v2:requests.nextAgreementStep': method([ofThread], Done),
  'v2:requests.undoAgreementStep': method([ofThread], Done),

  'v2:requests.updateDuration': method([ofThread.extend(WorkTime.shape)], Done),
  'v2:requests.createGroupChat': method([ofRequest.extend({ users: Ids })], Id),
  'v2:requests.suggest': method([ofRequest.extend({ userIds: Ids, message: LongText })], Done),

  'v2:requests.durationSummary': method(
    [Period.extend({ period: z.enum(['daily', 'monthly']) })],
    z.object({
      /** "YYYY-MM-DD" or "YYYY-MM", and seconds. */
      items: z.array(z.object({ _id: z.string(), duration: z.number() })),
      data: z.object({
        /** A number of requests. */
        totalPendingDuration: z.int(),
        withoutDurationDates: z.array(z.string()),
      }),
    }),
  ),
  'v2:requests.listWithDuration': method([Paging.extend(Period.shape)], paged(MyTimeRow)),
  'v2:requests.listPendingDuration': method([Paging], paged(MyTimeRow)),
};

/**
 * Has the same name and argument as the method `v2:requests.single`, but is declared separately,
 * so a change to the argument of one does not reach the other.
 */
export const requestPublications = {
  'v2:requests.single': publication([z.object({ requestId: Id })], 'posts'),
};
