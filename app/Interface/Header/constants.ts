import { getStatusBarHeight, platform } from '@/utils';

/** The platform's own bars, without the status bar and the home indicator. */
export const APPBAR_HEIGHT = platform(44, 56);
export const TABBAR_HEIGHT = platform(49, 56);
export const STATUSBAR_HEIGHT = getStatusBarHeight();
export const HEADER_HEIGHT = APPBAR_HEIGHT + STATUSBAR_HEIGHT;

export const STACK_HEADER_HEIGHT = 44;
export const STACK_HEADER_SCROLL_DISTANCE = 44;
export const ROOT_STACK_HEADER_HEIGHT = 72;
export const ROOT_STACK_HEADER_SCROLL_DISTANCE = 72;

/** The height that a layout reserves for a bar. */
export const getAppBarHeight = () => platform(45, 56);
