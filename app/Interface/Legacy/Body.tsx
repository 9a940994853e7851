/*
 * Draws running text in the older text styles, either plain or, with `html` set, as markup through
 * `FormattedText`. Both ways share one look built from the theme, and the `html` flag tells the
 * two sets of props apart. A small helper wraps bare strings in the same component and lets other
 * nodes through.
 */
import type { ReactNode } from 'react';
import type { TextProps, TextStyle } from 'react-native';
import type { Markup } from '@/i18n';
import { useTheme } from '@/Interface/Theme';
import { Typography, type TagLook } from '@/Interface/Typography';
import { FormattedText, type FormattedTextProps } from './FormattedText';
import { hasText } from './hasText';
import { BODY, type BodyOptions } from './olderTextStyles';
import { useDeprecationWarning } from './useDeprecationWarning';

type Look = Omit<BodyOptions, 'theme' | 'style'> & Pick<TextStyle, 'textAlign'>;
type PlainProps = TextProps & { html?: false };

interface HtmlProps extends Omit<FormattedTextProps, 'tags' | 'style'> {
  html: true;
  children: Markup;
  style?: FormattedTextProps['containerStyle'];
  tagsStyles?: Partial<Record<'a' | 'b' | 'strong' | 'p', TagLook['style']>>;
}

/** The older running text. New code takes `Typography`. */
export function Body({
  color,
  size,
  weight,
  exclude,
  accessibilityScaling,
  textAlign = 'left',
  ...props
}: Look & (PlainProps | HtmlProps)) {
  const theme = useTheme();
  useDeprecationWarning(
    'Body',
    "Body component is deprecated. Please use the Typography from 'Interface/Typography' instead.",
  );
  const look = [BODY({ color, size, weight, exclude, accessibilityScaling, theme }), { textAlign }];

  // `html` is taken out so that it doesn't reach `Typography`. Here the caller's `style` is laid
  // over the look of the text.
  if (!props.html) {
    const { html, style, ...text } = props;
    return hasText(text.children) && <Typography {...text} style={[look, style]} />;
  }

  // Here `style` goes to the container instead, and the text itself is changed through
  // `tagsStyles`. Text without a `<p>` is wrapped in one: "Hello" becomes "<p>Hello</p>". That tag
  // also makes `FormattedText` read it as markup, even when the text has no other tag.
  const { html, tagsStyles = {}, style, children, ...formatted } = props;
  return (
    <FormattedText
      {...formatted}
      style={look}
      containerStyle={style}
      tags={{
        a: { customColor: theme.typographyDeprecated.action, style: tagsStyles.a },
        b: { weight: '600', style: tagsStyles.b },
        strong: { weight: '600', style: tagsStyles.strong },
        p: { style: tagsStyles.p },
      }}
    >
      {children.includes('<p>') ? children : `<p>${children}</p>`}
    </FormattedText>
  );
}

/** Lets an older container take either a text or an element. */
export const wrapWithBody = (node: ReactNode, props?: Look & PlainProps) =>
  typeof node === 'string' ? <Body {...props}>{node}</Body> : node;
