/*
 * Shows the content from the route's parameters on a card over a dimmed backdrop. Escape, the
 * backdrop, the cross and the footer's button all go through `close` from `useOverlay`. Once
 * `params.close` is set, the fade and the route's exit start from that same flag. `PopupFooter` is
 * placed by the content itself and gets `close` from the hook, so nothing has to be handed down.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useMount } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { ShadowStrength } from '@/Interface/Surface';
import { createStyles, defaultTheme, ThemeProvider, useStyles } from '@/Interface/Theme';
import type { ScreenProps } from '@/navigation';
import { HapticFeedback } from '@/utils';
import { Backdrop } from './Backdrop';
import { ModalLayer } from './ModalLayer';
import { ThemedStatusBar } from './ThemedStatusBar';
import { useFade } from './useFade';
import { useOverlay, useOverlayExit } from './useOverlay';

/**
 * Fade and exit share this length; with different ones the card would be cut off or linger.
 */
const DURATION = 220;

export function PopupScreen({ route: { params } }: ScreenProps<'Popup'>) {
  const styles = useStyles(themed);
  // The handlers below wrap `close` in a function, so that a press event never arrives as its
  // argument.
  const { close } = useOverlay();
  const progress = useFade(!!params.close, DURATION);
  // The card stays hidden for the first 30% of the progress, while the backdrop already has it. At
  // 0.65 it is half opaque, at a scale of 0.9875.
  const appear = useAnimatedStyle(() => ({
    opacity: interpolate(progress.get(), [0, 0.3, 1], [0, 0, 1]),
    transform: [{ scale: interpolate(progress.get(), [0, 0.3, 1], [0.975, 0.975, 1]) }],
  }));

  useMount(HapticFeedback.impactHeavy);
  useOverlayExit(!!params.close, DURATION);

  return (
    <ModalLayer label={__('system.info')} onEscape={() => close()}>
      <ThemedStatusBar barStyle="light-content" />
      <View style={styles.centre}>
        <Backdrop progress={progress} onPress={() => close()} />
        <Animated.View style={[styles.card, ShadowStrength[1], appear]}>
          {/* The card is white in both themes, so what stands on it takes the light colours. */}
          <ThemeProvider theme={defaultTheme}>
            <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
              {params.children}
            </ScrollView>
            <TouchablePush
              variant="Tertiary"
              aria-label={__('system.close')}
              onPress={() => close()}
              style={styles.close}
            >
              <Icons.Close color="ContrastBlue" />
            </TouchablePush>
          </ThemeProvider>
        </Animated.View>
      </View>
    </ModalLayer>
  );
}

/** Ends a popup's content: its own buttons, then Close. */
export function PopupFooter({ children }: { children?: ReactNode }) {
  const styles = useStyles(themed);
  const { close } = useOverlay();
  return (
    <View style={styles.footer}>
      {children}
      <Button variant="Tertiary" onPress={() => close()} style={styles.cancel}>
        {__('system.close')}
      </Button>
    </View>
  );
}

/**
 * The card fills the width less 16 on either side, up to 480: a window of 390 gives 358. On a low
 * screen it shrinks, and the content scrolls inside it while the cross stays in its corner.
 */
const themed = createStyles(({ theme, insets }) => ({
  centre: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingTop: insets.top + 16,
    paddingBottom: insets.bottom + 16,
  },
  card: {
    flexShrink: 1,
    width: '100%',
    maxWidth: 480,
    minHeight: 200,
    maxHeight: 800,
    borderRadius: 12,
    backgroundColor: theme.popup.backgroundColor,
  },
  content: { paddingHorizontal: 24, paddingVertical: 32 },
  close: {
    position: 'absolute',
    top: 16,
    right: 16,
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  footer: { marginTop: 24, gap: 8 },
  cancel: { backgroundColor: theme.actionDrawer.cancelButtonBackgroundColor },
}));
