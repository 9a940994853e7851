/*
 * Registers both slices with the store as soon as it is imported.
 */
import { registerSlices } from '@/core/store';

import { myTimeCalendarView, totalPendingDuration } from './slices';

registerSlices(myTimeCalendarView, totalPendingDuration);
