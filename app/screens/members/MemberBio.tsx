/*
 * Shows what a person tells about themselves. For the viewer's own page the text comes from the
 * user in the store, for others from the member record.
 */
import type { MemberProfileRecord } from '@protocol';
import { StyleSheet } from 'react-native';

import { useUser } from '@/core/store';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { ReadMore } from '@/Interface/ReadMore';
import { Surface } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Navigate } from '@/navigation';

import { MemberSection } from './MemberSection';

export function MemberBio({ member }: { member: MemberProfileRecord }) {
  const { backgroundColor } = useTheme().surface.HighElevated;
  const user = useUser();
  const isOwn = user?._id === member._id;
  const bio = (isOwn ? user : member).userData?.bio;
  // Without a bio, somebody else's section vanishes altogether, while on the own page it stays and
  // offers a button that opens the profile editor at the bio. An empty string counts as no bio.
  if (!bio && !isOwn) return null;

  return (
    <MemberSection label={__('system.about')}>
      {bio ? (
        <Surface variant="HighElevated" style={styles.card}>
          <ReadMore mode="Linkify" variant="Description" backgroundColor={backgroundColor}>
            {bio}
          </ReadMore>
        </Surface>
      ) : (
        <Button onPress={() => Navigate.to('ProfileEdit', { editBio: true })}>
          {__('system.add')}
        </Button>
      )}
    </MemberSection>
  );
}

const styles = StyleSheet.create({ card: { padding: 16 } });
