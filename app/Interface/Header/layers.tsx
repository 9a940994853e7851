import { useIsFocused } from '@react-navigation/native';
import { Platform, StatusBar, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

import { useTheme } from '@/Interface/Theme';

import { type ScrollValue, useScrollFade } from './scrollValue';

/** The shadow that a header casts once content has scrolled under it. */
export function ScrollShadow({ value, distance }: { value?: ScrollValue; distance: number }) {
  const { stackHeader } = useTheme();
  const fade = useScrollFade(value, 0, distance);
  if (Platform.OS === 'android') return null;
  return <Animated.View style={[StyleSheet.absoluteFill, stackHeader.elevation, fade]} />;
}

/** A light clock and battery while the screen is in front: for dark things behind the status bar. */
export function LightStatusBar() {
  return useIsFocused() && <StatusBar animated barStyle="light-content" />;
}
