import type { Person, ThreadRecord } from '@protocol';

import { compareNames } from '@/i18n';

/** Somebody who is in a group chat, and how they got there. */
export interface ChatMember extends Person {
  addedBy?: Person;
  isModerator: boolean;
}

/** The people of a chat by first name. Who left may still have added others. */
export function membersOf({ participants, moderators, users, pastParticipants }: ThreadRecord) {
  const known = [...users, ...pastParticipants];
  const find = (id: string) => known.find(({ _id }) => _id === id);
  return participants
    .flatMap(({ userId, addedBy }): ChatMember[] => {
      const person = find(userId);
      const isModerator = moderators.some((moderator) => moderator.userId === userId);
      return person ? [{ ...person, addedBy: find(addedBy), isModerator }] : [];
    })
    .sort((a, b) => compareNames(a.firstname, b.firstname));
}

/** The help request that the chat is about: its bar leads there. */
export function requestIdOf({ subjectBar }: ThreadRecord) {
  const [bar] = subjectBar?.elements ?? [];
  const href = bar?.type === 'element' && bar.name === 'request' && bar.attributes?.href;
  return /^\/requests\/([^/]+)/.exec(String(href))?.[1];
}
