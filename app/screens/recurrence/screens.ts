/*
 * Registers both recurrence screens under their route names as soon as this module is imported.
 */
import { registerScreens } from '@/navigation';

import { EventFormAdvancedRecurrence, RequestFormAdvancedRecurrence } from './RecurrenceScreen';

registerScreens({
  EventFormAdvancedRecurrence: () => EventFormAdvancedRecurrence,
  RequestFormAdvancedRecurrence: () => RequestFormAdvancedRecurrence,
});
