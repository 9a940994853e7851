import { OfferStatus } from '@protocol/constants';
import { hasPassed, type UserContext } from '../../context';
import { readLocale } from '../../lib/language';
import { nameIn } from '../../lib/people';
import type { StoredRequest } from '../../store';
import { isBlockedBetween } from '../accounts';
import {
  hasPlace,
  isExpired,
  isQueued,
  isUnsolved,
  offersOn,
  roleIn,
  takesAnswers,
} from './rights';

export type RequestView = ReturnType<typeof viewOf>;

/** A help request as `context.user` meets it: who they are in it, what they see, how it stands. */
export function viewOf(context: UserContext, request: StoredRequest) {
  const { db, user } = context;
  const locale = readLocale(user.locale);
  const role = roleIn(context, request, user._id);
  const { asks = false, manages = false, helps = false, offer: own } = role ?? {};

  const offers = offersOn(db, request._id);
  const agreements = offers.filter(({ status }) => status === OfferStatus.AGREED);
  const unit = request.asTeamProfile ? db.units.get(request.authorTeamId) : undefined;
  const author = db.users.require(request.createdBy);
  const chat = db.threads.findOne({ requestId: request._id, isGroupChat: true });

  return {
    context,
    locale,
    request,
    group: db.groups.require(request.groupId),
    asks,
    manages,
    mayEnd: role?.mayEnd ?? false,
    mayTip: role?.mayTip ?? false,
    mayCopy: role?.mayCopy ?? false,
    mayAskAgain: role?.mayAskAgain ?? false,
    own,
    helps,
    canListSeenBy: role?.canListSeenBy ?? false,
    /** Notes on registered time are not for who asked for help. */
    readsNotes: role?.managesGroup ?? false,
    /** What the others call the side that asks. */
    asker: unit?.name ?? (author.firstname || nameIn(locale, author)),
    offers,
    agreements,
    shownOffers: offers.filter(
      (offer) => manages || offer === own || offer.status === OfferStatus.AGREED,
    ),
    hasPlace: hasPlace(context, request),
    isQueued: isQueued(context, request),
    isExpired: isExpired(context, request),
    hasStarted: !request.startDate || hasPassed(context, request.startDate),
    takesAnswers: takesAnswers(context, request),
    /** Who is in the request's group chat. */
    inChat: chat ? db.participants.find({ threadId: chat._id, hasLeft: false }) : [],
  };
}

/** May fill the request's group chat. Nobody lets themselves in while a block parts them from its people. */
export function mayGather({ context, request, manages, inChat }: RequestView) {
  const { db, user } = context;
  const place = inChat.find(({ userId }) => userId === user._id);
  if (place) return manages || place.isModerator;
  const people = [request.createdBy, ...inChat.map(({ userId }) => userId)];
  return manages && !people.some((id) => isBlockedBetween(db, user._id, id));
}

/** The one state from which the footer, the box and the card of a request follow. */
export function stateOf({ request, asks, agreements, own, ...view }: RequestView) {
  if (!isUnsolved(request)) return 'closed';
  if (asks ? agreements.length > 0 : own?.status === OfferStatus.AGREED) return 'agreed';
  if (view.isExpired) return 'expired';
  if (asks) return 'asking';
  if (own) return 'dialogue';
  return view.helps && view.takesAnswers ? 'open' : 'idle';
}
