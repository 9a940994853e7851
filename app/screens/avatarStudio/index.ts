export { AvatarFigure } from './AvatarFigure';
export { type Look } from './colors';
