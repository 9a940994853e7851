import { PixelRatio } from 'react-native';

import { clamp, isRecord } from './records';

const TEXT_SIZES = new Set(['fontSize', 'lineHeight']);
const SIDES = ['', 'Top', 'Bottom', 'Left', 'Right', 'Vertical', 'Horizontal'];

/** The style keys that grow with the font. */
export const ALLOWED_TAGS: ReadonlySet<string> = new Set([
  ...TEXT_SIZES,
  ...['width', 'minWidth', 'height', 'minHeight', 'borderRadius', 'top', 'bottom', 'left', 'right'],
  ...SIDES.flatMap((side) => [`margin${side}`, `padding${side}`]),
]);

/** Scaling keeps the shape of a value, but 16 is no longer the literal 16. */
type Scaled<T> = T extends number ? number : T;

function scale<T>(value: T, factor: number, max: number, keys: ReadonlySet<string>) {
  const grow = (size: unknown) => (typeof size === 'number' ? Math.min(size * factor, max) : size);
  if (!isRecord(value)) return grow(value) as Scaled<T>;
  const entries = Object.entries(value).map(([key, own]) => [key, keys.has(key) ? grow(own) : own]);
  return Object.fromEntries(entries) as Scaled<T>;
}

let knownFactor: number | undefined;

/** Scales a size, or the sizes of a style, with the user's font size (by 0.9 to 1.6). */
export function accessibilityScale<T>(value: T, max = Infinity): Scaled<T> {
  knownFactor ??= clamp(PixelRatio.getFontScale(), 0.9, 1.6);
  return scale(value, knownFactor, max, ALLOWED_TAGS);
}

export function resetFontScaleCache(): void {
  knownFactor = undefined;
}

/** The scaling of the older components: text sizes only, by 1.2 at most. */
export function fontSize<T>(value: T, max = 0): Scaled<T> {
  return scale(value, Math.min(PixelRatio.getFontScale(), 1.2), max || Infinity, TEXT_SIZES);
}
