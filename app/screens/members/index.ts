import { registerScreens } from '@/navigation';

import { MemberCustomFields } from './fields/MemberCustomFields';
import { MemberRequests } from './MemberRequests';
import { MemberWrapper } from './MemberWrapper';
import { MemberNotes } from './notes/MemberNotes';
import { MemberNoteCreate, MemberNoteEdit } from './notes/NoteEditor';

export { blockedUsers, blockUser, unblockUser } from './blocking';
export { ContactOptions } from './ContactOptions';
export { MemberActions } from './MemberActions';
export { MemberBio } from './MemberBio';
export { MemberHeading } from './MemberHeader';
export { MemberSection } from './MemberSection';
export { NotesSection } from './notes/NotesSection';
export { useMember } from './useMember';

registerScreens({
  Member: () => MemberWrapper,
  MemberCustomFields: () => MemberCustomFields,
  MemberNoteCreate: () => MemberNoteCreate,
  MemberNoteEdit: () => MemberNoteEdit,
  MemberNotes: () => MemberNotes,
  MemberRequests: () => MemberRequests,
});
