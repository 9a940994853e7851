/*
 * Draws a table row with a plus sign in a filled disc and hands the press and the border straight
 * to `ListItem`, which does the layout.
 */
import { StyleSheet, View } from 'react-native';

import { Icons } from '@/Interface/Icons';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import { ListItem, type ListItemProps } from './ListItem';

/** The row of a list of people that adds more of them. */
export function ListItemAdd({
  children,
  ...props
}: Pick<ListItemProps, 'border' | 'onPress'> & { children: string }) {
  // The disc's colour comes from the theme at render time, so it cannot stand in the static styles
  // below.
  const { palette } = useTheme();
  return (
    <ListItem
      {...props}
      variant="Table"
      leftComponent={
        <View style={[styles.disc, { backgroundColor: palette.ActionBlue }]}>
          <Icons.Add color="White" />
        </View>
      }
    >
      <Typography variant="Labels">{children}</Typography>
    </ListItem>
  );
}

/**
 * The radius is half the side, which makes a circle.
 */
const styles = StyleSheet.create({
  disc: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
});
