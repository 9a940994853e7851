export { ConfirmTracking } from './ConfirmTracking';
export { useConfirmTracking } from './useConfirmTracking';
