/*
 * Lays out groups two to a row. `toPairs` turns a flat list into rows for the listings,
 * `GroupPair` draws one such row, and `GroupPairPlaceholder` stands in with the same layout.
 */
import { StyleSheet, View } from 'react-native';

import { Navigate } from '@/navigation';

import { CardGroup, CardGroupPlaceholder, type CardGroupProps } from '../card/CardGroup';

/** Two cards that share a row. */
export interface PairRow<Card> {
  _id: string;
  pair: readonly Card[];
}
export type GroupPairRow = PairRow<CardGroupProps>;

export const toPairs = <Card extends { _id: string }>(cards: readonly Card[]): PairRow<Card>[] =>
  cards.flatMap((_, index) => {
    // Even indexes start a row and odd ones add nothing. Cards a, b and c give the rows `a+b` and
    // `c`; an empty list gives none.
    if (index % 2) return [];
    const pair = cards.slice(index, index + 2);
    return [{ _id: pair.map(({ _id }) => _id).join('+'), pair }];
  });

interface GroupPairProps extends GroupPairRow {
  showFavorite?: boolean;
  /** Opens the group when absent, and nothing when null. */
  onPressGroup?: ((groupId: string) => void) | null;
}

const openGroup = (_id: string) => void Navigate.to('Group', { _id });

/**
 * Only undefined takes the default, so null survives and leaves the cards without `onPress`.
 */
export function GroupPair({ pair, showFavorite, onPressGroup = openGroup }: GroupPairProps) {
  // A lone card gets an empty view beside it; without that, `flex: 1` would stretch it over the
  // whole row.
  return (
    <View style={styles.row}>
      {pair.map((group) => (
        <CardGroup
          {...group}
          key={group._id}
          showBadge
          showFavorite={showFavorite}
          onPress={onPressGroup ? () => onPressGroup(group._id) : undefined}
          style={styles.card}
        />
      ))}
      {pair.length === 1 && <View style={styles.card} />}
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
