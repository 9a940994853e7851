/*
 * Draws the pressable for browsers and fills in what the element lacks there: the button role,
 * presses by key and a wider area to hit. Key presses become ordinary clicks on the element.
 */
import { useImperativeHandle, useLayoutEffect, useRef, type KeyboardEvent } from 'react';
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import type { PushAreaProps } from './PushArea';

const PRESSED_BY_SPACE = new Set(['checkbox', 'radio', 'switch', 'tab', 'menuitem', 'option']);

export function PushArea({ ref, role, hitSlop, style, children, ...props }: PushAreaProps) {
  const view = useRef<View>(null);
  // The layout effect needs the element too, so the caller's ref is served from the local one.
  useImperativeHandle<View | null, View | null>(ref, () => view.current);

  // Given as a property, this role makes a <button>, which may not hold another one. Cards do.
  const isButton = role === 'button';
  useLayoutEffect(() => {
    if (isButton && view.current instanceof HTMLElement) view.current.setAttribute('role', role);
  }, [isButton, role]);

  // Spread after `props`, so this `onKeyDown` replaces one passed in.
  const browserOnly = {
    delayPressIn: 0,
    onKeyDown({ key, repeat, target, currentTarget, nativeEvent }: KeyboardEvent<HTMLElement>) {
      // Keys typed in a control or field inside bubble up to here and must not press the area
      // around it.
      if (target !== currentTarget || props.disabled || !role) return;
      // The pressable leaves both cases to elements that it isn't drawn as.
      const presses = key === ' ' ? PRESSED_BY_SPACE.has(role) : key === 'Enter' && role === 'link';
      if (!presses) return;
      // Keeps Space from scrolling the page, also while a held key repeats; only the first event
      // clicks.
      nativeEvent.preventDefault();
      if (!repeat) currentTarget.click();
    },
  };

  return (
    <Pressable
      {...props}
      {...browserOnly}
      ref={view}
      role={isButton ? undefined : role}
      style={[styles.area, style]}
    >
      {!!hitSlop && <View style={[styles.slop, outset(hitSlop)]} />}
      {children}
    </Pressable>
  );
}

function outset(slop: NonNullable<PushAreaProps['hitSlop']>): ViewStyle {
  // A slop of 10 becomes an inset of -10, reaching 10 beyond every side.
  if (typeof slop === 'number') return { inset: -slop };
  const { top = 0, right = 0, bottom = 0, left = 0 } = slop;
  return { top: -top, right: -right, bottom: -bottom, left: -left };
}

const easeScale = {
  transitionProperty: 'transform',
  transitionDuration: '120ms',
  transitionTimingFunction: 'ease-out',
};

/**
 * The slop layer lies behind the children, so it doesn't cover them.
 */
const styles = StyleSheet.create({
  area: { ...easeScale, userSelect: 'none' },
  slop: { position: 'absolute', zIndex: -1 },
});
