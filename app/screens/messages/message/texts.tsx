/*
 * Draws the texts of a message: bodies, bold parts, labels and reactions. A body asks the nearest
 * box whether it stands in a bubble, in a card or as a lone emoji, and takes its colours from the
 * side of the row. Components without content draw nothing.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import type { ComposedProps } from '@/Interface/Composed';
import { useTheme } from '@/Interface/Theme';
import { Typography, TypographyLinkify, useSnug } from '@/Interface/Typography';
import { accessibilityScale, beautifyWithEmoji } from '@/utils';

import { useBox, useMessagePlace } from './place';

interface TextProps extends ComposedProps {
  style?: StyleProp<TextStyle>;
}

/**
 * Only strings are converted. Elements among the children, such as bold parts, pass through and
 * convert their own text.
 */
const withEmoji = (child: ReactNode) =>
  typeof child === 'string' ? beautifyWithEmoji(child) : child;

/**
 * The align attribute is a free string. One that is not listed here yields undefined, and the
 * default alignment stays.
 */
const ALIGNMENTS = ['auto', 'left', 'right', 'center', 'justify'] as const;

export function MessageBody({ align, style, children }: TextProps & { align?: string }) {
  const { chatBubble } = useTheme();
  const { side } = useMessagePlace();
  const box = useBox();
  const content = Array.isArray(children) ? children.map(withEmoji) : withEmoji(children);
  // The hook gets the text only if it is a single string; a body with bold parts counts as empty
  // here. Its style is taken out of the rest because the style prop below would overwrite it, and
  // is merged there instead.
  const { style: longestLine, ...snug } = useSnug(typeof content === 'string' ? content : '');
  if (!content) return null;
  const textAlign = ALIGNMENTS.find((each) => each === align);

  // A lone emoji ignores the align attribute and a passed style.
  if (box === 'emoji') {
    return <Typography style={styles.emoji}>{content}</Typography>;
  }
  if (box === 'card') {
    return (
      <TypographyLinkify
        color="SecondaryGrey"
        actionColor="ActionBlue"
        style={[styles.centred, textAlign && { textAlign }, style]}
      >
        {content}
      </TypographyLinkify>
    );
  }
  // Centred messages use the left colours. In the style list later entries win: the snug width,
  // then the alignment, then a style passed by the box.
  const { color, linkColor } = chatBubble[side === 'right' ? 'right' : 'left'];
  return (
    <TypographyLinkify
      {...snug}
      selectable
      customColor={color}
      actionColor={linkColor}
      style={[
        side === 'center' ? styles.centred : styles.text,
        longestLine,
        textAlign && { textAlign },
        style,
      ]}
    >
      {content}
    </TypographyLinkify>
  );
}

export function MessageBodyBold({ children }: ComposedProps) {
  if (!children) return null;
  const content = Array.isArray(children) ? children.map(withEmoji) : withEmoji(children);
  return <Typography weight="600">{content}</Typography>;
}

const labelColors: Record<string, 'Success' | 'Error'> = { positive: 'Success', negative: 'Error' };

/**
 * An unknown or missing mode gives the blue of actions.
 */
export function MessageLabel({ mode = '', style, children }: TextProps & { mode?: string }) {
  if (!children) return null;
  return (
    <Typography
      variant="Medium"
      color={labelColors[mode] ?? 'ActionBlue'}
      style={[styles.centred, style]}
    >
      {children}
    </Typography>
  );
}

export function MessageReaction({ style, children }: TextProps) {
  if (!children) return null;
  return (
    <Typography variant="SmallDescription" color="SecondaryGrey" style={[styles.centred, style]}>
      {children}
    </Typography>
  );
}

/**
 * Font size and line height of the emoji are scaled together, so that larger system text does not
 * cut it off. This happens once, when the module loads.
 */
const styles = StyleSheet.create({
  text: { marginHorizontal: 12, marginVertical: 8 },
  centred: { textAlign: 'center' },
  emoji: { fontSize: accessibilityScale(48), lineHeight: accessibilityScale(60) },
});
