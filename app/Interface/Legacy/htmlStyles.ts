/*
 * Builds one style sheet as text: the embedded fonts, then the rules of the chosen page, then
 * headings, paragraphs and links, which both pages share. Sizes come from the older text styles,
 * so web content matches the native text.
 */
import type { TextStyle } from 'react-native';
import type { Theme } from '@/Interface/Theme';
import { base64fonts } from './base64fonts';
import { BODY, HEADER } from './olderTextStyles';

const FONT = `font-family: 'Messina Sans', sans-serif`;
/**
 * Only the two sizes are read, so it does not matter that the styles are made without a theme.
 */
const sized = ({ fontSize, lineHeight }: TextStyle) =>
  `font-size: ${fontSize}px; line-height: ${lineHeight}px`;

/** The style sheet of a web view: that of the text editor, or that of a page of terms. */
export function htmlStyles(backgroundColor: string, { typography }: Theme, forEditor = false) {
  // The editor's sheet leaves `backgroundColor` unused; only the page of terms paints it.
  const page = forEditor
    ? `* { ${FONT} !important; }
       html, body { ${sized(BODY({ size: 'large' }))}; color: ${typography.SecondaryGrey}; }
       body { padding: 8px; }`
    : `body {
         background-color: ${backgroundColor}; ${FONT}; ${sized(BODY({ size: 'small' }))};
         color: ${typography.SecondaryGrey}; margin: 0; padding: 0;
       }
       .terms { padding: 16px 16px; }
       .terms > *:first-child { margin-top: 0; }`;

  return `${base64fonts()}
    ${page}
    h1, h2, h3, h4, h5, p { margin-top: 12px; margin-bottom: 12px; }
    h1, h2, h3, h4, h5 { color: ${typography.AlmostBlack}; font-weight: 600; }
    h1 { ${sized(HEADER({ size: 3 }))}; }
    h2 { ${sized(HEADER({ size: 4 }))}; }
    h3 { ${sized(HEADER({ size: 5 }))}; }
    h4, h5 { ${sized(HEADER({ size: 6 }))}; }
    a { color: ${typography.ActionBlue}; }`;
}
