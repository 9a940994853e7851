/*
 * Draws a rounded pill with a text or a lone icon in the middle and optional components at either
 * side. The size picks a row of measures and the variant a pair of theme colours. The icon measure
 * and the text colour are also passed to the icons, so that they match the text they stand beside.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTheme, type Theme } from '@/Interface/Theme';
import { TextOrContent, type TypographyProps } from '@/Interface/Typography';
import { accessibilityScale, injectProps } from '@/utils';

// prettier-ignore
export const LabelSize = {
  Large:  { height: 32, padding: 16, iconPadding: 12, iconOnlyPadding: 6, icon: 20, gap: 6, text: 'Medium' },
  Medium: { height: 28, padding: 12, iconPadding: 10, iconOnlyPadding: 6, icon: 16, gap: 4, text: 'Small' },
  Small:  { height: 24, padding: 12, iconPadding: 10, iconOnlyPadding: 4, icon: 16, gap: 4, text: 'MiniSemibold' },
} as const;

/**
 * Shares its name with the table above, so a single export of `LabelSize` carries both the value
 * and the type.
 */
export type LabelSize = keyof typeof LabelSize;
export type LabelVariant = keyof Theme['label'];

export interface LabelProps extends ViewProps {
  size?: LabelSize;
  variant?: LabelVariant;
  /** Shown alone, in place of the children. */
  icon?: ReactNode;
  /** Icons beside the text; they take the label's icon size and colour. */
  leftComponent?: ReactNode;
  rightComponent?: ReactNode;
  typographyProps?: TypographyProps;
}

/** The pill that names a state or a role. */
export function Label({
  size = 'Large',
  variant = 'Default',
  icon,
  leftComponent,
  rightComponent,
  typographyProps,
  style,
  children,
  ...props
}: LabelProps) {
  const { label } = useTheme();
  // The server names variants too.
  const { backgroundColor, textColor } = label[variant] ?? label.Default;
  const metrics = LabelSize[size];

  // A lone icon decides first and gives both sides the same narrow padding. Otherwise each side is
  // judged for itself: a Medium label with only a left component gets 10 on the left and 12 on the
  // right.
  function paddingBeside(component: ReactNode) {
    if (icon) return metrics.iconOnlyPadding;
    return component ? metrics.iconPadding : metrics.padding;
  }
  const minHeight = accessibilityScale(metrics.height);
  // The radius follows the scaled height, so the ends stay round when the label grows with the
  // text setting; an unscaled Large label gets 32 / 2 = 16.
  const pill = {
    minHeight,
    borderRadius: minHeight / 2,
    gap: metrics.gap,
    paddingLeft: paddingBeside(leftComponent),
    paddingRight: paddingBeside(rightComponent),
    backgroundColor,
  };
  // Gives `false` for an empty element, which is what lets the middle fall through from the icon
  // to the children.
  const dressed = (element: ReactNode) =>
    !!element && <View>{injectProps(element, { size: metrics.icon, color: textColor })}</View>;

  return (
    <View {...props} style={[styles.label, pill, style]}>
      {dressed(leftComponent)}
      {dressed(icon) || (
        <TextOrContent
          variant={metrics.text}
          customColor={textColor}
          style={styles.text}
          {...typographyProps}
        >
          {children}
        </TextOrContent>
      )}
      {dressed(rightComponent)}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { flexDirection: 'row', flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  text: { flexShrink: 1 },
});
