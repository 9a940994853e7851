/*
 * Draws the route's children on a card that fades and grows in over a backdrop, and plays the same
 * motion backwards on leaving. A single progress value drives both card and backdrop. Closing goes
 * through the route: the button sets the `close` parameter, the next render turns the fade around
 * and starts the exit timer, and when that runs out the route is popped and its callback follows.
 */
import { Platform, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useMount } from '@/hooks';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, palette, useStyles } from '@/Interface/Theme';
import type { ScreenProps } from '@/navigation';
import { HapticFeedback } from '@/utils';
import { Backdrop } from './Backdrop';
import { ModalLayer } from './ModalLayer';
import { useFade } from './useFade';
import { useOverlay, useOverlayExit } from './useOverlay';

/**
 * In ms, and shared by the fade and the exit timer. With a shorter timer the route would be popped
 * while the card is still visible.
 */
const DURATION = 150;
/**
 * The comparison is strict: a window 1000 high still gets the full-size page, one of 1001 gets the
 * 460 by 780 card.
 */
const TALL_WINDOW = 1000;

/** A page over the whole app; a tall card in a tall window. */
export function SplashPage({ route: { params } }: ScreenProps<'SplashScreen'>) {
  const { closeButton = true, closeFunc } = params;
  const styles = useStyles(themed);
  const { top } = useSafeAreaInsets();
  const overlay = useOverlay();
  const progress = useFade(!!params.close, DURATION);

  // It grows into the rounded corners of the phones that have them.
  const radii = Platform.OS === 'ios' && top > 20 ? [12, top - 2] : [0, 0];
  // Halfway, at progress 0.5, the card has opacity 0.5 and scale 0.95. On an iOS device with a top
  // inset of 47 the radii are 12 and 45, so the corner is then 28.5.
  const appear = useAnimatedStyle(() => ({
    opacity: progress.get(),
    borderRadius: interpolate(progress.get(), [0, 1], radii),
    transform: [{ scale: 0.9 + 0.1 * progress.get() }],
  }));

  useMount(HapticFeedback.impactHeavy);
  useOverlayExit(!!params.close, DURATION);
  // With a `closeFunc` nothing here sets `close`, so neither the fade nor the exit timer starts
  // and the page stays until that function sees to it. Escape takes this same way, but does
  // nothing when `closeButton` is false.
  const close = () => (closeFunc ? closeFunc() : overlay.close());

  return (
    <ModalLayer label={__('system.info')} onEscape={() => closeButton && close()}>
      <View style={styles.centre}>
        <Backdrop progress={progress} color={palette.BlackOverlay} />
        <Animated.View style={[styles.card, appear]}>
          {params.children}
          {closeButton && (
            <TouchablePush
              scale={0.9}
              aria-label={__('system.close')}
              onPress={close}
              style={styles.close}
            >
              <Icons.Close color="ActionBlue" />
            </TouchablePush>
          )}
        </Animated.View>
      </View>
    </ModalLayer>
  );
}

const themed = createStyles(({ theme, dimensions, insets }) => ({
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: {
    ...(dimensions.height > TALL_WINDOW ? { width: 460, height: 780 } : { width: '100%', flex: 1 }),
    maxWidth: '100%',
    overflow: 'hidden',
    backgroundColor: theme.main.backgroundColor,
  },
  close: {
    position: 'absolute',
    top: insets.top,
    right: insets.right + 8,
    padding: 8,
    marginTop: 4,
  },
}));
