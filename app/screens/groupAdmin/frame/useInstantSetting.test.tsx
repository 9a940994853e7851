/*
 * Drives the hook with a save whose answers the test gives by hand, so that two changes can
 * overlap and be answered in a chosen order.
 */
import { act, renderHook } from '@testing-library/react';

import { useInstantSetting } from './useInstantSetting';

test('a setting moves at once, and only a refusal of the last change moves it back', async () => {
  // One entry for each call of save, in order: 0 for the first 'on', 1 for 'auto', 2 for the last
  // 'on'.
  const answers: { accept: () => void; refuse: () => void }[] = [];
  const save = () =>
    new Promise<void>((accept, reject) =>
      answers.push({ accept, refuse: () => reject(new Error('refused')) }),
    );
  const { result, rerender } = renderHook(({ stored }) => useInstantSetting(stored, save), {
    initialProps: { stored: 'off' },
  });
  const shown = () => result.current[0];

  act(() => result.current[1]('on'));
  act(() => result.current[1]('auto'));
  expect(shown()).toBe('auto');
  // Refuses the older change while 'auto' is still waiting, which must not disturb it.
  await act(async () => answers[0]?.refuse());
  expect(shown()).toBe('auto');
  await act(async () => answers[1]?.refuse());
  expect(shown()).toBe('off');

  act(() => result.current[1]('on'));
  // The stored value arrives before the answer, so dropping the change afterwards shows no jump.
  rerender({ stored: 'on' });
  await act(async () => answers[2]?.accept());
  expect(shown()).toBe('on');
});
