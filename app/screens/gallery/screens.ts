/*
 * Registers both gallery routes, each through a function returning its component.
 */
import { registerScreens } from '@/navigation';

import { Gallery } from './Gallery';
import { GalleryPage } from './GalleryPage';

registerScreens({
  Gallery: () => Gallery,
  GalleryPage: () => GalleryPage,
});
