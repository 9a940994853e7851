/*
 * Builds the colours of each component for one theme. `by` takes the light value first and the
 * dark one second, and the constants at the top apply it to the shades that several sections
 * share. The small helpers then make groups of colours from those shades, and the returned object
 * hands them out by component. Where a section names a palette colour without `by`, that colour is
 * the same in both themes. Several shades are equal in one theme and differ in the other, so a
 * change has to be checked in both.
 */
import { IntensifyColor, MixColors } from '@/utils';
import { palette as p } from './palette';
import { darken, fill, night, textOn, type ByTheme } from './shades';

/** The sections that each colour one component. */
export function componentSections(by: ByTheme) {
  // Text that turns from #292929 to white, so it belongs on backgrounds that change with the theme
  // too. On a fixed pale background, such as `dashboardCard.Success` with #CCEDE8, the text is a
  // fixed `AlmostBlack`, since white would be hard to read there.
  const ink = by(p.AlmostBlack, p.White);
  const blue = by(p.blueText, night.blue);
  const ground = by(p.Beige, night.ground);
  const card = by(p.White, night.raised);
  // White in the light theme just like `card`, but pure black in the dark one, where `card` is the
  // raised shade. Taking one for the other therefore shows only in the dark theme.
  const sheet = by(p.White, p.Black);
  // The beiges and greys down to `greyOutline` are told apart only in the light theme, for example
  // #F7E8DA here and #F2DECB for `darkBeige`. In the dark theme they all become `night.raised`, so
  // parts that differ by these shades alone look the same there.
  const beige = by(p.BeigeDarker, night.raised);
  const darkBeige = by(p.DarkBeige, night.raised);
  const grey = by(p.Grey, night.raised);
  const greyOutline = by(p.GreyOutline, night.raised);
  // Shares its light colour #EBECEB with `greyOutline` and `sheetLine`, but each has its own dark
  // shade. This one stays apart from the raised shade, so a separator drawn on a dark card does
  // not take the card's own colour.
  const greyLine = by(p.GreyOutline, night.line);
  const sheetLine = by(p.GreyOutline, night.ground);
  const handle = by(p.GreyDarker, night.raised);
  // Equals `handle` in the light theme, #D8D9D9, and parts from it only in the dark one. An active
  // switch that is disabled takes this colour as well, so it loses its blue.
  const switchOff = by(p.GreyDarker, night.line);
  const blueTint = by(p.ActionBlueTint, night.blueTint);
  // The same #E6F1FF as `blueTint` in the light theme, with a dark shade of its own. It colours
  // the selected day and the expressed tip, while `blueTint` serves highlighted comments and the
  // list's text input.
  const actionTint = by(p.ActionBlueTint, night.actionTint);
  const successTint = by(p.SuccessTint, night.successTint);
  const warningTint = by(p.WarningTint, night.warningTint);

  // Spread into both the checkbox and the radio button, so their marks stay alike in either theme.
  // Their borders are set apart from this, because the grey border differs between the two in the
  // dark theme.
  const marker = { markerBackgroundColor: p.ActionBlue, markerColor: p.White };
  // One object serves both the `default` and the `card` drawer, so writing to one at run time
  // would change the other. To give them different colours, build a second object.
  const plainDrawer = { background: sheet, handler: handle, borderColor: sheetLine };
  // Only the resting background varies; the highlighted and fresh ones are common to all bubbles.
  // `Default` and `White` rest on #F7E8DA and #EBECEB in the light theme, but both on
  // `night.raised` in the dark one.
  const commentBubble = (background: string) => ({
    background,
    backgroundHighlighted: blueTint,
    backgroundFresh: successTint,
    foreground: ink,
  });
  // The light theme derives its text from the strong colour, while the dark one uses the pale tint
  // as it is. For a success day that means a darkened #00A890 against plain #CCEDE8. Both
  // arguments are worked out before `by` picks one.
  const selectedDayText = (color: string, tint: string) =>
    by(darken(IntensifyColor(color, 0.1)), tint);
  // The two themes pass amounts of opposite sign, 0.045 and -0.15, to set a selected day off from
  // an unselected one of the same kind. A success day starts from #CCEDE8 in the light theme and
  // from `night.success` in the dark one.
  const selectedDay = (light: string, dark: string) =>
    by(IntensifyColor(light, 0.045), IntensifyColor(dark, -0.15));

  // The function declares no return type, so this literal also defines the type of the sections.
  // Renaming or removing a key changes what TypeScript lets callers read.
  return {
    welcomeBackground: {
      color1: by('#95DAFB', night.actionTint),
      color2: card,
      color3: by(p.Salmon, darken(p.Salmon, 0.75)),
      color4: by(p.BeigeDarker, darken(p.BeigeDarker, 0.75)),
    },
    stackHeader: {
      borderColor: beige,
      backButtonBackgroundColor: beige,
      whiteBackButtonBackgroundColor: grey,
      elevation: { boxShadow: '0 4px 10px rgba(0,0,0,0.04)' },
    },
    tabBar: fill(ground),
    card: { backgroundColor: card, darkerBackgroundColor: beige },
    segmented: { backgroundColor: by(p.beige6, p.Black), bubbleBackgroundColor: card },
    notificationItem: {
      backgroundColor: sheet,
      alternateBackgroundColor: grey,
      borderColor: by(p.Grey, night.ground),
    },
    inputSearch: {
      backgroundColor: darkBeige,
      greyBackgroundColor: greyOutline,
      whiteBackgroundColor: by(p.White, night.ground),
      textColor: ink,
      placeholderColor: by(p.SecondaryGreyOutline, night.grey),
    },
    talkBubble: fill(card),
    listItem: {
      Default: { backgroundColor: ground, borderColor: beige },
      Table: { backgroundColor: ground, activeBackgroundColor: beige, borderColor: darkBeige },
    },
    contextMenu: { borderColor: by('rgba(0,0,0,.045)', 'rgba(255,255,255,.045)') },
    progressBar: { backgroundColor: darkBeige, indicatorBackgroundColor: p.FreshMint },
    label: {
      Default: textOn(by(p.BeigeDarker, night.line), ink),
      Dark: textOn(p.BeigeDark, p.AlmostBlack),
      Success: textOn(by(p.Success, night.success), p.White),
      SuccessTint: textOn(successTint, ink),
      Warning: textOn(by(p.Warning, night.warning), p.White),
      WarningTint: textOn(warningTint, ink),
      Error: textOn(by(p.Error, night.error), p.White),
      ErrorTint: textOn(by(p.ErrorTint, night.errorTint), ink),
      Opaque: textOn(by('rgba(255,255,255,0.5)', 'rgba(255,255,255,0.3)'), ink),
      Grey: textOn(greyLine, ink),
      BlueTint: textOn(p.ActionBlueTint, p.AlmostBlack),
      ActionBlue: textOn(p.ActionBlue, p.White),
      Salmon: textOn(p.Salmon, p.AlmostBlack),
      AlmostBlack: textOn(by(p.AlmostBlack, p.Black), p.White),
    },
    actionDrawer: {
      backgroundColor: sheet,
      handlerColor: handle,
      borderColor: sheetLine,
      cancelButtonBackgroundColor: grey,
    },
    drawer: {
      default: plainDrawer,
      card: plainDrawer,
      table: {
        background: by(p.BeigeDarker, night.ground),
        handler: darkBeige,
        borderColor: sheetLine,
      },
    },
    checkbox: { borderColor: darkBeige, greyBorderColor: greyOutline, ...marker },
    radioButton: { borderColor: darkBeige, greyBorderColor: greyLine, ...marker },
    form: {
      Default: fill(card),
      Dark: fill(by(p.BeigeDarker, p.Black)),
      Active: fill(by(p.ActionBlueTintHover, night.actionTintPressed)),
      input: {
        backgroundColor: card,
        disabledBackgroundColor: by(p.BeigeDarker, MixColors(night.raised, night.ground, 0.5)),
        textColor: ink,
        placeholderColor: p.Placeholder,
      },
      outline: { Focused: p.ActionBlue, Error: p.Error, Separator: greyLine },
    },
    snackbar: {
      Success: textOn(p.Success, p.White),
      Error: textOn(p.Error, p.White),
      Warning: textOn(p.Warning, p.White),
      Info: textOn(p.ActionBlue, p.White),
    },
    calendar: {
      backgroundColor: sheet,
      dayTextColor: ink,
      disabledDayTextColor: by(p.Placeholder, darken(p.Placeholder, 0.4)),
      todayTextColor: ink,
      todayBackgroundColor: greyLine,
      selectedDayTextColor: by(p.blueText, p.White),
      selectedDayBackgroundColor: actionTint,
      successDayTextColor: by(p.Success, p.SuccessTint),
      successDayBackgroundColor: by(p.SuccessTint, night.success),
      selectedSuccessDayTextColor: selectedDayText(p.Success, p.SuccessTint),
      selectedSuccessDayBackgroundColor: selectedDay(p.SuccessTint, night.success),
      warningDayTextColor: by(p.Warning, p.WarningTint),
      warningDayBackgroundColor: by(p.WarningTint, night.warning),
      selectedWarningDayTextColor: selectedDayText(p.Warning, p.WarningTint),
      selectedWarningDayBackgroundColor: selectedDay(p.WarningTint, night.warning),
      errorDayTextColor: by(p.Error, p.ErrorTint),
      errorDayBackgroundColor: by(p.ErrorTint, night.error),
      selectedErrorDayTextColor: selectedDayText(p.Error, p.ErrorTint),
      selectedErrorDayBackgroundColor: selectedDay(p.ErrorTint, night.error),
      periodBackground: by(MixColors(p.ActionBlueTint, p.White, 0.3), darken(night.blueTint, 0.3)),
      myTimeBarBackground: by(p.SuccessTint, MixColors(night.successTint, night.raised, 0.4)),
      myTimeBarFill: by(p.Success, night.success),
      myTimeTodayBarBackground: by(p.ActionBlueTint, MixColors(p.ActionBlue, night.raised, 0.8)),
      myTimeTodayBarFill: p.ActionBlue,
      myTimeSelectedBarBackground: by(p.ActionBlueTintHover, night.blueTint),
      myTimeSelectedBarFill: p.ActionBlue,
      myTimeFutureBarBackground: greyLine,
    },
    switch: {
      active: { backgroundColor: p.ActionBlue, disabledBackgroundColor: switchOff },
      inactive: { backgroundColor: switchOff, disabledBackgroundColor: switchOff },
      thumbColor: p.White,
    },
    dashboardCard: {
      Beige: textOn(darkBeige, ink),
      Salmon: textOn(by(p.Salmon, night.salmon), ink),
      ContrastBlue: textOn(by(p.ContrastBlue, '#092F4F'), p.White),
      FreshMint: textOn(by(p.FreshMint, night.mint), ink),
      ActionBlue: textOn(p.ActionBlue, p.White),
      ActionBlueTint: textOn(blueTint, ink),
      Success: textOn(p.SuccessTint, p.AlmostBlack),
      Warning: textOn(p.WarningTint, p.AlmostBlack),
      Error: textOn(p.ErrorTint, p.AlmostBlack),
    },
    popup: fill(p.White),
    thread: {
      archive: fill(p.ActionBlue),
      unread: fill(greyOutline),
      request: { Default: fill(beige), Agreed: fill(successTint) },
    },
    tipBubble: {
      Default: { backgroundColor: sheet, iconColor: blue },
      Informative: { backgroundColor: beige, iconColor: blue },
      Expressed: { backgroundColor: actionTint, iconColor: blue },
      Warning: { backgroundColor: warningTint, iconColor: by(p.Warning, night.warning) },
    },
    connectionBar: {
      Connected: { backgroundColor: p.Success, color: p.White },
      Disconnected: { backgroundColor: p.Error, color: p.White },
    },
    activitySpinner: { stops: [p.ActionBlue, p.blue11, p.FreshMint] as const },
    comments: {
      separator: p.grey1,
      bubble: { Default: commentBubble(beige), White: commentBubble(greyOutline) },
      keyboardAccessory: {
        Default: {
          background: ground,
          inputBackground: beige,
          border: by(p.BeigeDark, night.line),
        },
        White: { background: sheet, inputBackground: greyOutline, border: handle },
      },
    },
    /** Pairs of a skeleton's colour and its highlight. */
    placeholder: {
      default: by([p.beige4, p.beige6], [night.line, night.raised]),
      dark: by([p.beige7, p.beige9], [night.raised, night.raised]),
      grey: by([p.grey1, p.grey0], [night.line, night.raised]),
      greyDark: by([p.grey1, p.grey0], [night.raised, night.raised]),
    },
    phoneInput: {
      borderColor: by(p.beige10, night.line),
      focusedBorderColor: p.ActionBlue,
      backgroundColor: beige,
    },
    mapView: {
      pin: {
        inactive: { backgroundColor: p.ActionBlue, color: p.White },
        active: { backgroundColor: p.ActionBlueTint, color: p.blueText },
      },
    },
    listTextInput: { backgroundColor: blueTint, borderColor: p.ActionBlue },
    myTimeBar: { background: successTint, color: by(p.Success, p.White) },
    myTimePendingBar: { background: warningTint, color: p.Warning },
  };
}
