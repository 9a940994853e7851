/*
 * Checks which navigator a user record leads to, and whether it belongs to the onboarding stack.
 */
import type { UserRecord } from '@protocol';

import { navigationModeOf, navigatorKey } from './navigationMode';

const _id = 'anna';

// Rows with two requirements fix the order: phone before name, name before terms. Terms alone do
// not count as onboarding.
it.each([
  [null, 'Onboarding', true],
  [{ requireNewPhone: true }, 'Onboarding', true],
  [{ _id, requireNewPhone: true, requireNewName: true }, 'NewPhone', true],
  [{ _id, requireNewName: true, requireAcceptTerms: true }, 'NewName', true],
  [{ _id, requireAcceptTerms: true }, 'NewTerms', false],
  [{ _id }, 'Regular', false],
])('puts %j into %s', (user, key, isOnboardingStack) => {
  const mode = navigationModeOf(user as UserRecord | null);
  expect([navigatorKey(mode), mode.isOnboardingStack]).toEqual([key, isOnboardingStack]);
});
