export { Gallery } from './Gallery';
export { GalleryPage } from './GalleryPage';
