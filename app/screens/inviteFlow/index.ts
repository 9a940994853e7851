import { registerSlices } from '@/core/store';
import { registerScreensLater } from '@/navigation';

import { units } from './unit/chosenMembers';

registerSlices(units);

registerScreensLater(
  [
    'GroupInviteMember',
    'GroupInviteMemberCustom',
    'GroupInviteMemberFromContacts',
    'GroupInviteMemberFromContactsSelect',
    'GroupInviteMemberFromUnit',
    'GroupInviteMemberModal',
    'GroupInviteMemberSelected',
    'GroupInviteMemberSummary',
    'UnitInviteAdmin',
    'UnitInviteAdminCustom',
    'UnitInviteAdminFromContacts',
    'UnitInviteAdminPromoteMember',
    'UnitInviteAdminSelected',
    'UnitInviteAdminSummary',
    'UnitInviteMember',
    'UnitInviteMemberCustom',
    'UnitInviteMemberFromContacts',
    'UnitInviteMemberFromUnit',
    'UnitInviteMemberFromUnitUsersList',
    'UnitInviteMemberSelected',
    'UnitInviteMemberSummary',
    'UnitInviteMembers',
  ],
  () => import('./laterScreens'),
);

export { UnitField } from './group/UnitField';
export { invitingUnits } from './group/units';
