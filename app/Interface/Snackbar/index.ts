export { SnackbarItem } from './SnackbarItem';
export { SnackbarOverlay } from './SnackbarOverlay';
