import MaskedView from '@react-native-masked-view/masked-view';
import type { ReactElement } from 'react';
import Svg, { Path } from 'react-native-svg';

export interface FaceRowCutoutProps {
  size: number;
  /** How far to the left of the face's centre that of the disc lies which is cut out of it. */
  distance: number;
  children: ReactElement;
}

/** Shows a face without the part that the one before it covers, so the gap suits any ground. */
export function FaceRowCutout({ size, distance, children }: FaceRowCutoutProps) {
  const r = size / 2;
  const box = `M0 0H${size}V${size}H0Z`;
  const disc = `M${-distance} ${r}a${r} ${r} 0 0 0 ${size} 0a${r} ${r} 0 0 0 ${-size} 0Z`;
  const mask = (
    <Svg width={size} height={size}>
      <Path d={box + disc} fillRule="evenodd" fill="black" />
    </Svg>
  );
  return <MaskedView maskElement={mask}>{children}</MaskedView>;
}
