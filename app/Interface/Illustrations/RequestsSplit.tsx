/*
 * Shows five cards in a row, of which the middle one changes its look, shakes loose and rises
 * while the other four close up. One progress value from useRun drives every card, and each
 * movement takes its own slice of it through phase, so the slices set the order of the story: new
 * look, wriggle, rise, closing of the gap. The scene is laid out in STAGE units and scaled as a
 * whole to the asked width.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { __ } from '@/i18n';
import { CARD, requestCard, seriesThread, STAGE } from './drawings/requestSeries';
import { Picture } from './Picture';
import { useRun } from './useRun';

const DURATION = 2400;
const STEP = 58;
/**
 * The middle of the five seats. Seats are counted from this card, and it is rendered last so that
 * it lies over its neighbours.
 */
const LEAVER = 2;
const ROW_TOP = 84;

/** 0 before `from`, 1 after `to`, and a soft start and end between. */
function phase(progress: number, from: number, to: number) {
  'worklet';
  // Clamping comes before the curve, which would turn back outside 0..1. For the slice 0.6 to 0.9,
  // progress 0.675 gives time 0.25 and a result of 0.0625 * 2.5 = 0.156.
  const time = Math.min(Math.max((progress - from) / (to - from), 0), 1);
  return time * time * (3 - 2 * time);
}

type CardProps = { index: number; progress: SharedValue<number> };

/**
 * Card 2 sits in the centre of the stage; cards 0 and 4 sit 116 to its left and right.
 */
const seat = (index: number) => ({
  left: (STAGE.width - CARD.width) / 2 + (index - LEAVER) * STEP,
  top: ROW_TOP,
});

/** Closes the gap that the other card leaves. */
function StayingCard({ index, progress }: CardProps) {
  // Cards on the left move 29 to the right and those on the right 29 to the left, so the 116
  // between cards 1 and 3 shrinks to the usual step of 58.
  const shift = (Math.sign(LEAVER - index) * STEP) / 2;
  const moved = useAnimatedStyle(() => ({
    transform: [{ translateX: shift * phase(progress.get(), 0.6, 0.9) }],
  }));
  return (
    <Animated.View style={[styles.card, seat(index), moved]}>
      <Picture drawing={requestCard.inSeries} />
    </Animated.View>
  );
}

/** Gets a new time, wriggles free and rises out of the row. */
function LeavingCard({ index, progress }: CardProps) {
  const moved = useAnimatedStyle(() => {
    // Math.PI * 4 makes two full swings of 6 degrees each way. The sine is 0 at both ends of the
    // slice, so the card neither jumps into the wriggle nor out of it.
    const wriggle = Math.sin(phase(progress.get(), 0.15, 0.42) * Math.PI * 4) * 6;
    const risen = phase(progress.get(), 0.38, 0.68);
    return {
      transform: [
        { translateY: -70 * risen },
        { rotate: `${wriggle + 7 * risen}deg` },
        { scale: 1 + 0.12 * risen },
      ],
    };
  });
  // The changed card lies exactly over the old one and fades in, so the old one never has to be
  // hidden.
  const changed = useAnimatedStyle(() => ({ opacity: phase(progress.get(), 0.12, 0.3) }));
  return (
    <Animated.View style={[styles.card, seat(index), moved]}>
      <Picture drawing={requestCard.inSeries} />
      <Animated.View style={[StyleSheet.absoluteFill, changed]}>
        <Picture drawing={requestCard.alone} />
      </Animated.View>
    </Animated.View>
  );
}

/** A request leaves its repeating series. Plays once, and again at each press. */
export function RequestsSplit({ width = STAGE.width }: { width?: number }) {
  const [take, setTake] = useState(0);
  // A press raises take, and the new number is what tells useRun to play again.
  const progress = useRun(DURATION, take);
  return (
    <Pressable
      role="button"
      aria-label={__('system.play_again')}
      onPress={() => setTake(take + 1)}
      style={[styles.frame, { width, height: width / 2 }]}
    >
      <View style={[styles.stage, { transform: [{ scale: width / STAGE.width }] }]}>
        <Picture drawing={seriesThread} />
        {[0, 1, 3, 4].map((index) => (
          <StayingCard key={index} index={index} progress={progress} />
        ))}
        <LeavingCard index={LEAVER} progress={progress} />
      </View>
    </Pressable>
  );
}

RequestsSplit.displayName = 'Illustration.RequestsSplit';

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  stage: STAGE,
  card: { position: 'absolute' },
});
