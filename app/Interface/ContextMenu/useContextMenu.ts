import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions, type LayoutRectangle, type View } from 'react-native';
import { screenClosed } from '@/core/base/screenClosed';
import { useCloseWithScreen } from '@/hooks';

export const DURATION = 120;

/** Whether the menu is there, and where its trigger stands in the window. */
export function useContextMenu() {
  const triggerRef = useRef<View>(null);
  const [phase, setPhase] = useState<'closed' | 'open' | 'closing'>('closed');
  const [anchor, setAnchor] = useState<LayoutRectangle>();

  // Subscribed to here only to measure again: a window of another size moves the trigger.
  const { width, height } = useWindowDimensions();
  useEffect(() => {
    if (phase !== 'open') return;
    triggerRef.current?.measureInWindow((x, y, width, height) =>
      setAnchor({ x, y, width, height }),
    );
  }, [phase, width, height]);

  useEffect(() => {
    if (phase !== 'closing') return;
    screenClosed.emit();
    const timer = setTimeout(() => {
      setPhase('closed');
      setAnchor(undefined);
    }, DURATION);
    return () => clearTimeout(timer);
  }, [phase]);

  const close = () => setPhase((now) => (now === 'open' ? 'closing' : now));
  useCloseWithScreen(phase === 'open', close);

  return { triggerRef, phase, anchor, open: () => setPhase('open'), close };
}
