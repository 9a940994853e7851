/*
 * Checks the older icon: its size and colour, the fallback to a picture, and when it warns about
 * its own use. Size is read from the outer box and colour from the stroke of the drawn path, so
 * the cases cover what reaches the page.
 */
import { render } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { resetStore } from '@test/store';
import { VerboseLog } from '@/core/base/VerboseLog';
import { defaultTheme } from '@/Interface/Theme';
import { Icon } from './Icon';

type Props = Omit<ComponentProps<typeof Icon>, 'source'>;

afterEach(() => jest.restoreAllMocks());

// In the last case `style` beats both other sources: 30 replaces the default of 24, and #123456
// replaces the error colour.
test.each<[Props, side: number, color: string]>([
  [{}, 24, defaultTheme.icons.AlmostBlack],
  [{ size: '12', tint: 'action' }, 12, defaultTheme.typography.ActionBlue],
  [{ size: '36', tint: 'neutral' }, 36, defaultTheme.typographyDeprecated.neutral],
  [{ size: 20, tint: 'white' }, 20, 'white'],
  [{ tint: 'error', style: { tintColor: '#123456', width: 30 } }, 30, '#123456'],
])('%j is %d wide and %s', (props, side, color) => {
  const { container } = render(<Icon source="close24" {...props} />);
  expect(container.querySelector('div')?.style.width).toBe(`${side}px`);
  expect(container.querySelector('path')?.getAttribute('stroke')).toBe(color);
});

test('a source that is no name is shown as a picture', () => {
  const { container } = render(<Icon source={{ uri: 'https://example.org/logo.png' }} />);
  expect(container.querySelector('img')?.src).toBe('https://example.org/logo.png');
});

// Three renders give two warnings. Changing only the size leaves the message as it was, so it
// isn't repeated, while a new source makes a new message.
test.each([
  [true, ['close24', 'plus']],
  [false, []],
])('with debug mode %s it warns about %j', (debug, sources) => {
  resetStore({ debug: { debug } });
  const warn = jest.spyOn(VerboseLog, 'warn');
  const { rerender } = render(<Icon source="close24" />);
  rerender(<Icon source="close24" size="18" />);
  rerender(<Icon source="plus" />);
  expect(warn.mock.calls).toEqual(
    sources.map((source) => ['Icon', expect.stringMatching(`^\\[DEPRECATED] .* ${source}$`)]),
  );
});
