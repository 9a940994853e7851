import { Gesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

import { keepEdgesOut, type Point, type Rect, type Size } from '@/Interface/Pickers';
import { clamp } from '@/utils';

export interface FramingSetup {
  /** Only its shape counts. */
  picture: Size;
  /** The frame at the start, and the most that it may grow to, in points. */
  frame: Size;
  room: Size;
  /** At 1 the picture just covers the first frame. */
  maxScale: number;
}

interface Placement extends Point {
  scale: number;
}

/** It must not swing past the edge: a quick confirmation would cut the picture there. */
const SPRING = { damping: 10, mass: 0.3, stiffness: 120, overshootClamping: true };
const SMALLEST_FRAME = 64;

/** Where a picture lies behind a frame, both centred on the screen, and the gestures that move it. */
export function useFraming({ picture, frame: firstFrame, room, maxScale }: FramingSetup) {
  const factor = Math.max(firstFrame.width / picture.width, firstFrame.height / picture.height);
  const shown = { width: picture.width * factor, height: picture.height * factor };

  const placement = useSharedValue<Placement>({ x: 0, y: 0, scale: 1 });
  const frame = useSharedValue(firstFrame);

  /** The nearest placement that fills the frame. */
  function settled(wanted: Placement): Placement {
    'worklet';
    const box = frame.get();
    const minScale = Math.max(box.width / shown.width, box.height / shown.height);
    const scale = clamp(wanted.scale, minScale, maxScale);
    const ratio = scale / wanted.scale;
    return {
      ...keepEdgesOut({ x: wanted.x * ratio, y: wanted.y * ratio }, shown, scale, box),
      scale,
    };
  }

  /** Zooms about the frame's centre. */
  function moved(by: Point, zoom: number): Placement {
    'worklet';
    const { x, y, scale } = placement.get();
    return { x: x * zoom + by.x, y: y * zoom + by.y, scale: scale * zoom };
  }

  function springBack() {
    'worklet';
    placement.set(withSpring({ ...settled(placement.get()) }, SPRING));
  }

  const pan = Gesture.Pan()
    .maxPointers(1)
    .minDistance(0)
    .onChange(({ changeX, changeY }) => {
      'worklet';
      placement.set(moved({ x: changeX, y: changeY }, 1));
    })
    .onEnd(springBack);
  const pinch = Gesture.Pinch()
    .onChange(({ scaleChange }) => {
      'worklet';
      placement.set(moved({ x: 0, y: 0 }, scaleChange));
    })
    .onEnd(springBack);

  return {
    shown,
    gesture: Gesture.Simultaneous(pan, pinch),

    pictureStyle: useAnimatedStyle(() => {
      const { x, y, scale } = placement.get();
      return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
    }),
    frameStyle: useAnimatedStyle(() => ({ width: frame.get().width, height: frame.get().height })),

    /** For the keyboard and the mouse wheel, which have no end to spring back from. */
    nudge: (by: Point, zoom: number) => placement.set(settled(moved(by, zoom))),

    /** Dragging the corner on that side of the centre reshapes the frame. */
    cornerGesture: (side: Point) =>
      Gesture.Pan()
        .minDistance(0)
        .onChange(({ changeX, changeY }) => {
          'worklet';
          const { width, height } = frame.get();
          const widest = Math.min(room.width, shown.width * maxScale);
          const tallest = Math.min(room.height, shown.height * maxScale);
          frame.set({
            width: clamp(width + 2 * side.x * changeX, SMALLEST_FRAME, widest),
            height: clamp(height + 2 * side.y * changeY, SMALLEST_FRAME, tallest),
          });
          placement.set(settled(placement.get()));
        }),

    /** What the frame shows, in fractions of the picture's sides. */
    framedPart(): Rect {
      const { x, y, scale } = settled(placement.get());
      const width = frame.get().width / (shown.width * scale);
      const height = frame.get().height / (shown.height * scale);
      return {
        x: Math.max(0, (1 - width) / 2 - x / (shown.width * scale)),
        y: Math.max(0, (1 - height) / 2 - y / (shown.height * scale)),
        width,
        height,
      };
    },
  };
}
