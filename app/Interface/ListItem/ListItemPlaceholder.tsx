import { View } from 'react-native';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { createStyles, useStyles } from '@/Interface/Theme';
import type { ListItemVariant } from './ListItem';

/** The skeleton of a row with a picture. */
export function ListItemPlaceholder({ variant = 'Default' }: { variant?: ListItemVariant }) {
  const styles = useStyles(themed);
  return (
    <View style={[styles.outer, variant === 'Default' && styles.margin]}>
      <PlaceholderContainer style={styles.row}>
        <Placeholder style={styles.disc} />
        <Placeholder style={styles.bar} />
        <View style={styles.line} />
      </PlaceholderContainer>
    </View>
  );
}

/**
 * The measures depend on each other: the bar's 40 and twice the padding of 18 make the height of
 * 76, and the left padding of 70 is the disc's offset of 15, its width of 40 and a gap of 15.
 * Change them together.
 */
const themed = createStyles(({ theme }) => ({
  outer: { height: 76 },
  margin: { paddingHorizontal: 16 },
  row: { paddingLeft: 70, paddingRight: 15, paddingVertical: 18 },
  disc: { position: 'absolute', top: 17.5, left: 15, width: 40, height: 40, borderRadius: 20 },
  bar: { width: '80%', height: 40 },
  line: {
    position: 'absolute',
    top: 74,
    left: 15,
    right: 15,
    height: 1,
    backgroundColor: theme.main.borderColor,
  },
}));
