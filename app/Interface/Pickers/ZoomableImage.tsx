/*
 * Shows a picture that follows the fingers. Pinch, pan and double tap run side by side and all
 * write one shared value, an offset with a scale, which the animated style turns into a transform
 * without rendering again. Moves pass through `limited`, so the picture can't be dragged away from
 * the window's edges, and whatever ends at scale 1 or less returns to rest.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { useDimensions } from '@/hooks';
import { clamp } from '@/utils';

import type { Size } from './pictureFiles';
import { contain, keepEdgesOut, type Point } from './zoom';

interface ZoomableImageProps {
  uri?: string;
  maxScale?: number;
  doubleTapScale?: number;
}

/**
 * A pinch may go below the resting size while the fingers are down; `onEnd` then eases it back to
 * 1.
 */
const MIN_SCALE = 0.5;
const TIMING = { duration: 300 };
const AT_REST = { x: 0, y: 0, scale: 1 };

/** A picture fitted into the window, to be pinched, dragged and double-tapped. */
export function ZoomableImage({ uri, maxScale = 4, doubleTapScale = 3 }: ZoomableImageProps) {
  const { width, height } = useDimensions();
  const box = { width, height };
  const [natural, setNatural] = useState<Size>();
  // Until the file has loaded its shape is unknown, and the whole window stands in for it.
  const fitted = natural ? contain(natural, box) : box;

  const view = useSharedValue(AT_REST);

  // A picture fitted to 400 by 300 in a 400 by 800 window may, at scale 2, move 200 either way
  // across, but not up or down, since 600 is still less than 800.
  function limited(offset: Point, scale: number) {
    'worklet';
    return { ...keepEdgesOut(offset, fitted, scale, box), scale };
  }

  const pinch = Gesture.Pinch()
    .onChange(({ scaleChange }) => {
      'worklet';
      const now = view.get();
      // `scaleChange` is the ratio since the last event, so it multiplies the present scale.
      view.set(limited(now, clamp(now.scale * scaleChange, MIN_SCALE, maxScale)));
    })
    .onEnd(() => {
      'worklet';
      if (view.get().scale <= 1) view.set(withTiming(AT_REST, TIMING));
    });

  const pan = Gesture.Pan()
    .maxPointers(2)
    .averageTouches(true)
    .onChange(({ changeX, changeY }) => {
      'worklet';
      const { x, y, scale } = view.get();
      // At scale 1 or less the whole picture is in view, so there is nothing to drag.
      if (scale > 1) view.set(limited({ x: x + changeX, y: y + changeY }, scale));
    });

  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .maxDuration(300)
    .maxDistance(24)
    .onEnd(({ x, y }) => {
      'worklet';
      // The tapped point stays under the finger, as far as the edges allow.
      const pull = 1 - doubleTapScale;
      // With scale 3 in a window 400 wide, a tap at x 300 lies 100 right of the centre. Scaling
      // would carry it to 300, and the offset of -200 brings it back to 100.
      const offset = { x: (x - width / 2) * pull, y: (y - height / 2) * pull };
      const target = view.get().scale > 1 ? AT_REST : limited(offset, doubleTapScale);
      view.set(withTiming(target, TIMING));
    });

  const placement = useAnimatedStyle(() => {
    const { x, y, scale } = view.get();
    // Translation stands before the scale, so offsets are in window points and aren't multiplied
    // by it.
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });

  // This has to stay below the hooks, which must run in the same order on each render.
  if (!uri) return null;
  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, doubleTap)}>
      <View collapsable={false} style={styles.window}>
        <Animated.View style={[styles.picture, placement]}>
          <Image
            source={{ uri }}
            accessibilityLabel=""
            contentFit="contain"
            allowDownscaling={false}
            onLoad={({ source }) => setNatural({ width: source.width, height: source.height })}
            style={styles.picture}
          />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, overflow: 'hidden' },
  // A browser would start dragging the file.
  picture: { flex: 1, pointerEvents: 'none' },
});
