/*
 * Renders the text components to a DOM and checks what a reader would see: computed styles, text
 * content, and what a press or a key does. `parseHtml` and `findLinks` are also tested directly on
 * strings, as tables of source and expected result, since the components draw what these return.
 * The font scale is mocked in one test, so mocks and the cached scale are reset after each.
 */
import { fireEvent, render, screen } from '@test/render';
import { Linking, PixelRatio } from 'react-native';
import { escapeMarkup, markup, serverMarkup } from '@/i18n';
import { darkTheme } from '@/Interface/Theme';
import { resetFontScaleCache } from '@/utils';
import {
  findLinks,
  parseHtml,
  Typography,
  TypographyLinkify,
  TypographyMarkup,
  type HtmlNode,
} from '.';

/**
 * `getByText` compares an element's own text, without that of its child elements, and throws
 * unless exactly one matches.
 */
const styleOf = (text: string) => getComputedStyle(screen.getByText(text));

afterEach(() => {
  jest.restoreAllMocks();
  // Restoring the mock is not enough: a scale cached under it could carry over into the next test.
  resetFontScaleCache();
});

describe('Typography', () => {
  test('takes its colour from the theme, and lets weight and custom colour win', () => {
    render(
      <>
        <Typography>plain</Typography>
        <Typography variant="Description" weight="700" color="Error" customColor="#010203">
          custom
        </Typography>
      </>,
      { theme: darkTheme },
    );
    // No colour is given, so AlmostBlack applies, which is white in the dark theme.
    expect(styleOf('plain')).toMatchObject({ fontSize: '16px', color: 'rgb(255, 255, 255)' });
    expect(styleOf('custom')).toMatchObject({ fontSize: '15px', color: 'rgb(1, 2, 3)' });
    expect(styleOf('custom').fontFamily).toContain('MessinaSans-Bold');
  });

  test("follows the device's text size up to a limit, unless told not to", () => {
    jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(2);
    // Drops a scale read before the mock was set.
    resetFontScaleCache();
    render(
      <>
        <Typography>grown</Typography>
        <Typography allowFontScaling={false}>fixed</Typography>
      </>,
    );
    // The device asks for 2, but 16 × 1.6 = 25.6, so growth stops at 1.6.
    expect([styleOf('grown').fontSize, styleOf('fixed').fontSize]).toEqual(['25.6px', '16px']);
  });

  // Each of these consists of several code points, such as a skin tone, joined people or a pair of
  // flag letters. The keycap even starts with a plain digit, while the digits and # of the room
  // must stay ordinary text.
  test.each(['👍🏽', '👨‍👩‍👧', '❤️', '🇳🇴', '1️⃣'])('draws %s whole, in the system font', (emoji) => {
    render(<Typography>{`Room #12 ${emoji} at 3`}</Typography>);
    // Finds an element only if the whole emoji stands alone in it; a split one would throw here.
    expect(styleOf(emoji).fontFamily).not.toContain('Messina');
    // The emoji sits in a child element, so the outer one's own text is the two halves, with the
    // double space between them collapsed.
    expect(screen.getByText('Room #12 at 3')).toBeTruthy();
  });
});

describe('parseHtml', () => {
  // Writes a tree as tag(children). Neighbouring strings run together, so it doesn't matter into
  // how many pieces the parser cuts a text.
  const outline = (nodes: HtmlNode[]): string =>
    nodes
      .map((node) => (typeof node === 'string' ? node : `${node.tag}(${outline(node.children)})`))
      .join('');

  // A bracket that opens no known tag stays text, and so does 'a<b and c>d', though it spells a b.
  // Open tags close at the end or at their parent's end, and a stray end tag vanishes. Entities
  // are decoded once: '&amp;lt;' becomes '&lt;' and not '<'.
  test.each([
    ['a <B>b <i>c</i></b><br/>d', 'a b(b i(c))br()d'],
    ['1 < 2 > 0, I <3 you', '1 < 2 > 0, I <3 you'],
    [
      'Aged <ten pay 50 kr. Bring cash -> <your name>',
      'Aged <ten pay 50 kr. Bring cash -> <your name>',
    ],
    ['if a<b and c>d', 'if a<b and c>d'],
    ['<b>never closed', 'b(never closed)'],
    ['stray</b> end', 'stray end'],
    ['<ul><li>one<li>two</ul>after', 'ul(li(one)li(two))after'],
    [
      '&lt;b&gt; &amp;lt; &#39;&#x1F44D; 20&deg; cr&egrave;me &nope;',
      "<b> &lt; '👍 20° crème &nope;",
    ],
    ['a<script>alert(1)</script><!-- <b> -->z', 'az'],
  ])('reads %s', (source, expected) => {
    expect(outline(parseHtml(source))).toBe(expected);
  });

  test('reads attributes in any quoting', () => {
    // Names are lowercased while values keep their case, and a > inside quotes doesn't end the
    // tag.
    expect(parseHtml(`<a HREF='/x?a=1&amp;B=2' title="1 > 0" rel=me>`)).toMatchObject([
      { attributes: { href: '/x?a=1&B=2', title: '1 > 0', rel: 'me' } },
    ]);
  });
});

