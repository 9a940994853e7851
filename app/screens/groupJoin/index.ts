import { registerScreensLater } from '@/navigation';

registerScreensLater(
  [
    'GroupJoin',
    'EventJoinGroup',
    'GroupTeamAgreement',
    'GroupMembershipRequest',
    'Invites',
    'GroupInvite',
    'UnitInvite',
    'ExternalVerification',
  ],
  () => import('./laterScreens'),
);

export { GroupJoinAction } from './GroupJoinAction';
