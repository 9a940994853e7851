/*
 * Registers the screens for joining a group under their route names, as a side effect of being
 * imported; nothing is exported.
 */
import { registerScreens } from '@/navigation';

import { EventJoinGroup } from './event/EventJoinGroup';
import { GroupInvite } from './invites/GroupInvite';
import { Invites } from './invites/Invites';
import { UnitInvite } from './invites/UnitInvite';
import { ExternalVerification } from './review/ExternalVerification';
import { GroupMembershipRequest } from './terms/GroupMembershipRequest';
import { GroupTeamAgreement } from './terms/GroupTeamAgreement';
import { GroupJoin } from './wizard/GroupJoin';

// Each value is a function that returns the component. The imports above are static all the same,
// so the screens' modules load together with this one.
registerScreens({
  EventJoinGroup: () => EventJoinGroup,
  ExternalVerification: () => ExternalVerification,
  GroupInvite: () => GroupInvite,
  GroupJoin: () => GroupJoin,
  GroupMembershipRequest: () => GroupMembershipRequest,
  GroupTeamAgreement: () => GroupTeamAgreement,
  Invites: () => Invites,
  UnitInvite: () => UnitInvite,
});
