export { MyTimeWidget } from './MyTimeWidget';
export { useAwaitedHours } from './useSummary';
