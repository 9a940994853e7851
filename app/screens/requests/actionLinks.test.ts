/*
 * Runs links through the real dispatcher, with spies in place of server actions and navigation.
 * Importing the links module for its side effect registers the routes; without that import the
 * dispatcher would not know them from here.
 */
import './actionLinks';

import { DeleteRequest } from '@protocol/constants';

import { ActionDispatcher } from '@/Interface/Composed/ActionDispatcher';
import { Navigate } from '@/navigation';

import { requestServerActions } from './actions';

/**
 * Resolves with whatever the link reports through onFinish. The fields of request come last and
 * can add parameters or override the defaults.
 */
const dispatch = (link: string, request = {}) =>
  new Promise((resolve) =>
    ActionDispatcher.dispatch({ href: `/requests/r1/${link}`, onFinish: resolve, ...request }),
  );

// The spies sit on shared objects, so they are taken off before the next test, or calls would add
// up.
beforeEach(() => jest.restoreAllMocks());

test.each([
  ['a success', () => Promise.resolve({}), true],
  ['a refusal', () => Promise.reject(new Error('closed')), undefined],
])('a link reports %s of its method', async (_, answer, result) => {
  const close = jest
    .spyOn(requestServerActions, 'closeRequest')
    .mockImplementation(answer as never);
  expect(await dispatch('v2:requests.close')).toBe(result);
  expect(close).toHaveBeenCalledWith('r1');
});

// The spies work because deleteRequests calls its siblings through the exported object. The scope
// ALL travels on as the second argument, -1.
test.each([
  [DeleteRequest.INSTANCE_ONLY, 'deleteRequest', ['r1']],
  [DeleteRequest.CLOSE_INSTEAD, 'closeRequest', ['r1']],
  [DeleteRequest.ALL, 'stopRepeat', ['r1', -1]],
] as const)('a deletion of scope %s is a %s', async (scope, name, args) => {
  const action = jest.spyOn(requestServerActions, name).mockResolvedValue({} as never);
  await requestServerActions.deleteRequests('r1', scope);
  expect(action.mock.calls).toEqual([args]);
});

// The first dispatch has no choice from the screen and falls back to the link's list; the second
// has both, and the screen's wins.
test('those chosen on the screen go before those of the link', async () => {
  const add = jest
    .spyOn(requestServerActions, 'addRequestAgreements')
    .mockResolvedValue({} as never);
  const params = { selected: ['kari'] };
  await dispatch('v2:requests.addAgreements', { params });
  await dispatch('v2:requests.addAgreements', { params, routeParams: { selected: ['omar'] } });
  expect(add.mock.calls.map(([{ users }]) => users)).toEqual([['kari'], ['omar']]);
});

// The check for an empty list throws inside an async function, so it arrives as a failed action
// and not as an exception from the dispatcher.
test('a group chat with nobody is not asked for', async () => {
  const create = jest.spyOn(requestServerActions, 'createGroupChat');
  expect(await dispatch('v2:requests.createGroupChat')).toBeUndefined();
  expect(create).not.toHaveBeenCalled();
});

// Nothing is awaited here, so the expectations also require that the dispatcher calls the route
// synchronously. The count of one after the second link shows that it took the reset instead.
test('an offer made from a chat opens its own among the messages', () => {
  const to = jest.spyOn(Navigate, 'to').mockResolvedValue(true);
  const reset = jest.spyOn(Navigate, 'resetWithState').mockImplementation();
  void dispatch('addOffer');
  expect(to.mock.calls).toEqual([['Chat', { newChat: true, requestId: 'r1' }]]);
  void dispatch('addOffer', { routeParams: { fromChatList: true } });
  expect(to).toHaveBeenCalledTimes(1);
  expect(reset).toHaveBeenCalledTimes(1);
});
