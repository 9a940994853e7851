/*
 * Checks where a menu is placed and how presses on it are counted. The placement table calls
 * placeMenu directly with plain rectangles, so it needs no rendering. The other tests render a
 * ContextMenu and drive it with clicks and fake timers, because both the fade-out and the
 * double-tap guard depend on elapsed time.
 */
import { act, fireEvent, render, screen } from '@test/render';
import { Button } from '@/Interface/Button';
import { ContextMenu, ContextMenuItem } from '.';
import { placeMenu } from './placeMenu';

const phone = { x: 0, y: 0, width: 400, height: 800 };

// The y values include the 4 added after clamping: a trigger at 100 that is 40 high ends at 140,
// so the menu stands at 144. In the last row the column ends at 700, so lining up the right edges
// gives 500, and the edge margin pulls that back to 700 - 200 - 8 = 492.
test.each([
  ['under the trigger', { x: 50, y: 100 }, phone, { x: 50, y: 144, isAbove: false }],
  ['above it near the foot', { x: 50, y: 700 }, phone, { x: 50, y: 404, isAbove: true }],
  ['flush with it near the right edge', { x: 340, y: 100 }, phone, { x: 180 }],
  ['clear of the left edge', { x: 0, y: 100 }, phone, { x: 8 }],
  ['pushed up with room on neither side', { x: 50, y: 200 }, { ...phone, height: 400 }, { y: 96 }],
  ["within a wide window's column", { x: 660, y: 100 }, { ...phone, x: 300 }, { x: 492 }],
])('a menu stands %s', (_, corner, area, place) => {
  const trigger = { ...corner, width: 40, height: 40 };
  expect(placeMenu({ width: 200, height: 300 }, trigger, area)).toMatchObject(place);
});

describe('a double tap on an entry', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test.each([
    ['runs it once and closes the menu', {}, 1, false],
    ['runs it twice if it keeps the menu open', { autoclose: false }, 2, true],
    ['does nothing if it is disabled', { disabled: true }, 0, true],
  ])('%s', (_, props, runs, staysOpen) => {
    const [onPress, onTriggerPress] = [jest.fn(), jest.fn()];
    render(
      <ContextMenu trigger={<Button onPress={onTriggerPress}>Sort</Button>}>
        <ContextMenuItem {...props} onPress={onPress}>
          By name
        </ContextMenuItem>
      </ContextMenu>,
    );
    // The entry is looked up again for its second click, which works because no time has passed
    // and a closing menu is still mounted. The 200 ms that follow outlast the 120 ms fade.
    for (const text of ['Sort', 'By name', 'By name']) fireEvent.click(screen.getByText(text));
    act(() => jest.advanceTimersByTime(200));

    expect(onPress).toHaveBeenCalledTimes(runs);
    expect(onTriggerPress).not.toHaveBeenCalled();
    expect(!!screen.queryByText('By name')).toBe(staysOpen);
  });
});

test('the second tap of a double tap on the trigger leaves the menu open', () => {
  jest.useFakeTimers();
  render(
    <ContextMenu trigger={<Button>Sort</Button>}>
      <ContextMenuItem>By name</ContextMenuItem>
    </ContextMenu>,
  );
  // Each 400 ms wait serves twice: it carries the next tap past the 300 ms guard, and it lets a
  // fade that has begun finish.
  const tapBeside = () => {
    fireEvent.click(screen.getByLabelText('Close'));
    act(() => jest.advanceTimersByTime(400));
  };

  fireEvent.click(screen.getByText('Sort'));
  tapBeside();
  expect(screen.queryByText('By name')).toBeTruthy();
  tapBeside();
  expect(screen.queryByText('By name')).toBeNull();
  jest.useRealTimers();
});

test('without entries the trigger is no button', () => {
  render(<ContextMenu trigger={<Button>Sort</Button>}>{false}</ContextMenu>);
  expect(screen.getByText('Sort')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
});
