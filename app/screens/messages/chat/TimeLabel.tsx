/*
 * Wraps a message and shows its time after a long press. The label moves through three phases:
 * hidden until the press has lasted long enough, held while the finger stays down, and released
 * until a timer hides it again.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { Fade } from '@/Interface/Motion';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { HapticFeedback } from '@/utils';

import type { Side } from '../message/place';

/**
 * Both times are in milliseconds.
 */
const LONG_PRESS = 1000;
const LINGERS = 1500;

/** Tells the time of a message to who holds a finger on it. */
export function TimeLabel({
  time,
  side,
  children,
}: {
  time: string;
  side: Side;
  children: ReactNode;
}) {
  const { palette } = useTheme();
  const [phase, setPhase] = useState<'hidden' | 'held' | 'released'>('hidden');
  // Only a release starts the timer. Holding again before the 1500 ms are over changes the phase,
  // and the cleanup stops the old timer, so the label does not vanish under the finger. A short
  // tap ends with the phase still hidden and shows nothing.
  useEffect(() => {
    if (phase !== 'released') return;
    const timer = setTimeout(() => setPhase('hidden'), LINGERS);
    return () => clearTimeout(timer);
  }, [phase]);

  return (
    <Pressable
      // What is said here in passing is not worth a stop for the keyboard.
      tabIndex={-1}
      accessible={false}
      hitSlop={8}
      delayLongPress={LONG_PRESS}
      onLongPress={() => {
        HapticFeedback.impactHeavy();
        setPhase('held');
      }}
      onPressOut={() => setPhase((current) => (current === 'held' ? 'released' : current))}
      style={styles.holder}
    >
      {children}
      {phase !== 'hidden' && (
        <Fade
          shown
          style={[
            styles.label,
            { backgroundColor: palette.AlmostBlack },
            side === 'left' && styles.inside,
          ]}
        >
          <Typography variant="Mini" color="White">
            {time}
          </Typography>
        </Fade>
      )}
    </Pressable>
  );
}

/**
 * The label lies over the message without taking room, so showing it does not shift the list.
 */
const styles = StyleSheet.create({
  holder: { cursor: 'auto' },
  label: {
    position: 'absolute',
    right: 0,
    bottom: -12,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 8,
    pointerEvents: 'none',
  },
  inside: { right: 32 },
});
