/*
 * Registers the screens of the group and unit invite flows under their route names. Each value is
 * a function that returns the component. The keys are the names that Navigate.to and the nested
 * stacks use, so a key renamed here must be renamed there too.
 */
import { registerScreens } from '@/navigation';

import { GroupInviteMember } from './group/GroupInviteMember';
import { GroupInviteMemberCustom } from './group/GroupInviteMemberCustom';
import { GroupInviteMemberFromContacts } from './group/GroupInviteMemberFromContacts';
import { GroupInviteMemberFromContactsSelect } from './group/GroupInviteMemberFromContactsSelect';
import { GroupInviteMemberFromUnit } from './group/GroupInviteMemberFromUnit';
import { GroupInviteMemberModal } from './group/GroupInviteMemberModal';
import { GroupInviteMemberSelected } from './group/GroupInviteMemberSelected';
import { GroupInviteMemberSummary } from './group/GroupInviteMemberSummary';
import { UnitInviteAdminPromoteMember } from './unit/UnitInviteAdminPromoteMember';
import { UnitInviteCustom } from './unit/UnitInviteCustom';
import { UnitInviteFromContacts } from './unit/UnitInviteFromContacts';
import { UnitInviteMemberFromUnit } from './unit/UnitInviteMemberFromUnit';
import { UnitInviteMemberFromUnitUsersList } from './unit/UnitInviteMemberFromUnitUsersList';
import { UnitInviteMembers } from './unit/UnitInviteMembers';
import { UnitInviteAdmin, UnitInviteMember } from './unit/UnitInviteMenu';
import { UnitInviteSelected } from './unit/UnitInviteSelected';
import { UnitInviteSummary } from './unit/UnitInviteSummary';

// Runs when the module is loaded, so importing it is enough.
registerScreens({
  GroupInviteMember: () => GroupInviteMember,
  GroupInviteMemberCustom: () => GroupInviteMemberCustom,
  GroupInviteMemberFromContacts: () => GroupInviteMemberFromContacts,
  GroupInviteMemberFromContactsSelect: () => GroupInviteMemberFromContactsSelect,
  GroupInviteMemberFromUnit: () => GroupInviteMemberFromUnit,
  // Mounts the other group steps again in a stack of its own, so a step may run inside the modal
  // or outside it.
  GroupInviteMemberModal: () => GroupInviteMemberModal,
  GroupInviteMemberSelected: () => GroupInviteMemberSelected,
  GroupInviteMemberSummary: () => GroupInviteMemberSummary,
  UnitInviteAdmin: () => UnitInviteAdmin,
  // Shares its component with the member route, so a change reaches both. The role in the flow's
  // config makes the difference: only members must have a group.
  UnitInviteAdminCustom: () => UnitInviteCustom,
  UnitInviteAdminFromContacts: () => UnitInviteFromContacts,
  // Has no counterpart for members, as it picks from people who are in the unit already.
  UnitInviteAdminPromoteMember: () => UnitInviteAdminPromoteMember,
  UnitInviteAdminSelected: () => UnitInviteSelected,
  // Reached from promoting as well as from the phone number and contacts screens, with the
  // inviteType telling promotion apart.
  UnitInviteAdminSummary: () => UnitInviteSummary,
  UnitInviteMember: () => UnitInviteMember,
  UnitInviteMemberCustom: () => UnitInviteCustom,
  UnitInviteMemberFromContacts: () => UnitInviteFromContacts,
  UnitInviteMemberFromUnit: () => UnitInviteMemberFromUnit,
  // Not among the steps of UnitInviteMembers, so from within that stack it is opened by a
  // navigator further out.
  UnitInviteMemberFromUnitUsersList: () => UnitInviteMemberFromUnitUsersList,
  UnitInviteMembers: () => UnitInviteMembers,
  UnitInviteMemberSelected: () => UnitInviteSelected,
  UnitInviteMemberSummary: () => UnitInviteSummary,
});
