// What the admins of a unit keep about a person, for themselves alone.
import { CustomFieldName, type MethodArgs, type NoteRecord } from '@protocol';
import { GroupInviteStatus } from '@protocol/constants';
import type { MethodHandlers, UserContext } from '../../context';
import { invalid, notAllowed, notFound } from '../../lib/errors';
import { makeOnce } from '../../lib/makeOnce';
import { by, pageOf } from '../../lib/paging';
import { personWithId } from '../../lib/people';
import type { Store, StoredNote } from '../../store';
import { administers } from '../units';

/**
 * After subjectOf one id is set and the other is null. Both are stored, and both go into the query
 * of listNotes.
 */
type Subject = Pick<StoredNote, 'userId' | 'tempUserId'>;

const { NEW_INVITE, REJECTED } = GroupInviteStatus;

/** A member, or somebody whose invitation or request to join leads through the unit. */
function isConcerned(db: Store, teamId: string, { userId, tempUserId }: Subject) {
  // Somebody known by tempUserId alone can match through an invite only. A rejected invite still
  // counts, so notes about a person who was turned down stay readable.
  return (
    (userId !== null && db.unitMemberships.has({ teamId, userId })) ||
    [NEW_INVITE, REJECTED].some((status) =>
      db.invites.has({ teamId, status, ...(userId ? { userId } : { tempUserId }) }),
    )
  );
}

/** The author; once they are no admin any more, every admin of the unit. */
function mayEdit({ db, user }: UserContext, { createdBy, teamId }: StoredNote) {
  // This looks at the rights of the author, not of the viewer. Callers must have made sure that
  // the viewer administers the unit, as requireEditable and listNotes do.
  return createdBy === user._id || !administers(db, createdBy, teamId);
}

function noteRecord(context: UserContext, note: StoredNote): NoteRecord {
  const { db } = context;
  const { _id, createdBy, message, updatedAt, teamId, userId } = note;
  return {
    _id,
    author: personWithId(db, createdBy),
    message,
    updatedAt,
    team: { _id: teamId, name: db.units.require(teamId).name },
    userId,
    canEdit: mayEdit(context, note),
  };
}

function requireEditable(context: UserContext, noteId: string) {
  const { db, user } = context;
  const note = db.notes.get(noteId);
  // A note that is missing and one from a foreign unit get the same answer, so an outsider cannot
  // find out which ids exist. This has to come before the check of the author.
  if (!note || !administers(db, user._id, note.teamId)) throw notFound();
  if (!mayEdit(context, note)) throw notAllowed();
}

function requireWords(message: string) {
  // Trimming serves the test alone: the message is returned, and stored, with its outer blanks.
  if (!message.trim()) throw invalid('The note is empty');
  return message;
}

/** Neither, or both, stand for nobody. */
function subjectOf(given: Partial<Record<keyof Subject, string | null>>): Subject {
  const { userId = null, tempUserId = null } = given;
  // The two negations are equal when both ids are given or both are missing; just one id gets
  // through.
  if (!userId === !tempUserId) throw invalid('The note is about nobody');
  return { userId, tempUserId };
}

function updateNote(
  context: UserContext,
  { noteId, message }: MethodArgs<'v2:users.updateNote'>[0],
): true {
  requireEditable(context, noteId);
  context.db.notes.update(noteId, { message: requireWords(message), updatedAt: context.now });
  return true;
}

export const noteMethods: MethodHandlers = {
  'v2:users.listNotes'(context, { teamId, userId, tempUserId, ...paging }) {
    const { db, user } = context;
    if (teamId && !administers(db, user._id, teamId)) throw notAllowed();
    // Only a request with a unit needs a subject. Without one, nothing is looked up and the page
    // is empty.
    const subject = teamId ? subjectOf({ userId, tempUserId }) : null;
    const isShown = teamId && subject && isConcerned(db, teamId, subject);
    const notes = isShown ? db.notes.find({ teamId, ...subject }) : [];
    // Sorting goes by creation, so a note that is edited keeps its place in the list.
    const newestFirst = notes.sort(by(({ createdAt }) => -createdAt.getTime()));
    return pageOf(newestFirst, paging, (note) => noteRecord(context, note));
  },

  'v2:users.createNote'(context, given) {
    const { db, now, user } = context;
    const { teamId, groupId = null } = given;
    // The words are checked ahead of makeOnce, so an empty message is refused whether a note would
    // be made or changed.
    const message = requireWords(given.message);
    return makeOnce(context, db.notes, given, {
      place: [teamId, groupId, given.userId, given.tempUserId].join(' '),
      // The checks of unit and person sit in here because the other route, change, goes through
      // updateNote, which does its own.
      make(_id) {
        const subject = subjectOf(given);
        if (!administers(db, user._id, teamId)) throw notAllowed();
        if (!isConcerned(db, teamId, subject)) {
          throw invalid('The unit has nothing to do with them');
        }
        const made = { createdBy: user._id, createdAt: now, updatedAt: now };
        db.notes.insert({ _id, ...subject, teamId, groupId, message, ...made });
      },
      change: (noteId) => updateNote(context, { noteId, message }),
    });
  },

  'v2:users.updateNote': updateNote,

  'v2:users.deleteNote'(context, { noteId }) {
    requireEditable(context, noteId);
    context.db.notes.remove(noteId);
    return true;
  },

  'v2:users.updateCustomField'({ db, user }, { forUserId: userId, teamIds, fields }) {
    // Both checks cover every unit before the first write, so one wrong unit leaves the others
    // untouched. An empty list passes both and writes nothing.
    if (!teamIds.every((teamId) => administers(db, user._id, teamId))) throw notAllowed();
    if (!teamIds.every((teamId) => db.unitMemberships.has({ teamId, userId }))) {
      throw invalid('The person is not in the unit');
    }
    const known = fields.filter(({ field }) => CustomFieldName.safeParse(field).success);
    for (const teamId of teamIds) {
      const stored = db.customFields.findOne({ teamId, userId });
      // When a field is given twice, the later value wins.
      const given = Object.fromEntries(known.map(({ field, value }) => [field, value]));
      // Given values are laid over the stored ones, then empty ones fall out. Stored EmployeeId
      // '1042' with EmployeeId '' and CustomField1 'Tuesdays' given leaves CustomField1 alone;
      // fields that are not mentioned keep their value.
      const values = Object.fromEntries(
        Object.entries({ ...stored?.values, ...given }).filter(([, value]) => value),
      );
      if (stored) db.customFields.update(stored._id, { values });
      else db.customFields.insert({ teamId, userId, values });
    }
    return true;
  },
};
