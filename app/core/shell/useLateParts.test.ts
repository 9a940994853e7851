/*
 * Checks that a language arriving late is applied only when no input holds text.
 */
import { renderHook } from '@testing-library/react';

import { latePart } from '@/core/base/latePart';
import { Localization } from '@/i18n';

import { useLateParts } from './useLateParts';

jest.mock('@/navigation/navigationRef', () => ({
  navigationRef: { getRootState: () => ({ routes: [] }), addListener: () => () => {} },
}));

test('a language that comes late is not spoken while somebody writes', async () => {
  const catchUp = jest.spyOn(Localization, 'catchUp');
  // Offline, the hook fetches nothing itself but still listens for late parts, so the two fetches
  // below are what triggers it.
  renderHook(() => useLateParts(false));
  document.body.innerHTML = '<input value="Ann">';
  await latePart('German', async () => 'de').fetch();
  expect(catchUp).not.toHaveBeenCalled();
  document.body.innerHTML = '<input>';
  await latePart('Danish', async () => 'da').fetch();
  expect(catchUp).toHaveBeenCalled();
});
