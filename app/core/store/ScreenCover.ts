import { appStore } from './appStore';
import { screenCover } from './slices/screen';

/** Raises and lowers the shell's cover, which takes every touch behind a spinner. */
export const ScreenCover = {
  show: () => void appStore.dispatch(screenCover.actions.show()),
  hide: () => void appStore.dispatch(screenCover.actions.hide()),
};
