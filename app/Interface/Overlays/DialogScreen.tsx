/*
 * Shows the route's children in a centred box over a dimmed backdrop. Escape and a press on the
 * backdrop both go through `close` from `useOverlay`. The route's `close` and `lock` parameters
 * then decide whether the box fades out or the request is turned down.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, { Easing, useAnimatedStyle } from 'react-native-reanimated';
import { __ } from '@/i18n';
import { createStyles, useStyles } from '@/Interface/Theme';
import type { ScreenProps } from '@/navigation';
import { Backdrop } from './Backdrop';
import { ModalLayer } from './ModalLayer';
import { ThemedStatusBar } from './ThemedStatusBar';
import { useFade } from './useFade';
import { useOverlay, useOverlayExit } from './useOverlay';

/**
 * Shared by the fade and the exit below. If they differed, the screen could leave before its fade
 * has ended or linger after it.
 */
const DURATION = 250;
const EASING = Easing.inOut(Easing.ease);

/** A plain box in the middle of the screen. While it is locked nothing closes it, not even code. */
export function DialogScreen({ route: { params }, navigation }: ScreenProps<'Dialog'>) {
  const styles = useStyles(themed);
  const { close } = useOverlay();
  // `close` asks and `lock` forbids, so at most one of these two is true.
  const isClosing = !!params.close && !params.lock;
  const isRefused = !!params.close && !!params.lock;
  const progress = useFade(isClosing, DURATION, EASING);
  const appear = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ scale: 0.95 + 0.05 * progress.get() }],
  }));

  useOverlayExit(isClosing, DURATION);
  // Withdraws a refused request. If `close` stayed true, lifting the lock later would shut the
  // dialog by itself, long after the user had asked.
  useEffect(() => {
    if (isRefused) navigation.setParams({ close: false });
  }, [isRefused, navigation]);

  return (
    <ModalLayer label={__('system.info')} onEscape={() => close()}>
      <ThemedStatusBar barStyle="light-content" />
      <View style={styles.centre}>
        <Backdrop progress={progress} onPress={() => close()} />
        <Animated.View style={[styles.box, appear]}>{params.children}</Animated.View>
      </View>
    </ModalLayer>
  );
}

const themed = createStyles(({ theme, insets }) => ({
  centre: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
    paddingTop: insets.top + 16,
  },
  box: {
    maxWidth: '100%',
    maxHeight: '100%',
    padding: 16,
    borderRadius: 15,
    overflow: 'hidden',
    backgroundColor: theme.main.backgroundColor,
  },
}));
