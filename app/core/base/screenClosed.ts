import { createEmitter } from './createEmitter';

/** What lay over the screen has gone: a page, a sheet, an alert, a menu. */
export const screenClosed = createEmitter();

/** A tap this soon after (ms) was still meant for what has closed. */
export const STRAY_TAP_TIME = 350;
