import { StyleSheet, View } from 'react-native';

import { Navigate } from '@/navigation';

import { CardGroup, CardGroupPlaceholder, type CardGroupProps } from '../card/CardGroup';

/** Groups stand in lists two a row. */
export interface GroupPairRow {
  _id: string;
  groups: readonly CardGroupProps[];
}

export const toPairs = (groups: readonly CardGroupProps[]): GroupPairRow[] =>
  groups.flatMap((group, index) => {
    if (index % 2) return [];
    const pair = groups.slice(index, index + 2);
    return [{ _id: pair.map(({ _id }) => _id).join('+'), groups: pair }];
  });

interface GroupPairProps extends GroupPairRow {
  showFavorite?: boolean;
  /** Opens the group when absent. */
  onPressGroup?: (groupId: string) => void;
}

export function GroupPair({ groups, showFavorite, onPressGroup }: GroupPairProps) {
  const open = onPressGroup ?? ((_id: string) => Navigate.to('Group', { _id }));
  return (
    <View style={styles.row}>
      {groups.map((group) => (
        <CardGroup
          {...group}
          key={group._id}
          showBadge
          showFavorite={showFavorite}
          onPress={() => open(group._id)}
          style={styles.card}
        />
      ))}
      {groups.length === 1 && <View style={styles.card} />}
    </View>
  );
}

export function GroupPairPlaceholder() {
  return (
    <View style={styles.row}>
      <CardGroupPlaceholder style={styles.card} />
      <CardGroupPlaceholder style={styles.card} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, paddingHorizontal: 16, paddingBottom: 16 },
  card: { flex: 1 },
});
