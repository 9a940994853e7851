import { registerSlices } from '@/core/store';
import { registerScreens } from '@/navigation';

import { HomeRoot } from './HomeRoot';
import { homeDashboard, homeFeedText, userStats } from './slices';

export { CardNoticeDeprecated } from './older/CardNoticeDeprecated';
export { OlderCardRequest } from './older/OlderCardRequest';

registerSlices(homeDashboard, homeFeedText, userStats);
registerScreens({ HomeRoot: () => HomeRoot });
