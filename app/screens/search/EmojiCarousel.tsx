import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { Fade } from '@/Interface/Motion';

const EMOJIS = ['🔮', '🎨', '⚽', '🎸', '🌻', '🍰', '🚲', '🤝'];
const SWAP = 180;
const STAY = 720;

/** One emoji after another; each shrinks away before the next one grows. */
export function EmojiCarousel({ style }: { style?: StyleProp<ViewStyle> }) {
  const isStill = useReducedMotion();
  // Even steps show an emoji, odd ones take it away.
  const [step, setStep] = useState(0);
  const isShown = step % 2 === 0;

  useEffect(() => {
    if (isStill) return;
    const timer = setTimeout(() => setStep(step + 1), isShown ? STAY : SWAP);
    return () => clearTimeout(timer);
  }, [step, isShown, isStill]);

  return (
    <Fade aria-hidden shown={isShown} duration={SWAP} hiddenScale={0.5} style={style}>
      <Text allowFontScaling={false} style={styles.emoji}>
        {EMOJIS[Math.floor(step / 2) % EMOJIS.length]}
      </Text>
    </Fade>
  );
}

const styles = StyleSheet.create({ emoji: { fontSize: 72, lineHeight: 90, textAlign: 'center' } });
