export { CardGroup, CardGroupPlaceholder, type CardGroupProps } from './card/CardGroup';
export { CardGroupFavorite } from './card/CardGroupFavorite';
export { ActionWidget } from './create/ActionWidget';
export { FeedListFooter, type FeedStats } from './feed/FeedListFooter';
export { FeedShortcuts, type SummaryCards } from './feed/FeedShortcuts';
export { GroupsSearchTrigger } from './GroupsSearchTrigger';
export { GroupSubtitle } from './GroupSubtitle';
export { useGroup } from './useGroup';
export { GroupMembersListItemBadges } from './members/GroupMembersListItemBadges';
