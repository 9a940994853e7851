/*
 * Draws a group's description as expandable text for people outside the group.
 */
import type { GroupRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { ReadMore } from '@/Interface/ReadMore';

/** Tells visitors what the group is. Members know. */
export function GroupDescription({ group }: { group: GroupRecord }) {
  // An empty description returns null as well, so the block's margin leaves no gap.
  if (group.isMember || !group.description) return null;
  return (
    <View style={styles.block}>
      <ReadMore mode="Linkify" variant="Paragraph">
        {group.description}
      </ReadMore>
    </View>
  );
}

const styles = StyleSheet.create({ block: { marginTop: 24, paddingHorizontal: 24 } });
