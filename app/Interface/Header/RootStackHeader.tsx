/*
 * Lays out the tall header with a left side, a large title and an optional right side, then extra
 * content and the connection banner below. The scroll value and the modal flag can come from props
 * or from the surrounding layout, and both are settled before anything is drawn: the first feeds
 * the shadow, the second the top padding and the status bar. The left side falls back to the
 * user's avatar, which opens the profile.
 */
import { isValidElement, type ReactNode } from 'react';
import { Platform, type StyleProp, View, type ViewStyle } from 'react-native';

import { useUser } from '@/core/store';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Navigate } from '@/navigation';

import { ConnectionBar } from './ConnectionBar';
import { ROOT_STACK_HEADER_HEIGHT, ROOT_STACK_HEADER_SCROLL_DISTANCE } from './constants';
import { LightStatusBar, ScrollShadow } from './layers';
import { type ScrollValue, useLayoutParams } from './scrollValue';
import type { HeaderOptions } from './StackHeaderComp';
import { StackHeaderBackButton, StackHeaderTitle } from './StackHeaderParts';

/**
 * Unlike in `StackHeader`, a function here is called without arguments.
 */
type Side = ReactNode | (() => ReactNode);

export interface RootStackHeaderProps {
  title?: ReactNode;
  /** The user's avatar by default; "Back" stands for the button that calls `backAction`. */
  leftComponent?: Side;
  /**
   * Called by the "Back" button alone; when it is absent, a press does nothing.
   */
  backAction?: () => void;
  rightComponent?: Side;
  animatedValue?: ScrollValue;
  /** The screen's navigation options, in which its container leaves the scroll value. */
  options?: object;
  noShadow?: boolean;
  isModal?: boolean;
  noConnectionBar?: boolean;
  /** Under the bar, followed by `headerChildren`. */
  children?: ReactNode;
  /**
   * Stands directly in the container, while `children` gets a view of its own.
   */
  headerChildren?: ReactNode;
  /**
   * Applied after the container's own style, so it can override padding or background.
   */
  style?: StyleProp<ViewStyle>;
}

const isIos = Platform.OS === 'ios';

/**
 * Plain text, numbers and null give undefined, for which the left side draws the avatar. A
 * function's result is passed on as it is, but null or undefined from it brings the avatar as
 * well.
 */
function draw(side: Side) {
  if (typeof side === 'function') return side();
  return isValidElement(side) ? side : undefined;
}

/** The header of a tab's first screen: who is logged in, a large title, small actions. */
export function RootStackHeader({
  title,
  leftComponent,
  backAction,
  rightComponent,
  animatedValue,
  options,
  noShadow,
  isModal,
  noConnectionBar,
  children,
  headerChildren,
  style,
}: RootStackHeaderProps) {
  const params = useLayoutParams();
  const screen: HeaderOptions = options ?? {};
  // The nearest source wins: the prop, then the layout, then the screen's options.
  const scroll = animatedValue ?? params.animatedValue ?? screen.animatedValue;
  // An explicit false in the prop overrides a true from the layout, which `||` would not allow.
  // Platforms other than iOS never count as a sheet.
  const isSheet = isIos && !!(isModal ?? params.isModal);
  const styles = useStyles(themed, { isSheet });

  return (
    <View style={[styles.container, style]}>
      {!noShadow && <ScrollShadow value={scroll} distance={ROOT_STACK_HEADER_SCROLL_DISTANCE} />}
      {isSheet && <LightStatusBar />}
      <View style={styles.bar}>
        <View style={styles.side}>
          {leftComponent === 'Back' ? (
            <StackHeaderBackButton onPress={() => backAction?.()} />
          ) : (
            (draw(leftComponent) ?? <RootStackHeaderUserProfile />)
          )}
        </View>
        <View style={styles.title}>
          <RootStackHeaderTitle title={title} />
        </View>
        {!!rightComponent && <View style={styles.side}>{draw(rightComponent)}</View>}
      </View>
      {!!children && <View>{children}</View>}
      {headerChildren}
      {!noConnectionBar && <ConnectionBar />}
    </View>
  );
}

export function RootStackHeaderTitle({ title }: { title?: ReactNode }) {
  return <StackHeaderTitle variant="Large" title={title} />;
}

export function RootStackHeaderUserProfile() {
  // There may be no user; the avatar then gets undefined rather than null.
  const user = useUser();
  return (
    <TouchablePush
      scale={0.925}
      aria-label={__('system.see_user_profile')}
      onPress={() => void Navigate.to('Profile')}
      style={round}
    >
      <Avatar user={user ?? undefined} size={40} />
    </TouchablePush>
  );
}

/**
 * Half of the avatar's size of 40, so that the pressable area is a circle too.
 */
const round = { borderRadius: 20 };

/**
 * Outside a sheet, a top inset of 47 gives a padding of 51, and the bar's margin of -16 lets it
 * begin at 35. Without an inset the padding is 4 and nothing is pulled up.
 */
const themed = createStyles(({ theme, insets }, { isSheet }: { isSheet: boolean }) => ({
  container: {
    zIndex: 10,
    paddingTop: isSheet ? 15 : insets.top + 4,
    backgroundColor: theme.main.backgroundColor,
  },
  bar: {
    flexDirection: 'row',
    height: ROOT_STACK_HEADER_HEIGHT,
    marginTop: insets.top > 0 ? -16 : 0,
  },
  side: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  title: { flex: 1, alignItems: 'flex-start', justifyContent: 'center' },
}));
