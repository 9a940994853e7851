export { blockedUsers, blockUser, unblockUser } from './blocking';
export { contact } from './contact';
export { chatWith, contactOptions, isSelf, PersonDrawer, type PersonOption } from './PersonDrawer';
export { MemberActions } from './MemberActions';
export { MemberBio } from './MemberBio';
export { MemberHeading } from './MemberHeading';
export { newcomerLine } from './membershipLine';
export { NotesSection } from './notes/NotesSection';
export { useMember } from './useMember';
