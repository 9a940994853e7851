import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { EasedView } from '@/Interface/Motion';
import { type Theme, useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { formatNumber } from '@/utils';

export const BadgeSize = {
  XL: { diameter: 32, paddingHorizontal: 7, fontSize: 17 },
  L: { diameter: 24, paddingHorizontal: 5, fontSize: 13 },
  M: { diameter: 16, paddingHorizontal: 3, fontSize: 8 },
  S: { diameter: 8, paddingHorizontal: 0, fontSize: 0 },
} as const;

export type BadgeSize = keyof typeof BadgeSize;
export type BadgeVariant = keyof Theme['badge'];

export interface BadgeProps {
  /** At 0 the badge fades away, but keeps its place. */
  value?: number;
  size?: BadgeSize;
  variant?: BadgeVariant;
  /** A dot in place of the number. */
  dot?: boolean;
  /** Nothing but the colour. */
  empty?: boolean;
  /** From this value on, a dot stands for the number. */
  maxValue?: number;
  /** The colour of the ring that sets it off; that of the screen by default. */
  borderColor?: string;
  style?: StyleProp<ViewStyle>;
}

const FADE = 200;
const RING = 2;

/** Widths as a share of the font size. Estimating them spares the badge a layout pass. */
const glyphWidths: Record<string, number> = { '.': 0.25, '1': 0.5, K: 0.75, B: 0.75, M: 1, T: 1 };

const estimateWidth = (text: string, fontSize: number) =>
  [...text].reduce((width, glyph) => width + (glyphWidths[glyph] ?? 0.625) * fontSize, 0);

/** Trails the value by one fade, so that the old number is gone before the new one comes. */
function useShownValue(value: number) {
  const [shown, setShown] = useState(value);
  if (shown <= 0 && value > 0) setShown(value);

  useEffect(() => {
    if (value === shown) return;
    const timer = setTimeout(() => setShown(value), FADE);
    return () => clearTimeout(timer);
  }, [value, shown]);

  return shown;
}

export function Badge({
  value = 0,
  size = 'L',
  variant = 'Push',
  dot,
  empty,
  maxValue = 100,
  borderColor,
  style,
}: BadgeProps) {
  const theme = useTheme();
  const { backgroundColor, textColor } = theme.badge[variant] ?? theme.badge.Push;
  const { diameter, paddingHorizontal, fontSize } = BadgeSize[size];
  const shown = useShownValue(value);
  const isVisible = value > 0;

  const height = diameter - 2 * RING;
  const dotSide = height / 4;
  const showsDot = dot || shown >= maxValue;
  const text = String(formatNumber(shown));
  const isRound = size === 'S' || showsDot || shown < 10;
  const width = isRound ? height : height + estimateWidth(text, fontSize) - dotSide;

  const ring = {
    padding: RING,
    borderRadius: diameter / 2,
    backgroundColor: borderColor ?? theme.main.backgroundColor,
    opacity: isVisible ? 1 : 0,
    transform: [{ scale: isVisible ? 1 : 0.7 }],
  };
  const shape = { width, height, borderRadius: height / 2, paddingHorizontal, backgroundColor };
  const disc = { width: dotSide, height: dotSide, borderRadius: dotSide / 2 };

  return (
    <EasedView duration={FADE} aria-hidden={!isVisible} style={[ring, style]}>
      <View style={[styles.shape, shape]}>
        {!empty && size !== 'S' && (
          <EasedView duration={FADE} style={{ opacity: isVisible && value === shown ? 1 : 0 }}>
            {showsDot && <View style={[disc, { backgroundColor: textColor }]} />}
            {!showsDot && shown > 0 && (
              <Typography
                variant="DescriptionBold"
                customColor={textColor}
                allowFontScaling={false}
                numberOfLines={1}
                ellipsizeMode="clip"
                style={{ fontSize, lineHeight: height }}
              >
                {text}
              </Typography>
            )}
          </EasedView>
        )}
      </View>
    </EasedView>
  );
}

Badge.displayName = 'Badge';

const styles = StyleSheet.create({
  shape: { alignItems: 'center', justifyContent: 'center' },
});
