import { placeholderHash } from '@/utils';
import { cover, coverPatterns, type CoverMode } from './drawings/covers';
import { Picture } from './Picture';
import type { IllustrationProps } from './SvgWrap';

export type CoverImageProps = IllustrationProps & {
  /** The item's name: the same text always gives the same pattern. */
  text?: string;
  mode?: CoverMode;
  /** Forces a pattern, 0 to 14. */
  pattern?: number;
  /** Replaces the pattern's own colours. */
  palette?: readonly string[];
};

/** The cover of an item that has no photo. */
export function CoverImage({ text, mode = 'square', pattern, palette, ...props }: CoverImageProps) {
  const index = pattern ?? placeholderHash(text, [0, coverPatterns.length - 1]);
  return <Picture drawing={cover(index, mode, palette)} {...props} />;
}
