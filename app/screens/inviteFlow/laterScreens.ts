export { GroupInviteMember } from './group/GroupInviteMember';
export { GroupInviteMemberCustom } from './group/GroupInviteMemberCustom';
export { GroupInviteMemberFromContacts } from './group/GroupInviteMemberFromContacts';
export { GroupInviteMemberFromContactsSelect } from './group/GroupInviteMemberFromContactsSelect';
export { GroupInviteMemberFromUnit } from './group/GroupInviteMemberFromUnit';
export { GroupInviteMemberModal } from './group/GroupInviteMemberModal';
export { GroupInviteMemberSelected } from './group/GroupInviteMemberSelected';
export { GroupInviteMemberSummary } from './group/GroupInviteMemberSummary';
export { UnitInviteAdminPromoteMember } from './unit/UnitInviteAdminPromoteMember';
export {
  UnitInviteCustom as UnitInviteAdminCustom,
  UnitInviteCustom as UnitInviteMemberCustom,
} from './unit/UnitInviteCustom';
export {
  UnitInviteFromContacts as UnitInviteAdminFromContacts,
  UnitInviteFromContacts as UnitInviteMemberFromContacts,
} from './unit/UnitInviteFromContacts';
export { UnitInviteMemberFromUnit } from './unit/UnitInviteMemberFromUnit';
export { UnitInviteMemberFromUnitUsersList } from './unit/UnitInviteMemberFromUnitUsersList';
export { UnitInviteMembers } from './unit/UnitInviteMembers';
export { UnitInviteAdmin, UnitInviteMember } from './unit/UnitInviteMenu';
export {
  UnitInviteSelected as UnitInviteAdminSelected,
  UnitInviteSelected as UnitInviteMemberSelected,
} from './unit/UnitInviteSelected';
export {
  UnitInviteSummary as UnitInviteAdminSummary,
  UnitInviteSummary as UnitInviteMemberSummary,
} from './unit/UnitInviteSummary';
