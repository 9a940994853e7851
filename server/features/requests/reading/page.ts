// The parts of a help request's screens that are composed here, each for one viewer.
import { OfferStatus } from '@protocol/constants';
import { HOUR } from '../../../lib/clock';
import { nameIn } from '../../../lib/people';
import { type Attributes, cancel, type Child, el, person, tree } from '../../../lib/trees';
import type { StoredOffer, StoredUser } from '../../../store';
import { isBlockedBetween } from '../../accounts';
import { takesHours } from '../hours/doneWork';
import { registerTime } from '../hours/registering';
import { isUnsolved } from '../rights';
import { type TextKey, write } from '../texts';
import { mayGather, type RequestView, stateOf } from '../view';

/**
 * Offers have other statuses as well, and those are shown as still in dialogue.
 */
const isAgreed = ({ status }: StoredOffer) => status === OfferStatus.AGREED;
/** Help that its author has given and registered: nobody was asked, and nobody answered. */
const isOwnWork = ({ request }: RequestView) => request.allowSelfRegistration;

const screen = ({ request }: RequestView, name: string) => `/requests/${request._id}/${name}`;
/**
 * Method calls share the path of the request's screens, with the method's name as the last part.
 */
const call = (view: RequestView, method: string) => screen(view, `v2:requests.${method}`);
const chatOf = ({ threadId }: StoredOffer) => `/messages/${threadId}`;

/**
 * The key gives the visible label. Children, such as a modal, go inside the action, which then
 * needs no href of its own.
 */
const action = (view: RequestView, text: TextKey, attributes: Attributes, ...children: Child[]) =>
  el('action', attributes, write(view.locale, text), children);

const footer = (view: RequestView, text: TextKey, icon: string, href: string) =>
  action(view, text, { position: 'footer', icon, href });

/** A prompt that asks before the button in it acts. */
const question = (view: RequestView, title: TextKey, text: TextKey, yes: Child) =>
  el(
    'modal',
    {},
    el('title', {}, write(view.locale, title)),
    el('medium', {}, write(view.locale, text)),
    yes,
    cancel(view.locale),
  );

/** A full screen on which people are chosen for a method. */
const choice = (view: RequestView, id: string, title: TextKey, method: string, select: Child) =>
  el(
    'modal',
    { full: true, id },
    el('title', {}, write(view.locale, title)),
    cancel(view.locale),
    action(view, 'confirm', { action: 'submit', href: call(view, method) }),
    select,
  );

/**
 * No people are listed here, unlike in removeAgreement: the select names a source and passes the
 * group and the request along, since who can be chosen depends on both.
 */
const makeAgreement = (view: RequestView) =>
  action(
    view,
    'makeAgreement',
    { icon: 'agree' },
    choice(
      view,
      'make-agreement',
      'whoAgrees',
      'addAgreements',
      el('select', {
        source: 'canContribute',
        mode: 'multiple',
        'data.groupId': view.group._id,
        'data.requestId': view.request._id,
      }),
    ),
  );

/**
 * The values are the helpers' user ids, not the ids of their offers. The list holds nobody but
 * those with an agreement, so statusDetails leaves the action out when there are none.
 */
function removeAgreement(view: RequestView) {
  const { db } = view.context;
  const options = view.agreements.map(({ userId }) =>
    el('option', { value: userId }, person(view.locale, db.users.require(userId))),
  );
  return action(
    view,
    'removeAgreement',
    { icon: 'remove', mode: 'negative' },
    choice(
      view,
      'remove-agreement',
      'removeAgreementWith',
      'removeAgreements',
      el('select', { mode: 'multiple' }, el('options', {}, options)),
    ),
  );
}

/**
 * The thread's id at the end of the address tells which agreement is meant, as in
 * /requests/R/v2:requests.undoAgreementStep/T for request R and thread T.
 */
