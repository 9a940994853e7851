import type { Ref } from 'react';
import type { Text } from 'react-native';

interface Fit {
  ref?: Ref<Text>;
  adjustsFontSizeToFit?: boolean;
  minimumFontScale?: number;
}

/** Properties of a text with `numberOfLines` that shrinks a little before it is cut. */
export const useFit = (): Fit => ({ adjustsFontSizeToFit: true, minimumFontScale: 0.7 });
