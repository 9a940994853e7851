/** The named colours of the brand. */
export const namedColors = {
  ActionBlue: '#0078FF',
  ActionBlueTint: '#E6F1FF',
  ActionBlueTintHover: '#CCE4FF',
  DarkBlue: '#0B3152',
  ContrastBlue: '#1360A1',
  FreshMint: '#0BD9BB',
  FreshMintTint: '#9fe3da',
  FreshMintDark: '#0B6F60',
  DarkBeige: '#F2DECB',
  VeryDarkBeige: '#DBB797',
  BlueSky: '#97DBFB',
  BlueSkyDark: '#1360A1',
  SkyMid: '#22ADEE',
  Salmon: '#FEBB9A',
  SalmonDarker: '#FF9662',
  SalmonDark: '#AA612C',
  White: '#FFFFFF',
  AlmostBlack: '#292929',
  SecondaryGrey: '#757575',
  Placeholder: '#A9A9A9',
  Beige: '#FFF7F0',
  BeigeDarker: '#F7E8DA',
  BeigeDark: '#F2DECB',
  BlackOverlay: 'rgba(0,0,0,0.5)',
  Error: '#FF6667',
  ErrorHover: '#c94b4b',
  ErrorTint: '#FEE0E0',
  Success: '#00A890',
  SuccessHover: '#00826f',
  SuccessTint: '#CCEDE8',
  Warning: '#E78E00',
  WarningTint: '#FFEBCC',
  ActionBlueOutline: '#0078FF',
  SecondaryGreyOutline: '#636466',
  DarkBeigeOutline: '#F7E8DA',
  Push: '#FF3B30',
  BrightYellow: '#FFCC00',
  Grey: '#F2F2F1',
  GreyOutline: '#EBECEB',
  GreyDarker: '#D8D9D9',
  Black: '#000000',
};

/** Numbered ramps, each from light to dark. */
const ramps = {
  grey0: '#fcfcfc',
  grey1: '#ebecec',
  grey2: '#d8d8d8',
  grey3: '#c5c5c6',
  grey4: '#b1b1b2',
  grey5: '#636466',
  grey6: '#3d3e40',

  green1: '#ccede8',
  green2: '#b3e5dd',
  green3: '#99dcd2',
  green4: '#00a88f',
  green5: '#008f79',

  red1: '#ffe0e0',
  red2: '#ffd1d1',
  red3: '#ffc2c2',
  red4: '#ff6667',
  red5: '#e65c5c',

  orange1: '#ffebcc',
  orange2: '#ffe1b3',
  orange3: '#ffd799',
  orange4: '#ff9c00',
  orange5: '#e68e00',

  beige0: '#ffffff',
  beige1: '#fffcfa',
  beige2: '#fffaf5',
  beige3: '#fff7f0',
  beige4: '#fcf2e8',
  beige5: '#faede1',
  beige6: '#f7e8da',
  beige7: '#f5e3d3',
  beige8: '#f2decb',
  beige9: '#f0d9c5',
  beige10: '#edd4be',

  aqua1: '#e6fbf8',
  aqua2: '#cef7f1',
  aqua3: '#b5f3ea',
  aqua4: '#93eee1',
  aqua5: '#84ecdd',
  aqua6: '#6ce8d6',
  aqua7: '#53e5cf',
  aqua8: '#3be1c8',
  aqua9: '#22ddc1',
  aqua10: '#0adabb',
  aqua11: '#00ccad',

  blue0: '#f2f8ff',
  blue1: '#e6f1ff',
  blue2: '#cce4ff',
  blue3: '#b3d6ff',
  blue4: '#99c9ff',
  blue5: '#80bbff',
  blue6: '#66aeff',
  blue7: '#4da0ff',
  blue8: '#3393ff',
  blue9: '#1a85ff',
  blue10: '#0078ff',
  blue11: '#006be6',

  salamon1: '#fef8f5',
  salamon2: '#fef1ea',
  salamon3: '#feeae0',
  salamon4: '#fee3d6',
  salamon5: '#feddcc',
  salamon6: '#fed6c2',
  salamon7: '#fecfb8',
  salamon8: '#fec8ae',
  salamon9: '#fec1a4',
  salamon10: '#febb9a',
  salamon11: '#faa87f',

  cobalt1: '#e7eff5',
  cobalt2: '#cedfec',
  cobalt3: '#b8cfe2',
  cobalt4: '#a0bfd9',
  cobalt5: '#89afd0',
  cobalt6: '#719fc6',
  cobalt7: '#5a90bd',
  cobalt8: '#427fb3',
  cobalt9: '#2b70aa',
  cobalt10: '#1360a1',
  cobalt11: '#0a5694',

  lightBlue10: '#97dbfb',
  lightOrange10: '#ffc366',
  lightRed10: '#ff9494',
};

