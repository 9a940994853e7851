import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Surface } from '@/Interface/Surface';
import { Typography } from '@/Interface/Typography';

interface NumberedRowProps {
  order: number;
  /** Beyond what one person may take. */
  isTooMany?: boolean;
  children: ReactNode;
}

/** How much of the tab can be seen. */
export const TAB = 36;
const HIDDEN = 24;

/** One person of several who go together: a numbered tab, and over its end their card. */
export const NumberedRow = ({ order, isTooMany, children }: NumberedRowProps) => (
  <View style={styles.row}>
    <Surface variant={isTooMany ? 'Error' : 'Default'} style={styles.tab}>
      <Typography variant="DescriptionSemibold" color="SecondaryGrey">{`${order}.`}</Typography>
    </Surface>
    <View style={styles.card}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginHorizontal: 16 },
  tab: {
    width: TAB + HIDDEN,
    marginRight: -HIDDEN,
    paddingRight: HIDDEN,
    alignItems: 'center',
    justifyContent: 'center',
  },
  card: { flex: 1 },
});
