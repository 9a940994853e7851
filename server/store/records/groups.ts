import type {
  ExpiryDuration,
  GroupAccess,
  GroupFeature,
  GroupRole,
  ImageRef,
  InviteStatus,
  MongoLocation,
  RequestOptions,
  UploadedImage,
  Verification,
} from '@protocol';

export interface WelcomePost {
  message: string;
  /** Null while nobody is left to sign it; then it greets nobody. */
  authorId: string | null;
  enabled: boolean;
}

export interface StoredGroup {
  _id: string;
  accountId: string;
  createdAt: Date;
  createdBy: string;
  title: string;
  description: string | null;
  coverImage: UploadedImage | null;
  location: MongoLocation | null;
  contactId: string | null;
  isPrivate: boolean;
  enabledFeatures: GroupFeature[];
  placeholderText: string | null;
  expiryDuration: ExpiryDuration;
  trackRequestDuration: boolean;
  /** When that was switched on or off. Missing where it never was. */
  timeTrackingSwitchedAt?: Date[];
  allowSelfRegistration: boolean;
  requestOptions: RequestOptions;
  permissionsLabel: string | null;
  welcomePost: WelcomePost | null;
  removed: boolean;
}

/** One unit in one group. */
export interface StoredCollaboration {
  _id: string;
  groupId: string;
  teamId: string;
  addedAt: Date;
  contactId: string | null;
  canRequest: boolean;
  canContribute: boolean;
  canCreateEvents: boolean;
  canCreateNotices: boolean;
  canRequestAsTeamProfile: boolean;
  idVerifications: Verification[];
  requestDelay: number;
  description: string;
  access: GroupAccess;
  showMembers: boolean;
  welcomePost: WelcomePost | null;
}

/** One for each unit through which a person is in a group. */
export interface StoredGroupMembership {
  _id: string;
  groupId: string;
  userId: string;
  teamId: string;
  joinedAt: Date;
}

export interface StoredGroupOwner {
  _id: string;
  groupId: string;
  userId: string;
  joinedAt: Date;
}

/** Who was removed from a group or a unit, until they are let in again. Who left by themselves was not. */
export interface StoredRemoval {
  _id: string;
  userId: string;
  /** The id of the group or the unit. */
  from: string;
}

/** Everything that leads into a group or a unit. */
export interface StoredInvite {
  _id: string;
  kind: 'toGroup' | 'toAdministerUnit' | 'addedToGroup' | 'unitAdded' | 'requestToJoin' | 'link';
  status: InviteStatus;
  role: GroupRole;
  groupId: string | null;
  teamId: string | null;
  /** The groups that come with the administration of a unit. */
  groupIds: string[];
  /** Whom it is for, or who asks: a user or a temporary user. A link has neither. */
  userId: string | null;
  tempUserId: string | null;
  /** The number that its sender typed, if it was sent to one. */
  phone?: string | null;
  invitedBy: string;
  message: string;
  createdAt: Date;
  authorizedAt: Date | null;
  authorizedBy: string | null;
  /** The id of its short link. */
  shortCode: string | null;
  link: {
    title: string;
    requiresApproval: boolean;
    hideInviteeMessage: boolean;
    imageRef: ImageRef;
  } | null;
}
