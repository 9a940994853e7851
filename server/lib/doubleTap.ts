import { isRecent } from './clock';

/**
 * The same change again so soon after `first` is a second tap on the button, not a new wish. For what
 * may be wanted again a little later, such as reminding somebody of an invitation.
 */
export const isDoubleTap = (first: Date | null, now: Date) =>
  first !== null && isRecent(first, now, 1000);
