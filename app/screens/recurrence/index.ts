import { registerScreens } from '@/navigation';

import { EventFormAdvancedRecurrence, RequestFormAdvancedRecurrence } from './RecurrenceScreen';

registerScreens({
  EventFormAdvancedRecurrence: () => EventFormAdvancedRecurrence,
  RequestFormAdvancedRecurrence: () => RequestFormAdvancedRecurrence,
});

export { RecurrenceRow } from './RecurrenceRow';
