/*
 * Passes each new badge document to takeBadges together with the one before it, and watches the
 * store for a demanded verification. Both run only while there is a user and a connection, since
 * one listener holds them; nothing is drawn.
 */
import type { UserBadgesRecord } from '@protocol';
import { useEffect, useRef } from 'react';

import { usePub, UserBadges } from '@/api';
import { useConnection, useFeatures, useSelector, useUserId } from '@/core/store';
import { getActivePage, Navigate, navigationRef } from '@/navigation';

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
  // Undefined after each mounting, so the first document is taken without a predecessor. A ref,
  // because a change needs no new drawing.
  const taken = useRef<UserBadgesRecord>(undefined);

  useEffect(() => {
    // The effect also runs when only loading changes; the comparison keeps the same document from
    // being taken twice.
    if (!document || loading || document === taken.current) return;
    takeBadges(document, taken.current);
    taken.current = document;
  }, [document, loading]);

  useVerificationCheck();
  return null;
}

/** Sends a person there whose groups demand ID-porten, again and again for as long as they do. */
function useVerificationCheck() {
  const { ID_PORTEN } = useFeatures();
  // Reduced to a boolean, so a list that grows from one group to two does not restart the timer.
  const isDemanded = useSelector(
    ({ badges, user }) => badges.userVerifications.idPorten.length > 0 && !user?.verifyByIdPorten,
  );

  useEffect(() => {
    if (!ID_PORTEN || !isDemanded) return;
    const timer = setInterval(() => {
      // Until the navigators are ready there is no state to read; the next tick tries again.
      if (!navigationRef.isReady()) return;
      const page = getActivePage(navigationRef.getRootState());
      // Someone already on such a page is left there, or each second would navigate again.
      if (!page?.name.includes('ExternalVerification')) void Navigate.to('ExternalVerification');
    }, VERIFICATION_CHECK);
    return () => clearInterval(timer);
  }, [ID_PORTEN, isDemanded]);
}
