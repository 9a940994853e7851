import { Icons, type IconComponent } from '@/Interface/Icons';
import type { ScreenComponent, ScreenProps } from '@/navigation';
import { AvatarsPage } from './AvatarsPage';
import { BadgesPage } from './BadgesPage';
import { ButtonsPage } from './ButtonsPage';
import { ColoursPage } from './ColoursPage';
import { CoversPage } from './CoversPage';
import { IconsPage } from './IconsPage';
import { IllustrationsPage } from './IllustrationsPage';
import { LoadingPage } from './LoadingPage';
import { SearchPage } from './SearchPage';
import { SurfacesPage } from './SurfacesPage';
import { TextPage } from './TextPage';

export interface Page {
  /** Its address is /gallery/<id>. */
  id: string;
  title: string;
  about: string;
  Icon: IconComponent;
  load: () => ScreenComponent<ScreenProps<'GalleryPage'>>;
  /** A whole screen under the app's own header, rather than sections on the gallery's paper. */
  isScreen: boolean;
}

const page = (title: string, about: string, Icon: IconComponent, load: Page['load']): Page => ({
  id: title.toLowerCase().replace(/\W+/g, '-'),
  title,
  about,
  Icon,
  load,
  isScreen: false,
});

export const screen: typeof page = (...entry) => ({ ...page(...entry), isScreen: true });

// prettier-ignore
export const chapters: Record<string, Page[]> = {
  Foundations: [
    page('Colours', 'Palette, ramps and text colours', Icons.Magic, () => ColoursPage),
    page('Text', 'Styles, markup and links', Icons.Pencil, () => TextPage),
    page('Icons', 'The set, its variants and sizes', Icons.Star, () => IconsPage),
    page('Surfaces', 'Cards, sections and shadows', Icons.Licenses, () => SurfacesPage),
    page('Loading', 'Spinners and skeletons', Icons.Hourglass, () => LoadingPage),
  ],
  Controls: [
    page('Buttons', 'Variants, sizes and states', Icons.ArrowCircle, () => ButtonsPage),
    page('Search', 'The search field', Icons.Search, () => SearchPage),
  ],
  Content: [
    page('Illustrations', 'Drawings and animations', Icons.Picture, () => IllustrationsPage),
    page('Covers', 'Patterns, the logo and the cat', Icons.Flag, () => CoversPage),
    page('Avatars', 'People, units and pictures', Icons.Users, () => AvatarsPage),
    page('Badges', 'Counts and dots', Icons.Tag, () => BadgesPage),
  ],
  Overlays: [
  ],
  Screens: [
  ],
};

export const findPage = (id: string) =>
  Object.values(chapters)
    .flat()
    .find((entry) => entry.id === id);
