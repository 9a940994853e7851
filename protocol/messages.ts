import { z } from 'zod';
import {
  Id,
  Ids,
  LongText,
  OneLine,
  paged,
  Paging,
  Person,
  ShortUnit,
  UploadedImage,
} from './common';
import { Done, method, publication } from './define';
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

/** Made on the device, so that a message sent twice stands once. Pictures add the time to it. */
export const MessageId = z.string().regex(/^[A-Za-z0-9]{17}(\d{13})?$/);

/** Blanks are a text. */
export const MessageText = LongText.min(1);

export const NewMessage = z.union([
  z.object({ images: z.array(UploadedImage).length(1) }),
  z.object({ text: MessageText }),
]);
export type NewMessage = z.infer<typeof NewMessage>;

const Thread = z.object({ threadId: Id });

export const messageMethods = {
  /** The caller's conversations but for the archived ones, last message first. */
  'v2:threads.list': method([Paging], paged(ThreadRow)),
  'v2:threads.listArchives': method([Paging], paged(ThreadRow)),
  /** Its `total` is the number on the badge "threads". */
  'v2:threads.listUnread': method([Paging], paged(ThreadRow)),
  /** Newest first. Reading messages marks nothing as read. */
  'v2:messages.list': method([Paging.extend(Thread.shape)], paged(MessageRecord)),
  /** The latest conversation of exactly these people and the caller. */
  'v2:messages.findLatest': method(
    [Paging.extend({ participants: Ids })],
    paged(MessageRecord).extend({ data: z.object({ threadId: Id.optional() }) }),
  ),

  /** (conversation, content, message id) */
  'message.create2': method([Id, NewMessage, MessageId], Done),
  /** (the other person, text, message id): writes into the conversation of the two. */
  'contacts.startChannel': method([Id, MessageText, MessageId], Id),
  /** The conversation that `contacts.startChannel` would continue. */
  'contacts.getChannel': method([Id], Id.nullable()),
  /** A new group conversation. The last two arguments mean nothing. */
  'channel.create': method([Ids, z.object({}).optional(), z.boolean().optional()], Id),
  'v2:threads.read': method([Thread], Done),
  'v2:threads.unread': method([Thread], Done),
  'v2:threads.archive': method([Thread.extend({ archive: z.boolean() })], Done),

  'channel.addUsers': method([Id, Ids], Done),
  'channel.removeUsers': method([Id, Ids], Done),
  'channel.addModerators': method([Id, Ids], Done),
  'channel.removeModerators': method([Id, Ids], Done),
  /** "" clears the name. */
  'channel.updateSubject': method([Id, OneLine], Done),
  'channel.leave': method([Id], Done),
};

export const messagePublications = {
  'v2:threads.single': publication([Thread], 'channels'),
};
