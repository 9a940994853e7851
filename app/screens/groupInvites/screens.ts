/*
 * Registers the recruitment screens with their components imported up front. Each key has to match
 * the name used in navigation calls, and its value is a function that returns the component.
 */
import { registerScreens } from '@/navigation';

import { GroupInviteMemberRecruitment } from './GroupInviteMemberRecruitment';
import { GroupInviteMemberRecruitmentCreate } from './GroupInviteMemberRecruitmentCreate';
import { GroupInviteMemberRecruitmentEdit } from './GroupInviteMemberRecruitmentEdit';
import { GroupInviteMemberRecruitmentLink } from './GroupInviteMemberRecruitmentLink';

registerScreens({
  GroupInviteMemberRecruitment: () => GroupInviteMemberRecruitment,
  GroupInviteMemberRecruitmentCreate: () => GroupInviteMemberRecruitmentCreate,
  GroupInviteMemberRecruitmentEdit: () => GroupInviteMemberRecruitmentEdit,
  GroupInviteMemberRecruitmentLink: () => GroupInviteMemberRecruitmentLink,
});
