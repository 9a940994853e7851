/*
 * Draws the typing sign as three dots that share one endless animation and differ only in their
 * delay.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';

import { useTheme } from '@/Interface/Theme';

import { useMessagePlace } from './place';

/**
 * In milliseconds: the dots start after 0, 150 and 300. They share one duration, so they keep this
 * distance in later rounds.
 */
const STEP = 150;

/** Three dots that come and go one after the other: somebody is writing. */
export function MessageTyping() {
  const { chatBubble } = useTheme();
  const { side } = useMessagePlace();
  const backgroundColor = chatBubble[side === 'right' ? 'right' : 'left'].typingDots;
  return (
    <View style={styles.dots}>
      {[0, 1, 2].map((place) => (
        <Animated.View
          key={place}
          style={[pulsing.dot, { backgroundColor, animationDelay: place * STEP }]}
        />
      ))}
    </View>
  );
}

/**
 * Of the 950 ms, a dot grows for about 200, stays full until about 447, is gone at 646 and rests
 * for the remaining 304. The scale of 0 outside the keyframes hides a dot until its delay is over.
 */
const pulsing = css.create({
  dot: {
    width: 6,
    height: 6,
    borderRadius: 3,
    transform: [{ scale: 0 }],
    animationName: css.keyframes({
      '0%': { transform: [{ scale: 0 }] },
      '21%': { transform: [{ scale: 1 }] },
      '47%': { transform: [{ scale: 1 }] },
      '68%': { transform: [{ scale: 0 }] },
      '100%': { transform: [{ scale: 0 }] },
    }),
    animationDuration: 950,
    animationIterationCount: 'infinite',
  },
});

const styles = StyleSheet.create({
  dots: {
    width: 80,
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
  },
});
