/*
 * Gives the ground behind comments: the alternate background for 'White', the normal one for any
 * other variant.
 */
import { useTheme } from '@/Interface/Theme';

import type { CommentsVariant } from './data';

export function useGround(variant: CommentsVariant) {
  const { main } = useTheme();
  const backgroundColor =
    main[variant === 'White' ? 'alternateBackgroundColor' : 'backgroundColor'];
  return { backgroundColor };
}
