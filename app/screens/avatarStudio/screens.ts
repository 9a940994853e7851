/*
 * Makes the studio reachable as the route AvatarStudio once imported.
 */
import { registerScreens } from '@/navigation';

import { AvatarStudio } from './AvatarStudio';

registerScreens({
  AvatarStudio: () => AvatarStudio,
});
