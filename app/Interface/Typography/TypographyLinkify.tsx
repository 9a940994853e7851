import { Fragment, type ReactNode } from 'react';
import { resolveColor, useTheme, type ColorOr } from '@/Interface/Theme';
import { External } from '@/navigation';
import { withEmojiFont } from './emoji';
import { findLinks } from './findLinks';
import { TextLink } from './TextLink';
import type { TypographyColors } from './textStyles';
import { Typography, type TypographyProps } from './Typography';

export interface TypographyLinkifyProps extends TypographyProps {
  /** The colour of the links. It is often that of the text, so they are underlined then. */
  actionColor?: ColorOr<TypographyColors>;
}

/** The children of a text, with the addresses and phone numbers in it made pressable. */
export function useTypographyLinkify({ children, actionColor }: TypographyLinkifyProps): ReactNode {
  const { typography } = useTheme();
  if (typeof children !== 'string') return children;

  const style = {
    color: resolveColor(typography, actionColor ?? 'ActionBlue'),
    textDecorationLine: actionColor ? 'underline' : 'none',
  } as const;

  return findLinks(children).map(({ text, link }, index) =>
    link ? (
      <TextLink key={index} style={style} onPress={() => External.url(link.address)}>
        {text}
      </TextLink>
    ) : (
      <Fragment key={index}>{withEmojiFont(text)}</Fragment>
    ),
  );
}

/** A text that people wrote. `onPress` takes the presses beside its links. */
export function TypographyLinkify({ actionColor, children, ...props }: TypographyLinkifyProps) {
  const content = useTypographyLinkify({ children, actionColor });
  return (
    <Typography suppressHighlighting {...props}>
      {content}
    </Typography>
  );
}
