import type { ItemType, UploadedImage } from '@protocol';

/** A post. */
export interface StoredNotice {
  _id: string;
  createdAt: Date;
  createdBy: string;
  groupId: string | null;
  /** The units addressed; none means the whole group. */
  teamIds: string[];
  /** A welcome post has this one reader. */
  onlyForUserId: string | null;
  message: string;
  image: UploadedImage | null;
  commentsEnabled: boolean;
  editedAt: Date | null;
  removed: boolean;
}

export interface StoredComment {
  _id: string;
  itemType: 'Notices' | 'Events';
  itemId: string;
  message: string;
  image: UploadedImage | null;
  createdBy: string;
  createdAt: Date;
  removed: boolean;
}

/** What one person has done with one item. The like of a group makes it a favourite. */
export interface StoredMark {
  _id: string;
  kind: 'seen' | 'like' | 'archived' | 'blocked' | 'report';
  userId: string;
  /** Comments and people can only be reported. */
  itemType: ItemType | 'Comments' | 'Users';
  itemId: string;
  at: Date;
}
