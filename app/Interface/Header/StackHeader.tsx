import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, Platform, View, type ViewProps } from 'react-native';
import Animated, { type AnimatedProps } from 'react-native-reanimated';

import { useDimensions } from '@/hooks';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Navigate } from '@/navigation';

import { ConnectionBar } from './ConnectionBar';
import {
  ROOT_STACK_HEADER_HEIGHT,
  STACK_HEADER_HEIGHT,
  STACK_HEADER_SCROLL_DISTANCE as DISTANCE,
} from './constants';
import { LightStatusBar, ScrollShadow } from './layers';
import { type ScrollValue, useLayoutParams, useScrollFade } from './scrollValue';
import {
  ShortAction,
  StackHeaderBackButton,
  StackHeaderTitle,
  type StackScheme,
  type StackVariant,
} from './StackHeaderParts';

/** A function is told the header's scheme, to hand on to the actions that it draws. */
export type HeaderSide = ReactNode | ((header: { scheme: StackScheme }) => ReactNode);

export interface StackHeaderProps {
  title?: ReactNode;
  subtitle?: ReactNode;
  /** Drawn in place of title and subtitle. */
  titleComponent?: ReactNode;
  /** "Back" and "Close" stand for the buttons that call `backAction`. */
  leftComponent?: HeaderSide;
  rightComponent?: HeaderSide;
  backAction?: () => void;
  scheme?: StackScheme;
  variant?: StackVariant;
  /** Fades the title in and the border out as the screen scrolls. */
  animatedValue?: ScrollValue;
  alwaysShowTitle?: boolean;
  alwaysHideTitle?: boolean;
  noShadow?: boolean;
  border?: boolean;
  isModal?: boolean;
  noConnectionBar?: boolean;
  /** Under the bar, followed by `headerChildren`. */
  children?: ReactNode;
  headerChildren?: ReactNode;
  style?: AnimatedProps<ViewProps>['style'];
  pointerEvents?: ViewProps['pointerEvents'];
}

const MARGIN = 16;
const UNMEASURED_SIDE = 48;
/** Below it, words at both sides leave too little room for a title. */
const ROOMY = 360;
const isIos = Platform.OS === 'ios';

function useSideWidth(isThere: boolean) {
  const [width, setWidth] = useState(UNMEASURED_SIDE);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) =>
    setWidth(nativeEvent.layout.width || UNMEASURED_SIDE);
  return [isThere ? width : MARGIN, onLayout] as const;
}

