/*
 * Holds sample records for the gallery's cards, and small builders for the node tree of a
 * request's status summary. The event, the request and the notice share one author, and the
 * constants for group, unit and account are reused among the records. Their dates are worked out
 * once, when the module loads, so they keep their distance to that moment and not to the time a
 * card is drawn.
 */
import type {
  CompositionNode,
  EventRecord,
  GroupRow,
  NoticeRecord,
  Person,
  RequestRow,
} from '@protocol';

import { people } from './samples';

/** The records behind the cards of feeds. */

export const inHours = (hours: number) => new Date(Date.now() + hours * 60 * 60 * 1000);

const author: Person = { _id: 'kari', firstname: 'Kari', lastname: 'Nordmann', avatar: null };
const unit = { _id: 'unit', name: 'Harbour Volunteers', avatar: null };
const group = { _id: 'group', title: 'Neighbourhood help', coverImage: null };
const account = { _id: 'council', name: 'Marlhaven Council' };

/**
 * `satisfies` checks the fields against GroupRow but keeps the exact type, so they don't become
 * optional as they would with a Partial annotation.
 */
export const sampleGroup = { ...group, account } satisfies Partial<GroupRow>;

/**
 * The end lies two hours after the start, in agreement with the duration of 7200 seconds. With 8
 * of 20 seats taken and a limit of 1, passesLeft gives min(12, 1) = 1. Having no rsvpDate, the
 * event counts as open until it ends.
 */
export const sampleEvent: EventRecord = {
  _id: 'event',
  name: 'Evening walk along the fjord',
  description: '',
  image: null,
  startDate: inHours(120),
  endDate: inHours(122),
  duration: 7200,
  rsvpDate: null,
  seats: 20,
  maxTickets: 1,
  participantCount: 8,
  participantFaces: people,
  tickets: [],
  isParticipant: false,
  isCancelled: false,
  canJoin: true,
  showJoinGroup: false,
  canJoinMultiple: false,
  canEdit: false,
  canRemoveAttendee: false,
  canAddAttendee: false,
  canAddAttendeeViaUnit: false,
  canListAttendees: true,
  canComment: true,
  canViewComments: true,
  seenByUser: false,
  author,
  team: unit,
  groups: [],
  location: { custom: true, formattedAddress: 'By the old lighthouse' },
  repeat: null,
  showParticipants: true,
  isPublic: false,
  commentsEnabled: true,
  notifyOnJoin: false,
  canonical: '',
};

/**
 * A leaf gets an empty list and not undefined, so code that walks the tree can loop without a
 * check.
 */
const element = (
  name: string,
  attributes: Record<string, unknown>,
  elements: CompositionNode[] = [],
): CompositionNode => ({ type: 'element', name, attributes, elements });

export const offer = (status: string, label: string, href?: string) =>
  element('offer', { status, label, href });

/**
 * The text becomes a child node here, whereas offer keeps its label among the attributes.
 */
export const action = (icon: string, text: string) =>
  element('action', { icon, mode: 'action' }, [{ type: 'text', text }]);

/**
 * The nodes go under a single 'offers' element in the order given. Without arguments that element
 * is still there, only childless, which is what sampleRequest uses.
 */
export const summary = (...nodes: CompositionNode[]) => ({
  elements: [element('offers', { seenBy: 12 }, nodes)],
});

/**
 * The counts are written by hand and have to agree: of 1 agreement allowed 0 are made, so 1
 * remains. A copy that changes one of them must change the others.
 */
export const sampleRequest: RequestRow = {
  _id: 'request',
  title: 'A lift to the dentist',
  description: 'My neighbour can no longer drive. Who could take her there and wait for an hour?',
  author,
  authorTeam: null,
  group,
  account,
  majorTitle: { ...group, avatar: null },
  minorTitle: author,
  createdAt: inHours(-3),
  updatedAt: inHours(-3),
  publishDate: null,
  isQueued: false,
  startDate: null,
  endDate: null,
  expiry: inHours(200),
  isRepeating: false,
  repeatId: null,
  previousInstanceId: null,
  nextInstanceId: null,
  newRequestId: null,
  offers: [],
  offersCount: 0,
  agreementsCount: 0,
  maxAgreements: 1,
  remainingAgreements: 1,
  allowMultipleAgreements: false,
  allowDirectAgreements: false,
  allowSelfRegistration: false,
  totalDuration: 0,
  seenByUser: false,
  seenBy: { facesCount: 12 },
  canListSeenBy: true,
  changes: [],
  status: 0,
  statusSummary: summary(),
};

/**
 * Some facts stand here twice, such as the 3 comments and seenByUser, so a variant has to set both
 * places.
 */
export const sampleNotice: NoticeRecord = {
  _id: 'notice',
  createdAt: inHours(-26),
  author,
  message: 'The new benches in the park are up. Thank you all for a lovely Saturday!',
  image: null,
  group,
  teams: [],
  ownerTeam: null,
  commentsEnabled: true,
  comments: { count: 3 },
  commentsCount: 3,
  likesCount: 5,
  userLiked: false,
  seenBy: { facesCount: 31, seenByUser: false },
  seenByUser: false,
  faces: [],
  canEdit: false,
  canDelete: false,
  canViewRecipients: false,
  canComment: true,
  canHide: false,
  canLike: true,
  canListLikes: true,
};
