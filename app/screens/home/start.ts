/*
 * Importing this registers Home's three slices and its root screen, as a side effect.
 */
import { registerSlices } from '@/core/store';
import { registerScreens } from '@/navigation';

import { HomeRoot } from './HomeRoot';
import { homeDashboard, homeFeedText, userStats } from './slices';

registerSlices(homeDashboard, homeFeedText, userStats);
registerScreens({ HomeRoot: () => HomeRoot });
