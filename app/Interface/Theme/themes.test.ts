/*
 * Guards the finished themes and the style cache built on them. `textPairs` gathers text colours
 * with their grounds from a theme, `asHex` brings both into one notation, and the pairs whose
 * contrast is too low must match a written list for that theme. Further tests pin some mixed
 * colours, the choice of a theme by its stored name, and the moments at which `createStyles` may
 * hand out the same sheet again.
 */
import { getContrastRatio, RgbToHex } from '@/utils';
import { buttonInk } from '../Button';
import { darkTheme, defaultTheme, themeNamed, type Theme } from './themes';
import { createStyles } from './useStyles';

/**
 * The name identifies the pair in `knownLowContrast`. It must hold no white space, since that list
 * is split there.
 */
type Pair = [name: string, text: string, ground: string];

/** The text colours with the grounds on which the app draws them. */
function textPairs(theme: Theme): Pair[] {
  const { main, card, typography, inputSearch, form, chatBubble, calendar, tableView } = theme;
  // Each remaining text colour is paired with all three, which gives names such as
  // Placeholder/screen and Placeholder/card.
  const grounds = {
    screen: main.backgroundColor,
    card: card.backgroundColor,
    sheet: main.alternateBackgroundColor,
  };
  // These are for coloured grounds, where their components pair them.
  const { White, ActionBlueTint, Salmon, FreshMint, ...inks } = typography;
  // A variant called Opaque is dropped before its colours are read, so it is never measured.
  const variants = (section: 'badge' | 'label' | 'snackbar' | 'dashboardCard') =>
    Object.entries(theme[section])
      .filter(([variant]) => variant !== 'Opaque')
      .map(([variant, colors]): Pair => [
        `${section}.${variant}`,
        colors.textColor,
        colors.backgroundColor,
      ]);
  // `Object.keys` gives plain strings. The cast lets each name index `theme.pressable` as well,
  // which holds while both sections have the same variants.
  const buttons = Object.keys(theme.button) as (keyof Theme['button'])[];

  // The order counts: the low pairs are compared with the list as arrays, so moving an entry here,
  // or a key in a theme section, means moving its name in the list.
  return [
    ...Object.entries(inks).flatMap(([ink, color]) =>
      Object.entries(grounds).map(([name, ground]): Pair => [`${ink}/${name}`, color, ground]),
    ),
    ...buttons.map((name): Pair => [
      `button.${name}`,
      buttonInk(theme, name),
      theme.pressable[name].normal,
    ]),
    ...(['badge', 'label', 'snackbar', 'dashboardCard'] as const).flatMap(variants),
    ...Object.entries(theme.connectionBar).map(([state, bar]): Pair => [
      `connectionBar.${state}`,
      bar.color,
      bar.backgroundColor,
    ]),
    ...theme.avatar.backgroundColor.map((ground, index): Pair => [
      `avatar.${index}`,
      theme.avatar.initialsColor[index] ?? '',
      ground,
    ]),
    ...(['selected', 'success', 'warning', 'error'] as const).map((day): Pair => [
      `calendar.${day}`,
      calendar[`${day}DayTextColor`],
      calendar[`${day}DayBackgroundColor`],
    ]),
    ['search.text', inputSearch.textColor, inputSearch.backgroundColor],
    ['search.placeholder', inputSearch.placeholderColor, inputSearch.backgroundColor],
    ['input.text', form.input.textColor, form.input.backgroundColor],
    ['input.placeholder', form.input.placeholderColor, form.input.backgroundColor],
    ['chat.left', chatBubble.left.color, chatBubble.left.backgroundColor],
    ['chat.right', chatBubble.right.color, chatBubble.right.backgroundColor],
    ['comment', theme.comments.bubble.Default.foreground, theme.comments.bubble.Default.background],
    ['table.primary', tableView.tableItem.foreground.primary, tableView.tableItem.background],
    ['table.secondary', tableView.tableItem.foreground.secondary, tableView.tableItem.background],
  ];
}

function asHex(color: string) {
  if (color.startsWith('#')) return color;
  // Takes runs of digits, so the channels must be whole numbers: 'rgba(20, 78, 69, 1)' gives 20,
  // 78, 69 and 1, and the last is ignored. A translucent colour is thus measured as if it were
  // opaque. Without digits the result is black.
  const [red = 0, green = 0, blue = 0] = color.match(/\d+/g)?.map(Number) ?? [];
  return RgbToHex(red, green, blue);
}

