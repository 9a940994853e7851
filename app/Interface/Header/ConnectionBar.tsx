import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';

import { selectConnection, useSelector } from '@/core/store';
import { useSafeAreaInsets } from '@/hooks';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { accessibilityScale, platform } from '@/utils';

import { ROOT_STACK_HEADER_HEIGHT, STACK_HEADER_HEIGHT } from './constants';
import { useLayoutParams } from './scrollValue';

const FADE = 200;
const PAUSE = 200;
const LOSS_WORTH_TELLING = 3000;
const READING_TIME = 1500;
/** With three lines of text, as on a narrow phone. */
const BANNER_HEIGHT = 86;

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
  const [phase, setPhase] = useState<Phase>(isMissed ? 'lost' : 'hidden');
  if (phase === 'lost' && isConnected) setPhase('swapping');
  if (phase === 'swapping' && !isConnected) setPhase('lost');

  useEffect(() => {
    if (!isMissed) return;
    const timer = setTimeout(() => setPhase('lost'), LOSS_WORTH_TELLING);
    return () => clearTimeout(timer);
  }, [isMissed]);

  useEffect(() => {
    const step = sequel[phase];
    if (!step) return;
    const timer = setTimeout(() => setPhase(step.next), step.after);
    return () => clearTimeout(timer);
  }, [phase]);

  return { phase, dismiss: () => setPhase('leaving') };
}

const distances = {
  RootStackHeader: ROOT_STACK_HEADER_HEIGHT,
  StackHeader: STACK_HEADER_HEIGHT,
  SearchHeader: STACK_HEADER_HEIGHT + 12,
  Default: 0,
};

interface ConnectionBarProps {
  /** The header that it floats under. */
  variant?: keyof typeof distances;
  isModal?: boolean;
}

/** Tells of a lost connection for as long as it lasts, and briefly of its return. */
export function ConnectionBar({ variant = 'Default', isModal }: ConnectionBarProps) {
  const insets = useSafeAreaInsets();
  const params = useLayoutParams();
  const { phase, dismiss } = useConnectionPhase();
  if (phase === 'hidden') return null;

  const inset = (isModal ?? params.isModal) ? platform(0, insets.top) : insets.top;
  return <ConnectionBanner phase={phase} top={inset + distances[variant]} onDismiss={dismiss} />;
}

/** Keeps the top of a page free for the banner, where that could hide all there is to read. */
export function ConnectionBarRoom() {
  const { phase } = useConnectionPhase();
  return phase !== 'hidden' && <View style={{ height: accessibilityScale(BANNER_HEIGHT) }} />;
}

interface ConnectionBannerProps {
  phase: Phase;
  top: number;
  onDismiss: () => void;
}

export function ConnectionBanner({ phase, top, onDismiss }: ConnectionBannerProps) {
  const { connectionBar } = useTheme();
  const isBack = phase === 'back' || phase === 'leaving';
  const { backgroundColor, color } = connectionBar[isBack ? 'Connected' : 'Disconnected'];
  const opacity = phase === 'lost' || phase === 'back' ? 1 : 0;

  return (
    <Animated.View
      role="status"
      aria-live="polite"
      style={[
        styles.bar,
        motion.fading,
        // It may stay for long, so what lies beneath must remain within reach.
        !isBack && styles.untouchable,
        { top, backgroundColor, opacity },
      ]}
    >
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
    </Animated.View>
  );
}

const motion = css.create({
  fading: {
    animationName: css.keyframes({ from: { opacity: 0 }, to: { opacity: 1 } }),
    animationDuration: FADE,
    transitionProperty: 'opacity',
    transitionDuration: FADE,
  },
});

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 16,
    right: 16,
    zIndex: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 12,
  },
  untouchable: { pointerEvents: 'none' },
  label: { flexShrink: 1, marginRight: 8 },
});
