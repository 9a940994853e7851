import { type Context, kindOf, type UserContext } from '../../context';
import { notFound } from '../../lib/errors';
import { once } from '../../lib/values';
import type { NewsSubject, StoredMark } from '../../store';

/** An item of any kind as this person sees it, or nothing. */
export const findItem = (context: Context, { itemType, itemId }: NewsSubject, userId: string) =>
  kindOf(context, itemType)?.find(context, itemId, userId);

/** Tells of one item after the other whether this person sees it. */
export function sightOf(context: Context, userId: string) {
  const sights = once((itemType: NewsSubject['itemType']) =>
    kindOf(context, itemType)?.sight?.(context, userId),
  );
  return (subject: NewsSubject) =>
    sights(subject.itemType)?.(subject.itemId) ?? findItem(context, subject, userId) !== undefined;
}

export function requireItem(context: UserContext, reference: NewsSubject) {
  const item = findItem(context, reference, context.user._id);
  if (!item) throw notFound();
  return item;
}

/** Twice is once. */
export function addMark({ db, now }: Context, mark: Omit<StoredMark, '_id' | 'at'>) {
  const { kind, userId, itemType, itemId } = mark;
  if (db.marks.has({ kind, userId, itemId })) return;
  db.marks.insert({ kind, userId, itemType, itemId, at: now });
}

/** The author has seen an item from the start, and is not counted among those who have. */
export const hasSeen = (
  { db }: Context,
  item: { _id: string; createdBy: string },
  userId: string,
) => item.createdBy === userId || db.marks.has({ kind: 'seen', itemId: item._id, userId });
