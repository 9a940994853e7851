// What the conversations about a help request show of it, and of the agreement made there.
import type { Locale } from '@protocol';
import { OfferStatus, RequestStatus } from '@protocol/constants';
import type { ThreadTopics, UserContext } from '../../../context';
import { readLocale } from '../../../lib/language';
import { nameIn, personWithId } from '../../../lib/people';
import { type Child, el, tree } from '../../../lib/trees';
import type { CardContent, StoredOffer, StoredRequest, StoredThread } from '../../../store';
import { hasBlocked } from '../../accounts';
import { shortUnit } from '../../units';
import { takesHours } from '../hours/doneWork';
import { registerTime } from '../hours/registering';
import { hasPlace, isExpired, isUnsolved, roleIn } from '../rights';
import { titleOf, write } from '../texts';
import { viewOf } from '../view';

/** "1 hour, 15 minutes" */
function spelledOut(locale: Locale, seconds: number) {
  // A count of zero gives an empty list, so that unit disappears from the text: 3600 seconds read
  // "1 hour", without any minutes.
  const write = (unit: 'hour' | 'minute', count: number) =>
    count > 0
      ? [new Intl.NumberFormat(locale, { style: 'unit', unit, unitDisplay: 'long' }).format(count)]
      : [];
  // Rounding to whole minutes before splitting avoids "60 minutes": 7199 seconds become 120
  // minutes and so 2 hours. 4500 seconds give 75 minutes, which is 1 hour and 15 minutes.
  const minutes = Math.round(seconds / 60);
  return new Intl.ListFormat(locale, { type: 'unit' }).format([
    ...write('hour', Math.floor(minutes / 60)),
    ...write('minute', minutes % 60),
  ]);
}

/** What the viewer may do about the offer that the conversation belongs to. */
function stepsFor(context: UserContext, request: StoredRequest, offer: StoredOffer | undefined) {
  const { db, user } = context;
  const role = roleIn(context, request, user._id);
  const isOwn = offer?.userId === user._id;
  // Without an offer, or for somebody who neither manages the request nor made the offer, there is
  // nothing to do.
  if (!offer || !(role?.manages || isOwn)) return { mayAgree: false, mayRegister: false };
  // The button for agreeing goes as soon as one condition fails, for instance when the last place
  // is taken. Registering hours depends on the offer alone and not on whether the request is still
  // unsolved.
  return {
    mayAgree:
      offer.status === OfferStatus.IN_DIALOG &&
      isUnsolved(request) &&
      !isExpired(context, request) &&
      hasPlace(context, request) &&
      // Nobody is drawn into an agreement with somebody they have blocked.
      !hasBlocked(db, offer.userId, user._id) &&
      !!role &&
      (role.manages || request.allowDirectAgreements),
    mayRegister: takesHours(db, offer),
  };
}

/**
 * Builds the path that calls a request method for one conversation: 'r1', 't1' and
 * 'nextAgreementStep' give /requests/r1/v2:requests.nextAgreementStep/t1. The last part arrives
 * there as the threadId from which the offer is found.
 */
const step = (requestId: string, threadId: string, name: string) =>
  `/requests/${requestId}/v2:requests.${name}/${threadId}`;

/**
 * A child may be false, which is how the callers leave out a button that doesn't apply.
 */
const card = (type: string, ...children: Child[]) => ({
  body2: tree(el('message', {}, el('box', { type }, children))),
});

function requestCard(context: UserContext, requestId: string) {
  const { db, user } = context;
  const request = db.requests.require(requestId);
  const unit = db.units.get(request.authorTeamId);
  // A viewer without a role in the request gets only its id and an empty description, so neither
  // text nor author shows. A request asked under a team's profile leaves out the personal author.
  const post = roleIn(context, request, user._id)
    ? {
        _id: requestId,
        description: request.description,
        author: request.asTeamProfile ? undefined : personWithId(db, request.createdBy),
        authorTeam: unit && shortUnit(unit),
        createdAt: request.createdAt,
      }
    : { _id: requestId, description: '' };
  return { body2: tree(el('message', {}, el('request', { postId: requestId }))), body: [{ post }] };
}

