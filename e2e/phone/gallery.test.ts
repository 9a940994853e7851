/*
 * Opens the pages of all gallery chapters, one test a page.
 */
import { chapters } from '@/screens/gallery/pages';

import { open, startAs } from './app';

beforeAll(() => startAs('Anna'));

test.each(Object.values(chapters).flat())('the page $id draws', ({ id }) =>
  open('GalleryPage', { page: id }),
);
