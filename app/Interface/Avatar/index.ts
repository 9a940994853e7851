export {
  Avatar,
  DEFAULT_AVATAR_SIZE,
  getBorderRadius,
  type AvatarProps,
  type AvatarShape,
} from './Avatar';
export type { AvatarRecord, AvatarSubject } from './describeAvatar';
export { AvatarPair, type AvatarPairProps } from './AvatarPair';
export { FaceRow, type FaceRowProps } from './FaceRow';
