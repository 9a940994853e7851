/*
 * Holds the small pieces that the tables for prompts and steps share: fallbacks for tags, an
 * information box and an action drawn as text. They keep no state; whoever draws an action passes
 * in its handler and its progress.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography, type TypographyProps } from '@/Interface/Typography';
import type { ComposedProps } from './types';

/** Stands in for a tag that its table doesn't know. */
export const DefaultRenderer = ({ children }: ComposedProps) =>
  typeof children === 'string' ? <Typography>{children}</Typography> : children;

/** For an element that only its parent reads. */
export const NullRenderer = () => null;

/**
 * The children are wrapped in a single text, so they should be content that can stand inside one.
 */
export function InfoBox({
  addTopSpace,
  children,
}: {
  addTopSpace?: boolean;
  children?: ReactNode;
}) {
  return (
    <TipBubble header={__('system.info')} icon="Info" style={addTopSpace && styles.spaced}>
      <Typography>{children}</Typography>
    </TipBubble>
  );
}

interface ActionLinkProps extends Pick<
  TypographyProps,
  'variant' | 'weight' | 'style' | 'children'
> {
  /**
   * Turns the text grey just as `processing` does, and both are passed on to the pressable.
   */
  disabled?: boolean;
  processing: boolean;
  onPress: () => void;
}

/** An action drawn as a centred text. */
export function ActionLink({ disabled, processing, onPress, ...text }: ActionLinkProps) {
  // Without a label there would be an empty but pressable area 44 high.
  if (!text.children) return null;
  return (
    <TouchablePush {...{ disabled, processing, onPress }} style={styles.link}>
      <Typography
        variant="Small"
        color={disabled || processing ? 'SecondaryGrey' : 'ActionBlue'}
        {...text}
        style={[styles.centred, text.style]}
      />
    </TouchablePush>
  );
}

const styles = StyleSheet.create({
  spaced: { marginTop: 16 },
  link: { minHeight: 44, justifyContent: 'center', borderRadius: 10 },
  centred: { textAlign: 'center' },
});
