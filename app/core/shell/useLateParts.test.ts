import { pass } from '@test/fakeServer';
import { renderHook } from '@testing-library/react';

import { serverClient } from '@/api';
import { storageIsFull } from '@/core/base/KeyValueStore';
import { latePart } from '@/core/base/latePart';
import { restartApp } from '@/core/session/maintenance';

import { useLateParts } from './useLateParts';

jest.mock('@/core/base/newBuild', () => ({
  newBuild: { look: async () => true, isThere: () => true, mayFollow: () => true },
}));
jest.mock('@/core/session/maintenance', () => ({ restartApp: jest.fn() }));
jest.mock('@/navigation/navigationRef', () => ({
  navigationRef: { getRootState: () => ({ routes: [] }), addListener: () => () => {} },
}));

test('an open page follows the server to a new build, but not when nothing is kept', async () => {
  jest.useFakeTimers();
  jest.spyOn(serverClient, 'isConnected').mockReturnValue(true);
  renderHook(() => useLateParts(false));
  const restarts = async () => {
    await latePart('the map', async () => 'map').fetch();
    await pass();
    return jest.mocked(restartApp).mock.calls.length;
  };
  expect(await restarts()).toBe(1);
  storageIsFull.emit();
  expect(await restarts()).toBe(1);
});
