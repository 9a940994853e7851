export {
  Avatar,
  DEFAULT_AVATAR_SIZE,
  getBorderRadius,
  type AvatarProps,
  type AvatarShape,
} from './Avatar';
export type { AvatarRecord, AvatarSubject } from './describeAvatar';
