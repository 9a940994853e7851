import { useIsFocused } from '@react-navigation/native';
import { type CSSProperties, useEffect, useRef } from 'react';

import type { ReachableProps } from './Reachable';

const fill: CSSProperties = { display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 };

/** Keeps the keyboard and screen readers out of a screen for as long as another is in front. */
export function Reachable({ hidden, children }: ReachableProps) {
  const isInFront = useIsFocused();
  const lastControl = useRef<HTMLElement>(null);

  // The keyboard carries on at the control that opened what has now closed.
  useEffect(() => {
    if (isInFront && document.activeElement === document.body) {
      lastControl.current?.focus({ preventScroll: true });
    }
  }, [isInFront]);

  return (
    <div
      inert={!isInFront}
      style={{ ...fill, visibility: hidden ? 'hidden' : undefined }}
      onFocus={({ target }) => {
        // Not a text field: that would bring up a phone's keyboard.
        lastControl.current = target.matches('input, textarea') ? null : target;
      }}
    >
      {children}
    </div>
  );
}
