/*
 * Fills the screen with the theme's background and pushes a bar of `tabItems` equal columns to its
 * foot, each with a shape for an icon and one for a label. The caller's `style` is applied last
 * and so wins over the defaults.
 */
import { View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useIsDebug } from '@/core/store';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { createStyles, useStyles } from '@/Interface/Theme';

import { getTabBarHeight } from '../tabBar';

/** An empty screen with the skeleton of a tab bar, each shape where the real one will be. */
export function NavigationLoading({
  tabItems = 3,
  style,
  ...props
}: ViewProps & { tabItems?: number }) {
  // Insets and the debug setting both count towards the height, so a fixed number would not do.
  const height = getTabBarHeight({ insets: useSafeAreaInsets(), debug: useIsDebug() });
  const styles = useStyles(themed);

  return (
    <View {...props} style={[styles.screen, style]}>
      <View style={{ height }}>
        <PlaceholderContainer dark style={styles.bar}>
          {Array.from({ length: tabItems }, (_, index) => (
            <View key={index} style={styles.tab}>
              <Placeholder style={styles.icon} />
              <Placeholder style={styles.label} />
            </View>
          ))}
        </PlaceholderContainer>
      </View>
    </View>
  );
}

/**
 * A column needs 7 + 32 + 8 + 14 = 61 points from the top of the bar.
 */
const themed = createStyles(({ theme }) => ({
  screen: { flex: 1, justifyContent: 'flex-end', backgroundColor: theme.main.backgroundColor },
  bar: { flexDirection: 'row', paddingHorizontal: 4 },
  tab: { flex: 1, alignItems: 'center', gap: 8, paddingTop: 7 },
  icon: { width: 32, height: 32 },
  label: { width: 54, height: 14 },
}));