function stepCard(
  context: UserContext,
  threadId: string,
  content: Exclude<CardContent, { kind: 'request' }>,
) {
  const { db, user } = context;
  const locale = readLocale(user.locale);
  const offer = db.offers.require(content.offerId);
  const request = db.requests.require(offer.requestId);
  const steps = stepsFor(context, request, offer);
  const text = stepText(context, content);
  // Built for every kind of card but placed only in the two about time, and there only if the
  // viewer may register.
  const register = registerTime(viewOf(context, request), offer);
  switch (content.kind) {
    // The helper sees an empty card here, while the other side sees the question and, if possible,
    // the button to agree.
    case 'ask':
      // Who has offered help waits for the answer.
      if (offer.userId === user._id) return { body2: { elements: [] } };
      return card(
        'action-message',
        el('body', {}, text),
        steps.mayAgree &&
          el(
            'action',
            { mode: 'positiv', href: step(request._id, threadId, 'nextAgreementStep') },
            write(locale, 'weAgreed'),
          ),
      );
    case 'agreed':
      return card('action-message', el('label', { mode: 'positive' }, text));
    case 'closedEarly':
    case 'deleted':
    case 'askerGone':
      // The bar that names the request goes with it.
      return card(
        'action-message',
        el('body', {}, titleOf(request)),
        el('label', { mode: 'negative' }, text),
      );
    case 'undone':
      return card('action-message', el('label', { mode: 'negative' }, text));
    // The prompt loses its registering part once the offer has a time, whereas the update card
    // below keeps it.
    case 'timePrompt':
      return card(
        'RequestDurationPrompt',
        el('label', {}, write(locale, 'timeSpent')),
        el('body', {}, text),
        steps.mayRegister && !offer.time && register,
      );
    case 'timeUpdate':
      return card('RequestDurationUpdate', el('body', {}, text), steps.mayRegister && register);
  }
}

/**
 * Both the card and its plain text from cardText use these words, so a new kind of card needs a
 * case here as well as in stepCard.
 */
function stepText(
  { db, user }: UserContext,
  content: Exclude<CardContent, { kind: 'request' }>,
): string {
  const locale = readLocale(user.locale);
  const name = (id: string) => nameIn(locale, db.users.require(id));
  const { userId, requestId } = db.offers.require(content.offerId);
  switch (content.kind) {
    case 'ask':
      return write(locale, 'ask', { name: name(userId) });
    case 'agreed':
      return write(locale, 'youAgreed');
    case 'undone':
      return write(locale, 'undone');
    case 'closedEarly':
    // These three kinds double as text keys, and the name filled in is that of the asker, not of
    // the helper.
    case 'deleted':
    case 'askerGone':
      return write(locale, content.kind, { name: name(db.requests.require(requestId).createdBy) });
    case 'timePrompt':
      return write(locale, 'howLong');
    case 'timeUpdate': {
      // A duration of null is a registration without hours and gets words of its own; any other
      // value is taken as seconds.
      const { duration } = content;
      const time = duration === null ? write(locale, 'noDuration') : spelledOut(locale, duration);
      return write(locale, 'registered', { name: name(content.userId), time });
    }
  }
}

function barAction(context: UserContext, request: StoredRequest, thread: StoredThread) {
  const locale = readLocale(context.user.locale);
  // A group chat has no offer of its own, so this is undefined there and stepsFor then allows
  // nothing.
  const offer = context.db.offers.findOne({ threadId: thread._id });
  // Solved is tested before agreed, so a helper with an agreement on a solved request reads that
  // it is solved.
  if (request.status === RequestStatus.SOLVED) {
    return el('action', { hide: true }, write(locale, 'solved'));
  }
  if (offer?.status === OfferStatus.AGREED) {
    return el('action', { mode: 'positive', hide: true }, write(locale, 'agreed'));
  }
  // Gives false when no agreement can be made, and the bar then shows the title alone.
  return (
    stepsFor(context, request, offer).mayAgree &&
    el(
      'action',
      { mode: 'positive', href: step(request._id, thread._id, 'nextAgreementStep') },
      write(locale, 'makeAgreement'),
    )
  );
}

export const threadTopics: ThreadTopics = {
  find(context, thread) {
    const { db, user } = context;
    const request = db.requests.get(thread.requestId);
    // A thread whose request is gone, or in which the viewer has no role, gets neither bar nor row
    // details.
    if (!request || !roleIn(context, request, user._id)) return undefined;
    const title = titleOf(request);
    return {
      groupId: request.groupId,
      bar: el(
        'request',
        { href: `/requests/${request._id}` },
        el('body', {}, title),
        barAction(context, request, thread),
      ),
      rowDetails: [
        el(
          'request',
          {},
          el('channel', {}, db.groups.require(request.groupId).title),
          el('body', {}, title),
        ),
        ...(db.offers.has({ threadId: thread._id, status: OfferStatus.AGREED })
          ? [el('label', { mode: 'positive' })]
          : []),
      ],
    };
  },

  card: (context, { _id }, content) =>
    content.kind === 'request'
      ? requestCard(context, content.requestId)
      : stepCard(context, _id, content),

  cardText(context, content) {
    // Step cards have their text for every viewer, but a request's title is given only to those
    // with a role in it. Others read the 'deleted' text, just as requestCard holds back the
    // description.
    if (content.kind !== 'request') return stepText(context, content);
    const { db, user } = context;
    const request = db.requests.require(content.requestId);
    return roleIn(context, request, user._id)
      ? titleOf(request)
      : write(readLocale(user.locale), 'deleted');
  },
};
