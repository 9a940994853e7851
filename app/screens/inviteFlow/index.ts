import { registerSlices } from '@/core/store';
import { registerScreens, registerScreensLater } from '@/navigation';

import { GroupInviteMember } from './group/GroupInviteMember';
import { GroupInviteMemberCustom } from './group/GroupInviteMemberCustom';
import { GroupInviteMemberFromContacts } from './group/GroupInviteMemberFromContacts';
import { GroupInviteMemberFromContactsSelect } from './group/GroupInviteMemberFromContactsSelect';
import { GroupInviteMemberFromUnit } from './group/GroupInviteMemberFromUnit';
import { GroupInviteMemberModal } from './group/GroupInviteMemberModal';
import { GroupInviteMemberSelected } from './group/GroupInviteMemberSelected';
import { GroupInviteMemberSummary } from './group/GroupInviteMemberSummary';
import { units } from './unit/chosenMembers';

registerSlices(units);

registerScreens({
  GroupInviteMember: () => GroupInviteMember,
  GroupInviteMemberCustom: () => GroupInviteMemberCustom,
  GroupInviteMemberFromContacts: () => GroupInviteMemberFromContacts,
  GroupInviteMemberFromContactsSelect: () => GroupInviteMemberFromContactsSelect,
  GroupInviteMemberFromUnit: () => GroupInviteMemberFromUnit,
  GroupInviteMemberModal: () => GroupInviteMemberModal,
  GroupInviteMemberSelected: () => GroupInviteMemberSelected,
  GroupInviteMemberSummary: () => GroupInviteMemberSummary,
});

registerScreensLater(
  [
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
  () => import('./unit/screens'),
);

export { UnitField } from './group/UnitField';
export { invitingUnits } from './group/units';
