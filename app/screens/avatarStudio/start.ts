/*
 * Adds the studio's slice to the store once imported.
 */
import { registerSlices } from '@/core/store';

import { avatarStudio } from './state';

registerSlices(avatarStudio);
