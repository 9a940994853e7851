/*
 * Renders a QR code as one SVG: a rectangle for the ground, a single path for the dark modules
 * and, if asked for, a child on top. `layOutSymbol` gives the geometry in modules, and the view
 * box scales it to `size`.
 */
import type { Ref } from 'react';
import Svg, { G, Path, type SvgProps } from 'react-native-svg';
import { __ } from '@/i18n';
import { injectProps } from '@/utils';
import { DEFAULT_SIZE, layOutSymbol, type SymbolOptions } from './symbol';

export interface QRCodeProps extends SymbolOptions, SvgProps {
  /** The drawing; its `toDataURL` gives PNG data. */
  ref?: Ref<Svg>;
  bgColor?: string;
  fgColor?: string;
}

/** Black on white in both themes, as scanners expect. With `imageSettings`, a child lies on top. */
export function QRCode({
  value,
  size = DEFAULT_SIZE,
  level,
  minVersion,
  includeMargin,
  marginSize,
  imageSettings,
  bgColor = '#FFFFFF',
  fgColor = '#000000',
  children,
  ...props
}: QRCodeProps) {
  const options = { value, size, level, minVersion, includeMargin, marginSize, imageSettings };
  // A text that can't be encoded throws nothing here: the path is empty, and without a margin
  // `side` is 0. `props` is spread after the label, width and view box, so a caller can replace
  // them.
  const { side, path, image } = layOutSymbol(options);

  return (
    <Svg
      role="img"
      aria-label={__('system.qr_code')}
      width={size}
      height={size}
      viewBox={`0 0 ${side} ${side}`}
      {...props}
    >
      <Path d={`M0 0h${side}v${side}H0z`} fill={bgColor} />
      <Path d={path} fill={fgColor} />
      {image && (
        <G transform={`translate(${image.x} ${image.y})`} opacity={imageSettings?.opacity ?? 1}>
          {injectProps(children, { width: image.width, height: image.height })}
        </G>
      )}
    </Svg>
  );
}

QRCode.displayName = 'QRCode';