const withdraw = (view: RequestView, { threadId }: StoredOffer) =>
  action(
    view,
    'withdraw',
    { icon: 'remove', mode: 'negative' },
    question(
      view,
      'withdrawTitle',
      'withdrawText',
      action(view, 'withdrawYes', {
        mode: 'negative',
        href: `${call(view, 'undoAgreementStep')}/${threadId}`,
      }),
    ),
  );

/**
 * The outer action carries no href and just opens the prompt; the button inside makes the call.
 * deleteRequest is built the same way.
 */
const closeRequest = (view: RequestView) =>
  action(
    view,
    'close',
    { icon: 'tick' },
    question(
      view,
      'closeTitle',
      'closeText',
      action(view, 'close', { mode: 'positive', icon: 'tick', href: call(view, 'close') }),
    ),
  );

const deleteRequest = (view: RequestView) =>
  action(
    view,
    'remove',
    { icon: 'delete', mode: 'negative' },
    question(
      view,
      'removeTitle',
      'removeText',
      action(view, 'removeYes', { mode: 'negative', icon: 'delete', href: call(view, 'delete') }),
    ),
  );

/** Who may join the request's group chat. The app's page for choosing them stays empty without it. */
function groupChat(view: RequestView) {
  const { context, locale, inChat, shownOffers } = view;
  const { db, user } = context;
  // Own work has no responders who could be gathered, so it is ruled out before the list is built.
  if (isOwnWork(view) || !mayGather(view)) return undefined;
  // People who are already in the chat stay in the list, but disabled, so that they are seen and
  // cannot be chosen again.
  const isInside = (id: string) => inChat.some(({ userId }) => userId === id);
  const option = (helper: StoredUser, kind: string, text: TextKey) =>
    el(
      'option',
      { value: helper._id, disabled: isInside(helper._id) },
      el(
        'user',
        { name: nameIn(locale, helper), avatar: helper.avatar?.secure_url },
        el('heading', { class: kind }, write(locale, text)),
      ),
    );
  // Responders with a block between them and the viewer are left out, unless they are in the chat
  // already: their presence there is no news to the viewer.
  const answered = shownOffers
    .filter(({ userId }) => isInside(userId) || !isBlockedBetween(db, user._id, userId))
    .map((offer) => {
      const responder = db.users.require(offer.userId);
      return isAgreed(offer)
        ? option(responder, 'agreed', 'agreed')
        : option(responder, 'dialog', 'inDialogue');
    });
  // Somebody can be in the chat without an offer that is shown. They are added here, and the check
  // against shownOffers keeps anybody from being listed twice.
  const others = inChat
    .filter(({ userId }) => !shownOffers.some((offer) => offer.userId === userId))
    .map(({ userId }) => option(db.users.require(userId), 'other', 'inTheChat'));
  const options = [...answered, ...others];
  // Without a single option the menu gets no entry at all.
  if (options.length === 0) return undefined;
  return action(
    view,
    'groupChat',
    { icon: 'chat', href: screen(view, 'groupChat') },
    el(
      'modal',
      { id: 'RequestGroupChat' },
      el('select', {}, el('options', { title: write(locale, 'helpers') }, options)),
    ),
  );
}

/**
 * Three things must hold: the viewer manages the request or the offer is their own, the help has
 * started or the request is settled, and the offer takes hours. Own offers are recognised by
 * identity, so pass the object from the view and not a copy of it.
 */
const mayRegisterTime = (view: RequestView, offer: StoredOffer) =>
  (view.manages || offer === view.own) &&
  (view.hasStarted || !isUnsolved(view.request)) &&
  takesHours(view.context.db, offer);

