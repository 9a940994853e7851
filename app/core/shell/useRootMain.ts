import { useEffect } from 'react';
import { shallowEqual } from 'react-redux';

import { AppDefaults } from '@/core/base/AppDefaults';
import { accountActions } from '@/core/session';
import { appStore, foregroundActions, selectConnection, useSelector } from '@/core/store';
import { useBackHandler } from '@/hooks';
import { followAppLinks, Navigate } from '@/navigation';
import { useConfirmTracking } from '@/screens/consent';
import { stableAppStateChange } from '@/utils';

import { useAvatarPrompt, useRedirectAfterOnboarding } from './errands';
import { navigationModeOf, navigatorKey } from './navigationMode';
import { useLateParts } from './useLateParts';

const FOREGROUND_AFTER = 3000;

/** Tells the server and the store whether the app is in front. */
function followPresence() {
  const setForeground = (flag: boolean) => appStore.dispatch(foregroundActions.setForeground(flag));
  let timer: ReturnType<typeof setTimeout> | undefined;

  const stop = stableAppStateChange((state) => {
    void accountActions.idleStatus(state === 'active');
    clearTimeout(timer);
    if (state === 'active') timer = setTimeout(setForeground, FOREGROUND_AFTER, true);
    else setForeground(false);
  });
  return () => {
    stop();
    clearTimeout(timer);
  };
}

/** Ties the shell to the platform, and says which navigator the user belongs in. */
export function useRootMain() {
  const mode = useSelector((state) => navigationModeOf(state.user), shallowEqual);
  const isTester = useSelector((state) => state.user?.test);
  const isOnline = useSelector((state) => selectConnection(state).state === true);

  useEffect(() => followPresence(), []);
  useEffect(() => followAppLinks(), []);
  useLateParts(isOnline);
  useEffect(() => {
    if (isTester) AppDefaults.setIsTester(true);
  }, [isTester]);

  const isDeprecated = useSelector((state) => state.deprecated);
  const navigator = isDeprecated ? 'none' : navigatorKey(mode);
  // Always answered, so that Android's back button never closes the app. Each new navigator listens
  // for itself.
  useBackHandler(() => (void Navigate.back(), true), navigator);

  // Until a name, a number and the terms are given, the next navigator would drop what was opened.
  const isSettledIn = navigator === 'Regular';
  useConfirmTracking(isSettledIn);
  useAvatarPrompt(isSettledIn);
  useRedirectAfterOnboarding(isSettledIn);

  return { mode, isDeprecated };
}
