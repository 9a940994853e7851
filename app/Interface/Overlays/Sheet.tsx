import LibrarySheet, { type BottomSheetBackgroundProps } from '@gorhom/bottom-sheet';
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Easing, useDerivedValue, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Snackbar } from '@/core/store';
import { useDimensions } from '@/hooks';
import { __ } from '@/i18n';
import { useKeyboardHeight } from '@/Interface/Keyboard';
import { clamp } from '@/utils';
import { Backdrop } from './Backdrop';
import { DrawerHandle, SHEET_CORNERS, useTint } from './DrawerParts';
import { ModalLayer } from './ModalLayer';
import type { DrawerParams } from './params';
import { ThemedStatusBar } from './ThemedStatusBar';
import { useOverlay, useOverlayExit } from './useOverlay';

export interface SheetSizing {
  /** Heights to rest at, in points or as "50%". The sheet opens at the greatest. */
  snapPoints?: (number | `${number}%`)[];
  /** `false` keeps the sheet from growing beyond its snap points with its content. */
  enableDynamicSizing?: boolean;
  /** The sheet always rises over the keyboard; with "fillParent" it takes all the room there. */
  keyboardBehavior?: 'extend' | 'interactive' | 'fillParent';
}

export interface SheetProps extends SheetSizing, Pick<DrawerParams, 'tint' | 'handler'> {
  label?: string;
  handlerColor?: string;
  /** It never shrinks, so that a search field stays put while its results thin out. */
  keepsHeight?: boolean;
  /** Told -1, once, when the sheet closes while it isn't locked. */
  onHandleSheetChange?: (index: number) => void;
  /** A column. Its scrolling part gives way when the room runs out. */
  children: ReactNode;
}

const MOVE = { duration: 280, easing: Easing.bezier(0.2, 0.9, 0.3, 1) };
const CLOSE = { duration: 200, easing: Easing.bezier(0.3, 0, 0.6, 1) };
/** Some of the dimmed area always shows, to be tapped. */
const MIN_TOP_GAP = 24;

/** The sheet of every drawer: it rises, follows the finger, and takes its route with it. */
export function Sheet({
  label,
  handlerColor,
  onHandleSheetChange,
  children,
  ...props
}: SheetProps) {
  const { params, close } = useOverlay();
  const { lock = false, tint = props.tint, handler = props.handler } = params;
  const isClosing = !!params.close;
  const { background } = useTint(tint);
  const { stops, limits, onMeasured } = useSheetHeight(props);

  const sheet = useRef<LibrarySheet>(null);
  const [isOpen, setIsOpen] = useState(false);
  const position = useSharedValue(-1);
  const progress = useDerivedValue(() => position.get() + 1);

  function dismiss() {
    if (!lock) close();
  }

  // A message about the step before would cover the lowest options.
  useEffect(() => Snackbar.clearSuccesses(), []);

  const reportClosing = useEffectEvent(() => !lock && onHandleSheetChange?.(-1));
  useOverlayExit(isClosing, CLOSE.duration);
  useEffect(() => {
    if (!isClosing) return;
    sheet.current?.forceClose(CLOSE);
    reportClosing();
  }, [isClosing]);

  return (
    <ModalLayer label={label || __('system.options')} onEscape={dismiss}>
      <ThemedStatusBar barStyle="light-content" />
      {/* The second half of a double tap must not close what the first has opened. */}
      <Backdrop progress={progress} onPress={isOpen ? dismiss : undefined} />
      <LibrarySheet
        ref={sheet}
        index={stops.length - 1}
        snapPoints={stops}
        enableDynamicSizing={false}
        animatedIndex={position}
        animationConfigs={MOVE}
        enablePanDownToClose={!lock}
        overDragResistanceFactor={3}
        keyboardBehavior="extend"
        enableBlurKeyboardOnGesture
        handleComponent={null}
        backgroundComponent={Background}
        backgroundStyle={{ backgroundColor: background }}
        accessible={false}
        accessibilityRole={null}
        accessibilityLabel={null}
        onChange={() => setIsOpen(true)}
        onAnimate={(_, index) => index < 0 && dismiss()}
        onClose={() => close()}
      >
        <View
          onLayout={({ nativeEvent }) => onMeasured(nativeEvent.layout.height)}
          style={[styles.column, limits, isClosing && styles.untouchable]}
        >
          <DrawerHandle tint={tint} handlerColor={handlerColor} enable={handler} />
          {children}
        </View>
      </LibrarySheet>
    </ModalLayer>
  );
}

/**
 * The content is laid out as an ordinary column and the sheet takes its height. Header and footer
 * thus exist once and in reading order, and any text field stays above the keyboard.
 */
function useSheetHeight({
  snapPoints = [],
  enableDynamicSizing = true,
  keyboardBehavior,
  keepsHeight,
}: Omit<SheetProps, 'children'>) {
  const insets = useSafeAreaInsets();
  // The library refuses a height of 0, which a hidden browser window reports.
  const room = Math.max(1, useDimensions().height - Math.max(insets.top, MIN_TOP_GAP));
  // The keyboard covers the bottom inset, which the content already leaves free.
  const keyboard = Math.max(0, useKeyboardHeight() - insets.bottom);
  const [measured, setMeasured] = useState({ latest: 1, tallest: 0 });

  const points = snapPoints
    .map((point) => (typeof point === 'number' ? point : (parseFloat(point) / 100) * room))
    .sort((a, b) => a - b);
  const highest = points.at(-1);
  const free = room - keyboard;
  const fills = keyboard > 0 && keyboardBehavior === 'fillParent';
  const wanted = fills ? free : Math.max(highest ?? 0, keepsHeight ? measured.tallest : 0);
  const minHeight = Math.min(wanted, free);
  const maxHeight = highest && !enableDynamicSizing ? minHeight : free;
  const height = clamp(measured.latest, minHeight, maxHeight);

  return {
    stops: [...points.slice(0, -1), height].map((stop) => Math.min(stop + keyboard, room)),
    limits: { minHeight, maxHeight },
    onMeasured(latest: number) {
      // A covered screen measures 0 in a browser.
      if (latest) setMeasured(({ tallest }) => ({ latest, tallest: Math.max(tallest, latest) }));
    },
  };
}

/** The library's own background announces itself to screen readers as a slider. */
const Background = ({ style }: BottomSheetBackgroundProps) => (
  <View style={[style, SHEET_CORNERS, styles.untouchable]} />
);

const styles = StyleSheet.create({
  column: { position: 'absolute', top: 0, left: 0, right: 0 },
  untouchable: { pointerEvents: 'none' },
});
