/*
 * Holds the palettes and works out from a look the colours in which it is drawn. A look stores
 * only places in the lists; each getter takes the first entry for one that is missing or outside
 * its list. Hair and beard are then compared with the skin, and the mouth with the beard, and
 * darkened where the contrast is too low. The results are for drawing only and are not written
 * back to the avatar.
 */
import { getContrastRatio, MixColors } from '@/utils/colors';

import type { AvatarState } from './state';

// A stored avatar knows its colours by their places in these lists: the order stays.

type Colors<Shade extends string> = [Record<Shade, string>, ...Record<Shade, string>[]];

/** The head; its ears, neck and nose; and what is drawn on it. */
export const SkinTones: Colors<'primary' | 'secondary' | 'foreground'> = [
  { primary: '#f9d5c2', secondary: '#f4c0ac', foreground: '#1d1c1a' },
  { primary: '#edc1b0', secondary: '#e4ab9a', foreground: '#1d1c1a' },
  { primary: '#d08f76', secondary: '#bf7e6a', foreground: '#1d1c1a' },
  { primary: '#c08369', secondary: '#b0745d', foreground: '#1d1c1a' },
  { primary: '#9a6a5d', secondary: '#805549', foreground: '#1d1c1a' },
  { primary: '#815847', secondary: '#6e4838', foreground: '#1d1c1a' },
  { primary: '#583d31', secondary: '#452d25', foreground: '#000000' },
  { primary: '#503429', secondary: '#43261e', foreground: '#000000' },
  { primary: '#4a2b24', secondary: '#361e18', foreground: '#000000' },
];

/** For hair and beards. The secondary shade is the lighter one. */
export const HairColors: Colors<'primary' | 'secondary'> = [
  { primary: '#bd926a', secondary: '#cc9d78' },
  { primary: '#b78b46', secondary: '#c69a52' },
  { primary: '#a75028', secondary: '#ca6434' },
  { primary: '#7b4231', secondary: '#8e4f3e' },
  { primary: '#6f4e37', secondary: '#7f5943' },
  { primary: '#4b3621', secondary: '#5d4633' },
  { primary: '#3c2d21', secondary: '#4a392c' },
  { primary: '#232321', secondary: '#343434' },
  { primary: '#000000', secondary: '#1c1c1c' },
  { primary: '#bcbcbc', secondary: '#d1d1d1' },
  { primary: '#8e9094', secondary: '#b3b4b6' },
  { primary: '#10bf9f', secondary: '#2ed7b8' },
  { primary: '#259ccf', secondary: '#4fb1db' },
  { primary: '#9253b9', secondary: '#a16bc2' },
  { primary: '#d4569b', secondary: '#d476aa' },
  { primary: '#dd4747', secondary: '#df6a6a' },
  { primary: '#fa8e47', secondary: '#f3a36e' },
  { primary: '#fdcb26', secondary: '#fdd765' },
];

export const BodyColors: Colors<'primary'> = [
  { primary: '#ff9494' },
  { primary: '#e65c5c' },
  { primary: '#faa87f' },
  { primary: '#edd4be' },
  { primary: '#0a5694' },
  { primary: '#006be6' },
  { primary: '#00a88f' },
  { primary: '#636466' },
  { primary: '#3d3e40' },
];

/**
 * Keyed by the avatar's own field names, so a cell or a check can go from field to list directly.
 * Hair and beard share one list: the same place gives both the same colour.
 */
export const palettes = {
  skinTone: SkinTones,
  hairColor: HairColors,
  facialHairColor: HairColors,
  bodyColor: BodyColors,
};

export type ColorType = keyof typeof palettes;

/**
 * The check of a saved avatar runs over these, so a palette added above is checked as well.
 */
export const colorTypes = Object.keys(palettes) as ColorType[];

/**
 * Any field may be missing, so that a look can be as little as one part or colour.
 */
export type Look = Partial<AvatarState>;

/**
 * `weight` is the share of black: at 0.25 a channel of 189 becomes 142.
 */
export const darkened = (color: string, weight: number) => MixColors(color, '#000000', weight);

/**
 * The default covers a missing place, and the fallback one beyond the list. The tuple type of the
 * lists guarantees a first entry.
 */
export const getSkinTone = ({ skinTone = 0 }: Look) => SkinTones[skinTone] ?? SkinTones[0];

export const getBodyColor = ({ bodyColor = 0 }: Look) =>
  (BodyColors[bodyColor] ?? BodyColors[0]).primary;

/** Hair that would hardly show on the skin is drawn darker. */
function setOff({ primary, secondary }: (typeof HairColors)[number], look: Look) {
  const skin = getSkinTone(look).primary;
  // A ratio of 1 means equally light, whatever the hue. Both shades must pass, as they are drawn
  // side by side.
  const stands = [primary, secondary].every((shade) => getContrastRatio(shade, skin) > 1.2);
  if (stands) return { primary, secondary };
  // Both by the same weight, even if just one was too close, so that the secondary stays the
  // lighter. Hair 4 on skin 5 goes from #6f4e37 to 83, 59, 41.
  return { primary: darkened(primary, 0.25), secondary: darkened(secondary, 0.25) };
}

export const getHairColor = (look: Look) =>
  setOff(HairColors[look.hairColor ?? 0] ?? HairColors[0], look);

export const getFacialHairColor = (look: Look) =>
  setOff(HairColors[look.facialHairColor ?? 0] ?? HairColors[0], look);

/** The mouth's, which a beard of nearly the same colour makes darker. */
export function getLipsColor(look: Look) {
  const { foreground } = getSkinTone(look);
  const beard = (HairColors[look.facialHairColor ?? 0] ?? HairColors[0]).primary;
  // Against a black beard #1d1c1a falls below 2 and turns into 23, 22, 21; against beard 4 it
  // stays as it is.
  return getContrastRatio(foreground, beard) < 2 ? darkened(foreground, 0.2) : foreground;
}
