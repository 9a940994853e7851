export { GroupMembersListItemBadges } from './GroupMembersListItemBadges';
export { Label, LabelSize, type LabelProps, type LabelVariant } from './Label';
