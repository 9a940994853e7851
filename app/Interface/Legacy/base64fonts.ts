// The app's two Figtree faces as WOFF2 in base64, made with `pyftsubset --flavor=woff2`.
import { regular, semiBold } from '@/assets/fonts/webView.json';

const fontFace = (weight: string, data: string) => `
@font-face {
  font-family: 'Messina Sans';
  src: url(data:application/font-woff2;charset=utf-8;base64,${data}) format('woff2');
  font-weight: ${weight};
  font-style: normal;
}
`;

/** The app's fonts as style-sheet text, for web views, which cannot reach the installed ones. */
export function base64fonts(): string {
  return fontFace('normal', regular) + fontFace('600', semiBold);
}