function offerElement(view: RequestView, offer: StoredOffer) {
  const { db, user } = view.context;
  const { threadId, userId, time } = offer;
  // Seeing an offer does not mean being in its conversation. Somebody who manages the request but
  // is not in the thread, or has left it, gets the row without a link.
  const isInThread =
    threadId !== null && db.participants.has({ threadId, userId: user._id, hasLeft: false });
  // The check against null lets a duration of 0 through, so it is shown here, whereas
  // statusSummary shows no hours for 0.
  return el(
    'offer',
    { status: isAgreed(offer) ? 'agreed' : 'in-dialog', href: isInThread && chatOf(offer) },
    el('authors', {}, person(view.locale, db.users.require(userId))),
    time?.duration != null && el('duration', { seconds: time.duration }),
    mayRegisterTime(view, offer) && registerTime(view, offer),
  );
}

function menu(view: RequestView, ...more: Child[]) {
  const tip = view.mayTip && action(view, 'tip', { icon: 'share', href: screen(view, 'tip') });
  // Whoever cannot end the request gets the entries to report and block, and never those to edit
  // or delete.
  if (!view.mayEnd) {
    const report = {
      icon: 'report',
      mode: 'negative',
      href: screen(view, 'v2:users.reportContent'),
    };
    const block = { icon: 'block', mode: 'negative', href: call(view, 'block') };
    return el('sheet', {}, tip, more, action(view, 'report', report), action(view, 'block', block));
  }
  const edit = {
    icon: 'edit',
    href: screen(view, 'edit'),
    'data.repeating': view.request.repeatId !== null,
    // The app puts "Save as new" before this entry.
    noCopy: !view.mayCopy,
  };
  // Being allowed to end the request is enough to delete it, but editing also takes the right to
  // manage it.
  return el(
    'sheet',
    {},
    view.manages && action(view, 'edit', edit),
    tip,
    more,
    deleteRequest(view),
  );
}

/**
 * The attributes belong to the offers element itself, and the rest become its first children;
 * statusDetails takes the two apart.
 */
type Top = [attributes: Attributes, ...children: Child[]];

/** How the request stands for the viewer, and what they are asked to do next. */
function top(view: RequestView): Top {
  const { asker: name, own, locale, request } = view;
  const label = (key: TextKey) => write(locale, key, { name });
  // Without an offer of the viewer's own there is no conversation to lead to, and the footer is
  // left out.
  const toChat = own && footer(view, 'goToChat', 'contact', chatOf(own));
  const again =
    view.mayAskAgain && footer(view, 'activateAgain', 'request', screen(view, 'repost'));
  const agreeNow = { mode: 'positive', icon: 'agree', href: call(view, 'directAgreement') };
  const close = { mode: 'positive', icon: 'tick', href: call(view, 'close') };

  // The cases exclude each other, as stateOf picks one state per viewer. parts in statusSummary is
  // keyed by the same states, so a new state needs an entry in both.
  switch (stateOf(view)) {
    case 'closed':
      return [{ status: 'closed', label: label('isSolved') }, again];
    case 'expired':
      return [{ status: 'expired', label: label('isExpired') }, again];
    // The asking side is asked whether it got help, but not before the start; a helper gets the
    // way to the conversation instead.
    case 'agreed':
      return view.asks
        ? [
            { status: 'agreed', label: label('youAgreed') },
            view.hasStarted &&
              el('box', {}, el('body', {}, label('gotHelp')), action(view, 'yesClose', close)),
          ]
        : [{ status: 'agreed', label: label('youAgreedWith') }, toChat];
    // The button to agree at once needs both the author's permission and a free place. Without
    // either, the conversation is the one way on.
    case 'dialogue':
      return [
        { status: 'in-dialog', label: label('inDialogueWith') },
        request.allowDirectAgreements &&
          view.hasPlace &&
          el('box', {}, action(view, 'agreeNow', agreeNow)),
        toChat,
      ];
    // The status is false until there is an offer to show, so a request without answers does not
    // look as if it were in dialogue.
    case 'asking':
      return [{ status: view.shownOffers.length > 0 && 'in-dialog' }];
    // With direct agreements, the footer settles the matter at once and asking first is the side
    // path. Without them, the footer opens the screen for an offer, and nothing is agreed yet.
    case 'open':
      return request.allowDirectAgreements
        ? [
            { label: label('canYouHelp') },
            el(
              'box',
              {},
              el('body', {}, label('questionsFirst')),
              action(view, 'sendMessage', { icon: 'contact', href: screen(view, 'addOffer') }),
            ),
            footer(view, 'willDoIt', 'agree', call(view, 'directAgreement')),
          ]
        : [
            { label: label('canYouHelp') },
            footer(view, 'offerHelp', 'request', screen(view, 'addOffer')),
          ];
    // The note that no more helpers are needed would mislead while the request is queued or still
    // takes answers, so it is held back then.
    case 'idle':
      return [{ label: !view.isQueued && !view.takesAnswers && label('noMoreHelpers') }];
  }
}

