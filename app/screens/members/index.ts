import { registerScreens, registerScreensLater } from '@/navigation';

import { MemberProfile } from './MemberProfile';
import { MemberRequests } from './MemberRequests';
import { MemberWrapper } from './MemberWrapper';

export { blockedUsers, blockUser, unblockUser } from './blocking';
export { contact } from './contact';
export { chatWith, contactOptions, isSelf, PersonDrawer, type PersonOption } from './PersonDrawer';
export { MemberActions } from './MemberActions';
export { MemberBio } from './MemberBio';
export { MemberHeading } from './MemberHeading';
export { newcomerLine } from './membershipLine';
export { NotesSection } from './notes/NotesSection';
export { useMember } from './useMember';

registerScreens({
  Member: () => MemberWrapper,
  MemberProfile: () => MemberProfile,
  MemberRequests: () => MemberRequests,
});

registerScreensLater(
  ['MemberCustomFields', 'MemberNoteCreate', 'MemberNoteEdit', 'MemberNotes'],
  () => import('./laterScreens'),
);
