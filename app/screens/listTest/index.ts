import { registerSlices } from '@/core/store';
import { registerScreens } from '@/navigation';

import { listTest } from './choice';
import { ListTest } from './ListTest';

registerSlices(listTest);
registerScreens({ ListTest: () => ListTest });
