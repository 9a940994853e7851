/*
 * Registers the hub at once and nine further screens by name alone, their code sitting behind a
 * dynamic import.
 */
import { registerScreens, registerScreensLater } from '@/navigation';

import { Profile } from './hub/Profile';

registerScreens({
  Profile: () => Profile,
});

registerScreensLater(
  [
    'BlockedUsers',
    'DeleteAccount',
    'DeleteAccountConfirm',
    'DeleteAccountSummary',
    'NotificationsGroups',
    'NotificationsSettings',
    'ProfileChooseAvatar',
    'ProfileEdit',
    'Settings',
  ],
  () => import('./laterScreens'),
);
