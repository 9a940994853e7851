/*
 * Draws one pressable choice: an optional icon above a row of label, badge and extra children.
 * Whether it is selected or disabled decides its colours, and without a sliding bubble it also
 * fades a bubble of its own in and out. It keeps no state, so its look follows the properties it
 * is given.
 */
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Badge, type BadgeVariant } from '@/Interface/Badge';
import { Fade } from '@/Interface/Motion';
import { TouchablePush, type TouchablePushProps } from '@/Interface/Pressable';
import { ShadowStrength } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Typography, useFit } from '@/Interface/Typography';
import { injectProps } from '@/utils';

export interface Segment {
  /**
   * Also the text that the control measures when it shares out the track.
   */
  label?: string;
  /**
   * Receives a size of 18 and the label's colour.
   */
  icon?: ReactNode;
  /**
   * Nothing is drawn for zero or less, which is also the default.
   */
  badge?: number;
  badgeVariant?: BadgeVariant;
  /** Drawn after the label and its badge. */
  children?: ReactNode;
  'aria-label'?: string;
}

interface Props extends Segment, TouchablePushProps {
  /** Absent where the usual size fits. */
  labelSize?: number;
  /**
   * Reported to screen readers too, as `aria-selected`.
   */
  selected?: boolean;
  /** The control's sliding bubble marks the selection, so the segment draws none. */
  slider?: boolean;
}

/** A browser's shadow of the stronger kind spills over the track and what lies below it. */
const shadow = ShadowStrength[Platform.OS === 'web' ? 1 : 3];

/** A count calms down once its segment is chosen, and a plain one stays in the background. */
function badgeLook(variant: BadgeVariant | undefined, selected: boolean) {
  // An "Important" badge turns "Informative" when its segment is chosen, and an "Informative" one
  // goes from "DarkBeige" back to its own look. Without a variant, both branches pass `undefined`
  // on.
  if (selected) return variant === 'Important' ? 'Informative' : variant;
  return variant === 'Informative' ? 'DarkBeige' : variant;
}

export function SegmentedControlSegment({
  label,
  labelSize,
  icon,
  badge = 0,
  badgeVariant,
  children,
  selected = false,
  slider,
  style,
  ...props
}: Props) {
  // Called on each render, since a hook can't depend on a condition; the result is used only where
  // `labelSize` is absent, so that two ways of sizing the label don't compete.
  const fit = useFit();
  const backgroundColor = useTheme().segmented.bubbleBackgroundColor;
  const enabledColor = selected ? 'ActionBlue' : 'AlmostBlack';
  // Being disabled outranks being selected, for the icon as well as the label.
  const color = props.disabled ? 'SecondaryGrey' : enabledColor;

  // The fading bubble comes first among the children, so the icon and the label are painted over
  // it.
  return (
    <TouchablePush
      role={Platform.OS === 'ios' ? 'button' : 'tab'}
      aria-selected={selected}
      scale={0.945}
      {...props}
      style={[styles.segment, style]}
    >
      {!slider && (
        <Fade
          shown={selected}
          duration={110}
          hiddenScale={0.935}
          style={[styles.bubble, shadow, { backgroundColor }]}
        />
      )}
      {!!icon && <View style={styles.icon}>{injectProps(icon, { size: 18, color })}</View>}
      <View style={styles.row}>
        <Typography
          {...(!labelSize && fit)}
          variant="Small"
          color={color}
          numberOfLines={1}
          style={[styles.label, !!labelSize && { fontSize: labelSize }]}
        >
          {label}
        </Typography>
        {badge > 0 && (
          <Badge
            value={badge}
            variant={badgeLook(badgeVariant, selected)}
            borderColor="transparent"
            style={styles.badge}
          />
        )}
        {children}
      </View>
    </TouchablePush>
  );
}

/**
 * The offsets of -1 carry the bubble over the segment's side margins and the track's bottom
 * padding, both 1, so that it fills the track's height. The badge's negative margins keep it from
 * making the row taller.
 */
const styles = StyleSheet.create({
  segment: {
    flex: 1,
    justifyContent: 'center',
    marginHorizontal: 1,
    paddingVertical: 6,
    paddingHorizontal: 4,
    borderRadius: 24,
  },
  bubble: { position: 'absolute', top: 0, bottom: -1, left: -1, right: -1, borderRadius: 24 },
  icon: { alignItems: 'center', marginTop: 2, marginBottom: -2 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  label: { flexShrink: 1, textAlign: 'center' },
  badge: { marginLeft: 4, marginVertical: -4 },
});
