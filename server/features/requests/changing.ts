import { RequestStatus } from '@protocol/constants';
import type { Context, UserContext } from '../../context';
import { invalid } from '../../lib/errors';
import { startOf } from '../../lib/markup';
import { defined, isSame } from '../../lib/values';
import type { RequestChange, StoredRequest } from '../../store';
import { touchThread } from '../messages';
import { type News, notify, withdrawNews } from '../notifications';
import { explained, type TextKey, write } from './texts';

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

/** What a request without a title is called. */
export const titleOf = ({ title, description }: StoredRequest) => title || startOf(description);

const newsOf = (request: StoredRequest, text: TextKey, fromUserId: string): News => ({
  kind: 'agreement',
  fromUserId,
  title: titleOf(request),
  body: (locale, name) => write(locale, text, { name }),
  href: `/requests/${request._id}`,
  item: { itemType: 'Requests', itemId: request._id },
});

/** Tells people of a change to something that they have agreed on. */
export const tell = (
  context: UserContext,
  userIds: string[],
  request: StoredRequest,
  text: TextKey,
) => notify(context, userIds, newsOf(request, text, context.user._id));

/** Gone from everywhere; the conversations about it stay. */
export function removeRequest(context: Context, requestId: string) {
  changeRequest(context, requestId, { status: RequestStatus.REMOVED });
  withdrawNews(context.db, requestId);
}

export const refuse = (context: UserContext, text: TextKey) =>
  invalid(text, explained(context, text));

export function requireWords(context: UserContext, description: string) {
  if (!description.trim()) throw refuse(context, 'needsDescription');
  return description;
}
