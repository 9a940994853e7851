export { createIcon, type IconComponent } from './createIcon';
export { DebugIcons, Icons } from './Icons';
export {
  IconCanvas,
  PathFill,
  PathStroke,
  useIconColor,
  type IconColor,
  type IconProps,
} from './primitives';
export { GlyphIcon } from './GlyphIcon';
export { default as glyphs } from './glyphs.json';
export type { Glyph } from './types';
