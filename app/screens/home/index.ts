import { registerScreens } from '@/navigation';

import { HomeRoot } from './HomeRoot';

registerScreens({ HomeRoot: () => HomeRoot });
