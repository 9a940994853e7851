export { UnitInviteAdminPromoteMember } from './UnitInviteAdminPromoteMember';
export {
  UnitInviteCustom as UnitInviteAdminCustom,
  UnitInviteCustom as UnitInviteMemberCustom,
} from './UnitInviteCustom';
export {
  UnitInviteFromContacts as UnitInviteAdminFromContacts,
  UnitInviteFromContacts as UnitInviteMemberFromContacts,
} from './UnitInviteFromContacts';
export { UnitInviteMemberFromUnit } from './UnitInviteMemberFromUnit';
export { UnitInviteMemberFromUnitUsersList } from './UnitInviteMemberFromUnitUsersList';
export { UnitInviteMembers } from './UnitInviteMembers';
export { UnitInviteAdmin, UnitInviteMember } from './UnitInviteMenu';
export {
  UnitInviteSelected as UnitInviteAdminSelected,
  UnitInviteSelected as UnitInviteMemberSelected,
} from './UnitInviteSelected';
export {
  UnitInviteSummary as UnitInviteAdminSummary,
  UnitInviteSummary as UnitInviteMemberSummary,
} from './UnitInviteSummary';
