/*
 * Translates one description of a shadow into what each platform understands, and keeps five
 * ready-made levels that can be spread into styles or applied through a view.
 */
import { Platform, View, type ViewProps, type ViewStyle } from 'react-native';

const black = (opacity: number) => `rgba(0, 0, 0, ${opacity})`;

/**
 * iOS carries the opacity in the colour, hence shadowOpacity 1. Android uses only its own pair of
 * values. Elsewhere the blur is doubled: level 1 becomes "0px 4px 12px rgba(0, 0, 0, 0.09)".
 */
function shadow(
  { x = 0, y, blur, opacity }: { x?: number; y: number; blur: number; opacity: number },
  android: { elevation: number; opacity: number },
) {
  return Platform.select<ViewStyle>({
    ios: {
      shadowColor: black(opacity),
      shadowOffset: { width: x, height: y },
      shadowRadius: blur,
      shadowOpacity: 1,
    },
    android: { elevation: android.elevation, shadowColor: black(android.opacity) },
    default: { boxShadow: `${x}px ${y}px ${blur * 2}px ${black(opacity)}` },
  });
}

/** The shadow styles by level, from flat to floating. */
export const ShadowStrength = [
  shadow({ y: 0, blur: 0, opacity: 0 }, { elevation: 0, opacity: 0.2 }),
  shadow({ y: 4, blur: 6, opacity: 0.09 }, { elevation: 8, opacity: 0.2 }),
  shadow({ y: 6, blur: 8, opacity: 0.115 }, { elevation: 8, opacity: 0.4 }),
  shadow({ y: 6, blur: 10, opacity: 0.2 }, { elevation: 10, opacity: 0.7 }),
  shadow({ x: 6, y: 6, blur: 12, opacity: 0.3 }, { elevation: 12, opacity: 1 }),
] as const;

/**
 * Must match the indices of the array above.
 */
export type ShadowStrength = 0 | 1 | 2 | 3 | 4;

export function ShadowView({
  strength = 1,
  style,
  ...props
}: ViewProps & { strength?: ShadowStrength }) {
  return <View {...props} style={[style, ShadowStrength[strength]]} />;
}
