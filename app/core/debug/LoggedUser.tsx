/*
 * Pins a pill with the current user's avatar and name to the top right corner, and draws nothing
 * while the flag is off or nobody is logged in.
 */
import { View } from 'react-native';

import { useSelector } from '@/core/store';
import { Avatar } from '@/Interface/Avatar';
import { Blur } from '@/Interface/Surface';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { displayName } from '@/utils';

/** Tells a tester with several phones on the desk whose this one is. */
export function LoggedUser() {
  const styles = useStyles(themed);
  // Flag and user fold into one value: with the badge off the result stays null, so a change of
  // user redraws nothing.
  const user = useSelector((state) => (state.debug.showLoggedUser ? state.user : null));
  if (!user) return null;

  return (
    <View aria-hidden style={styles.pill}>
      <Blur />
      <Avatar user={user} size={28} />
      <Typography weight="700" numberOfLines={1}>
        {displayName(user)}
      </Typography>
    </View>
  );
}

/**
 * The radius is half the height: 28 of avatar, twice 4 of padding and twice 1 of border make 38.
 */
const themed = createStyles(({ theme, insets }) => ({
  pill: {
    position: 'absolute',
    top: insets.top + 4,
    right: 8,
    maxWidth: '70%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 4,
    paddingRight: 12,
    borderRadius: 19,
    borderWidth: 1,
    borderColor: theme.main.darkBorderColor,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
}));
