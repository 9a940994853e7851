import type { UploadedImage } from '@protocol';

/** A conversation. */
export interface StoredThread {
  _id: string;
  createdAt: Date;
  /** Grows with every change that its people can see, never with reading. */
  updatedAt: Date;
  lastMessageId: string | null;
  isGroupChat: boolean;
  subject: string;
  /** The help request that it is about. */
  requestId: string | null;
}

/** One person in one conversation; the row stays when they leave. */
export interface StoredParticipant {
  _id: string;
  threadId: string;
  userId: string;
  addedAt: Date;
  addedBy: string;
  hasLeft: boolean;
  isModerator: boolean;
  unread: boolean;
  archived: boolean;
}

/** A help request, or a step of an agreement on one. */
export type CardContent =
  | { kind: 'request'; requestId: string }
  | {
      kind: 'ask' | 'agreed' | 'undone' | 'closedEarly' | 'deleted' | 'askerGone' | 'timePrompt';
      offerId: string;
    }
  | { kind: 'timeUpdate'; offerId: string; userId: string; duration: number | null };

/** What has happened to a group chat, and by whom. */
export type LineContent =
  | { kind: 'renamed'; userId: string; subject: string }
  | {
      kind: 'created' | 'added' | 'removed' | 'left' | 'promoted' | 'demoted' | 'tookOver';
      userId: string;
      otherUserIds: string[];
    };

/** What a message says; its tree is composed for each reader. */
export type MessageContent =
  | { kind: 'text'; text: string }
  | { kind: 'picture'; image: UploadedImage }
  | CardContent
  | LineContent;

export interface StoredMessage {
  _id: string;
  threadId: string;
  /** Differs between any two messages of a conversation. */
  createdAt: Date;
  /** A user's id, or "SYSTEM". */
  from: string;
  content: MessageContent;
}
