/*
 * Registers the four recruitment screens by name, with a function that imports their components
 * dynamically.
 */
import { registerScreensLater } from '@/navigation';

registerScreensLater(
  [
    'GroupInviteMemberRecruitment',
    'GroupInviteMemberRecruitmentCreate',
    'GroupInviteMemberRecruitmentEdit',
    'GroupInviteMemberRecruitmentLink',
  ],
  () => import('./laterScreens'),
);
