/*
 * Registers the listTest slice with the store, without any screen.
 */
import { registerSlices } from '@/core/store';

import { listTest } from './choice';

registerSlices(listTest);
