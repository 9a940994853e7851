/*
 * Picks a solid colour and a tint from the theme by type, then draws just one of two ways: the
 * solid colour as a plain view, or a native blur over the tint.
 */
import { BlurView } from 'expo-blur';
import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { useTheme } from '@/Interface/Theme';

interface BlurProps extends Omit<ViewProps, 'children'> {
  /** "custom" blurs without a tint. */
  type?: 'solid' | 'background' | 'semiDark' | 'extraDark' | 'custom';
  blurAmount?: number;
  blurType?: 'light' | 'extraDark';
}

/**
 * Turns a blur amount into the intensity of expo-blur, which ends at 100: 10 gives 40, while 30
 * would give 120 and is capped.
 */
const INTENSITY_PER_POINT = 4;

/** Covers its parent: a real blur on iOS in the light theme, a plain layer everywhere else. */
export function Blur({ type = 'solid', blurAmount, blurType, style, ...props }: BlurProps) {
  const { name, main, blur } = useTheme();
  const semiDark = { solid: blur.semiDarkSolidColor, tint: blur.semiDarkCoverColor };
  const { solid, tint } = {
    solid: { solid: blur.solidColor, tint: blur.coverColor },
    background: { solid: main.backgroundColor, tint: blur.backgroundCoverColor },
    semiDark,
    extraDark: semiDark,
    custom: { solid: blur.solidColor, tint: undefined },
  }[type];

  // On this path blurAmount and blurType have no effect.
  if (Platform.OS !== 'ios' || name === 'dark') {
    return <View {...props} style={[StyleSheet.absoluteFill, { backgroundColor: solid }, style]} />;
  }
  // The tint comes first and so lies beneath the blur. Both layers take the caller's style, to
  // keep the same shape, but other view props reach only the blur.
  return (
    <>
      {!!tint && <View style={[StyleSheet.absoluteFill, { backgroundColor: tint }, style]} />}
      <BlurView
        {...props}
        intensity={Math.min(100, (blurAmount ?? blur.blurAmount) * INTENSITY_PER_POINT)}
        tint={(blurType ?? blur.blurType) === 'light' ? 'light' : 'dark'}
        style={[StyleSheet.absoluteFill, style]}
      />
    </>
  );
}
