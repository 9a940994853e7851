/*
 * Draws a keyboard with a chevron below it as a single stroked path.
 */
import { createIcon, IconCanvas, PathStroke } from '@/Interface/Icons';

const keyboard =
  'M3 1.3h18a1.5 1.4 0 0 1 1.5 1.4v11.2a1.5 1.4 0 0 1-1.5 1.4H3a1.5 1.4 0 0 1-1.5-1.4V2.7A1.5 1.4 0 0 1 3 1.3z';
/**
 * Each part starts with an absolute M, so the strings can be joined without shifting.
 */
const keys =
  'M5.25 4.45h.01M9.75 4.45h.01M14.25 4.45h.01M18.75 4.45h.01M7.5 7.8h.01M12 7.8h.01M16.5 7.8h.01M6.45 12h11.1';
const chevron = 'M8.5 18.75l3.5 3.5l3.5-3.5';

export const CloseKeyboard = createIcon('CloseKeyboard', ({ color, ...props }) => (
  <IconCanvas {...props}>
    <PathStroke d={keyboard + keys + chevron} color={color} />
  </IconCanvas>
));
