import { useEffect, useRef, useSyncExternalStore } from 'react';

import { useMethod } from '@/api';
import { useSelector } from '@/core/store';
import { Drawer } from '@/Interface/Overlays';
import { navigationQueue, navigationRef } from '@/navigation';

import { groupTerms, isSameVersion } from './groupTerms';
import { TermsDrawer } from './TermsDrawer';

const followNavigation = (onChange: () => void) => navigationRef.addListener('state', onChange);

/**
 * Asks a person whose units have changed their terms to accept them, one unit after the other. Draws
 * nothing itself. A question waits until no drawer is open, since it would take that one's place.
 */
export function GroupTermsReview() {
  const count = useSelector(({ badges }) => badges.teamsNewTerms.new);
  const processed = groupTerms.useSelector((state) => state.processed);
  const { result } = useMethod('v2:teams.listForNewTerms', {}, { deps: [count], throttle: 1000 });
  const next = result?.items.find((unit) => !processed.some((old) => isSameVersion(old, unit)));
  const question = next && `${next._id} ${next.customAgreementVersion}`;
  const isCovered = useSyncExternalStore(followNavigation, Drawer.isDrawer);
  const asked = useRef<string>(undefined);

  useEffect(() => {
    if (!next || isCovered || asked.current === question) return;
    asked.current = question;
    navigationQueue(() =>
      Drawer.open(<TermsDrawer unit={next} />, { tint: 'card', type: 'warning', lock: true }),
    );
  }, [next, question, isCovered]);

  return null;
}
