import { registerSlices } from '@/core/store';
import { registerScreens } from '@/navigation';

import { AvatarStudio } from './AvatarStudio';
import { avatarStudio } from './state';

registerSlices(avatarStudio);
registerScreens({ AvatarStudio: () => AvatarStudio });

export { type Look } from './colors';
export { composeFigure } from './compose';
