/*
 * Renders icons to the DOM inside a theme and compares attributes of the resulting SVG with the
 * glyph data and theme colours. `draw` does the rendering and hands back a reader for attributes,
 * which the tests use to check colour, glyph choice, masks and accessibility. Expectations come
 * from the same `glyphs` and theme objects that the icons use, so redrawing an icon does not break
 * them.
 */
import { render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { darkTheme, defaultTheme, ThemeProvider } from '@/Interface/Theme';
import { glyphs, Icons } from '.';

function draw(icon: ReactElement, theme = defaultTheme) {
  const { container } = render(<ThemeProvider theme={theme}>{icon}</ThemeProvider>);
  return {
    // Values come in document order, with null where a matching element lacks the attribute; the
    // tests compare whole lists, so a surplus path fails too.
    all: (selector: string, attribute: string) =>
      [...container.querySelectorAll(selector)].map((node) => node.getAttribute(attribute)),
    text: container.textContent,
  };
}

// As it arrives from the server, where no compiler checks it.
const unknown = 'nonsense' as never;
const { varied, unmarked } = glyphs;

test('every icon draws without a complaint and carries its name', () => {
  const error = jest.spyOn(console, 'error');
  // `Icons` also holds the enum tables. They are plain objects, not components, so they are left
  // out here.
  const icons = Object.entries(Icons).flatMap(([name, Icon]) =>
    typeof Icon === 'function' ? [{ name, Icon }] : [],
  );
  // An empty canvas is legal, so a missing drawing raises no error and has to be looked for.
  // `TextFormat` is the one icon whose default has no path.
  const blank = icons.filter(({ Icon }) => draw(<Icon />).all('path', 'd').length === 0);
  expect(blank.map(({ name }) => name)).toEqual(['TextFormat']);
  expect(icons.filter(({ name, Icon }) => Icon.displayName !== `Icon.${name}`)).toEqual([]);
  expect(error).not.toHaveBeenCalled();
  error.mockRestore();
});

test.each([
  ['the default', <Icons.Close />, defaultTheme, defaultTheme.icons.AlmostBlack],
  ['the default in the dark', <Icons.Close />, darkTheme, darkTheme.icons.AlmostBlack],
  ['a name', <Icons.Close color="Error" />, darkTheme, darkTheme.icons.Error],
  ['a literal', <Icons.Close color="#123456" />, darkTheme, '#123456'],
  ['a rising trend', <Icons.Trend />, defaultTheme, defaultTheme.icons.Success],
  ['a falling trend', <Icons.Trend direction="Down" />, defaultTheme, defaultTheme.icons.Error],
  ['a coloured trend', <Icons.Trend direction="Down" color="red" />, defaultTheme, 'red'],
  ['a tab', <Icons.TabHome color="red" />, darkTheme, darkTheme.icons.AlmostBlack],
  ['an active tab', <Icons.TabHome active color="red" />, darkTheme, darkTheme.icons.ActionBlue],
])('colour: %s', (_, icon, theme, color) => {
  // One colour in the list means that exactly one path was drawn, so a row needs an icon with a
  // single path.
  expect(draw(icon, theme).all('path', 'stroke')).toEqual([color]);
});

test.each([
  ['a variant', <Icons.User variant="Add" />, varied.User.Add],
  ['a direction', <Icons.Arrow direction="UpLeft" />, varied.Arrow.UpLeft],
  ['a flag', <Icons.Lock open />, varied.Lock.Open],
  ['a preset variant', <Icons.CalendarAdd />, varied.Calendar.Add],
  ['an unknown variant', <Icons.User variant={unknown} />, undefined],
  ['an unknown direction', <Icons.Chevron direction={unknown} />, varied.Chevron.Right],
  ['an unknown sign', <Icons.Attention variant={unknown} />, varied.Attention.Info],
  ['an unknown mark', <Icons.Calendar variant={unknown} />, unmarked.Calendar],
])('glyph: %s', (_, icon, glyph) => {
  // Undefined stands for an empty canvas: `User` has no fallback glyph, while the other icons
  // given an unknown value still draw something.
  expect(draw(icon).all('path', 'd')).toEqual(glyph ? [glyph.stroke] : []);
});

// The number 0 counts as no value and gives the days, but the string '0' is truthy and is written
// out.
test.each([
  [7, '7', varied.CalendarGroup.Blank],
  ['0', '0', varied.CalendarGroup.Blank],
  [0, '', varied.CalendarGroup.Days],
])('CalendarGroup with the value %j reads %j', (value, text, glyph) => {
  const icon = draw(<Icons.CalendarGroup value={value} />);
  expect([icon.text, icon.all('path', 'd')]).toEqual([text, [glyph.stroke]]);
});

// The stroke width is 1.5 * 24 / size: 3 at size 12 and 0.75 at size 48. The canvas then scales by
// 0.5 and 2, which makes both 1.5 points.
test('masked icons side by side each use their own mask, with cuts 1.5 points wide', () => {
  const { all } = draw(
    <>
      <Icons.VerifiedFilled size={12} />
      <Icons.VerifiedFilled size={48} />
    </>,
  );
  const ids = all('mask', 'id');
  expect(new Set(ids).size).toBe(2);
  expect(all('g', 'mask')).toEqual(ids.map((id) => `url(#${id})`));
  expect(all('mask path', 'stroke-width')).toEqual(['3', '0.75']);
});

test('screen readers meet only icons with a label', () => {
  const { all } = draw(
    <>
      <Icons.Close />
      <Icons.VerifiedFilled aria-label="Verified" />
    </>,
  );
  // Null shows that the labelled icon has no `aria-hidden` at all; `getByRole` would throw if it
  // found more than one image.
  expect(all('svg', 'aria-hidden')).toEqual(['true', null]);
  expect(screen.getByRole('img').getAttribute('aria-label')).toBe('Verified');
});
