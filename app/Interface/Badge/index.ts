export { Badge, type BadgeProps, BadgeSize, type BadgeVariant } from './Badge';
