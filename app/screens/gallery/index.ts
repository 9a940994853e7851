/*
 * Registers the gallery's two screens, with their module imported on demand.
 */
import { registerScreensLater } from '@/navigation';

registerScreensLater(['Gallery', 'GalleryPage'], () => import('./screens'));
