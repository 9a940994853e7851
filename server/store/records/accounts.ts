import type { CustomFieldName, ItemType, Locale, MongoLocation, UploadedImage } from '@protocol';

/** What a person tells about themselves, from the first step of the registration on. */
export interface PersonalData {
  firstname: string;
  lastname: string;
  avatar: UploadedImage | null;
  locale: Locale | null;
  /** Lower case; one account an address. */
  email: string | null;
  location: MongoLocation | null;
  agreedToTermsAt: Date | null;
  /** Null while undecided. */
  enableTracking: boolean | null;
}

export interface StoredUser extends PersonalData {
  _id: string;
  createdAt: Date;
  /** Verified; one account a number. */
  phone: string | null;
  bio: string;
  requireNewName: boolean;
  verifyByIdPorten: Date | null;
  verifyByEntra: Date | null;
  test: boolean;
  beta: boolean;
  wishedToLeaveAt: Date | null;
  /** Set on the tombstone of a deleted person, who keeps no personal data. */
  deletedBy: string | null;
  /** The hash of the secret that made the account of a registration. */
  registeredWith?: string | null;
}

/** A number without an account, made by a code request or an invitation. */
export interface StoredTempUser extends PersonalData {
  _id: string;
  createdAt: Date;
  phone: string;
  /** Set once somebody has proven the number. */
  tokenHash: string | null;
}

/** `_id` is the user's. Apart from the user, whom many watch, because it changes so often. */
export interface StoredPresence {
  _id: string;
  online: boolean;
  lastSeenAt: Date;
}

/** `_id` is the hash of the token. */
export interface StoredLogin {
  _id: string;
  userId: string;
  expiresAt: Date;
}

export type CodePurpose = 'login' | 'deletion';

/** The current SMS code of one number for one purpose, and what limits the next ones. */
export interface StoredCode {
  _id: string;
  /** Null once it is used up. */
  hash: string | null;
  expiresAt: Date;
  sentAt: Date[];
  wrongTries: number;
  lockedUntil: Date | null;
}

/** `_id` is the address that calls came from. What it did lately, whatever the number. */
export interface StoredCodeBudget {
  _id: string;
  /** When it asked for a code. */
  asked: Date[];
  /** When it gave a wrong one. */
  missed: Date[];
}

/** `_id` is the user who has just shown that the number is theirs. */
export interface StoredProvenNumber {
  _id: string;
  phone: string;
  at: Date;
}

export type Provider = 'entra' | 'idPorten';

export interface StoredIdentity {
  _id: string;
  provider: Provider;
  subject: string;
  userId: string;
}

/** `_id` is the hash of the token; using it removes it. */
export interface StoredMergeToken {
  _id: string;
  fromUserId: string;
  toUserId: string;
  expiresAt: Date;
}

export interface StoredUserSetting {
  _id: string;
  userId: string;
  key: string;
  groupId: string | null;
  value: boolean;
}

/** `_id` is the user's. The dates of the badges; their counts are worked out. */
export interface StoredBadgeDates {
  _id: string;
  notificationsVisitedAt: Date;
}

export interface StoredPushRegistration {
  _id: string;
  token: string;
  userId: string;
  os: string;
  at: Date;
}

/** Beside the items that people like and report, there is news of invitations and requests to join. */
export interface NewsSubject {
  itemType: ItemType | 'Invites';
  itemId: string;
}

export interface StoredNotification {
  _id: string;
  userId: string;
  createdAt: Date;
  readAt: Date | null;
  title: string | null;
  body: string;
  href: string;
  fromUserId: string;
  /** When a unit speaks. */
  fromTeamId: string | null;
  /** While unread, it shows only for as long as its receiver sees this. */
  item: NewsSubject | null;
  /** The things it is about: deleting one of them takes it along while it is unread. */
  aboutIds: string[];
}

export interface StoredBlock {
  _id: string;
  userId: string;
  blockedUserId: string;
  at: Date;
}

/** By the admins of a unit about a user or a temporary user. */
export interface StoredNote {
  _id: string;
  teamId: string;
  groupId: string | null;
  userId: string | null;
  tempUserId: string | null;
  message: string;
  createdBy: string;
  createdAt: Date;
  updatedAt: Date;
}

export interface StoredCustomFields {
  _id: string;
  teamId: string;
  userId: string;
  values: Partial<Record<CustomFieldName, string>>;
}