/** The bar at the top of a screen, with the connection banner under it. */
export function StackHeader({
  title,
  subtitle,
  titleComponent,
  leftComponent,
  rightComponent,
  backAction,
  scheme = 'Default',
  variant = 'Default',
  animatedValue,
  alwaysShowTitle,
  alwaysHideTitle,
  noShadow,
  border,
  isModal,
  noConnectionBar,
  children,
  headerChildren,
  style,
  pointerEvents,
}: StackHeaderProps) {
  const params = useLayoutParams();
  const scroll = animatedValue ?? params.animatedValue;
  const isSheet = isIos && !!(isModal ?? params.isModal);
  const isTall = !!subtitle && variant === 'Default';
  const styles = useStyles(themed, { scheme, variant, isSheet, isTall });

  const isNarrow = useDimensions().width < ROOMY;

  const titleFade = useScrollFade(scroll, DISTANCE / 2, DISTANCE);
  const borderFade = useScrollFade(noShadow ? undefined : scroll, DISTANCE, 0);

  const [leftWidth, measureLeft] = useSideWidth(!!leftComponent);
  const [rightWidth, measureRight] = useSideWidth(!!rightComponent);
  const titlePlace = [styles.title, { left: leftWidth, right: rightWidth }];
  // The narrower side is filled up, to keep the title in the middle until it needs that room.
  const heading = (
    <>
      <View style={[styles.filler, { width: Math.max(0, rightWidth - leftWidth) }]} />
      <View style={styles.heading}>
        {titleComponent ?? <StackHeaderTitle {...{ title, subtitle, variant }} />}
      </View>
      <View style={[styles.filler, { width: Math.max(0, leftWidth - rightWidth) }]} />
    </>
  );

  function draw(side: HeaderSide) {
    if (typeof side === 'function') return side({ scheme });
    if (side !== 'Back' && side !== 'Close') return typeof side === 'string' ? null : side;
    return (
      <StackHeaderBackButton
        {...{ variant, scheme }}
        icon={side === 'Close' ? 'Close' : 'Default'}
        onPress={() => (backAction ? backAction() : void Navigate.back())}
      />
    );
  }

  return (
    <Animated.View style={[styles.container, pointerEvents && { pointerEvents }, style]}>
      {!noShadow && <ScrollShadow value={scroll} distance={DISTANCE} />}
      {isSheet && <LightStatusBar />}
      <View style={styles.bar}>
        {!!leftComponent && (
          <View style={[styles.side, styles.left]} onLayout={measureLeft}>
            <ShortAction value={isNarrow && !!(rightComponent || subtitle)}>
              {draw(leftComponent)}
            </ShortAction>
          </View>
        )}
        {alwaysShowTitle && <View style={titlePlace}>{heading}</View>}
        {!alwaysShowTitle && !alwaysHideTitle && scroll && (
          // It repeats what the screen's content says at its top.
          <Animated.View aria-hidden style={[titlePlace, titleFade]}>
            {heading}
          </Animated.View>
        )}
        {!!rightComponent && (
          <View style={[styles.side, styles.right]} onLayout={measureRight}>
            {draw(rightComponent)}
          </View>
        )}
      </View>
      {!!children && <View>{children}</View>}
      {headerChildren}
      {!noConnectionBar && <ConnectionBar />}
      {border && <Animated.View style={[styles.border, borderFade]} />}
    </Animated.View>
  );
}

interface Look {
  scheme: StackScheme;
  variant: StackVariant;
  /** An iOS modal, which begins below the status bar. */
  isSheet: boolean;
  /** Two lines fill the bar, and what follows must not stick to them. */
  isTall: boolean;
}

const themed = createStyles(({ theme, insets }, { scheme, variant, isSheet, isTall }: Look) => {
  const isLarge = variant !== 'Default';
  const inset = isSheet ? 0 : insets.top;
  const ground = theme.main[scheme === 'White' ? 'alternateBackgroundColor' : 'backgroundColor'];
  const column = { position: 'absolute', top: 0, bottom: 0 } as const;
  return {
    container: {
      zIndex: 10,
      paddingTop: inset + 4,
      paddingBottom: isSheet ? 4 : 0,
      backgroundColor: scheme.includes('Transparent') ? 'transparent' : ground,
    },
    bar: {
      height: variant === 'LargeTall' ? ROOT_STACK_HEADER_HEIGHT : STACK_HEADER_HEIGHT,
      marginTop: inset > 0 ? -16 : 0,
      marginBottom: isTall ? 6 : 0,
    },
    side: { ...column, zIndex: 2, justifyContent: 'center' },
    left: {
      left: 0,
      alignItems: 'flex-start',
      paddingLeft: MARGIN,
      paddingRight: 8,
      ...(isLarge && { width: 72, paddingRight: 0 }),
    },
    right: { right: 0, alignItems: 'flex-end', paddingLeft: 8, paddingRight: MARGIN },
    title: { ...column, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
    // Gives way long before the title does: a title that loses a thousandth of a point is cut. A large
    // title stands at the left.
    filler: { flexShrink: 1_000_000, ...(isLarge && { display: 'none' }) },
    heading: isLarge ? { flex: 1 } : { flexShrink: 1, alignItems: 'center' },
    border: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      height: 1,
      backgroundColor: theme.stackHeader.borderColor,
    },
  };
});
