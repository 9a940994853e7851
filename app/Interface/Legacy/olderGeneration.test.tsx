/*
 * Checks the older text styles, formatted text and buttons through what a user would meet: sizes,
 * colours, opened addresses, visible text and presses. The link tests replace the functions that
 * leave the screen with ones that write to a shared list, so that one comparison shows both what
 * was opened and that nothing else was.
 */
import { fireEvent, render, screen } from '@test/render';
import { Linking } from 'react-native';
import { BottomSheet } from '@/Interface/Overlays';
import { darkTheme, defaultTheme } from '@/Interface/Theme';
import { Navigate } from '@/navigation';
import { ActionButton, BODY, CircleIcon, FormattedText, HEADER, styleCompiler } from '.';

// Puts the real `Linking`, `Navigate` and `BottomSheet` functions back, so that no spy reaches the
// next test.
afterEach(() => jest.restoreAllMocks());

// Points get a line height of 1.4 times their size, so 10 gives 14. Heading 9 is held to the last
// level, 6, and 2.5 matches no level and gets no size. In the compiled sheet later fields win: the
// body style replaces the line height of 1 with 23, then 9 replaces its font size of 17.
test.each([
  [BODY({ size: 'LARGE' }), 20, 28],
  [BODY({ size: 'huge' }), 17, 23],
  [BODY({ size: 10 }), 10, 14],
  [BODY({ exclude: 'lineHeight' }), 17, undefined],
  [HEADER({ size: 'H3' }), 24, 33],
  [HEADER({ size: 9 }), 15, 21],
  [HEADER({ size: 2.5 }), undefined, undefined],
  [
    styleCompiler.complex({ a: { lineHeight: 1, typographyBody: {}, fontSize: [9, true] } }).a,
    9,
    23,
  ],
])('text style %# has its size', (style, fontSize, lineHeight) => {
  expect([style?.fontSize, style?.lineHeight]).toEqual([fontSize, lineHeight]);
});

test('older colour names follow the theme, and others are colours themselves', () => {
  expect(BODY({ color: 'Grey', theme: darkTheme }).color).toBe(
    darkTheme.typographyDeprecated.secondary,
  );
  expect(BODY({ color: 'white' }).color).toBe('white');
});

describe('formatted text', () => {
  let opened: string[];
  beforeEach(() => {
    opened = [];
    jest.spyOn(Linking, 'openURL').mockImplementation(async (address) => opened.push(address));
    // The "app " prefix tells navigation inside the app from addresses handed to the platform.
    jest.spyOn(Navigate, 'openUrl').mockImplementation((path) => void opened.push(`app ${path}`));
  });

  test.each([
    ['#terms', ['terms']],
    ['#unknown', []],
    ['TUVO://groups/aBc', ['app /groups/aBc']],
    ['example.org/Signed?K=v', ['http://example.org/Signed?K=v']],
    ['mailto:anna@example.org', ['mailto:anna@example.org']],
    ['javascript:alert(1)//http://tuvo://', []],
  ])('a link to %s opens %j', (href, expected) => {
    const anchors = { terms: () => opened.push('terms') };
    render(<FormattedText hrefTrigger={anchors}>{`<a href="${href}">Link</a>`}</FormattedText>);
    fireEvent.click(screen.getByRole('link'));
    expect(opened).toEqual(expected);
  });

  test.each([
    [0, ['sms:+4791234567']],
    [1, ['tel:+4791234567']],
    [undefined, []],
  ])('a phone number, answered with %s, opens %j', (choice, expected) => {
    // Answers at once, as if the user had picked that row; `undefined` stands for a sheet closed
    // without a choice.
    jest
      .spyOn(BottomSheet, 'showBottomSheetWithOptions')
      .mockImplementation((_, answer) => answer?.(choice));
    render(<FormattedText>Call +47 912 34 567.</FormattedText>);
    fireEvent.click(screen.getByRole('link'));
    expect(opened).toEqual(expected);
  });

  // Tags that are not supported vanish together with their text, but a closing tag without an
  // opening one stays as written.
  test.each([
    ['<b>Kept</b><i> gone</i><table>too</table>', 'Kept'],
    ['Only a closing </b> tag', 'Only a closing </b> tag'],
  ])('%s reads "%s"', (message, text) => {
    expect(render(<FormattedText>{message}</FormattedText>).container.textContent).toBe(text);
  });
});

test.each([
  ['action', 'primary'],
  ['negative-inv', 'negativeInv'],
  ['unknown', 'secondary'],
] as const)('an action button of type %s takes the scheme %s', (type, scheme) => {
  render(
    <ActionButton type={type} onPress={() => {}}>
      {2} left
    </ActionButton>,
  );
  // Setting the colour on a real element gives it the notation that the DOM uses, so the two
  // strings can be compared.
  const expected = document.createElement('p').style;
  expected.color = defaultTheme.actionButton[scheme].default.foreground;
  expect(screen.getByText('2 left').style.color).toBe(expected.color);
});

// There are two buttons, so 2 means one press for each.
test.each([
  [{}, 2],
  [{ disabled: true }, 0],
  [{ processing: true }, 0],
])('the older buttons, when %j, take %i presses', (state, presses) => {
  const onPress = jest.fn();
  render(
    <>
      <ActionButton {...state} onPress={onPress}>
        Save
      </ActionButton>
      <CircleIcon {...state} source="bell" onPress={onPress} />
    </>,
  );
  screen.getAllByRole('button').forEach((button) => fireEvent.click(button));
  expect(onPress).toHaveBeenCalledTimes(presses);
});
