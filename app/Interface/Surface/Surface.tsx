/*
 * Draws themed boxes: a base whose variant picks colours, border and shadow, and a section built
 * on it that lays out content with an optional left component and footer. The section passes its
 * variant and remaining props down, so both look alike for the same variant.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { useTheme, type Theme } from '@/Interface/Theme';
import { getDisplayName, injectProps } from '@/utils';
import { ShadowStrength } from './shadows';

export type SurfaceVariant = keyof Theme['surface'];

export interface SurfaceProps extends ViewProps {
  variant?: SurfaceVariant;
}

/**
 * Variants missing here get no shadow.
 */
const shadows: Partial<Record<SurfaceVariant, ViewStyle>> = {
  Elevated: ShadowStrength[1],
  HighElevated: ShadowStrength[2],
};

/** The rounded box on which cards and blocks are drawn. */
export function Surface({ variant = 'Default', style, ...props }: SurfaceProps) {
  // Later styles win: the caller's style can override colours and border, but not the shadow,
  // which comes last.
  const colors = useTheme().surface[variant];
  const border = variant === 'Bordered' && styles.border;
  return <View {...props} style={[styles.surface, colors, border, style, shadows[variant]]} />;
}

interface SurfaceSectionProps extends SurfaceProps {
  leftComponent?: ReactNode;
  footer?: ReactNode;
}

/** A block of a screen: its content, perhaps an icon before it and a footer under it. */
export function SurfaceSection({
  variant = 'Bordered',
  leftComponent,
  footer,
  style,
  children,
  ...props
}: SurfaceSectionProps) {
  // Recognised by its display name, an icon is set to size 24; any other left component is drawn
  // as given. The footer stands outside the padded content, so it brings its own spacing.
  const isIcon = getDisplayName(leftComponent).includes('Icon');
  return (
    <Surface {...props} variant={variant} style={[styles.section, style]}>
      {leftComponent ? (
        <View style={styles.row}>
          <View>{isIcon ? injectProps(leftComponent, { size: 24 }) : leftComponent}</View>
          <View style={styles.beside}>{children}</View>
        </View>
      ) : (
        <View style={styles.alone}>{children}</View>
      )}
      {footer}
    </Surface>
  );
}

const styles = StyleSheet.create({
  surface: { borderRadius: 12 },
  border: { borderWidth: 1 },
  section: { marginVertical: 6, marginHorizontal: 16 },
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  beside: { flex: 1 },
  alone: { padding: 16 },
});
