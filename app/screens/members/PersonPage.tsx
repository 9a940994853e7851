/*
 * Chooses what a person's page shows from the state of their record: a placeholder while loading,
 * a not-found state on an error, otherwise the member passed to the children function. The retry
 * for a stalled load is drawn beside that choice, not in place of it.
 */
import type { MemberProfileRecord } from '@protocol';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { StalledState } from '@/Interface/MainView';
import { CrossFade, NotFound } from '@/Interface/States';

import type { useShownMember } from './useMember';

interface PersonPageProps {
  /**
   * The hook's whole result, so retry travels with the flags. MemberWrapper widens loading here
   * until the invitation has arrived too.
   */
  person: ReturnType<typeof useShownMember>;
  children: (member: MemberProfileRecord) => ReactNode;
}

/** A person's page once they have arrived, and what stands there until then or instead. */
export function PersonPage({ person, children }: PersonPageProps) {
  // An error wins even when a member is present. With neither, the children function is not
  // called, so it can rely on a member.
  const { member, loading, isStalled, error, retry } = person;
  return (
    <CrossFade Placeholder={PersonPlaceholder} isLoading={loading}>
      {error ? <NotFound /> : member && children(member)}
      {isStalled && <StalledState onRetry={retry} />}
    </CrossFade>
  );
}

function PersonPlaceholder() {
  return (
    <PlaceholderContainer dark style={styles.centred}>
      <Placeholder style={styles.face} />
      <Placeholder style={styles.name} />
    </PlaceholderContainer>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', gap: 16, paddingTop: 16 },
  face: { width: 120, height: 120, borderRadius: 60 },
  name: { width: 160, height: 26 },
});