/** The brand's blue and grey as text, a shade darker: they are read on the tints and on beige. */
const textColors = { blueText: '#0068E0', greyText: '#707070' };

/**
 * These keys are spread last into `palette`, so one that matched an earlier key would replace it
 * without a warning. None does at present, but some differ only in their capital: `Grey` is
 * #F2F2F1 and `grey` is #eff0ef, while `DarkBlue` is #0B3152 and `darkBlue` is #1360a1. Several
 * repeat a ramp colour as a literal of their own, such as `mainBlue` for `blue10` and `skin` for
 * `salamon10`, so a change to the ramp doesn't reach them. The `rgba` entries let what lies
 * beneath show through, and `transparent` shows all of it.
 */
const olderNames = {
  modalOverlay: 'rgba(0,0,0,0.3)',
  transparent: 'rgba(0,0,0,0)',
  lightBlue: '#e3f0ff',
  semiLightBlue: '#7accf9',
  mainBlue: '#0078ff',
  darkBlue: '#1360a1',
  darkerBlue: '#103c5a',
  darkestBlue: '#14171a',
  turquoise: '#00a88f',
  aquamarine: '#0adabb',
  red: '#ff3b30',
  skinLight: '#fffcf9',
  darkerSkinLight: '#fff9f4',
  skinGrey: '#f2eae3',
  darkSkinGrey: '#e5ddd7',
  skin: '#febb9a',
  semiDarkSkin: '#f1dbd4',
  grey: '#eff0ef',
  darkerGrey: 'rgba(29, 33, 41, 0.35)',
  lighterDarkGrey: 'rgba(29, 33, 41, 0.65)',
  semiDarkGrey: 'rgba(29, 33, 41, 0.75)',
  darkGrey: '#1d2129',
  black: '#000000',
  white: '#ffffff',
  darkBrown: '#4a362d',
  lightBlack: '#3d3e40',
  selection: 'rgba(0,0,0,0.03)',
  selectionIntensive: 'rgba(0,0,0,0.35)',
};

/** Every colour by name, the same in both themes. Components take theirs from the theme. */
export const palette = { ...namedColors, ...ramps, ...textColors, ...olderNames };

/**
 * Taken from `namedColors` alone, so it is narrower than the keys of `palette`: `Salmon` and
 * `White` belong to it, while `blue10`, `blueText` and `white` don't, though `palette` holds them.
 * A colour added to `namedColors` joins the type by itself, and removing one makes TypeScript
 * reject the places that still name it. Since no later group repeats one of these keys, looking
 * such a name up in `palette` gives the same value as in `namedColors`. The type is gone at run
 * time, so a name that arrives as a plain string has to be checked separately.
 */
export type PaletteColor = keyof typeof namedColors;

// prettier-ignore
const BACKGROUND_SCHEME = [
  ramps.beige0, ramps.beige1, ramps.beige2, ramps.beige3, ramps.beige4, ramps.beige5,
  ramps.beige6, ramps.beige7, ramps.beige8, ramps.beige9, ramps.beige10,
] as const;

// prettier-ignore
const FOREGROUND_SCHEME = [
  ramps.grey0, ramps.grey1, ramps.grey2, ramps.grey3, ramps.grey4, ramps.grey5, ramps.grey6,
] as const;

/** The palette's colours by the role that the older components give them. */
export const colorScheme = {
  BACKGROUND_SCHEME,
  FOREGROUND_SCHEME,
  BACKGROUND_COLOR: ramps.beige3,
  PRIMARY_TEXT_COLOR: ramps.grey6,
  SECONDARY_TEXT_COLOR: ramps.grey5,
  TITLE_COLOR: ramps.cobalt10,
  ACTION_COLOR: ramps.blue10,
};
