export { useFootBar, useFootButton } from './footBars';
export { SnackbarItem } from './SnackbarItem';
export { SnackbarOverlay } from './SnackbarOverlay';
