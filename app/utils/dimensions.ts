import { Platform, type ScaledSize } from 'react-native';

const WIDEST_FULL_WINDOW = 560;
const COLUMN_WIDTH = 480;

/** The part of a window that the app takes: in a wide browser a column, else all of it. */
export function appDimensions(window: ScaledSize): ScaledSize {
  const inColumn = Platform.OS === 'web' && window.width > WIDEST_FULL_WINDOW;
  return inColumn ? { ...window, width: COLUMN_WIDTH } : window;
}
