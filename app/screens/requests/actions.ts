import type { MethodArgs, MethodName } from '@protocol';
import { DeleteRequest } from '@protocol/constants';

import { type ActionFields, ErrorAlert, reasonOr, runAction, serverClient } from '@/api';
import { __ } from '@/i18n';
import { timeZone } from '@/utils';

import { allLists } from './data';

type Args<Name extends MethodName> = MethodArgs<Name>[0];

/** The operations that have snackbars of their own. */
type Operation =
  | 'update'
  | 'stop_repeating'
  | 'close_request'
  | 'delete_request'
  | 'repost_request'
  | 'add_request_agreements'
  | 'remove_request_agreements';

/** Each change leaves every list of help requests out of date. */
const change = <Result>(call: () => Promise<Result>, operation?: Operation) =>
  runAction({
    call,
    success: operation && __(`requests.server_actions.${operation}.success`),
    error: operation ? reasonOr(__(`requests.server_actions.${operation}.error`)) : ErrorAlert,
    reload: allLists,
  });

/**
 * Every change of a help request. An action resolves with the server's answer and rejects once it has
 * shown why. An open request screen follows by itself.
 */
export const requestServerActions = {
  /** Answers the new request's id. */
  create: (seed: string, fields: ActionFields<'v2:requests.create', 'timezone'>) =>
    change(() =>
      serverClient.create(seed, 'v2:requests.create', { ...fields, timezone: timeZone() }),
    ),

  /** Answers the id of the request to show from now on. */
  update: (requestId: string, changes: ActionFields<'v2:requests.update', 'requestId'>) =>
    change(() => {
      const fields = { requestId, timezone: timeZone(), ...changes };
      return serverClient.call('v2:requests.update', fields);
    }, 'update'),

  /** This occurrence of a series and all later ones. */
  updateRepeat: (
    requestId: string,
    changes: ActionFields<'v2:requests.updateRepeat', 'requestId'>,
  ) =>
    change(() => {
      const fields = { requestId, timezone: timeZone(), ...changes };
      return serverClient.call('v2:requests.updateRepeat', fields);
    }, 'update'),

  /** With `DeleteRequest.ALL` the whole series goes, else only what is still to come. */
  stopRepeat: (requestId: string, deleteInstances?: number) =>
    change(() => {
      const scope = { ...(deleteInstances !== undefined && { deleteInstances }) };
      return serverClient.call('v2:requests.stopRepeat', { requestId, ...scope });
    }, 'stop_repeating'),

  closeRequest: (requestId: string) =>
    change(() => serverClient.call('v2:requests.close', { requestId }), 'close_request'),

  deleteRequest: (requestId: string) =>
    change(() => serverClient.call('v2:requests.delete', { requestId }), 'delete_request'),

  /** One request, its whole series, or none: then it is closed and stays to be read. */
  deleteRequests(requestId: string, scope: (typeof DeleteRequest)[keyof typeof DeleteRequest]) {
    if (scope === DeleteRequest.ALL) return requestServerActions.stopRepeat(requestId, scope);
    if (scope === DeleteRequest.CLOSE_INSTEAD) return requestServerActions.closeRequest(requestId);
    return requestServerActions.deleteRequest(requestId);
  },

  /** A date that is left out is none: the request becomes flexible. */
  repostRequest: (
    requestId: string,
    dates: ActionFields<'v2:requests.repost', 'requestId' | 'timezone'> = {},
  ) =>
    change(() => {
      const fields = { requestId, timezone: timeZone(), ...dates };
      return serverClient.call('v2:requests.repost', fields);
    }, 'repost_request'),

  addRequestAgreements: (agreements: Args<'v2:requests.addAgreements'>) =>
    change(
      () => serverClient.call('v2:requests.addAgreements', agreements),
      'add_request_agreements',
    ),

  removeRequestAgreements: (agreements: Args<'v2:requests.removeAgreements'>) =>
    change(
      () => serverClient.call('v2:requests.removeAgreements', agreements),
      'remove_request_agreements',
    ),

  directAgreement: (agreement: Args<'v2:requests.directAgreement'>) =>
    change(() => serverClient.call('v2:requests.directAgreement', agreement)),

  nextAgreementStep: (threadId: string) =>
    change(() => serverClient.call('v2:requests.nextAgreementStep', { threadId })),

  undoAgreementStep: (threadId: string) =>
    change(() => serverClient.call('v2:requests.undoAgreementStep', { threadId })),

  updateDuration: (time: Args<'v2:requests.updateDuration'>) =>
    change(() => serverClient.call('v2:requests.updateDuration', time)),

  /** Answers the chat's id. */
  createGroupChat: (requestId: string, users: string[]) =>
    change(() => serverClient.call('v2:requests.createGroupChat', { requestId, users })),

  tip: (seed: string, requestId: string, userIds: string[], message: string) =>
    runAction({
      call: () => serverClient.create(seed, 'v2:requests.suggest', { requestId, userIds, message }),
      error: ErrorAlert,
    }),
};
