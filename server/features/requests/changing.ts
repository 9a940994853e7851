import { RequestStatus } from '@protocol/constants';
import type { Context, UserContext } from '../../context';
import { defined, isSame } from '../../lib/values';
import type { RequestChange, StoredRequest } from '../../store';
import { touchThread } from '../messages';
import { withdrawNews } from '../notifications';
import { keepWork } from './hours/doneWork';
import { callOff } from './news';
import { isAhead } from './rights';

/** Changes a request, and has the conversations about it show the same. */
export function changeRequest(
  context: Context,
  requestId: string,
  fields: Partial<Omit<StoredRequest, '_id'>>,
  line?: Pick<RequestChange, 'kind' | 'userId'> & Partial<RequestChange>,
) {
  const { db, now } = context;
  const { changes } = db.requests.require(requestId);
  const added = line ? [{ at: now, withUserId: null, ...line }] : [];
  const request = db.requests.update(requestId, {
    ...fields,
    changes: [...changes, ...added],
    updatedAt: now,
  });
  for (const thread of db.threads.find({ requestId })) touchThread(context, thread);
  return request;
}

/** A person's edit. One that changes nothing leaves no line in the history. */
export function editRequest(
  context: UserContext,
  request: StoredRequest,
  fields: Partial<Omit<StoredRequest, '_id'>>,
) {
  if (isSame({ ...request, ...defined(fields) }, request)) return;
  changeRequest(context, request._id, fields, { kind: 'edited', userId: context.user._id });
}

/**
 * Gone from everywhere; the conversations about it stay, and so does the work that was done. Answers whether
 * its author was told.
 */
export function removeRequest(context: Context, requestId: string, byUserId: string) {
  const { db } = context;
  const request = db.requests.require(requestId);
  const isTold = isAhead(context, request) && callOff(context, request, 'deleted', byUserId);
  keepWork(context, requestId);
  // Whoever registered work of their own takes back its hours.
  if (request.allowSelfRegistration) db.offers.removeAll({ requestId, userId: byUserId });
  changeRequest(context, requestId, { status: RequestStatus.REMOVED });
  withdrawNews(db, requestId);
  return isTold;
}