/** The request's own screen: its state, its responders and its menu. */
export function statusDetails(view: RequestView) {
  const { own, shownOffers, agreements } = view;
  const [attributes, ...next] = top(view);
  const isOpen = isUnsolved(view.request);
  const manages = view.manages && isOpen;
  // An expired request, or one with all places taken, gets no new agreements, even from those who
  // manage it. The action goes to one of two spots below, depending on whether offers are shown.
  const make = manages && !view.isExpired && view.hasPlace && makeAgreement(view);
  return tree(
    el(
      'offers',
      attributes,
      own && mayRegisterTime(view, own) && registerTime(view, own),
      next,
      // The app draws these rows only beside offers; without any, the menu has the action.
      shownOffers.length > 0 && make,
      shownOffers.map((offer) => offerElement(view, offer)),
      menu(
        view,
        shownOffers.length === 0 && make,
        groupChat(view),
        manages && agreements.length > 0 && removeAgreement(view),
        own && isAgreed(own) && isOpen && withdraw(view, own),
        view.mayEnd && isOpen && closeRequest(view),
      ),
    ),
  );
}

/** The foot of the request's card. */
export function statusSummary(view: RequestView) {
  const { own, offers, agreements, locale, asker: name, request } = view;
  // An undefined href falls back to the request's own page, so a chip that is given a missing
  // thread still leads somewhere.
  const chip = (status: string, key: TextKey, count?: number, href = `/requests/${request._id}`) =>
    el('offer', { status, href, label: write(locale, key, { name, count }) });
  const seconds = own?.time?.duration;
  // A duration of 5400 seconds becomes 5,400,000 milliseconds and, divided by HOUR, 1.5 hours.
  // Neither 0 nor a missing duration gives a chip.
  const hours = seconds ? chip('duration', 'hours', (seconds * 1000) / HOUR) : undefined;
  const thread = own && chatOf(own);
  const toChat = own && action(view, 'goToChat', { icon: 'contact', href: thread });

  // These are functions so that just the part for the viewer's state is built.
  const parts = {
    closed: () => [chip('agreed', 'solved'), hours],
    expired: () => [chip('expired', 'expired')],
    agreed: () =>
      view.asks
        ? [chip('agreed', 'countAgreed', agreements.length)]
        : [chip('agreed', 'agreementWith', undefined, thread), hours, toChat],
    dialogue: () => [chip('in-dialog', 'inDialogue', undefined, thread), toChat],
    // The author sees how many are in dialogue; with no offers yet, the card's foot stays empty.
    asking: () => [offers.length > 0 && chip('in-dialog', 'countInDialogue', offers.length)],
    open: () => [
      offers.length > 0 && chip('pending', 'countAnswered', offers.length),
      action(view, 'offerHelp', { icon: 'request', href: screen(view, 'addOffer') }),
    ],
    idle: () => [agreements.length > 0 && chip('agreed', 'countAgreed', agreements.length)],
  };
  return tree(el('offers', {}, parts[stateOf(view)]()));
}
