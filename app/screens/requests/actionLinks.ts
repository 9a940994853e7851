// What the links in composed trees do with help requests.
import { coreApiActions } from '@/api';
import { ActionDispatcher, type FinishReport } from '@/Interface/Composed/ActionDispatcher';
import { FullscreenModal, type FullscreenModalParams } from '@/Interface/Overlays';
import { Navigate, type RouteParams, routeTo, tabState } from '@/navigation';

import { requestServerActions } from './actions';

type Params = Record<string, unknown>;
/**
 * Either a bare id or an object that carries one. The group chat reduces both to ids, while
 * agreements pass them on as they are.
 */
type Chosen = string | { _id: string };

interface Values extends Params {
  requestId: string;
  /** The parameters of the screen on which the link stands. */
  routeParams: Params & { selected?: Chosen[]; fromChatList?: boolean };
  screens?: FullscreenModalParams['screens'];
  selected?: Chosen[];
  /**
   * Only its truthiness counts: agreementsIn turns it into closeToNewOffers.
   */
  closeRequest?: unknown;
}

/** What a link hands on to the screen that it opens. */
function paramsOf<Taken>({ requestId, action, routeParams, screens, ...others }: Values) {
  // The type is asserted, not checked, so the caller answers for its fit. As requestId is taken
  // out here, each caller adds it again under the name its screen expects.
  return others as Taken;
}

/**
 * The _id follows the spread and so wins over one that the link brings along.
 */
const openForm =
  (name: 'RequestRepost' | 'RequestEdit' | 'RequestTip' | 'RequestGroupChat') => (values: Values) =>
    Navigate.to(name, { ...paramsOf<object>(values), _id: values.requestId });

/** A chat that begins with the first message. */
function openNewChat({ requestId, routeParams }: Values) {
  const chat = { newChat: true, requestId };
  if (!routeParams.fromChatList) return Navigate.to('Chat', chat);
  // From one chat into the next: both belong in the tab of the messages.
  Navigate.resetWithState(tabState('Messages', [routeTo('Chat', chat)]));
}

/**
 * Links that only open something. They do not call start or finish themselves.
 */
const screens: Record<string, ((values: Values) => unknown) | undefined> = {
  repost: openForm('RequestRepost'),
  edit: openForm('RequestEdit'),
  tip: openForm('RequestTip'),
  groupChat: openForm('RequestGroupChat'),
  addOffer: openNewChat,
  // The link's screens become the steps of the modal, and all other values go along as params,
  // including requestId and routeParams, which paramsOf would remove.
  addAgreement: ({ screens: steps, ...params }) =>
    FullscreenModal.show({ screens: steps, initialRouteName: 'make-agreement', params }),
  'v2:requests.updateDuration': (values) =>
    Navigate.to('RequestTimeTrack', {
      ...paramsOf<RouteParams<'RequestTimeTrack'>>(values),
      requestId: values.requestId,
    }),
};

/**
 * An empty choice on the screen counts as none: [] falls back to the link's own list, and without
 * that the result is empty.
 */
const peopleIn = ({ routeParams, selected = [] }: Values) =>
  routeParams.selected?.length ? routeParams.selected : selected;

const agreementsIn = (values: Values) => ({
  requestId: values.requestId,
  users: peopleIn(values),
  closeToNewOffers: !!values.closeRequest,
});

/**
 * Throws before the server is asked when nobody is chosen. As the function is async, this becomes
 * a rejection, which report turns into finish(false). The chat opens only once the server has
 * answered its id.
 */
async function createGroupChat(values: Values) {
  const users = peopleIn(values).map((one) => (typeof one === 'string' ? one : one._id));
  if (users.length === 0) throw new Error('Nobody was chosen for the group chat');
  const _id = await requestServerActions.createGroupChat(values.requestId, users);
  await Navigate.to('Chat', { _id });
}

/**
 * Links that change something. Each entry returns a promise, on which report relies to tell when
 * the action has ended. The keys are the last segment of the link's path.
 */
const calls: Record<string, ((values: Values) => Promise<unknown>) | undefined> = {
  'v2:requests.addAgreements': (values) =>
    requestServerActions.addRequestAgreements(agreementsIn(values)),
  'v2:requests.removeAgreements': (values) =>
    requestServerActions.removeRequestAgreements(agreementsIn(values)),
  'v2:requests.directAgreement': ({ requestId }) =>
    requestServerActions.directAgreement({ requestId }),
  'v2:requests.close': ({ requestId }) => requestServerActions.closeRequest(requestId),
  'v2:requests.repost': ({ requestId }) => requestServerActions.repostRequest(requestId),
  'v2:requests.delete': ({ requestId }) =>
    requestServerActions.deleteRequest(requestId).then(async () => {
      // The question may have been asked from the editor.
      await Navigate.closeModal();
      // Runs only after the deletion has succeeded and the modal has closed, so a refusal leaves
      // the person where they were.
      await Navigate.pop();
    }),
  'v2:requests.block': async ({ requestId }) => {
    // The request is left only on a truthy answer. A falsy one keeps it open, yet still counts as
    // finished, because the promise resolves.
    if (await coreApiActions.blockContent('Requests', requestId)) await Navigate.pop();
  },
  'v2:users.reportContent': ({ requestId }) => coreApiActions.reportContent('Requests', requestId),
  'v2:requests.createGroupChat': createGroupChat,
};

/** Reports how an action went. It has told the person already. */
function report(action: Promise<unknown>, start: () => void, finish: FinishReport) {
  // The action is already under way when this is called, as its promise is the argument. Handling
  // the rejection here keeps it from surfacing as unhandled.
  start();
  return action.then(
    () => finish(true),
    () => finish(false),
  );
}

// The word "expiring" is reserved in the place of an id and leads to the list; anything else is
// taken as the id of one request.
ActionDispatcher.registerRoute('/requests/:requestId', ({ requestId }) =>
  requestId === 'expiring'
    ? Navigate.to('Requests')
    : Navigate.to('Request', { _id: requestId, fromChatList: true }),
);

// Calls are looked up before screens, so a name present in both would run as a call. A name in
// neither does nothing.
ActionDispatcher.registerRoute('/requests/:requestId/:action', (values, start, finish) => {
  const call = calls[values.action];
  return call ? report(call(values), start, finish) : screens[values.action]?.(values);
});

// Steps of an agreement are addressed by their thread, so the request's id in the path is not
// used. Other actions of this form fall through without effect.
ActionDispatcher.registerRoute(
  '/requests/:requestId/:action/:threadId',
  ({ action, threadId }, start, finish) => {
    if (action === 'v2:requests.nextAgreementStep')
      return report(requestServerActions.nextAgreementStep(threadId), start, finish);
    if (action === 'v2:requests.undoAgreementStep')
      return report(requestServerActions.undoAgreementStep(threadId), start, finish);
  },
);
