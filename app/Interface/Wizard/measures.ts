import { getBottomSpace } from '@/utils';

export const BUTTON_SIZE = 64;
export const EDGE_MARGIN = 12;

/** The room that a screen keeps free under its content for the floating footer. */
export const WIZARD_FOOTER_HEIGHT = BUTTON_SIZE + EDGE_MARGIN + getBottomSpace();
