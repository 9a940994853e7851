/*
 * Registers the member area's screens under their route names as a side effect of being imported.
 * Each entry is a function returning the component, so the component is looked up when the
 * function is called, not at registration.
 */
import { registerScreens } from '@/navigation';

import { MemberCustomFields } from './fields/MemberCustomFields';
import { MemberProfile } from './MemberProfile';
import { MemberRequests } from './MemberRequests';
import { MemberWrapper } from './MemberWrapper';
import { MemberNotes } from './notes/MemberNotes';
import { MemberNoteCreate, MemberNoteEdit } from './notes/NoteEditor';

registerScreens({
  Member: () => MemberWrapper,
  MemberCustomFields: () => MemberCustomFields,
  MemberNoteCreate: () => MemberNoteCreate,
  MemberNoteEdit: () => MemberNoteEdit,
  MemberNotes: () => MemberNotes,
  MemberProfile: () => MemberProfile,
  MemberRequests: () => MemberRequests,
});
