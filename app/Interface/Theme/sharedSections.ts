/*
 * Builds the part of a theme whose colours are used across components, as one object of plain
 * strings. The caller passes `by`, which returns its first argument for the light theme and its
 * second for the dark one, so both themes get the same keys. Text colours, overlays and two
 * helpers for pressed and disabled states are worked out first, and the returned sections draw on
 * them. `createTheme` spreads the result ahead of its other sections, so a later section with the
 * same key would replace one from here.
 */
import { MixColors } from '@/utils';
import { namedColors, palette as p } from './palette';
import { clear, darken, fill, night, textOn, type ByTheme } from './shades';

/** The sections that most components share: grounds, text, icons, surfaces and buttons. */
export function sharedSections(by: ByTheme) {
  // The key stays AlmostBlack in both themes, but its value is white in the dark one. Labels that
  // shall not switch take `p.AlmostBlack` itself.
  const ink = by(p.AlmostBlack, p.White);
  // Blue for text and labels. Filled grounds such as `pressable.Primary` take `p.ActionBlue`, so a
  // change here leaves them alone.
  const blue = by(p.blueText, night.blue);
  // Spread into both typography and icons, so a colour added or changed here reaches both.
  const inks = {
    AlmostBlack: ink,
    SecondaryGrey: by(p.greyText, night.grey),
    ActionBlue: blue,
    White: p.White,
    Placeholder: p.Placeholder,
    Error: p.Error,
    Success: p.Success,
    Warning: p.Warning,
    FreshMint: p.FreshMint,
    FreshMintDark: by(p.FreshMintDark, MixColors(p.FreshMint, p.White, 0.35)),
    Salmon: p.Salmon,
    SalmonDark: by(p.SalmonDark, MixColors(p.SalmonDark, p.White, 0.55)),
    BlueSkyDark: by(p.BlueSkyDark, p.BlueSky),
  };

  // Named on its own because `pressable.Warning` uses it in both themes.
  const offOnLight = 'rgba(0,0,0,0.08)';
  // The annotation widens the type. `by` returns a union of its two literals, and a default of
  // that type would make the third parameter of `ground` refuse other colours.
  const off: string = by(offOnLight, 'rgba(255,255,255,0.08)');
  // Without an `active` colour the pressed state is the normal one mixed with a tenth of black:
  // #3A3A3A is 58 in each channel, 58 × 0.9 = 52.2, so the result is rgba(52, 52, 52, 1).
  const ground = (normal: string, active = darken(normal), disabled = off) => ({
    normal,
    active,
    disabled,
  });

  // The tint buttons pass this in both themes, beside a label colour that doesn't switch either.
  const fadedOnLight = 'rgba(0,0,0,0.2)';
  // `rootHeaderAction.Dark` passes this in both themes, as its label is white in both.
  const fadedOnDark = 'rgba(255,255,255,0.2)';
  // The default follows the theme, so a label with a fixed colour has to name its own disabled
  // value if that shall stay fixed too.
  const label = (normal: string, disabled: string = by(fadedOnLight, fadedOnDark)) => ({
    normal,
    disabled,
  });

  // `pressable` and `button` must keep the same variant names, because a button's ground and label
  // are looked up by one name. Where a disabled ground equals the normal one, as in Tertiary, only
  // the label shows the state.
  return {
    palette: namedColors,
    defaultStatusBar: by('dark-content', 'light-content'),
    statusBar: { lightBackgroundColor: p.Beige, darkBackgroundColor: p.Black },
    main: {
      backgroundColor: by(p.Beige, night.ground),
      borderColor: by(p.BeigeDarker, night.raised),
      darkBorderColor: by(p.DarkBeige, night.raised),
      lightBorderColor: by(p.GreyOutline, night.line),
      alternateBackgroundColor: by(p.White, p.Black),
      scrollIndicatorStyle: by('black', 'white'),
    },
    typography: { ...inks, ActionBlueTint: p.ActionBlueTint, ContrastBlue: p.ContrastBlue },
    icons: {
      ...inks,
      ContrastBlue: by(p.ContrastBlue, p.FreshMint),
      SalmonDarker: p.SalmonDarker,
      SkyMid: p.SkyMid,
      DarkBeige: p.DarkBeige,
      VeryDarkBeige: by(p.VeryDarkBeige, '#9E8770'),
    },
    surface: {
      Default: fill(by(p.BeigeDarker, p.Black)),
      Elevated: fill(by(p.White, night.raised)),
      HighElevated: fill(by(p.White, night.raised)),
      Bordered: { borderColor: by(p.BeigeDarker, night.raised) },
      Beige: fill(by(p.Beige, p.Black)),
      DarkBeige: fill(by(p.DarkBeige, p.Black)),
      Salmon: fill(by(p.Salmon, night.salmon)),
      ContrastBlue: fill(p.ContrastBlue),
      FreshMint: fill(by(p.FreshMint, night.mint)),
      FreshMintTint: fill(by(p.FreshMintTint, '#0d5b4f')),
      ActionBlue: fill(p.ActionBlue),
      ActionBlueTint: fill(by(p.ActionBlueTint, night.blueTint)),
      BlueSky: fill(by(MixColors(p.BlueSky, p.White, 0.45), '#03374f')),
      Success: fill(by(p.SuccessTint, night.successTint)),
      Warning: fill(p.WarningTint),
      Error: fill(by(p.ErrorTint, night.error)),
      Grey: fill(by(p.Grey, night.raised)),
      Transparent: fill(clear),
    },
    badge: {
      Push: textOn(p.Push, p.White),
      Action: textOn(p.ActionBlue, p.White),
      White: textOn(p.White, p.blueText),
      DarkBeige: by(textOn(p.DarkBeige, p.SecondaryGrey), textOn('#424242', p.White)),
      SecondaryGrey: textOn(inks.SecondaryGrey, p.White),
      Informative: by(
        textOn(p.ActionBlueTint, p.blueText),
        textOn(night.blueTint, MixColors(p.ActionBlue, p.White, 0.5)),
      ),
      AlmostBlack: textOn(ink, by(p.White, p.AlmostBlack)),
      Error: textOn(by(p.ErrorTint, night.errorTint), p.Error),
      Success: textOn(by(p.SuccessTint, night.successTint), p.Success),
      Warning: textOn(by(p.WarningTint, night.warningTint), p.Warning),
      Important: textOn(by(p.ErrorTint, night.errorTint), p.Error),
    },
    pressable: {
      Primary: ground(p.ActionBlue, p.ContrastBlue),
      Secondary: by(ground(p.BeigeDarker, p.DarkBeige), ground(night.line)),
      Tertiary: by(
        ground(p.White, p.ActionBlueTint, p.White),
        ground(night.raised, night.line, night.raised),
      ),
      Quaternary: by(
        ground(p.ActionBlueTint, p.ActionBlueTintHover),
        ground(night.actionTint, night.actionTintPressed),
      ),
      Cancel: by(ground(p.Grey, p.ActionBlueTint), ground(night.raised, night.blueTint)),
      Error: ground(p.Error),
      ErrorTint: { ...ground(p.ErrorTint), disabled: p.ErrorTint },
      Warning: { ...ground(p.Warning), disabled: offOnLight },
      WarningTint: { ...ground(p.WarningTint), disabled: p.WarningTint },
      Success: ground(p.Success),
      SuccessTint: ground(by(p.SuccessTint, night.successTint)),
      Grey: by(ground(p.Grey, p.GreyOutline), ground(night.raised, darken(night.raised, 0.25))),
      DarkGrey: by(
        ground(p.GreyOutline, p.GreyDarker),
        ground(night.ground, darken(night.ground, 0.25)),
      ),
      Dark: ground(p.AlmostBlack, darken(p.AlmostBlack, 0.2), p.SecondaryGreyOutline),
    },
    button: {
      Primary: label(p.White),
      Secondary: label(ink),
      Tertiary: label(blue),
      Quaternary: label(blue),
      Cancel: label(blue),
      Error: label(p.White),
      ErrorTint: label(p.AlmostBlack, fadedOnLight),
      Warning: label(p.White),
      WarningTint: label(p.AlmostBlack, fadedOnLight),
      Success: label(p.White),
      SuccessTint: label(p.AlmostBlack, fadedOnLight),
      Grey: label(ink),
      DarkGrey: label(ink),
      Dark: label(p.White),
    },
    rootHeaderAction: {
      Primary: label(p.White),
      Secondary: label(ink),
      SecondaryBlue: label(p.ContrastBlue),
      Grey: label(ink),
      GreyBlue: label(p.ContrastBlue),
      Dark: label(p.White, fadedOnDark),
      Quaternary: label(blue),
      Transparent: label(clear, clear),
    },
  };
}
