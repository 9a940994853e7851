/*
 * Shows the entries of an open menu in a modal above the app. The menu is first drawn invisible at
 * the corner to learn its size; with that and the anchor, placeMenu gives its position. One frame
 * later hasStarted turns the transition on and the menu fades and slides in. When isClosing is set
 * the same styles run backwards, and the owner unmounts the layer after DURATION, so both must go
 * by that constant.
 */
import { useEffect, useState, type ReactNode } from 'react';
import {
  Modal,
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type LayoutRectangle,
} from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDimensions, useLayout } from '@/hooks';
import { __ } from '@/i18n';
import { transition } from '@/Interface/Motion';
import { arrowKeys } from '@/Interface/Pressable';
import { Blur, ShadowStrength } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { EDGE_MARGIN, placeMenu } from './placeMenu';
import { DURATION } from './useContextMenu';

interface Props {
  label?: string;
  /** The trigger's place in the window, once it is measured. */
  anchor?: LayoutRectangle;
  /**
   * True while the owner keeps the layer mounted for its fade-out.
   */
  isClosing: boolean;
  onClose: () => void;
  children: ReactNode;
}

const SLIDE = 8;
/** The second tap of a double tap on the trigger falls beside the menu, and must not close it. */
const DOUBLE_TAP = 300;

/** Where a menu may stand: the app's column, clear of the system's bars. */
function useArea(): LayoutRectangle {
  // In a window 1000 wide with an app column of 400, x is (1000 - 400) / 2 = 300, which assumes
  // that the column is centred.
  const window = useWindowDimensions();
  const { width } = useDimensions();
  const { top, bottom } = useSafeAreaInsets();
  return { x: (window.width - width) / 2, y: top, width, height: window.height - top - bottom };
}

/** The dimmed layer with the menu, which is measured unseen, then placed, and only then shown. */
export function MenuLayer({ label, anchor, isClosing, onClose, children }: Props) {
  const { name, main } = useTheme();
  const area = useArea();
  // Taken once, when the layer mounts. A tap on the backdrop 250 ms later is ignored, one after
  // 350 ms closes the menu; a system request to close is not held back.
  const [openedAt] = useState(() => performance.now());
  const { width, height, onLayout } = useLayout();
  // Undefined until both measurements are in, and a width of 0 counts as not measured. Until then
  // the menu is transparent and takes no presses.
  const place = anchor && width > 0 ? placeMenu({ width, height }, anchor, area) : undefined;

  const isPlaced = !!place;
  const [hasStarted, setStarted] = useState(false);
  // The wait of a frame lets the hidden menu be drawn at its final place first; otherwise the
  // transition could also animate the jump from the corner. Depending on isPlaced rather than on
  // the place keeps a later move from starting this again.
  useEffect(() => {
    if (!isPlaced) return;
    const frame = requestAnimationFrame(() => setStarted(true));
    return () => cancelAnimationFrame(frame);
  }, [isPlaced]);

  const isShown = hasStarted && !isClosing;
  const fading = [hasStarted && transition(DURATION), { opacity: isShown ? 1 : 0 }];
  // A menu below its trigger starts 8 higher and one above it starts 8 lower, so either seems to
  // come out of the trigger.
  const towardsTrigger = place?.isAbove ? SLIDE : -SLIDE;
  // The size limits match the margins that placeMenu keeps: an area 400 wide allows a menu of 384.
  // Without them the bounds of its clamping could cross. Entries that don't fit in the height
  // scroll.
  const frame = {
    left: place?.x ?? 0,
    top: place?.y ?? 0,
    maxWidth: area.width - 2 * EDGE_MARGIN,
    maxHeight: area.height - 2 * EDGE_MARGIN,
    transform: [{ translateY: isShown ? 0 : towardsTrigger }, { scale: isShown ? 1 : 0.95 }],
  };

  // The outer view carries the shadow and the inner one clips the rounded corners, since clipping
  // on the same view could cut the shadow off. The shade covers the app's column, while the
  // backdrop takes presses across the whole window.
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      aria-label={label}
      onRequestClose={onClose}
    >
      <Animated.View
        onLayout={onLayout}
        style={[styles.holder, ShadowStrength[1], frame, fading, !place && styles.untouchable]}
      >
        <View
          role="menu"
          aria-label={label}
          onAccessibilityEscape={onClose}
          {...arrowKeys('column')}
          // A shadow doesn't set it off from a black screen.
          style={[
            styles.menu,
            name === 'dark' && { borderWidth: 1, borderColor: main.lightBorderColor },
          ]}
        >
          <Blur />
          <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.entries}>
            {children}
          </ScrollView>
        </View>
      </Animated.View>
      <Animated.View style={[styles.shade, { left: area.x, width: area.width }, fading]} />
      <Pressable
        aria-label={__('system.close')}
        role="button"
        tabIndex={-1}
        onPress={() => performance.now() - openedAt > DOUBLE_TAP && onClose()}
        style={styles.backdrop}
      />
    </Modal>
  );
}

/**
 * The holder comes before the shade and the backdrop in the tree, so it needs its zIndex to stay
 * above them and receive presses.
 */
const styles = StyleSheet.create({
  holder: { position: 'absolute', zIndex: 2, borderRadius: 12 },
  untouchable: { pointerEvents: 'none' },
  menu: { flexShrink: 1, borderRadius: 12, overflow: 'hidden' },
  entries: { paddingVertical: 4 },
  shade: { position: 'absolute', top: 0, bottom: 0, backgroundColor: 'rgba(0,0,0,.115)' },
  backdrop: { position: 'absolute', inset: 0, cursor: 'auto' },
});
