import { useEffect, useState } from 'react';
import { StyleSheet, type ViewProps } from 'react-native';
import { EasedView } from './EasedView';
import { outOfReach } from './outOfReach';

interface FadeProps extends ViewProps {
  shown: boolean;
  duration?: number;
  delay?: number;
  /** The size that it grows from and shrinks to. */
  hiddenScale?: number;
  /** Fades in when it first shows, too. */
  appear?: boolean;
}

/** Fades its content in and out. Hidden, it keeps its place, out of reach of fingers and keys. */
export function Fade({
  shown,
  duration = 150,
  hiddenScale = 1,
  appear = false,
  style,
  ...props
}: FadeProps) {
  const [isWaiting, setWaiting] = useState(appear);
  useEffect(() => {
    if (!isWaiting) return;
    const frame = requestAnimationFrame(() => setWaiting(false));
    return () => cancelAnimationFrame(frame);
  }, [isWaiting]);

  const isDrawn = shown && !isWaiting;
  return (
    <EasedView
      duration={duration}
      {...outOfReach(!shown)}
      {...props}
      style={[
        { opacity: isDrawn ? 1 : 0, transform: [{ scale: isDrawn ? 1 : hiddenScale }] },
        style,
        !shown && styles.untouchable,
      ]}
    />
  );
}

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
