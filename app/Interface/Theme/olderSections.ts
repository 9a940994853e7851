/*
 * Builds the colours of the older components for one theme. Values passed through `by` follow the
 * theme, light first and dark second, while plain palette colours and the ready-made schemes stay
 * as they are. The constants in the function prepare what several sections share, above all the
 * list of accents behind avatars, labels and initials. The returned object then arranges
 * everything by component, and its keys and nesting are what the readers of these colours depend
 * on.
 */
import { MixColors } from '@/utils';
import { actionButton, circleIcon, muted, scheme } from './olderSchemes';
import { colorScheme, palette as p } from './palette';
import { fill, night, type ByTheme } from './shades';

/**
 * Here `color` is the coloured part and `tint` the white on it. In `colorOn` below, `color` is
 * what stands on the background, so the two shapes can't be exchanged.
 */
const whiteOn = (color: string) => ({ color, tint: p.white });
/**
 * The background comes first: `labelDeprecated.positive` puts #008f79 on #ccede8.
 */
const colorOn = (backgroundColor: string, color: string) => ({ backgroundColor, color });
/**
 * White stays on top in all three states and only the background moves. For `mail` it grows
 * lighter, from #0078ff through #1a85ff to #3393ff.
 */
const shareButton = (rest: string, active: string, disabled: string) =>
  scheme([rest, p.white], [active, p.white], [disabled, p.white]);

