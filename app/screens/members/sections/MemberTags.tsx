/*
 * Lays out a person's tags as a wrapping row of coloured labels. The background is computed from
 * the tag's text and the theme's palette, so the record needs to carry no colour.
 */
import type { MemberProfileRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Label } from '@/Interface/Label';
import { useTheme } from '@/Interface/Theme';

import { MemberSection } from '../MemberSection';

/** The tags that the unit's admins have given the person. */
export function MemberTags({ member }: { member: MemberProfileRecord }) {
  // `global.labels` is the palette that `colorOf` indexes by the first character's code. With 10
  // colours, "A" has code 65 and gets index (65 + 2) % 10 = 7. Tags with the same first character
  // share a colour, and a palette of another length shifts the assignment.
  const { global, typography } = useTheme();
  const tags = member.teamUserTags?.items ?? [];
  if (tags.length === 0) return null;
  return (
    <MemberSection label={__('system.tags')}>
      <View style={styles.tags}>
        {tags.map(({ _id, label }) => (
          <Label
            key={_id}
            typographyProps={{ customColor: typography.AlmostBlack }}
            style={{ backgroundColor: colorOf(label, global.labels) }}
          >
            {label}
          </Label>
        ))}
      </View>
    </MemberSection>
  );
}

/** A tag has the same colour everywhere. */
const colorOf = (label: string, colors: readonly string[]) =>
  colors[(label.charCodeAt(0) + 2) % colors.length];

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginHorizontal: 8 },
});
