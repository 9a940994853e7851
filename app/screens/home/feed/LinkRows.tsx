/*
 * Lays its children out as separated rows on one surface.
 */
import { Children, type ReactNode } from 'react';
import { View } from 'react-native';

import { Surface } from '@/Interface/Surface';
import { createStyles, useStyles } from '@/Interface/Theme';

/** A raised card of rows, with a line between them. */
export function LinkRows({ children }: { children: ReactNode }) {
  const styles = useStyles(themed);
  // toArray drops null and false, so conditional rows leave no gap: of [false, row] only the row
  // remains, at index 0 and thus without a line above it.
  return (
    <Surface variant="Elevated" style={styles.card}>
      {Children.toArray(children).map((row, index) => (
        <View key={index} style={index > 0 && styles.lineAbove}>
          {row}
        </View>
      ))}
    </Surface>
  );
}

const themed = createStyles(({ theme }) => ({
  card: { marginHorizontal: 16 },
  lineAbove: { borderTopWidth: 1, borderColor: theme.main.lightBorderColor },
}));
