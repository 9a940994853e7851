import { z } from 'zod';
import { Id, Person, ShortUnit } from './common';
import { publication } from './define';
import { ServerComposition } from './trees';

/** A conversation in a list; `updatedAt` is the time of its last message. */
export const ThreadRow = z.object({
  _id: Id,
  updatedAt: z.date(),
  subjectThread: ServerComposition,
});
export type ThreadRow = z.infer<typeof ThreadRow>;

export const ThreadRecord = z.object({
  _id: Id,
  /** The only signal for an open chat: it grows with every visible change, never with reading. */
  updatedAt: z.date(),
  subjectTitle: ServerComposition,
  subjectBar: ServerComposition.nullable(),
  isGroupChat: z.boolean(),
  subject: z.object({ text: z.string() }),
  users: z.array(Person),
  pastParticipants: z.array(Person),
  participants: z.array(z.object({ userId: Id, addedAt: z.date(), addedBy: Id })),
  moderators: z.array(z.object({ userId: Id })),
  /** The group of the help request that it is about. */
  boardTemplate: z.object({ _id: Id }).nullable(),
});
export type ThreadRecord = z.infer<typeof ThreadRecord>;

/** A help request inside a message; without `author` and `createdAt` once it is gone. */
const MessagePost = z.object({
  _id: Id,
  description: z.string(),
  author: Person.optional(),
  authorTeam: ShortUnit.nullish(),
  createdAt: z.date().optional(),
});

export const MessageRecord = z.object({
  _id: Id,
  createdAt: z.date(),
  /** The sender's id, or "SYSTEM". */
  from: z.string(),
  fromUser: Person.optional(),
  body2: ServerComposition,
  body: z.array(z.object({ post: MessagePost })).optional(),
});
export type MessageRecord = z.infer<typeof MessageRecord>;

export const messageMethods = {};

export const messagePublications = {
  'v2:threads.single': publication([z.object({ threadId: Id })], 'channels'),
};
