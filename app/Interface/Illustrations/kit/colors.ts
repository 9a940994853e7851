// By file: the theme's index needs React Native, which the drawing scripts do not have.
import { palette } from '@/Interface/Theme/palette';

/** The few colours of all drawings. Each must stand out on the light and on the dark ground. */
export const ink = {
  blue: palette.ActionBlue,
  blueShade: '#0062D6',
  denim: '#3A86CF',
  denimShade: '#2B72B8',
  navy: palette.DarkBlue,
  azure: palette.SkyMid,
  sky: palette.BlueSky,
  ice: palette.blue2,
  mint: palette.FreshMint,
  teal: palette.Success,
  tealShade: palette.SuccessHover,
  peach: palette.Salmon,
  orange: palette.SalmonDarker,
  coral: palette.Error,
  coralShade: palette.red5,
  yellow: '#FFC933',
  amber: '#F5A623',
  sand: palette.DarkBeige,
  wood: palette.VeryDarkBeige,
  cream: palette.Beige,
  white: palette.White,
};

/** See-through colours for what lies behind a scene. */
export const tints = { sky: 'rgba(130,208,255,0.38)', mint: 'rgba(96,236,230,0.34)' };

export type Skin = { base: string; shade: string };

export const skins = {
  fair: { base: '#FEC5A6', shade: '#F0A07A' },
  tan: { base: '#E3A070', shade: '#C77F4E' },
  brown: { base: '#B9774B', shade: '#965A34' },
  sunny: { base: ink.yellow, shade: ink.amber },
} satisfies Record<string, Skin>;

export const hairs = {
  dark: '#0F2F52',
  brown: '#7B4231',
  red: '#E8683C',
  blond: ink.amber,
  grey: '#C9CFD6',
};