// The brand's colours leave these below 4.5. The lists may get shorter, never longer.
const knownLowContrast = {
  default: `
    Placeholder/screen Placeholder/card Placeholder/sheet Error/screen Error/card Error/sheet
    Success/screen Success/card Success/sheet Warning/screen Warning/card Warning/sheet
    SalmonDark/screen button.Primary button.Error button.Warning button.Success badge.Push
    badge.Action badge.DarkBeige badge.Error badge.Success badge.Warning badge.Important
    label.Success label.Warning label.Error label.ActionBlue snackbar.Success snackbar.Error
    snackbar.Warning snackbar.Info dashboardCard.ActionBlue connectionBar.Connected
    connectionBar.Disconnected avatar.0
    calendar.success calendar.warning calendar.error input.placeholder chat.right`,
  dark: `
    ContrastBlue/screen ContrastBlue/card ContrastBlue/sheet button.Primary button.Error
    button.Warning button.Success badge.Push badge.Action badge.SecondaryGrey badge.Informative
    badge.Error badge.Success badge.Warning badge.Important label.Warning label.ActionBlue
    snackbar.Success snackbar.Error snackbar.Warning snackbar.Info dashboardCard.FreshMint
    dashboardCard.ActionBlue connectionBar.Connected connectionBar.Disconnected avatar.1 avatar.2
    avatar.3 avatar.4 avatar.5 calendar.success calendar.warning calendar.error chat.right
    table.secondary`,
};

test.each([defaultTheme, darkTheme])(
  'no further text of the $name theme is hard to read',
  (theme) => {
    // A ratio of exactly 4.5 passes.
    const low = textPairs(theme)
      .filter(([, text, ground]) => getContrastRatio(asHex(text), asHex(ground)) < 4.5)
      .map(([name]) => name);
    // The match works both ways: a newly low pair fails, and so does a listed one that has become
    // readable, until its name is taken out. Without `trim` the leading line break would yield an
    // empty first name.
    expect(low).toEqual(knownLowContrast[theme.name].trim().split(/\s+/));
  },
);

// Shows that the mixing weights still give these results. The pressed SuccessTint of the dark
// theme starts from #16574d, or 22, 87, 77; nine tenths of that are 19.8, 78.3 and 69.3, rounded
// to 20, 78 and 69.
test.each([
  [defaultTheme.pressable.Error.active, 'rgba(230, 92, 93, 1)'],
  [darkTheme.pressable.Secondary.active, 'rgba(52, 52, 52, 1)'],
  [darkTheme.pressable.SuccessTint.active, 'rgba(20, 78, 69, 1)'],
  [darkTheme.pressable.Quaternary.normal, 'rgba(25, 37, 51, 1)'],
  [darkTheme.avatar.backgroundColor[0], 'rgba(65, 98, 125, 1)'],
  [defaultTheme.calendar.selectedErrorDayTextColor, 'rgba(230, 24, 26, 1)'],
  [defaultTheme.calendar.selectedWarningDayBackgroundColor, '#ffdaa1'],
  [darkTheme.calendar.selectedSuccessDayBackgroundColor, '#00a891'],
  [darkTheme.calendar.periodBackground, 'rgba(30, 61, 98, 1)'],
])('the mixed colour %s is the designed one', (mixed, designed) => {
  // Compares the strings themselves, so another notation of the same colour fails too.
  expect(mixed).toBe(designed);
});

test('only the stored name "dark" gives the dark theme', () => {
  // The comparison is case-sensitive, and a missing name falls back to the light theme.
  expect(['dark', 'Dark', '', null].map((name) => themeNamed(name).name)).toEqual([
    'dark',
    'default',
    'default',
    'default',
  ]);
});

test('a style sheet is shared until one of its inputs changes', () => {
  const styles = createStyles(({ theme, dimensions }, { gap }: { gap: number }) => ({
    row: { gap, width: dimensions.width, backgroundColor: theme.main.backgroundColor },
  }));
  // One object for all calls, because the cache compares insets by identity. A new literal in each
  // call would rebuild the sheet every time. Dimensions are compared by width and height, so those
  // may be new objects.
  const insets = { top: 0, right: 0, bottom: 0, left: 0 };
  const sheet = ({ theme = defaultTheme, width = 390, gap = 8 }) =>
    styles({ theme, dimensions: { width, height: 844 }, insets }, { gap });

  // Both calls pass a new params object, yet its entries are flattened to 'gap' and 8 and compared
  // one by one, so the sheet is the same object.
  expect(sheet({})).toBe(sheet({}));
  // From here each call changes one more input than the call before. An input left out of the
  // comparison would return the previous sheet: without the width, the next line would still read
  // 390.
  expect(sheet({ gap: 4 }).row.gap).toBe(4);
  expect(sheet({ gap: 4, width: 320 }).row.width).toBe(320);
  expect(sheet({ gap: 4, width: 320, theme: darkTheme }).row.backgroundColor).toBe('#1C1C1C');
});
