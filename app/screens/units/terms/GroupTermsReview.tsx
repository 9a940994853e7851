import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';

import { alreadyTold, useMethod } from '@/api';
import { useSelector } from '@/core/store';
import { Drawer } from '@/Interface/Overlays';
import { navigationQueue, navigationRef } from '@/navigation';

import { groupTerms, isSameVersion } from './groupTerms';
import { TermsDrawer } from './TermsDrawer';

const followNavigation = (onChange: () => void) => navigationRef.addListener('state', onChange);
const hasDrawer = () =>
  navigationRef.isReady() &&
  navigationRef.getRootState()?.routes.some(({ name }) => name === 'Drawer');

/**
 * Asks a person whose units have changed their terms to accept them, one unit after the other. Draws
 * nothing itself. A question waits until no drawer is open, since it would take that one's place, and
 * comes back if something else has taken it away.
 */
export function GroupTermsReview() {
  const count = useSelector(({ badges }) => badges.teamsNewTerms.new);
  const processed = groupTerms.useSelector((state) => state.processed);
  const { result, fetch } = useMethod(
    'v2:teams.listForNewTerms',
    {},
    { deps: [count], throttle: 1000 },
  );
  const next = result?.items.find((unit) => !processed.some((old) => isSameVersion(old, unit)));
  const question = next && `${next._id} ${next.customAgreementVersion}`;
  const isCovered = useSyncExternalStore(followNavigation, hasDrawer);
  const answered = useRef<string>(undefined);

  const ask = useEffectEvent(() => {
    if (!next || answered.current === question) return;
    const drawer = (
      <TermsDrawer
        unit={next}
        onAnswer={() => (answered.current = question)}
        onOutdated={() => void fetch().catch(alreadyTold)}
      />
    );
    navigationQueue(() => Drawer.open(drawer, { tint: 'card', type: 'warning', lock: true }));
  });
  useEffect(() => {
    if (question && !isCovered) ask();
  }, [question, isCovered]);

  return null;
}
