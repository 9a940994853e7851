import { defineList } from '@/api';

/** Whom the notes are about, and whose notes they are. */
export interface NotesSubject {
  unitId?: string;
  userId?: string;
  /** Somebody who is invited and has no account. */
  tempUserId?: string;
}

export const noteList = defineList({
  key: 'Member.Notes.List',
  name: 'v2:users.listNotes',
  params: ({ unitId: teamId, limit, ...person }: NotesSubject & { limit?: number }) => ({
    teamId,
    ...person,
    limit,
  }),
});
