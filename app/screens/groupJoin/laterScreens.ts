export { GroupJoin } from './wizard/GroupJoin';
export { EventJoinGroup } from './event/EventJoinGroup';
export { GroupTeamAgreement } from './terms/GroupTeamAgreement';
export { GroupMembershipRequest } from './terms/GroupMembershipRequest';
export { Invites } from './invites/Invites';
export { GroupInvite } from './invites/GroupInvite';
export { UnitInvite } from './invites/UnitInvite';
export { ExternalVerification } from './review/ExternalVerification';
