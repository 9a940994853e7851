/*
 * Draws the top of a unit's page from its record: cover, avatar, name, the names of its accounts
 * and a description. It fetches nothing and keeps no state. Parts without data are left out, and a
 * cover also changes how the heading below it is placed.
 */
import type { UnitRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { Avatar } from '@/Interface/Avatar';
import { CardCover } from '@/Interface/Card';
import { ReadMore } from '@/Interface/ReadMore';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { smartJoin } from '@/utils';

/** What everybody may know of the unit. */
export function UnitHeader({ unit }: { unit: UnitRecord }) {
  const { name, accounts, description, coverImage } = unit;
  const ground = useTheme().main.backgroundColor;
  // The check compares accounts.length with 0 because a bare 0 would be rendered as text outside a
  // Text component, which React Native refuses.
  return (
    <>
      {coverImage && <CardCover image={coverImage} style={styles.cover} />}
      <View style={[styles.heading, coverImage && styles.overCover]}>
        <Avatar unit={unit} size={64} border={coverImage ? ground : false} />
        <Typography role="heading" variant="HeaderM" style={styles.name}>
          {name}
        </Typography>
        {accounts.length > 0 && (
          <Typography color="SecondaryGrey" numberOfLines={2}>
            {smartJoin(accounts, { key: 'name' })}
          </Typography>
        )}
      </View>
      {!!description && (
        <ReadMore mode="Linkify" style={styles.description}>
          {description}
        </ReadMore>
      )}
    </>
  );
}

/**
 * overCover follows heading in the style array, so its top margin of -32 replaces the 16. That
 * pulls the avatar, 64 high, about half its height up over the cover, where a border in the
 * background colour sets it off.
 */
const styles = StyleSheet.create({
  cover: { height: 152, marginTop: 8, marginHorizontal: 8, borderRadius: 12 },
  heading: { alignItems: 'flex-start', gap: 4, marginTop: 16, marginHorizontal: 16 },
  overCover: { marginTop: -32 },
  name: { marginTop: 6 },
  description: { marginTop: 8, marginHorizontal: 16 },
});
