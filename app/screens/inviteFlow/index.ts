import { registerScreens } from '@/navigation';

import { GroupInviteMember } from './group/GroupInviteMember';
import { GroupInviteMemberCustom } from './group/GroupInviteMemberCustom';
import { GroupInviteMemberFromContacts } from './group/GroupInviteMemberFromContacts';
import { GroupInviteMemberFromContactsSelect } from './group/GroupInviteMemberFromContactsSelect';
import { GroupInviteMemberFromUnit } from './group/GroupInviteMemberFromUnit';
import { GroupInviteMemberModal } from './group/GroupInviteMemberModal';
import { GroupInviteMemberSelected } from './group/GroupInviteMemberSelected';
import { GroupInviteMemberSummary } from './group/GroupInviteMemberSummary';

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

export {
  type Invitee,
  InviteFlowProvider,
  type InviteFlowType,
  useInviteFlow,
  useInviteFlowSelection,
} from './InviteFlow';
export { InviteFlowCustomForm } from './InviteFlowCustomForm';
export { InviteFlowFromContacts } from './InviteFlowFromContacts';
export { InviteFlowMemberList } from './InviteFlowMemberList';
export { InviteFlowMenu, type InviteMethod } from './InviteFlowMenu';
export { type Invitation, InviteFlowSummaryScreen } from './InviteFlowSummary';
