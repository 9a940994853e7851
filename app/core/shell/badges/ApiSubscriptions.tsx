import type { UserBadgesRecord } from '@protocol';
import { useEffect, useRef } from 'react';

import { usePub, UserBadges } from '@/api';
import { useConnection, useFeatures, useSelector, useUserId } from '@/core/store';
import { Navigate, navigationRef } from '@/navigation';

import { takeBadges } from './takeBadges';

const VERIFICATION_CHECK = 1000;

/** Follows the user's badge document; afresh for each person and after each lost connection. */
export function ApiSubscriptions() {
  const userId = useUserId();
  const { state } = useConnection();
  return userId && state ? <BadgesListener key={userId} userId={userId} /> : null;
}

function BadgesListener({ userId }: { userId: string }) {
  const [document, loading] = usePub({ name: 'users.badges', collection: UserBadges, id: userId });
  const taken = useRef<UserBadgesRecord>(undefined);

  useEffect(() => {
    if (!document || loading || document === taken.current) return;
    takeBadges(document, taken.current);
    taken.current = document;
  }, [document, loading]);

  useVerificationCheck();
  return null;
}

/** Sends a person whose groups demand ID-porten there; one who is there already, once they leave. */
function useVerificationCheck() {
  const { ID_PORTEN } = useFeatures();
  const isDemanded = useSelector(
    ({ badges, user }) => badges.userVerifications.idPorten.length > 0 && !user?.verifyByIdPorten,
  );

  useEffect(() => {
    if (!ID_PORTEN || !isDemanded) return;
    const timer = setInterval(() => {
      const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
      if (route?.name.includes('ExternalVerification')) return;
      clearInterval(timer);
      void Navigate.to('ExternalVerification');
    }, VERIFICATION_CHECK);
    return () => clearInterval(timer);
  }, [ID_PORTEN, isDemanded]);
}
