// The parts of the chat screens that are composed here, each for `context.user`.
import type { MessageRecord } from '@protocol';
import { threadTopicsOf, type UserContext } from '../../context';
import { readLocale } from '../../lib/language';
import { startOf } from '../../lib/markup';
import { fullName, nameIn } from '../../lib/people';
import { type Child, el, tree } from '../../lib/trees';
import type {
  LineContent,
  MessageContent,
  Store,
  StoredMessage,
  StoredThread,
  StoredUser,
} from '../../store';
import { hasBlocked } from '../accounts';
import { lineText, texts } from './texts';
import { placeIn, presentIn } from './threads';

/**
 * People who have left are not among the others, so titles, faces and the check for blocks follow
 * who is present now.
 */
export const othersIn = (db: Store, threadId: string, userId: string) =>
  presentIn(db, threadId)
    .filter((place) => place.userId !== userId)
    .map((place) => db.users.require(place.userId));

/** The chat's own name, else the people: in full when there is one, by first names when several. */
export function titleFor({ db, user }: UserContext, thread: StoredThread) {
  // The language is that of the reader in `context`. To compose a title for somebody else, as
  // `sendMessage` does, pass a context with that person as `user`.
  const locale = readLocale(user.locale);
  const others = othersIn(db, thread._id, user._id);
  const [only] = others;
  if (thread.subject) return thread.subject;
  // Nobody else is present, for instance after the others have left.
  if (!only) return texts.onlyYou[locale];
  if (others.length === 1) return nameIn(locale, only);
  // Somebody without a first name falls back to what `nameIn` gives, so no gap appears between the
  // commas.
  return others.map((other) => other.firstname || nameIn(locale, other)).join(', ');
}

/** The faces. Who has no name, or none any more, has no initials either, as beside the messages. */
const authors = (people: StoredUser[]) =>
  el(
    'authors',
    {},
    people.map((each) =>
      el('user', { userId: each._id, name: fullName(each), avatar: each.avatar?.secure_url }),
    ),
  );

const box = (type: string | undefined, ...children: Child[]) =>
  tree(el('message', {}, el('box', { type }, children)));

/**
 * The tests go from text and picture to lines, and what remains is a card that belongs to a topic.
 * When no topic answers, an empty tree is sent, so the record still has a body.
 */
export function messageBody(
  context: UserContext,
  thread: StoredThread,
  { content }: StoredMessage,
): Pick<MessageRecord, 'body' | 'body2'> {
  const { db, user } = context;
  if (content.kind === 'text') {
    return { body2: box('user-message', el('body', {}, content.text)) };
  }
  if (content.kind === 'picture') {
    const { secure_url: src, width, height } = content.image;
    return { body2: box('user-message', el('img', { src, width, height })) };
  }
  if (isLine(content)) {
    const [name, text] = lineText(db, readLocale(user.locale), content);
    return { body2: box(undefined, el('body', {}, el('b', {}, name), ` ${text}`)) };
  }
  return threadTopicsOf(context)?.card(context, thread, content) ?? { body2: { elements: [] } };
}

/**
 * A line is recognised by its `userId` field, not by a list of kinds. A new kind of card with a
 * field of that name would be taken for a line and must be excluded here, as `timeUpdate` is.
 */
const isLine = (content: MessageContent): content is LineContent =>
  'userId' in content && content.kind !== 'timeUpdate';

/** A message in the few words that a list or a push has room for. */
export function shortText(context: UserContext, { content }: StoredMessage) {
  const { db, user } = context;
  // When `startOf` leaves nothing of the text, the ellipsis keeps the row or push from being
  // blank.
  if (content.kind === 'text') return startOf(content.text) || '…';
  if (content.kind === 'picture') return '📷';
  // The two parts become one sentence, such as “Kari left the conversation”.
  if (isLine(content)) return lineText(db, readLocale(user.locale), content).join(' ');
  return threadTopicsOf(context)?.cardText(context, content) ?? '';
}

/** The chat's header, and with one other person its menu. */
export function subjectTitle(context: UserContext, thread: StoredThread) {
  const { db, user } = context;
  const locale = readLocale(user.locale);
  const others = othersIn(db, thread._id, user._id);
  // Empty for a group chat, and also when the other person has left; in both cases there is nobody
  // to block.
  const [other] = thread.isGroupChat ? [] : others;
  // This is the reader's own flag. The link below carries the state to change to: while it is
  // false, the address ends in `true` and the label offers to archive.
  const archived = placeIn(db, thread._id, user._id)?.archived;
  // Blocking is not offered for a deleted account or for somebody the reader has blocked already.
  const canBlock = other && !other.deletedBy && !hasBlocked(db, user._id, other._id);
  return tree(
    el(
      'subject',
      {},
      authors(others),
      el('title', {}, titleFor(context, thread)),
      !thread.isGroupChat &&
        el(
          'sheet',
          {},
          el(
            'action',
            { href: `/threads/${thread._id}/archive/${!archived}` },
            texts[archived ? 'moveToInbox' : 'archive'][locale],
          ),
          canBlock &&
            el(
              'action',
              { mode: 'negative', href: `/users/${thread._id}/block/${other._id}` },
              texts.block[locale],
            ),
        ),
    ),
  );
}

/** The row of a list. */
export function subjectThread(context: UserContext, thread: StoredThread, last: StoredMessage) {
  // `last` is the message chosen by the caller, which need not be the thread's newest one, because
  // lists pass over asides. `hasUpdates` comes from the reader's own place, so the same
  // conversation can be marked for one person and not for another.
  const { db, user } = context;
  return tree(
    el(
      'subject',
      { hasUpdates: placeIn(db, thread._id, user._id)?.unread },
      authors(othersIn(db, thread._id, user._id)),
      el('title', {}, titleFor(context, thread)),
      el(
        'subtitle',
        {},
        el('message', {}, el('body', {}, shortText(context, last))),
        threadTopicsOf(context)?.find(context, thread)?.rowDetails,
      ),
    ),
  );
}
