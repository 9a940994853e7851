/*
 * Imports the ten profile screens directly and registers them in one go, so loading this module
 * loads the code of them all.
 */
import { registerScreens } from '@/navigation';

import { BlockedUsers } from './blocked/BlockedUsers';
import { DeleteAccount } from './deletion/DeleteAccount';
import { DeleteAccountConfirm } from './deletion/DeleteAccountConfirm';
import { DeleteAccountSummary } from './deletion/DeleteAccountSummary';
import { ProfileChooseAvatar } from './edit/ProfileChooseAvatar';
import { ProfileEdit } from './edit/ProfileEdit';
import { Profile } from './hub/Profile';
import { NotificationsGroups } from './push/NotificationsGroups';
import { NotificationsSettings } from './push/NotificationsSettings';
import { Settings } from './settings/Settings';

// Each key is the name that navigation uses, as in Navigate.to('Settings') on the hub, so renaming
// one means changing its callers too. The values are functions that return the component, not the
// component itself.
registerScreens({
  BlockedUsers: () => BlockedUsers,
  DeleteAccount: () => DeleteAccount,
  DeleteAccountConfirm: () => DeleteAccountConfirm,
  DeleteAccountSummary: () => DeleteAccountSummary,
  NotificationsGroups: () => NotificationsGroups,
  NotificationsSettings: () => NotificationsSettings,
  Profile: () => Profile,
  ProfileChooseAvatar: () => ProfileChooseAvatar,
  ProfileEdit: () => ProfileEdit,
  Settings: () => Settings,
});
