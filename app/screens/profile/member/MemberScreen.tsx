/*
 * Lays out a loaded member's page as header, actions and bio, and offers a placeholder to show
 * until the member is there.
 */
import type { MemberProfileRecord } from '@protocol';
import { StyleSheet } from 'react-native';

import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { MainViewList } from '@/Interface/MainView';

import { MemberActions } from './MemberActions';
import { MemberBio } from './MemberBio';
import { MemberHeader } from './MemberHeader';
import type { MemberContext } from './membershipLine';

interface MemberScreenProps {
  member: MemberProfileRecord;
  context?: MemberContext;
}

export function MemberScreen({ member, context }: MemberScreenProps) {
  // Phone and email are passed on only when the person is seen within a group or a unit. Without a
  // context the actions get undefined. Of several email addresses the first is taken.
  const contactData = context && {
    phone: member.phone?.number,
    email: member.emails?.[0]?.address,
  };
  return (
    <MainViewList>
      <MemberHeader {...{ member, context }} />
      <MemberActions {...{ member, contactData }} />
      <MemberBio member={member} />
    </MainViewList>
  );
}

export function MemberScreenPlaceholder() {
  return (
    <PlaceholderContainer dark style={styles.centred}>
      <Placeholder style={styles.face} />
      <Placeholder style={styles.name} />
    </PlaceholderContainer>
  );
}

/**
 * The face is as large as the header's picture, 120 across, and half of that as radius makes it
 * round.
 */
const styles = StyleSheet.create({
  centred: { alignItems: 'center', gap: 16, paddingTop: 16 },
  face: { width: 120, height: 120, borderRadius: 60 },
  name: { width: 160, height: 26 },
});
