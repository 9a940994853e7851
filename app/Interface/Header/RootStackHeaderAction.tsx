/*
 * Draws a small pressable surface whose single icon is given its size and colour here. The variant
 * is looked up twice: in the theme for the icon's colour, and in a table for the surface, which
 * several variants may share. While processing, a spinner in the same colour replaces the icon.
 */
import { isValidElement } from 'react';
import { StyleSheet } from 'react-native';

import { ActivitySpinner } from '@/Interface/Loading';
import { TouchablePush, type TouchablePushProps } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { injectProps } from '@/utils';

/** The surface under each variant's icon. */
export const RootStackHeaderActionVariant = {
  Primary: 'Primary',
  Secondary: 'Secondary',
  SecondaryBlue: 'Secondary',
  Grey: 'Grey',
  GreyBlue: 'Grey',
  Dark: 'Dark',
  Transparent: 'Transparent',
  Quaternary: 'Quaternary',
} as const;

/**
 * Shares its name with the table above, so one import serves as both value and type.
 */
export type RootStackHeaderActionVariant = keyof typeof RootStackHeaderActionVariant;

export interface RootStackHeaderActionProps extends Omit<TouchablePushProps, 'variant'> {
  variant?: RootStackHeaderActionVariant;
}

/** A small button around one icon, which takes its size and colour from it. */
export function RootStackHeaderAction({
  variant = 'Secondary',
  children,
  style,
  ...props
}: RootStackHeaderActionProps) {
  // Uses the full variant name: "SecondaryBlue" has its own icon colour on the "Secondary"
  // surface.
  const color = useTheme().rootHeaderAction[variant][props.disabled ? 'disabled' : 'normal'];
  return (
    <TouchablePush
      scale={0.92}
      hitSlop={4}
      {...props}
      variant={RootStackHeaderActionVariant[variant]}
      style={[styles.button, style]}
    >
      {props.processing ? (
        <ActivitySpinner color={color} />
      ) : (
        isValidElement(children) && injectProps(children, { size: 18, color })
      )}
    </TouchablePush>
  );
}

/**
 * With a hit slop of 4 on each side, the button answers to 42 by 40 points.
 */
const styles = StyleSheet.create({
  button: {
    width: 34,
    height: 32,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
