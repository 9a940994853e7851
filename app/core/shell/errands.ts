// Where the shell sends a logged-in person without being asked.
import dayjs from 'dayjs';
import { useEffect } from 'react';

import {
  coreStateActions,
  redirectAfterOnboardingActions,
  useDispatch,
  useSelector,
} from '@/core/store';
import { useAppState } from '@/hooks';
import { handleTuvoUrl, Navigate, navigationQueue } from '@/navigation';

/** Asks somebody without a picture to choose one: once a week, while the app is in front. */
export function useAvatarPrompt(isSettledIn: boolean) {
  const dispatch = useDispatch();
  const hasPicture = useSelector(({ user }) => Boolean(user?.avatar?.secure_url));
  const askedAt = useSelector((state) => state.avatarCheck);
  const appState = useAppState();

  useEffect(() => {
    if (!isSettledIn || hasPicture) return;
    // A date that lies far ahead was noted while the clock was wrong.
    const isDue = Math.abs(dayjs().diff(askedAt, 'day')) >= 7;
    if (askedAt && !(appState === 'active' && isDue)) return;
    dispatch(coreStateActions.setAvatarCheck());
    navigationQueue(() => void Navigate.to('ProfileChooseAvatar'));
  }, [isSettledIn, hasPicture, askedAt, appState, dispatch]);
}

/** Opens the address that a visitor wanted before they were sent to log in. */
export function useRedirectAfterOnboarding(isSettledIn: boolean) {
  const dispatch = useDispatch();
  const path = useSelector((state) => state.redirectAfterOnboarding);

  useEffect(() => {
    if (!isSettledIn || !path) return;
    handleTuvoUrl(`${path}${path.includes('?') ? '&' : '?'}afterOnboarding=true`);
    dispatch(redirectAfterOnboardingActions.clearRedirection());
  }, [isSettledIn, path, dispatch]);
}
