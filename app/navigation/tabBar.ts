import { NavigationRouteContext, useNavigation, useRoute } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useIsDebug, useSelector } from '@/core/store';

import { type CommonParams, TAB_BAR_HIDDEN_SCREENS } from './routes';

/** Without the bottom inset of the safe area. */
export const DEFAULT_TABBAR_HEIGHT = 66;

export const DEBUG_BAR_HEIGHT = 40;

/** The room that the debug bar takes under the navigators: 0 outside debug mode. */
export function useDebugBarHeight() {
  const { bottom } = useSafeAreaInsets();
  // Android's own bar fills the whole inset; beside the home indicator there is room to spare.
  const clearance = Platform.OS === 'android' ? bottom : 0.75 * bottom;
  return useIsDebug() ? DEBUG_BAR_HEIGHT + clearance : 0;
}

/** In debug mode the debug bar lies under the tabs and keeps clear of the screen's edge itself. */
export const getTabBarHeight = ({
  insets,
  debug,
}: {
  insets: { bottom: number };
  debug?: boolean;
}) => DEFAULT_TABBAR_HEIGHT + (debug ? 0 : insets.bottom);

/** The room that the bar takes where it shows. It lies over the screens, not under them. */
export function useRootBottomMargin() {
  const insets = useSafeAreaInsets();
  const debug = useIsDebug();
  const isModal = useSelector((state) => state.navigationStatus.isModal);
  return isModal ? 0 : getTabBarHeight({ insets, debug });
}

/** The same, but 0 on a screen without the bar, and while `setTabBarHidden` has put it away. */
export function useTabBarHeight() {
  const margin = useRootBottomMargin();
  const isHidden = useSelector((state) => state.tabBarVisibility.isHidden);
  const screen = use(NavigationRouteContext)?.name ?? '';
  return isHidden || TAB_BAR_HIDDEN_SCREENS.includes(screen) ? 0 : margin;
}

/** Hides the tab bar for as long as the calling screen is in front. */
export function useHideTabBar() {
  const navigation = useNavigation<{ setParams(params: CommonParams): void }>();
  const params: CommonParams | undefined = useRoute().params;
  // Watched, because opening the route again replaces its parameters.
  const isShown = params?.tabVisibility !== false;

  useEffect(() => {
    if (isShown) navigation.setParams({ tabVisibility: false });
  }, [isShown, navigation]);
}
