/*
 * Turns the store's connection state into a banner that unfolds, changes its text when the
 * connection returns, then folds away. A hook holds a single phase and moves it on in two ways:
 * during render when the connection changes, and by timers for what must last a while. The banner
 * derives its text, colours, opacity and height from that phase.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';

import { selectConnection, useSelector } from '@/core/store';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

const FADE = 200;
const PAUSE = 200;
const LOSS_WORTH_TELLING = 3000;
const READING_TIME = 1500;
/** More than it ever takes, also with large text. */
const MAX_HEIGHT = 200;

/**
 * "lost" and "back" are the readable phases. "swapping" and "leaving" fade to opacity 0, and
 * "hidden" draws no banner.
 */
type Phase = 'hidden' | 'lost' | 'swapping' | 'back' | 'leaving';

/** The phases that end by themselves. */
const sequel: Partial<Record<Phase, { next: Phase; after: number }>> = {
  swapping: { next: 'back', after: FADE + PAUSE },
  back: { next: 'leaving', after: FADE + READING_TIME },
  leaving: { next: 'hidden', after: FADE + PAUSE },
};

function useConnectionPhase() {
  // "connecting" is only a try: against a dead server it comes and goes for ever.
  const isConnected = useSelector((state) => selectConnection(state).state === true);
  const isMissed = useSelector((state) => state.foreground) && !isConnected;
  // A screen that mounts during a loss starts at "lost", without the 3000 ms wait.
  const [phase, setPhase] = useState<Phase>(isMissed ? 'lost' : 'hidden');
  if (phase === 'lost' && isConnected) setPhase('swapping');
  // A return that breaks off while the old text fades goes back to "lost". Without this the
  // running timer would still announce "back".
  if (phase === 'swapping' && !isConnected) setPhase('lost');

  useEffect(() => {
    // Reconnecting or leaving the foreground clears the timer, so the next loss is counted from
    // zero.
    if (!isMissed) return;
    const timer = setTimeout(() => setPhase('lost'), LOSS_WORTH_TELLING);
    return () => clearTimeout(timer);
  }, [isMissed]);

  useEffect(() => {
    const step = sequel[phase];
    // "hidden" and "lost" have no entry and so no timer. Closing during "back" cancels its 1700 ms
    // and starts the 400 ms of "leaving".
    if (!step) return;
    const timer = setTimeout(() => setPhase(step.next), step.after);
    return () => clearTimeout(timer);
  }, [phase]);

  return { phase, dismiss: () => setPhase('leaving') };
}

/** Tells of a lost connection for as long as it lasts, and briefly of its return. */
export function ConnectionBar() {
  const { phase, dismiss } = useConnectionPhase();
  return phase !== 'hidden' && <ConnectionBanner phase={phase} onDismiss={dismiss} />;
}

interface ConnectionBannerProps {
  phase: Phase;
  onDismiss: () => void;
}

/** It moves the page down, gently, rather than hide the first of what there is to read. */
export function ConnectionBanner({ phase, onDismiss }: ConnectionBannerProps) {
  const { connectionBar } = useTheme();
  // "swapping" still has the disconnected look, so text and colours change only after the
  // fade-out. "leaving" keeps the connected look while it fades.
  const isBack = phase === 'back' || phase === 'leaving';
  const { backgroundColor, color } = connectionBar[isBack ? 'Connected' : 'Disconnected'];
  const opacity = phase === 'lost' || phase === 'back' ? 1 : 0;
  // The height stays during "swapping", or the page would jump up and down between the two texts.
  const maxHeight = phase === 'leaving' ? 0 : MAX_HEIGHT;

  return (
    <Animated.View
      role="status"
      aria-live="polite"
      style={[styles.room, motion.unfolding, { maxHeight, opacity }]}
    >
      <View style={[styles.bar, { backgroundColor }]}>
        <Typography variant="DescriptionBold" customColor={color} style={styles.label}>
          {__(isBack ? 'system.connected' : 'system.disconnected')}
        </Typography>
        {isBack && (
          <TouchablePush
            scale={0.88}
            hitSlop={10}
            aria-label={__('system.close')}
            onPress={onDismiss}
          >
            <Icons.Close color={color} />
          </TouchablePush>
        )}
      </View>
    </Animated.View>
  );
}

/**
 * The keyframes play when the banner mounts, the transitions on later changes. Both take 200 ms,
 * well within the 400 ms before "leaving" unmounts it.
 */
const motion = css.create({
  unfolding: {
    animationName: css.keyframes({
      from: { opacity: 0, maxHeight: 0 },
      to: { opacity: 1, maxHeight: MAX_HEIGHT },
    }),
    animationDuration: FADE,
    transitionProperty: ['opacity', 'maxHeight'],
    transitionDuration: FADE,
  },
});

const styles = StyleSheet.create({
  room: { overflow: 'hidden' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 4,
    marginBottom: 8,
    marginHorizontal: 16,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 12,
  },
  label: { flexShrink: 1, marginRight: 8 },
});
