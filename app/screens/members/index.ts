import { registerScreens } from '@/navigation';

import { MemberCustomFields } from './fields/MemberCustomFields';
import { MemberProfile } from './MemberProfile';
import { MemberRequests } from './MemberRequests';
import { MemberWrapper } from './MemberWrapper';
import { MemberNotes } from './notes/MemberNotes';
import { MemberNoteCreate, MemberNoteEdit } from './notes/NoteEditor';

export { blockedUsers, blockUser, unblockUser } from './blocking';
export { contact } from './contact';
export { contactOptions, isSelf, PersonDrawer, type PersonOption } from './PersonDrawer';
export { MemberActions } from './MemberActions';
export { MemberBio } from './MemberBio';
export { MemberHeading } from './MemberHeading';
export { newcomerLine } from './membershipLine';
export { NotesSection } from './notes/NotesSection';
export { useMember } from './useMember';

registerScreens({
  Member: () => MemberWrapper,
  MemberCustomFields: () => MemberCustomFields,
  MemberNoteCreate: () => MemberNoteCreate,
  MemberNoteEdit: () => MemberNoteEdit,
  MemberNotes: () => MemberNotes,
  MemberProfile: () => MemberProfile,
  MemberRequests: () => MemberRequests,
});
