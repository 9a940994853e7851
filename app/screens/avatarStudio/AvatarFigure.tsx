import { Picture } from '@/Interface/Illustrations';

import type { Look } from './colors';
import { composeFigure } from './compose';

/** A person's head and shoulders, on nothing. */
export const AvatarFigure = ({ look, size }: { look: Look; size: number }) => (
  <Picture
    drawing={{ width: 320, height: 320, art: () => composeFigure(look) }}
    width={size}
    height={size}
  />
);
