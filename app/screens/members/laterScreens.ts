export { MemberCustomFields } from './fields/MemberCustomFields';
export { MemberNoteCreate, MemberNoteEdit } from './notes/NoteEditor';
export { MemberNotes } from './notes/MemberNotes';
