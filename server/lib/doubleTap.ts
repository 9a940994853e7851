import { isSame } from './values';

/** The same change again so soon after `first` is a second tap on the button, not a new wish. */
export const isDoubleTap = (first: Date | null, now: Date) =>
  first !== null && now.getTime() - first.getTime() < 1000;

/** What the first tap has made, when a person creates the same thing again within a second. */
export const madeByFirstTap = <Doc extends { createdAt: Date; createdBy: string }>(
  earlier: readonly Doc[],
  fields: Partial<Doc> & { createdBy: string },
  now: Date,
) =>
  earlier.findLast((doc) => isDoubleTap(doc.createdAt, now) && isSame(doc, { ...doc, ...fields }));
