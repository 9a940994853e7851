export { groupServerActions } from './actions';
export { isLastLeader, letsAdminIn } from './actions/joining';
export { CardGroup, CardGroupPlaceholder, type CardGroupProps } from './card/CardGroup';
export { CardGroupFavorite } from './card/CardGroupFavorite';
export { ActionWidget } from './create/ActionWidget';
export { FeedListFooter, type FeedStats } from './feed/FeedListFooter';
export { FeedShortcuts } from './feed/FeedShortcuts';
export { GroupsSearchTrigger } from './GroupsSearchTrigger';
export { GroupFrame, type GroupHeading } from './GroupFrame';
export { GroupSubtitle } from './GroupSubtitle';
export { inviteToGroup } from './inviteToGroup';
export {
  GroupPair,
  GroupPairPlaceholder,
  type GroupPairRow,
  type PairRow,
  toPairs,
} from './lists/GroupPair';
export { type Permission, PermissionRows, Permissions, permissionsOf } from './Permissions';
export { invitedToGroup } from './slices';
export { useGroup, useGroupUnit } from './useGroup';
export { useGroupBadge } from './useGroupBadge';
