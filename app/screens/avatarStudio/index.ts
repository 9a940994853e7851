import { lazy } from 'react';

import { registerSlices } from '@/core/store';
import { registerScreensLater } from '@/navigation';

import { avatarStudio } from './state';

registerSlices(avatarStudio);

/** The drawings weigh something, and few people see them. */
const load = () => import('./drawn');

registerScreensLater(['AvatarStudio'], load);

export const AvatarFigure = lazy(() => load().then((drawn) => ({ default: drawn.AvatarFigure })));

export { type Look } from './colors';
