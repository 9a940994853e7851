export { AvatarFigure } from './AvatarFigure';
export { AvatarStudio } from './AvatarStudio';
