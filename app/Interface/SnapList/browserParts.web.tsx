/*
 * Lets a browser turn pages by arrow keys, by buttons for a mouse and by CSS scroll snapping.
 * `SnapControls` wraps the list and only reports a step of -1 or 1 through `onMove`; the owner
 * scrolls and hands back the new `page`. `SnapPoints` and `snapStyle` need each other: the style
 * makes the scroller snap, and the points say where.
 */
import { type KeyboardEvent, useRef, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';

import type { SnapControlsProps } from './browserParts';

const MOVES: Record<string, 1 | -1> = { ArrowLeft: -1, ArrowRight: 1 };
/**
 * Matches if any input device qualifies, so a touch screen with a mouse attached gets the buttons
 * too.
 */
const MOUSE = '(any-hover: hover) and (any-pointer: fine)';

export function SnapControls(props: SnapControlsProps) {
  const { page, last, buttonsTop, onMove, style, children } = props;
  const pages = useRef<View>(null);
  // Asked once, on mounting; a mouse connected later brings no buttons.
  const [hasMouse] = useState(() => matchMedia(MOUSE).matches);

  const keys: object = {
    onKeyDown(event: KeyboardEvent<HTMLElement>) {
      const move = MOVES[event.key];
      // Leaves alone other keys, those a child has already handled, and arrows that move the caret
      // in an input.
      if (!move || event.defaultPrevented || event.target instanceof HTMLInputElement) return;
      event.preventDefault();
      onMove(move);
      // The page with the focus goes out of reach, and would take the next key with it.
      const area = pages.current as unknown as HTMLElement;
      if (area.contains(event.target as Node)) area.focus({ preventScroll: true });
    },
  };
  // At either end the button stays mounted, but disabled and transparent. `buttonsTop` may be 0,
  // hence the test for undefined; when given, it also drops the margin that centres the button.
  const button = (move: 1 | -1, isEnd: boolean) => (
    <TouchablePush
      variant="Secondary"
      disabled={isEnd}
      aria-label={move === 1 ? __('system.next') : __('system.previous')}
      onPress={() => onMove(move)}
      style={[
        styles.button,
        buttonsTop !== undefined && { top: buttonsTop, marginTop: 0 },
        move === 1 ? styles.next : styles.previous,
        isEnd && styles.gone,
      ]}
    >
      <Icons.Chevron direction={move === 1 ? 'Right' : 'Left'} size={14} />
    </TouchablePush>
  );

  // The -1 lets a script focus the pages while the Tab key passes over them.
  return (
    <View {...keys} style={style}>
      <View ref={pages} tabIndex={-1} style={styles.pages}>
        {children}
      </View>
      {hasMouse && last > 0 && button(-1, page === 0)}
      {hasMouse && last > 0 && button(1, page === last)}
    </View>
  );
}

/**
 * One point for each page, drawn or not, so the resting places stay put while pages come and go.
 * With pages 300 wide, page 2 rests at 600.
 */
export const SnapPoints = ({ count, pageWidth }: { count: number; pageWidth: number }) =>
  Array.from({ length: count }, (_, page) => (
    <div
      key={page}
      style={{
        position: 'absolute',
        left: page * pageWidth,
        width: 1,
        height: 1,
        scrollSnapAlign: 'start',
        scrollSnapStop: 'always',
      }}
    />
  ));

/**
 * `contain` keeps a swipe past the end from turning into the browser's own back or forward
 * gesture.
 */
export const snapStyle = {
  scrollSnapType: 'x mandatory',
  overscrollBehaviorX: 'contain',
} as ViewStyle;

/** Small, since it lies over the edge of a page. */
const SIZE = 24;

const styles = StyleSheet.create({
  pages: { flexGrow: 1, flexShrink: 1, outlineStyle: 'none' as 'solid' },
  button: {
    position: 'absolute',
    top: '50%',
    width: SIZE,
    height: SIZE,
    marginTop: -SIZE / 2,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  previous: { left: 0 },
  next: { right: 0 },
  gone: { opacity: 0 },
});
