import { registerScreensLater } from '@/navigation';

registerScreensLater(
  ['EventFormAdvancedRecurrence', 'RequestFormAdvancedRecurrence'],
  () => import('./RecurrenceScreen'),
);

export { RecurrenceRow } from './RecurrenceRow';
