import { NavigationContext } from '@react-navigation/native';
import { type Component, type Ref, use, useImperativeHandle, useRef } from 'react';
import { Platform, type RefreshControlProps, type ScrollViewProps } from 'react-native';
import { useAnimatedRef, useScrollOffset } from 'react-native-reanimated';

import { persistor } from '@/core/store';
import { useStableCallback } from '@/hooks';
import type { ScrollValue } from '@/Interface/Header';
import { useTheme } from '@/Interface/Theme';

import { useMainViewInsets } from './container';
import { setScrolledToEnd } from './scrolledToEnd';
import { pullToRefresh } from './scrollers';

/** What the scrolling containers take beside the properties of their scroll view or list. */
export interface ScrollerProps {
  animatedValue?: ScrollValue;
  /** Told whenever the end of the content comes into sight or leaves it. */
  onScrollToEnd?: (isAtEnd: boolean) => void;
  /** Attaches a pull to refresh. */
  onRefresh?: (() => void) | null;
  refreshing?: boolean | null;
  refreshControlTint?: string;
  refreshControlProps?: Partial<RefreshControlProps>;
}

const NEAR_END = 32;
const EVENT_INTERVAL = Platform.OS === 'ios' ? 8 : 32;

/** Gives a function that takes new measures, and tells the screen whether the end is in sight. */
function useEndWatch(isHorizontal: boolean, onChange?: (isAtEnd: boolean) => void) {
  const screen = use(NavigationContext);
  const known = useRef({ viewport: 0, content: 0, offset: 0, isAtEnd: false });
  return (measures: { viewport?: number; content?: number; offset?: number }) => {
    const { viewport, content, offset, isAtEnd: wasAtEnd } = Object.assign(known.current, measures);
    // Not laid out yet, or hidden behind another screen.
    if (isHorizontal || !viewport || !content) return;
    const isAtEnd = offset + viewport >= content - NEAR_END;
    known.current.isAtEnd = isAtEnd;
    // Also without a change: an earlier scroll view may have left another verdict.
    if (screen) setScrolledToEnd(screen, isAtEnd);
    if (isAtEnd !== wasAtEnd) onChange?.(isAtEnd);
  };
}

/**
 * The properties that make a scroll view or list the one of its screen, laid over the caller's.
 * The scroll value follows on the interface thread, whatever handlers the caller has.
 */
export function useScroller<Handle, Props extends ScrollViewProps>({
  ref,
  animatedValue,
  onScrollToEnd,
  onRefresh,
  refreshing,
  refreshControlTint,
  refreshControlProps,
  ...props
}: Props & ScrollerProps & { ref?: Ref<Handle> }) {
  const { main, typography } = useTheme();
  const { bottomScrollIndicatorInset } = useMainViewInsets();

  const scroller = useAnimatedRef<Component>();
  useScrollOffset(scroller, props.horizontal ? undefined : animatedValue);
  useImperativeHandle(ref, () => scroller.current as Handle, [scroller]);
  const attach = useStableCallback((instance: Component | null) => void scroller(instance));

  const measure = useEndWatch(!!props.horizontal, onScrollToEnd);

  type Handler<Name extends keyof ScrollViewProps> = NonNullable<ScrollViewProps[Name]>;
  const onLayout: Handler<'onLayout'> = useStableCallback((event) => {
    measure({ viewport: event.nativeEvent.layout.height });
    props.onLayout?.(event);
  });
  const onContentSizeChange: Handler<'onContentSizeChange'> = useStableCallback((width, height) => {
    measure({ content: height });
    props.onContentSizeChange?.(width, height);
  });
  const onScroll: Handler<'onScroll'> = useStableCallback((event) => {
    const { layoutMeasurement, contentSize, contentOffset } = event.nativeEvent;
    measure({
      viewport: layoutMeasurement.height,
      content: contentSize.height,
      offset: contentOffset.y,
    });
    persistor.postpone();
    props.onScroll?.(event);
  });

  const refreshControl = onRefresh
    ? pullToRefresh({
        ...refreshControlProps,
        refreshing: !!refreshing,
        onRefresh,
        tintColor: refreshControlTint ?? typography.AlmostBlack,
      })
    : undefined;

  return {
    indicatorStyle: main.scrollIndicatorStyle,
    automaticallyAdjustsScrollIndicatorInsets: false,
    scrollIndicatorInsets: { top: 0, bottom: bottomScrollIndicatorInset },
    scrollEventThrottle: EVENT_INTERVAL,
    refreshControl,
    ...props,
    ref: attach,
    onLayout,
    onContentSizeChange,
    onScroll,
  };
}
