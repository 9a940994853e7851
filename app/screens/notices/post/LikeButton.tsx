/*
 * Draws a like button whose filled state belongs to the parent, while the burst is its own
 * short-lived state. A press starts the burst and reports the opposite of liked; the burst is
 * drawn once the parent has passed liked back as true. A timer as long as the animations then
 * takes it away.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { palette } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

const HEART = 20;
const BURST = 64;
const DURATION = 600;
const SPARK_COLORS = [palette.Error, palette.SalmonDarker, palette.SkyMid, palette.Success];

interface LikeButtonProps {
  liked: boolean;
  onChange: (liked: boolean) => void;
}

/** A heart that bursts when a press fills it. */
export function LikeButton({ liked, onChange }: LikeButtonProps) {
  // Starts false, so a post that was liked earlier shows a filled heart without a burst.
  const [isBursting, setBursting] = useState(false);
  useEffect(() => {
    if (!isBursting) return;
    const timer = setTimeout(() => setBursting(false), DURATION);
    // Unliking during the burst, or leaving the screen, cancels the timer; a quick second like
    // thus gets its full time.
    return () => clearTimeout(timer);
  }, [isBursting]);

  function toggle() {
    // Only filling the heart bursts, as liked still holds the value from before the press.
    setBursting(!liked);
    onChange(!liked);
  }

  return (
    <TouchablePush aria-pressed={liked} hitSlop={10} onPress={toggle} style={styles.button}>
      <View style={styles.heart}>
        {liked && isBursting && <Burst />}
        {liked ? (
          <Animated.View style={isBursting && motions.beat}>
            <Icons.HeartFilled size={HEART} color="Error" />
          </Animated.View>
        ) : (
          <Icons.Heart size={HEART} />
        )}
      </View>
      <Typography variant="Small">{__('likes.like')}</Typography>
    </TouchablePush>
  );
}

function Burst() {
  return (
    <>
      <Animated.View style={[styles.burst, styles.ring, motions.ring]} />
      <Animated.View style={[styles.burst, motions.sparks]}>
        {[...SPARK_COLORS, ...SPARK_COLORS].map((backgroundColor, index) => {
          // The four colours come twice, so eight sparks stand 45 degrees apart and fill the
          // circle, with equal colours opposite each other. Turning comes before shifting, so each
          // spark moves out along its own direction: index 2 turns 90 degrees and then goes 32
          // points outwards.
          const transform = [{ rotate: `${index * 45}deg` }, { translateY: -BURST / 2 }];
          return <View key={index} style={[styles.spark, { backgroundColor, transform }]} />;
        })}
      </Animated.View>
    </>
  );
}

/**
 * One keyframe; without a second argument it is fully opaque.
 */
const at = (scale: number, opacity = 1) => ({ opacity, transform: [{ scale }] });
/**
 * With fill mode both, the last keyframe holds until the timer removes the burst, so the ring and
 * sparks stay invisible instead of flashing back.
 */
const once = {
  animationDuration: DURATION,
  animationTimingFunction: 'ease-out',
  animationFillMode: 'both',
} as const;

const motions = css.create({
  beat: { ...once, animationName: { from: at(0.3), '40%': at(1.35), '70%': at(0.92), to: at(1) } },
  ring: { ...once, animationName: { from: at(0.1, 0.8), '60%': at(0.8, 0), to: at(0.8, 0) } },
  sparks: { ...once, animationName: { from: at(0.2, 0), '45%': at(0.8), to: at(1, 0) } },
});

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  heart: { ...centred, width: HEART, height: HEART },
  burst: { ...centred, position: 'absolute', width: BURST, height: BURST, pointerEvents: 'none' },
  ring: { borderRadius: BURST / 2, borderWidth: 6, borderColor: palette.Error },
  spark: { position: 'absolute', width: 5, height: 7, borderRadius: 3 },
});
