/*
 * Shows a help text that can be folded, dismissed or both, depending on the keys it is given.
 * useTipBubble turns the keys into the present state and the two actions; this component only
 * draws that state and wires the actions to the header, the cross or the button below the text. A
 * dismissal first fades the box out, and once the tip counts as dismissed nothing is drawn.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Fade } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { ShadowStrength } from '@/Interface/Surface';
import { useTheme, type Theme } from '@/Interface/Theme';
import { Typography, TypographyLinkify } from '@/Interface/Typography';
import { TipIcon, type TipIconSource } from './TipIcon';
import { TIP_FADE, useTipBubble, type TipKeys } from './useTipBubble';

/**
 * Text style and icon size are kept together so that the icon grows with the header.
 */
const HEADER_SIZES = {
  Default: { text: 'DescriptionBold', icon: 24 },
  Medium: { text: 'HeaderS', icon: 28 },
  Large: { text: 'HeaderM', icon: 32 },
} as const;

export type TipBubbleVariant = keyof Theme['tipBubble'];

/**
 * Without keys the tip stays open and offers no controls. Tips that share a key share its state,
 * so a tip with a state of its own needs a key of its own.
 */
export interface TipBubbleProps extends TipKeys {
  /** Addresses in a text become links. */
  children?: ReactNode;
  /**
   * With a collapseKey this is the part to press, so a tip that can fold needs a header to be
   * folded or opened by hand.
   */
  header?: string;
  /** Stands before the header, and only with one. */
  icon?: TipIconSource;
  headerSize?: keyof typeof HEADER_SIZES;
  variant?: TipBubbleVariant;
  style?: StyleProp<ViewStyle>;
}

/** A box with a short help text. */
export function TipBubble({
  children,
  header,
  icon,
  headerSize = 'Default',
  dismissKey,
  collapseKey,
  variant = 'Default',
  style,
}: TipBubbleProps) {
  const { tipBubble, main } = useTheme();
  // Both hooks have to run before the early return below, as React needs the same hooks on each
  // render. While leaving is set the box is still drawn, so that the fade can be seen.
  const tip = useTipBubble({ dismissKey, collapseKey });
  if (tip.dismissed) return null;

  const { backgroundColor, iconColor } = tipBubble[variant] ?? tipBubble.Default;
  const sizes = HEADER_SIZES[headerSize];
  // The cross is for tips that can only be dismissed. With both keys its corner belongs to the
  // chevron, and the button under the body takes over, so a folded tip must be opened before it
  // can be dismissed. A plain string as body gets links and text style; other children are drawn
  // as they are and must bring their own text components.
  const hasCross = !!dismissKey && !collapseKey;

  return (
    <Fade
      shown={!tip.leaving}
      duration={TIP_FADE}
      style={[styles.box, { backgroundColor }, variant === 'Default' && ShadowStrength[2], style]}
    >
      <View style={[styles.content, hasCross && !header && styles.besideCross]}>
        {!!header && (
          <TouchablePush
            {...(!!collapseKey && { onPress: tip.collapse, 'aria-expanded': !tip.collapsed })}
            scale={0.98}
            style={[
              styles.header,
              !!children && !tip.collapsed && styles.open,
              hasCross && styles.shortHeader,
            ]}
          >
            {icon && <TipIcon icon={icon} size={sizes.icon} color={iconColor} />}
            <Typography variant={sizes.text} style={styles.title}>
              {header}
            </Typography>
            {!!collapseKey && <Icons.Chevron direction={tip.collapsed ? 'Up' : 'Down'} />}
          </TouchablePush>
        )}
        {!tip.collapsed &&
          (typeof children === 'string' ? (
            <TypographyLinkify variant="Description">{children}</TypographyLinkify>
          ) : (
            children
          ))}
        {!tip.collapsed && !!dismissKey && !!collapseKey && (
          <View style={[styles.footer, { borderColor: main.darkBorderColor }]}>
            <Button variant="Transparent" size="Small" onPress={tip.dismiss}>
              {__('system.got_it')}
            </Button>
          </View>
        )}
      </View>
      {hasCross && (
        <TouchablePush
          aria-label={__('system.dismiss')}
          scale={0.9}
          hitSlop={10}
          onPress={tip.dismiss}
          style={styles.cross}
        >
          <Icons.Close />
        </TouchablePush>
      )}
    </Fade>
  );
}

/**
 * Two styles keep text clear of the cross, and both stop 52 from the right edge: besideCross sets
 * 52 on the content itself, while shortHeader adds 36 to the content's 16. With a header only that
 * line is shortened, and the body below uses the full width. The footer's negative margin takes
 * back 8 of the padding of 16 under the button.
 */
const styles = StyleSheet.create({
  box: { borderRadius: 16 },
  // What scrolls in it gives way when the box has less room.
  content: { flexShrink: 1, padding: 16 },
  besideCross: { paddingRight: 52 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, borderRadius: 4 },
  open: { marginBottom: 10 },
  shortHeader: { paddingRight: 36 },
  title: { flex: 1 },
  footer: { marginTop: 8, marginBottom: -8, paddingTop: 4, borderTopWidth: 1 },
  cross: { position: 'absolute', top: 16, right: 16, borderRadius: 12 },
});
