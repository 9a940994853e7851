/*
 * Checks when recordDevice clears the lists kept in the store.
 */
import { resetStore } from '@test/store';

import { appStore, coreStateActions, dataActions } from '@/core/store';

import { recordDevice } from './appConfig';

test('the kept lists stay from start to start, until the app has another version', () => {
  const lists = () => Object.keys(appStore.getState().data);
  resetStore();
  // The first call stores the current facts; the next finds the same version and leaves Letters
  // alone.
  recordDevice();
  const entry = { items: [], total: 0, timestamp: 0 };
  appStore.dispatch(dataActions.setData({ cacheName: 'Letters', entry }));
  recordDevice();
  expect(lists()).toEqual(['Letters']);

  appStore.dispatch(coreStateActions.setDevice({ appVersion: '0.9' }));
  recordDevice();
  expect(lists()).toEqual([]);
});
