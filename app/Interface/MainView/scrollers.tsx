import type { ComponentProps } from 'react';
import {
  RefreshControl,
  type RefreshControlProps,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { ScrollView as GestureScrollView } from 'react-native-gesture-handler';
import { KeyboardAvoidingView, KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import Animated from 'react-native-reanimated';

import { platform } from '@/utils';

export { KeyboardAvoidingView };

type PageScrollerProps = ComponentProps<typeof KeyboardAwareScrollView>;

// Comparing the two libraries' types would take the compiler most of a minute; `unknown` spares it.
const AnimatedScrollView: unknown = Animated.createAnimatedComponent(GestureScrollView);

// On Android the gesture system's scroll view and the pull to refresh take each other's touches.
const GestureAware = platform(
  AnimatedScrollView as PageScrollerProps['ScrollViewComponent'],
  undefined,
);

export const renderListScroller = platform(
  (props: ScrollViewProps) => <GestureScrollView {...props} />,
  undefined,
);

/** What makes a list begin at the bottom. */
export const upwards = { inverted: true };

/** Keeps the focused field `bottomOffset` points above the keyboard. */
export function PageScroller(props: PageScrollerProps) {
  return <KeyboardAwareScrollView ScrollViewComponent={GestureAware} {...props} />;
}

export const pullToRefresh = (props: RefreshControlProps): ScrollViewProps['refreshControl'] => (
  <RefreshControl {...props} />
);

/** Only a browser scrolls to what the keyboard has got to. */
export const roomForFocus: (content: StyleProp<ViewStyle>) => object | undefined = () => undefined;

/** Only a browser holds on to what is in view when content arrives above it. */
export const noScrollAnchor: object | undefined = undefined;
