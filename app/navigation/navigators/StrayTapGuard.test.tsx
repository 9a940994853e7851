import { fireEvent, render, screen } from '@test/render';
import { View } from 'react-native';

import { screenClosed } from '@/core/base/screenClosed';

/** With its ending: without it the browser's form would be found. */
const { StrayTapGuard }: typeof import('./StrayTapGuard') =
  jest.requireActual('./StrayTapGuard.tsx');

test('on a phone a tap right after a screen has closed does nothing', () => {
  jest.useFakeTimers();
  const onTap = jest.fn();
  render(
    <StrayTapGuard>
      <View testID="control" onStartShouldSetResponder={() => true} onResponderRelease={onTap} />
    </StrayTapGuard>,
  );
  const control = screen.getByTestId('control');
  function tapsAfter(ms: number) {
    jest.advanceTimersByTime(ms);
    fireEvent.mouseDown(control);
    fireEvent.mouseUp(control);
    return onTap.mock.calls.length;
  }

  expect(tapsAfter(0)).toBe(1);
  screenClosed.emit();
  // Nobody waits for as long as the clock is set back.
  jest.setSystemTime(0);
  expect([tapsAfter(60), tapsAfter(240), tapsAfter(100)]).toEqual([1, 1, 2]);
});
