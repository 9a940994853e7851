/*
 * Checks a row's heading and picture through `describeSender` and `describeAvatar` together, and
 * checks that the push hook asks anew on return. The second test mocks the permission and moves
 * the hook between away and active through the document's visibility.
 */
import type { NotificationRecord } from '@protocol';
import { act, renderHook } from '@testing-library/react';

import { NotificationService } from '@/api';
import { describeAvatar } from '@/Interface/Avatar/describeAvatar';

import { describeSender } from './describeSender';
import { useIsPushDisabled } from './PushDisabledTip';

const kari = { _id: 'kari', firstname: 'Kari', lastname: 'Lie', avatar: { secure_url: 'face' } };
/**
 * The team's own picture differs from the one in the record, so the cases can tell them apart: the
 * record's is shown, and a null there leaves no picture instead of the old one.
 */
const choir = { _id: 'choir', name: 'Choir', avatar: { secure_url: 'old logo' } };

test.each([
  [{ title: { body: 'Welcome' }, avatar: kari }, 'Welcome', 'face'],
  [{ title: { body: '' }, avatar: kari }, 'Kari Lie', 'face'],
  [{ teamObj: choir, avatar: { secure_url: 'logo' } }, 'Choir', 'logo'],
  [{ teamObj: choir, avatar: null }, 'Choir', undefined],
  [{ avatar: 'address' }, undefined, 'address'],
  [{ avatar: null }, undefined, undefined],
])('%j is headed %s and shows %s', (record, heading, picture) => {
  const sender = describeSender(record as NotificationRecord);
  expect([sender.heading, describeAvatar(sender.picture).picture]).toEqual([heading, picture]);
});

test('push that was allowed in the settings counts as soon as the person is back', async () => {
  const permission = jest.spyOn(NotificationService, 'checkPermission');
  const allow = (alert: boolean) =>
    permission.mockResolvedValue({ alert, badge: false, sound: false });
  // The async `act` lets the mocked promise settle, so the hook's new state is in place before the
  // expectation.
  const become = (state: DocumentVisibilityState) =>
    act(async () => {
      jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
      document.dispatchEvent(new Event('visibilitychange'));
    });

  allow(false);
  const { result } = renderHook(useIsPushDisabled);
  await become('visible');
  expect(result.current).toBe(true);

  await become('hidden');
  // Changed while hidden, so only the check on return can bring the new answer.
  allow(true);
  await become('visible');
  expect(result.current).toBe(false);
});
