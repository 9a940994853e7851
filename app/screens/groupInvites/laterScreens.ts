export { GroupInviteMemberRecruitment } from './GroupInviteMemberRecruitment';
export { GroupInviteMemberRecruitmentCreate } from './GroupInviteMemberRecruitmentCreate';
export { GroupInviteMemberRecruitmentEdit } from './GroupInviteMemberRecruitmentEdit';
export { GroupInviteMemberRecruitmentLink } from './GroupInviteMemberRecruitmentLink';
