import type { MemberProfileRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Label } from '@/Interface/Label';

import { MemberSection } from '../MemberSection';

/** The tags that the unit's admins have given the person. */
export function MemberTags({ member }: { member: MemberProfileRecord }) {
  const tags = member.teamUserTags?.items ?? [];
  if (tags.length === 0) return null;
  return (
    <MemberSection label={__('system.tags')}>
      <View style={styles.tags}>
        {tags.map(({ _id, label }) => (
          <Label key={_id} size="Medium">
            {label}
          </Label>
        ))}
      </View>
    </MemberSection>
  );
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginHorizontal: 8 },
});
