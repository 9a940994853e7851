/*
 * Registers the three slices of the events area on import.
 */
import { registerSlices } from '@/core/store';

import { eventsDisplayStyle, eventsFilter, shownEvent } from './slices';

registerSlices(eventsDisplayStyle, eventsFilter, shownEvent);
