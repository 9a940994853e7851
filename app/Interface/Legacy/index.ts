export { Icon, type IconSource, type IconTint } from './Icon';
export { isLegacyIconName, legacyIcons, type LegacyIconName } from './iconNames';
