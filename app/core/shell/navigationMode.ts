/*
 * Reduces a user record to a few flags, from which navigatorKey picks one navigator. A missing
 * user or field counts as false.
 */
import type { UserRecord } from '@protocol';

import type { NavigationMode } from '@/navigation';

export function navigationModeOf(user: UserRecord | null): NavigationMode {
  const loggedIn = Boolean(user?._id);
  const requireNewName = Boolean(user?.requireNewName);
  const requireNewPhone = Boolean(user?.requireNewPhone);
  return {
    loggedIn,
    requireNewName,
    requireNewPhone,
    requireAcceptTerms: Boolean(user?.requireAcceptTerms),
    isOnboardingStack: !loggedIn || requireNewPhone || requireNewName,
  };
}

/** Navigation starts afresh, without its history, whenever this changes. */
export function navigatorKey(mode: NavigationMode) {
  // The first match wins, so somebody who owes both a phone and a name gets NewPhone, and NewName
  // once the phone is given.
  if (!mode.loggedIn) return 'Onboarding';
  if (mode.requireNewPhone) return 'NewPhone';
  if (mode.requireNewName) return 'NewName';
  return mode.requireAcceptTerms ? 'NewTerms' : 'Regular';
}
