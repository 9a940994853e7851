/*
 * Lets a picture be moved and zoomed behind a frame and hands the framed part to the caller.
 * `Framing` measures the ground and mounts `Stage` once it has a size; `Stage` works out the room
 * and the frame and wires the gestures, styles and `framedPart` of `useFraming` to the views. The
 * order of the layers matters: the picture lies lowest, the frame with its veil and corners over
 * it, and the way out and the confirm button on top.
 */
import { BlurView } from 'expo-blur';
import { Image } from 'expo-image';
import { type ReactNode, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { ModalLayer, ThemedStatusBar } from '@/Interface/Overlays';
import { contain, darkroom, type Rect, type Size } from '@/Interface/Pickers';
import { createStyles, useStyles } from '@/Interface/Theme';
import { useLeave } from '@/navigation';

import { Nudging } from './Nudging';
import { useFraming } from './useFraming';

interface FramingProps {
  uri: string;
  picture: Size;
  /** The frame's proportions. */
  shape: Size;
  /** A banner reaches from edge to edge and does not stay zoomed; a free frame can be reshaped. */
  kind: 'banner' | 'fixed' | 'round' | 'free';
  confirmLabel: string;
  /** Takes the framed part in fractions of the picture's sides. The screen closes afterwards. */
  onConfirm: (part: Rect) => Promise<void>;
  /** The way out, at the left of the bottom bar or placed by itself. */
  children: ReactNode;
}

const MARGIN = 24;
/**
 * Kept free both above and below the frame, so it counts twice against the screen's height.
 */
const BAR_ROOM = 120;
/**
 * The thickness of the dark border around the frame. It has to reach from the frame past the
 * screen's edges, or an undimmed rim would show.
 */
const VEIL = 1200;
const THIRDS = ['33.33%', '66.67%'] as const;
/**
 * The signs name a corner, -1 for left or top and 1 for right or bottom, in the order (-1, -1),
 * (-1, 1), (1, -1), (1, 1).
 */
const CORNERS = [-1, 1].flatMap((x) => [-1, 1].map((y) => ({ x, y })));

/** The black screen on which a picture is moved behind a frame. */
export function Framing(props: FramingProps) {
  const styles = useStyles(themed);
  const leave = useLeave();
  // Stays undefined until a layout has a width, so `Stage` does not calculate with zero. The width
  // is also the key of `Stage`: when it changes, as on a rotation, the stage is mounted anew and
  // the framing starts over, while a change of height alone keeps it.
  const [screen, setScreen] = useState<Size>();
  return (
    <ModalLayer label={__('system.picture')} onEscape={leave}>
      <View
        style={styles.ground}
        onLayout={({ nativeEvent }) => nativeEvent.layout.width && setScreen(nativeEvent.layout)}
      >
        <ThemedStatusBar force barStyle="light-content" />
        {screen && <Stage key={screen.width} {...props} screen={screen} />}
      </View>
    </ModalLayer>
  );
}

function Stage({
  uri,
  picture,
  shape,
  kind,
  confirmLabel,
  onConfirm,
  children,
  screen,
}: FramingProps & { screen: Size }) {
  const styles = useStyles(themed);
  const leave = useLeave();
  const [isBusy, setBusy] = useState(false);

  // A banner does without side margins, outline and lasting zoom, and on iOS it has blurred strips
  // above and below in place of the veil.
  const isBanner = kind === 'banner';
  // On a screen of 400 by 800 a round frame gets 400 - 48 = 352 in width and 800 - 240 = 560 in
  // height. On one only 400 high the bars would leave 160, so half the screen, 200, is used
  // instead, and the frame may then reach into the bars' room.
  const room = {
    width: screen.width - (isBanner ? 0 : 2 * MARGIN),
    height: Math.max(screen.height - 2 * BAR_ROOM, screen.height / 2),
  };
  const frame = contain(shape, room);
  const framing = useFraming({ picture, frame, room, maxScale: isBanner ? 1 : 5 });
  // Half the width gives a circle only if the frame is square, so a round frame needs a shape with
  // equal sides. The veil adds its thickness to this radius because the inner edge of a border
  // curves by the outer radius less the border's width: for a frame of 352, 1200 + 176 outside
  // leaves 176 at the hole.
  const radius = kind === 'round' ? frame.width / 2 : 0;

  // The part is read at the press, and the screen is left only once the caller's promise has
  // resolved; until then the button shows that work is going on.
  async function confirm() {
    setBusy(true);
    await onConfirm(framing.framedPart());
    leave();
  }

  // The gesture sits on the stage, which fills the screen, and not on the picture, so a drag may
  // also begin beside the picture. `collapsable={false}` keeps Android from flattening away the
  // views that the gestures are attached to.
  return (
    <>
      <Nudging onNudge={framing.nudge}>
        <GestureDetector gesture={framing.gesture}>
          <View collapsable={false} style={styles.stage}>
            <Animated.View style={[styles.untouchable, framing.shown, framing.pictureStyle]}>
              <Image
                source={{ uri }}
                accessibilityLabel=""
                contentFit="fill"
                transition={300}
                style={StyleSheet.absoluteFill}
              />
            </Animated.View>
          </View>
        </GestureDetector>
      </Nudging>

      <View style={styles.over}>
        <Animated.View style={[styles.frame, framing.frameStyle]}>
          {isBanner && Platform.OS === 'ios' ? (
            <>
              <BlurView
                tint="systemMaterialDark"
                intensity={100}
                style={[styles.frost, { bottom: '100%' }]}
              />
              <BlurView
                tint="systemMaterialDark"
                intensity={100}
                style={[styles.frost, { top: '100%' }]}
              />
            </>
          ) : (
            <View style={[styles.veil, radius > 0 && { borderRadius: VEIL + radius }]} />
          )}
          <View style={[styles.grid, { borderRadius: radius, borderWidth: isBanner ? 0 : 1 }]}>
            {THIRDS.map((top) => (
              <View key={top} style={[styles.line, { top, width: '100%', height: 1 }]} />
            ))}
            {THIRDS.map((left) => (
              <View key={left} style={[styles.line, { left, width: 1, height: '100%' }]} />
            ))}
          </View>
          {kind === 'free' &&
            CORNERS.map(({ x, y }) => (
              <GestureDetector key={`${x}${y}`} gesture={framing.cornerGesture({ x, y })}>
                <View
                  collapsable={false}
                  style={[
                    styles.corner,
                    x < 0 ? { left: -22 } : { right: -22 },
                    y < 0 ? { top: -22 } : { bottom: -22 },
                  ]}
                >
                  <View style={styles.knob} />
                </View>
              </GestureDetector>
            ))}
        </Animated.View>
      </View>

      {children}
      <Button
        variant="Primary"
        processing={isBusy}
        onPress={() => void confirm()}
        style={styles.confirm}
      >
        {confirmLabel}
      </Button>
    </>
  );
}

const fill = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * With `box-none` a view takes no touches itself but its children may, so a drag inside the frame
 * reaches the stage below while the corners still answer. A corner is 44 wide and shifted outwards
 * by half of that, 22, which puts the middle of its small knob exactly on the frame's corner.
 */
const themed = createStyles(({ insets }) => ({
  ground: { flex: 1, overflow: 'hidden', backgroundColor: darkroom.ground },
  stage: { ...fill, ...centred },
  untouchable: { pointerEvents: 'none' },
  over: { ...fill, ...centred, pointerEvents: 'box-none' },
  frame: { pointerEvents: 'box-none' },
  // A very thick border is a veil with a hole, round or not.
  veil: {
    ...fill,
    margin: -VEIL,
    borderWidth: VEIL,
    borderColor: darkroom.veil,
    pointerEvents: 'none',
  },
  frost: { position: 'absolute', width: '100%', height: VEIL, pointerEvents: 'none' },
  grid: {
    ...fill,
    overflow: 'hidden',
    opacity: 0.25,
    borderColor: darkroom.ink,
    pointerEvents: 'none',
  },
  line: { position: 'absolute', backgroundColor: darkroom.ink },
  corner: { ...centred, position: 'absolute', width: 44, height: 44 },
  knob: { width: 14, height: 14, borderRadius: 7, backgroundColor: darkroom.ink },
  confirm: { position: 'absolute', right: 16, bottom: insets.bottom + 16 },
}));