describe('TypographyMarkup', () => {
  test('styles runs over the main look, and shows an escaped name as it was written', () => {
    const name = '<a href="x">Eve</a>';
    render(
      <TypographyMarkup tags={{ main: { variant: 'Small' }, b: { color: 'Error' } }}>
        {markup`Invited by <b>${escapeMarkup(name)}</b>`}
      </TypographyMarkup>,
    );
    expect(styleOf('Invited by').fontSize).toBe('14px');
    expect(styleOf(name).color).toBe('rgb(255, 102, 103)');
    // The escaped name must not have been parsed into a link.
    expect(screen.queryByRole('link')).toBeNull();
  });

  test('hands a link to the caller, by press or by key', () => {
    const onLinkPress = jest.fn();
    render(
      <TypographyMarkup
        onLinkPress={onLinkPress}
      >{markup`See <a href='#Terms'>terms</a>`}</TypographyMarkup>,
    );
    fireEvent.click(screen.getByRole('link'));
    fireEvent.keyDown(screen.getByRole('link'), { key: 'Enter' });
    // The address arrives as written, once for the press and once for the key.
    expect(onLinkPress.mock.calls).toEqual([['#Terms'], ['#Terms']]);
  });

  test('numbers a list, whatever white space stands between its items', () => {
    // The line breaks between the items must not be counted as items.
    render(
      <TypographyMarkup>{markup`Do:\n\n <ol>\n<li>this</li>\n<li>that</li></ol>`}</TypographyMarkup>,
    );
    expect(screen.getAllByRole('listitem').map((item) => item.textContent)).toEqual([
      '1.this',
      '2.that',
    ]);
    // `getByText` ignores white space at the ends, so the exact text is compared here to show that
    // the breaks before the list are gone.
    expect(screen.getByText('Do:').textContent).toBe('Do:');
  });

  test('lets the caller draw or leave out a tag', () => {
    const { container } = render(
      <TypographyMarkup
        customRenderers={{ em: ({ children }) => <Typography>[{children}]</Typography> }}
        filter={({ tag }) => tag !== 'table'}
      >
        {markup`in <em>Oslo</em><table>cells</table>`}
      </TypographyMarkup>,
    );
    // A tag that the filter refuses goes together with its contents.
    expect(container.textContent).toBe('in [Oslo]');
  });

  test('survives a hostile text', () => {
    // Every object inherits a `constructor`, so a plain lookup by tag name would find a function
    // even in empty `customRenderers`. The 5000 open tags would nest just as deep if each were
    // drawn.
    const text = `<constructor>${'<b>'.repeat(5000)}z`;
    const { container } = render(
      <TypographyMarkup customRenderers={{}}>{serverMarkup(text)}</TypographyMarkup>,
    );
    expect(container.textContent).toBe('<constructor>z');
  });
});

describe('links in plain text', () => {
  // A closing dot or an unpaired bracket is left out of the address, while a paired one stays in.
  // Phone numbers lose spaces, dots and hyphens but keep a leading +. The surroundings decide as
  // well: 512 345 678 is a phone number alone, but an amount before 'kr'.
  test.each([
    ['See https://example.org/Map?a=1.', ['https://example.org/Map?a=1']],
    ['(www.example.org/a_(b))', ['www.example.org/a_(b)']],
    [
      'anna.berg@example.org, tuvo://groups/Ab1',
      ['mailto:anna.berg@example.org', 'tuvo://groups/Ab1'],
    ],
    [
      '+47 912 34 567 or 22 33 44 55 or 070-123 45 67',
      ['tel:+4791234567', 'tel:22334455', 'tel:0701234567'],
    ],
    [
      '555-123-4567, 12-34-56-78, 512 345 678 or 4123 4567',
      ['tel:5551234567', 'tel:12345678', 'tel:512345678', 'tel:41234567'],
    ],
    ['Call 416.555.0123.', ['tel:4165550123']],
    ['On 2026-04-12 or 01.02.2026 at 10:30, 1 500 000 kr, order A12345678', []],
    ['Between 1 000 000 000 and 2 050 000 000', []],
    ['In 2025 2026 we got 512 345 678 kr, € 212 345 678, 3 212 345 678 and 150 000 000', []],
  ])('finds those of "%s"', (text, addresses) => {
    const runs = findLinks(text);
    expect(runs.flatMap(({ link }) => link?.address ?? [])).toEqual(addresses);
    // The runs must add up to the source, because the component draws nothing but their texts.
    expect(runs.map((run) => run.text).join('')).toBe(text);
  });

  test('a press on a link opens it and is no press on the text', () => {
    const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
    const onPress = jest.fn();
    render(<TypographyLinkify onPress={onPress}>Map: www.example.org/Map</TypographyLinkify>);

    fireEvent.click(screen.getByRole('link'));
    // `findLinks` leaves a www address without a scheme, so it has to be added on the way to
    // `openURL`.
    expect(open).toHaveBeenCalledWith('https://www.example.org/Map');
    // The link lies inside the pressable text, so a click that bubbled up would count there too.
    expect(onPress).not.toHaveBeenCalled();

    fireEvent.click(screen.getByText('Map:'));
    expect(onPress).toHaveBeenCalledTimes(1);
  });
});
