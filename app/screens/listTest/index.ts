/*
 * Registers the slice at once, but leaves the screen behind a dynamic import.
 */
import { registerSlices } from '@/core/store';
import { registerScreensLater } from '@/navigation';

import { listTest } from './choice';

registerSlices(listTest);
registerScreensLater(['ListTest'], () => import('./ListTest'));
