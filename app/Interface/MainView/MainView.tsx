import type { Ref } from 'react';
import {
  type ScrollView,
  type ScrollViewProps,
  StyleSheet,
  View,
  type ViewProps,
} from 'react-native';

import {
  type ContainerProps,
  useContainerStyle,
  useMainViewHeaderModifier,
  useMainViewInsets,
  useOwnScrollValue,
} from './container';
import { PageScroller, roomForFocus } from './scrollers';
import { type ScrollerProps, useScroller } from './useScroller';

/** The ground of a screen. It has no scroll value of its own, so a list inside keeps the header. */
export function MainView({
  title,
  subtitle,
  alwaysShowTitle,
  alwaysHideTitle,
  skipHeader,
  animatedValue,
  table,
  style,
  ...props
}: ContainerProps & ViewProps & { ref?: Ref<View> }) {
  const header = { title, subtitle, alwaysShowTitle, alwaysHideTitle, skipHeader, animatedValue };
  useMainViewHeaderModifier(header);
  return <View {...props} style={[useContainerStyle(table), style]} />;
}

export interface MainViewScrollProps extends ScrollViewProps, ScrollerProps {
  ref?: Ref<ScrollView>;
  /** The room kept between a focused field and the keyboard. */
  keyboardDistance?: number;
}

/** A scrolling body that keeps a focused field above the keyboard. It writes no header options. */
export function MainViewScroll({ keyboardDistance, style, ...props }: MainViewScrollProps) {
  const container = useContainerStyle();
  const scroller = useScroller<ScrollView, ScrollViewProps>(props);
  return (
    <PageScroller
      {...scroller}
      bottomOffset={keyboardDistance}
      style={[container, roomForFocus(props.contentContainerStyle), style]}
    />
  );
}

/** A scrolling screen: it steers the header and keeps its end clear of the tab bar. */
export function MainViewList({
  title,
  subtitle,
  alwaysShowTitle,
  alwaysHideTitle,
  skipHeader,
  animatedValue: given,
  table,
  style,
  contentContainerStyle,
  ...props
}: ContainerProps & MainViewScrollProps) {
  const animatedValue = useOwnScrollValue(given);
  const header = { title, subtitle, alwaysShowTitle, alwaysHideTitle, skipHeader, animatedValue };
  useMainViewHeaderModifier(header);
  const container = useContainerStyle(table);
  const { bottomContentInset } = useMainViewInsets();

  return (
    <MainViewScroll
      {...props}
      animatedValue={animatedValue}
      style={[container, style]}
      contentContainerStyle={[{ paddingBottom: bottomContentInset }, contentContainerStyle]}
    />
  );
}

/** How long a switch of tabs counts as under way. */
export const DURATION = 200;

/** One page of a screen with tabs. All pages stay mounted; only the active one is within reach. */
export function MainViewTab({ active = false, style, ...props }: ViewProps & { active?: boolean }) {
  const container = useContainerStyle();
  return (
    <View
      {...props}
      aria-hidden={!active}
      style={[container, StyleSheet.absoluteFill, !active && styles.away, style]}
    />
  );
}

// `visibility` is for the browser, where the keyboard would still find what is only transparent.
const away = { opacity: 0, pointerEvents: 'none', visibility: 'hidden' } as const;
const styles = StyleSheet.create({ away });
