import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useLayoutEffect, useState } from 'react';
import { Platform } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

import { useSafeAreaInsets } from '@/hooks';
import { type ScrollValue, useLayoutParams } from '@/Interface/Header';
import { createStyles, useStyles } from '@/Interface/Theme';
import { useTabBarHeight } from '@/navigation';
import { removeEmpty } from '@/utils';

/** What every container tells the header of its screen. */
export interface ContainerProps {
  title?: string;
  subtitle?: string;
  alwaysShowTitle?: boolean;
  alwaysHideTitle?: boolean;
  /** Leaves the header alone: for a list that is only a part of its screen. */
  skipHeader?: boolean;
  /** The scroll value to drive, in place of one of its own. Only the first one given counts. */
  animatedValue?: ScrollValue;
  /** The ground of grouped tables. */
  table?: boolean;
}

/** The given scroll value or a new one, for as long as the owner lives. */
export function useOwnScrollValue(given?: ScrollValue): ScrollValue {
  const own = useSharedValue(0);
  const [value] = useState(given ?? own);
  return value;
}

/** Writes the header's options when they change. What is empty leaves an earlier value in place. */
export function useMainViewHeaderModifier({
  title,
  subtitle,
  alwaysShowTitle,
  alwaysHideTitle,
  skipHeader,
  animatedValue,
}: ContainerProps) {
  const navigation = use(NavigationContext);
  useLayoutEffect(() => {
    const options = removeEmpty({ title, subtitle, alwaysShowTitle, alwaysHideTitle });
    if (!skipHeader && Object.keys(options).length > 0) navigation?.setOptions(options);
  }, [navigation, title, subtitle, alwaysShowTitle, alwaysHideTitle, skipHeader]);

  // It shows only once the page is scrolled. In a layout effect it would have the header drawn twice,
  // and all effects run, before the screen is seen.
  useEffect(() => {
    if (!skipHeader && animatedValue) navigation?.setOptions({ animatedValue });
  }, [navigation, skipHeader, animatedValue]);
}

/** The room to leave under scrolling content, for the tab bar or the edge of the screen. */
export function useMainViewInsets() {
  const { bottom } = useSafeAreaInsets();
  const tabBar = useTabBarHeight();
  const inset = useLayoutParams().isModal ? bottom : Math.max(bottom, tabBar);
  return { bottomContentInset: inset, bottomScrollIndicatorInset: inset };
}

/** What lies over the top of a list must not hide what a browser scrolls to for the keyboard. */
export const clearOfTop = (height: number): object | undefined =>
  Platform.select({ web: { scrollPaddingTop: height } });

export function useContainerStyle(table?: boolean) {
  return useStyles(themed)[table ? 'table' : 'main'];
}

const themed = createStyles(({ theme }) => ({
  main: { flex: 1, backgroundColor: theme.main.backgroundColor },
  table: { flex: 1, backgroundColor: theme.tableView.background },
}));
