import { emblem, letters, LOGO, logoColors } from './drawings/logo';
import { Picture } from './Picture';
import type { IllustrationProps } from './SvgWrap';

const SYMBOL_SIZE = 32;
const RATIO = LOGO.width / LOGO.height;

export type TuvoProps = Pick<IllustrationProps, 'style'> & {
  /** The emblem alone: a square, `width` on each side. */
  noTypography?: boolean;
  width?: number;
  height?: number;
  /** White letters instead of blue ones. */
  white?: boolean;
  /** The thin ring around the emblem. */
  backgroundColor?: string;
};

function wordMarkSize(width?: number, height?: number) {
  if (width) return { width, height: height || width / RATIO };
  return height ? { width: height * RATIO, height } : LOGO;
}

/** The logo. Its colours are the same in both themes. */
export function Tuvo({
  noTypography,
  width,
  height,
  white,
  backgroundColor = logoColors.white,
  style,
}: TuvoProps) {
  const side = width || SYMBOL_SIZE;
  const size = noTypography ? { width: side, height: side } : wordMarkSize(width, height);
  const drawing = {
    width: noTypography ? LOGO.height : LOGO.width,
    height: LOGO.height,
    art: () => [
      emblem(backgroundColor),
      !noTypography && letters(white ? logoColors.white : logoColors.blue),
    ],
  };
  return <Picture drawing={drawing} {...size} style={style} />;
}
