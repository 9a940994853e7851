/*
 * Prepares welcome posts for storage and sends them to people who come into a group.
 * storableWelcome merges what was sent with the stored post, while greet runs on entry, writes the
 * post in its author's name for the newcomer alone and notifies them.
 */
import type { Context, Feature } from '../../context';
import { invalid } from '../../lib/errors';
import { withoutScripts } from '../../lib/markup';
import type { WelcomePost } from '../../store';
import { notify } from '../notifications';
import { createPost, postNews } from '../posts';

interface WelcomeFields {
  welcomeNotice?: string | null;
  welcomeNoticeAuthorId?: string | null;
  welcomeNoticeEnabled?: boolean;
}

/**
 * The post as it is to be stored; undefined when nothing is said about it. Text and author come
 * together, and null for both deletes it.
 */
export function storableWelcome(
  given: WelcomeFields,
  stored: WelcomePost | null,
  mayWrite: (userId: string) => boolean,
): WelcomePost | null | undefined {
  const { welcomeNotice, welcomeNoticeAuthorId: authorId, welcomeNoticeEnabled } = given;
  if (welcomeNotice === undefined && authorId === undefined) {
    // With neither text nor author given, only the switch can change, and without a stored post
    // there is nothing to switch.
    if (welcomeNoticeEnabled === undefined || !stored) return undefined;
    return { ...stored, enabled: welcomeNoticeEnabled };
  }
  if (welcomeNotice === null && !authorId) return null;
  const message = withoutScripts(welcomeNotice ?? '');
  // This also refuses a text without an author, an author without a text, and a text of which
  // withoutScripts leaves nothing.
  if (!message || !authorId) throw invalid('A welcome post needs a text and an author');
  if (!mayWrite(authorId)) throw invalid('The author does not look after the group');
  // A switch that is not sent keeps its stored position; a first post starts switched off.
  return { message, authorId, enabled: welcomeNoticeEnabled ?? stored?.enabled ?? false };
}

/** Greets a newcomer for the group, and then for each unit that they come in through. */
export const greet: NonNullable<Feature['on']>['enteredGroup'] = (
  context: Context,
  { groupId, teamId, userId },
) => {
  const { db } = context;
  // The entry that set this off is among the rows counted. Somebody who comes in through one unit
  // has 1 place and gets the group's greeting and the unit's; coming in through a second unit
  // makes 2, so only that unit greets them.
  const places = [
    ...db.groupMemberships.find({ groupId, userId }),
    ...db.groupOwners.find({ groupId, userId }),
  ];
  const greetings = [
    places.length === 1 && db.groups.require(groupId).welcomePost,
    teamId !== null && db.collaborations.findOne({ groupId, teamId })?.welcomePost,
  ];
  for (const greeting of greetings) {
    if (!greeting || !greeting.enabled) continue;
    const { authorId } = greeting;
    // The author is null when nobody could take the post over from a person who left. Nobody is
    // greeted by themselves or by a deleted user.
    if (!authorId || authorId === userId || db.users.require(authorId).deletedBy) continue;
    const post = createPost(context, {
      groupId,
      createdBy: authorId,
      message: greeting.message,
      onlyForUserId: userId,
      commentsEnabled: false,
    });
    notify(context, [userId], postNews(db, post));
  }
};
