export {
  FontFamily,
  TypographyVariant,
  TypographyWeight,
  type TextLook,
  type TypographyColors,
} from './textStyles';
export { Typography, useTypography, type TypographyProps } from './Typography';
export { useAppFonts } from './useAppFonts';
export { findLinks, type TextRun } from './findLinks';
export { parseHtml, type HtmlElement, type HtmlNode } from './html';
export { TextLink } from './TextLink';
export {
  TypographyLinkify,
  useTypographyLinkify,
  type TypographyLinkifyProps,
} from './TypographyLinkify';
export {
  TypographyMarkup,
  type TagLook,
  type TagRendererProps,
  type TypographyMarkupProps,
} from './TypographyMarkup';
export { TextOrContent } from './TextOrContent';
export { commonSize, countLetters } from './commonSize';
export { useFit } from './useFit';
export { useSnug } from './useSnug';
