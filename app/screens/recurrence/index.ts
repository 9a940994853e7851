export { RecurrenceRow } from './RecurrenceRow';