/** The sections of the older components. Most keep their light colours in the dark theme. */
export function olderSections(by: ByTheme) {
  const sheet = by(p.white, p.Black);
  const blue = by(p.blueText, night.blue);
  // Leaves the light theme's colour untouched and blends it with the dark ground in the dark
  // theme, so that bright accents stand out less there.
  const dimmed = (color: string) => by(color, MixColors(color, night.ground, 0.4));
  // The order matters, because avatars pair a background and the colour of the initials by
  // position. Both lists are built from this one, so an accent added here lengthens them together.
  const accents = [p.aqua9, p.salamon11, p.beige10, p.lightBlue10, p.lightOrange10, p.lightRed10];
  // Seven entries, matching the seven in `initialsColor`: the first, from #5a90bd, goes with
  // white, and the six accents with near black in the light theme. A colour added only here would
  // have no partner there. `global.avatar` and `avatar.backgroundColor` share this very array,
  // while `labels` starts from the paler `cobalt6` instead.
  const avatarColors = [p.cobalt7, ...accents].map(dimmed);
  // The light covers differ in hue, but all of them become the same 80% black in the dark theme.
  const veil = (light: string): string => by(light, 'rgba(0, 0, 0, 0.8)');

  // `circleIcon` and `actionButton` go in by reference, so the results of all calls share them and
  // a write to one would reach both themes. In `chatBubble.left`, `by` picks a whole pair before
  // it is spread, which keeps the background and its text from the same theme.
  return {
    global: {
      backgroundColor: p.beige3,
      background: colorScheme.BACKGROUND_SCHEME,
      foreground: colorScheme.FOREGROUND_SCHEME,
      avatar: avatarColors,
      labels: [p.cobalt6, ...accents].map(dimmed),
    },
    typographyDeprecated: {
      black: by(p.Black, p.White),
      primary: by(p.grey6, p.White),
      secondary: by(p.grey5, night.grey),
      supplementary: by(muted, p.Placeholder),
      title: by(p.cobalt10, p.FreshMint),
      action: blue,
      error: by(p.red5, p.Error),
      destructive: by(p.red5, p.Error),
      disabled: by(p.grey1, p.Grey),
      neutral: p.orange5,
      white: p.White,
    },
    actionIcon: whiteOn(p.blue10),
    positiveActionIcon: whiteOn(p.green4),
    negativeActionIcon: whiteOn(p.red4),
    badgeDeprecated: whiteOn(p.red4),
    backBadge: whiteOn(p.blue10),
    avatar: {
      backgroundColor: avatarColors,
      /** White can't be read on the light theme's pale colours. */
      initialsColor: [p.White, ...accents.map(() => by(p.AlmostBlack, p.White))],
      teamBackgroundColor: p.aqua11,
      dark: fill(p.cobalt10),
      onlineStatus: colorOn(p.green4, p.white),
    },
    switchDeprecated: {
      ios: { onTintColor: p.blue10, tintColor: p.beige6 },
      android: {
        onTintColor: p.blue6,
        tintColor: p.beige10,
        thumbTintColorSelected: p.cobalt10,
        thumbTintColor: p.beige5,
      },
    },
    textInput: { backgroundColor: sheet, placeholder: by(muted, p.Grey) },
    listItemDeprecated: {
      offsideAction: colorOn(p.blue10, p.white),
      highlightedTint: p.blue1,
      highlightedAvatarBackground: p.blue2,
      highlightedAvatarIcon: p.white,
    },
    labelDeprecated: {
      positive: colorOn(p.green1, p.green5),
      negative: colorOn(p.red1, p.red4),
      neutral: colorOn(p.orange1, p.orange5),
      grey: colorOn(p.grey1, p.grey6),
      contrast: colorOn(p.grey6, p.white),
    },
    bottomSheet: {
      backgroundColor: sheet,
      handleColor: by(p.grey2, night.raised),
      border: by(p.grey1, night.ground),
      selectedBackground: p.blue1,
    },
    sheetBubble: { backgroundColor: p.white, actionColor: p.cobalt10 },
    cancelBubble: { blue: { background: p.blue10 } },
    alternateCard: fill(sheet),
    alertCard: colorOn(p.red1, p.red4),
    greyCard: fill('#f5f5f4'),
    chatBubble: {
      action: fill(sheet),
      left: {
        ...by(colorOn(p.beige6, p.AlmostBlack), colorOn(night.raised, p.White)),
        typingDots: by(p.beige10, night.raised),
        linkColor: blue,
      },
      right: { ...colorOn(p.ActionBlue, p.White), typingDots: p.White, linkColor: p.White },
    },
    chatImage: { tint: p.cobalt10, color: p.beige7, disabledTint: muted, disabledColor: p.beige8 },
    chatSend: {
      ...whiteOn(p.blue10),
      activitySpinner: p.grey5,
      disabledTint: p.white,
      disabledColor: p.beige8,
      processingTint: p.beige8,
    },
    circleIcon,
    actionButton,
    assistant: { popup: { background: p.blue10, foreground: p.white } },
    blur: {
      blurAmount: 7,
      blurType: by('light', 'extraDark'),
      coverColor: veil('rgba(255, 255, 255, 0.8)'),
      backgroundCoverColor: veil('rgba(255, 247, 240, 0.8)'),
      semiDarkCoverColor: veil('rgba(236, 226, 218, 0.8)'),
      solidColor: sheet,
      backgroundSolidColor: by(p.beige3, night.ground),
      semiDarkSolidColor: by(p.beige5, p.Black),
    },
    tableView: {
      background: by(p.beige5, night.ground),
      tableHeader: { background: by(p.beige3, night.ground), foreground: by(p.cobalt10, p.White) },
      tableItemRounded: {
        border: by(p.beige8, night.line),
        borderLight: by(p.beige6, night.line),
        background: by(p.beige1, night.raised),
      },
      tableItem: {
        border: by(p.beige8, night.raised),
        borderLight: by(p.beige6, night.raised),
        background: by(p.beige3, night.ground),
        errorBackground: by(p.red1, p.Error),
        foreground: {
          primary: by(p.grey6, p.White),
          secondary: by(p.grey5, p.SecondaryGrey),
          action: blue,
          placeholder: by(muted, p.SecondaryGrey),
          icon: by(p.cobalt10, p.FreshMint),
          arrow: by(muted, p.Grey),
        },
      },
    },
    keyboardAccessory: {
      border: by(p.grey1, night.raised),
      background: sheet,
      input: { foreground: p.grey5, placeholder: p.grey4, background: '#f5f5f5', border: p.grey2 },
      sendAction: scheme([p.blue10, p.white], [p.blue11, p.white], [p.grey3, p.grey0]),
      addImage: scheme([p.grey1, p.cobalt10], [p.grey2, p.cobalt10], [p.grey1, p.cobalt4]),
    },
    map: { polygonBorder: p.blue10, polygonFill: 'rgba(0, 120, 255, 0.2)' },
    inviteCard: { background: p.cobalt10, foreground: p.white },
    modules: {
      home: {
        requestButton: fill(p.lightBlue10),
        eventButton: fill(p.salamon10),
        seeAllCard: fill(p.white),
      },
      profile: {
        foregroundColor: p.cobalt10,
        salamon: p.salamon10,
        green: p.aqua10,
        lightBlue: p.lightBlue10,
        orange: p.lightOrange10,
        beige: p.beige6,
      },
      groups: {
        sharingLink: {
          mail: shareButton(p.blue10, p.blue9, p.blue8),
          message: shareButton(p.aqua10, p.aqua9, p.aqua8),
          clipboard: shareButton(p.grey6, p.grey5, p.grey4),
        },
      },
    },
  };
}
