/*
 * Draws the bottom bar from the `tabs` table and the navigator's state. The bar goes away when the
 * store says so or when the route in front does, and one height serves both its layout and the
 * distance it slides. Which tabs are shown depends on the user, and their number decides how much
 * width a label gets. A press goes out as an event first and leads to navigation only if no
 * listener has prevented it.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';

import { TabBarDebugSwipeHandler } from '@/core/debug/TabBarDebugSwipeHandler';
import { useIsDebug, useSelector } from '@/core/store';
import { useDimensions } from '@/hooks';
import { __ } from '@/i18n';
import { Badge } from '@/Interface/Badge';
import { TabBarItem } from '@/Interface/TabBarItem';
import { createStyles, useStyles } from '@/Interface/Theme';
import { commonSize } from '@/Interface/Typography';

import { TAB_BAR_HIDDEN_SCREENS } from '../routes';
import { getActiveRoute, type StateRecord } from '../state';
import { DEFAULT_TABBAR_HEIGHT, getTabBarHeight } from '../tabBar';
import { type Tab, tabs } from './tabs';

const MAX_COUNT = 10000;
const SLIDE = { duration: 200 };
const PADDING = 4;

/** Read from the tabs' own state, so that the bar does not stir beneath a modal. */
function hidesTabBar(state: StateRecord) {
  const { name = '', params } = getActiveRoute(state) ?? {};
  // The route's own parameter wins over the list: `Chat` is listed and hides the bar, but with
  // `tabVisibility: true` it keeps it. Without any route the name is empty, which is not in the
  // list, so the bar stays.
  return (params?.tabVisibility ?? !TAB_BAR_HIDDEN_SCREENS.includes(name)) === false;
}

export function TabBar({ state, navigation, insets }: BottomTabBarProps) {
  const height = getTabBarHeight({ insets, debug: useIsDebug() });
  const styles = useStyles(themed, { height });
  const user = useSelector(({ user }) => user);
  const isPutAway = useSelector(({ tabBarVisibility }) => tabBarVisibility.isHidden);
  const isHidden = isPutAway || hidesTabBar(state);
  const { width } = useDimensions();

  const offset = useDerivedValue(() => withTiming(isHidden ? height : 0, SLIDE));
  // While hiding, the bar stays displayed until the offset has reached its full height, or the
  // slide would never be seen. On the way back `isHidden` is already false, so it is displayed
  // from the first frame.
  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateY: offset.get() }],
    display: isHidden && offset.get() >= height ? 'none' : 'flex',
  }));

  // After the hooks: the compiler keeps nothing that is still in use while one is called.
  const shown = tabs.filter(({ showInTab }) => showInTab?.(user) ?? true);
  const labels = shown.map(({ label }) => __(label));
  // At a width of 390 with four tabs, each label has (390 - 8) / 4 = 95.5; with three it has about
  // 127.3. All labels share one size.
  const labelSize = commonSize(labels, (width - 2 * PADDING) / shown.length, 12);

  function press(name: string) {
    const route = state.routes.find((candidate) => candidate.name === name);
    // The stack of the tab in front answers this by returning to its root.
    const event = navigation.emit({
      type: 'tabPress',
      target: route?.key,
      canPreventDefault: true,
    });
    // Pressing the tab in front only emits the event, since its route is the very object at
    // `state.index`.
    if (!event.defaultPrevented && route !== state.routes[state.index]) navigation.navigate(name);
  }

  return (
    <Animated.View aria-hidden={isHidden} style={[styles.bar, sliding]}>
      <TabBarDebugSwipeHandler>
        <View role="tablist" style={styles.tabs}>
          {shown.map((tab) => (
            <Item
              key={tab.name}
              tab={tab}
              labelSize={labelSize}
              focused={state.routes[state.index]?.name === tab.name}
              onPress={() => press(tab.name)}
            />
          ))}
        </View>
      </TabBarDebugSwipeHandler>
    </Animated.View>
  );
}

interface ItemProps {
  tab: Tab;
  labelSize: number;
  focused: boolean;
  onPress: () => void;
}

function Item({ tab, labelSize, focused, onPress }: ItemProps) {
  const { label, Icon, badge } = tab;
  // Undefined for a tab without a badge. Like a count of 0, it leaves the number out of the spoken
  // label.
  const count = useSelector((state) => badge?.count(state));

  return (
    <TabBarItem
      label={__(label)}
      labelSize={labelSize}
      aria-label={count ? `${__(label)}, ${count}` : __(label)}
      icon={<Icon />}
      badge={
        badge && (
          <Badge value={count} dot={badge.dot} size={badge.dot ? 'M' : 'L'} maxValue={MAX_COUNT} />
        )
      }
      focused={focused}
      onPress={onPress}
    />
  );
}

const themed = createStyles(({ theme }, { height }: { height: number }) => ({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height,
    backgroundColor: theme.tabBar.backgroundColor,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: theme.main.darkBorderColor,
  },
  tabs: { flexDirection: 'row', height: DEFAULT_TABBAR_HEIGHT - 1, paddingHorizontal: PADDING },
}));
