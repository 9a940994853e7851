/*
 * Builds the catalogue that the gallery is looked up in: named chapters, each an ordered list of
 * entries that pair a title, a short description and an icon with a component. Two small builders
 * make the entries, one for sections on the gallery's paper and one for whole screens, and both
 * derive the entry's id from its title. The table is built once, when the module loads, and the
 * components are handed over later through each entry's load function. A lookup flattens the
 * chapters in the order they are written and returns the first entry with the wanted id, so titles
 * have to stay distinct across chapters, not just within one.
 */
import { Icons, type IconComponent } from '@/Interface/Icons';
import type { ScreenComponent, ScreenProps } from '@/navigation';
import { AvatarsPage } from './AvatarsPage';
import { BadgesPage } from './BadgesPage';
import { BubblesPage } from './BubblesPage';
import { ButtonsPage } from './ButtonsPage';
import { CardsPage } from './CardsPage';
import { ChoicesPage } from './ChoicesPage';
import { ColoursPage } from './ColoursPage';
import { CommentsPage, EventCommentsScreen } from './CommentsPages';
import { CoversPage } from './CoversPage';
import { DialogsPage } from './DialogsPage';
import { DrawersPage } from './DrawersPage';
import { FacesPage } from './FacesPage';
import { FeedCardsPage } from './FeedCardsPage';
import { FiltersPage } from './FiltersPage';
import { CoverScreen, DividedScreen, RichHeaderScreen } from './CoverScreens';
import { FoldingScreen } from './FoldingScreen';
import { FormFieldsPage } from './FormFieldsPage';
import { FormRowsPage } from './FormRowsPage';
import { FormTimesPage } from './FormTimesPage';
import { HeadersPage } from './HeadersPage';
import { IconsPage } from './IconsPage';
import { IllustrationsPage } from './IllustrationsPage';
import { InviteesScreen } from './InviteesScreen';
import { LabelsPage } from './LabelsPage';
import { ListStatesScreen, LongListScreen } from './ListScreens';
import { LoadingPage } from './LoadingPage';
import { ManyRowsPage } from './ManyRowsPage';
import { MenusPage } from './MenusPage';
import {
  FormImagePage,
  HeaderListScreen,
  OlderListsPage,
  PickPeopleScreen,
  StaticListScreen,
} from './OlderListsPage';
import { OlderPage } from './OlderPage';
import { PostsPage } from './PostsPage';
import { RowsPage } from './RowsPage';
import { LongTextsPage } from './LongTextsPage';
import { PicturePickersPage } from './PicturePickersPage';
import { PlacesPage } from './PlacesPage';
import { QRCodesPage } from './QRCodesPage';
import { RichTextPage } from './RichTextPage';
import { SearchPage } from './SearchPage';
import { SnapListPage } from './SnapListPage';
import { StatesPage } from './StatesPage';
import { SurfacesPage } from './SurfacesPage';
import { TablePhonesScreen, TableRowsScreen, TableValuesScreen } from './TableScreens';
import { TabsPage } from './TabsPage';
import { TextPage } from './TextPage';
import { TreesPage } from './TreesPage';
import { WizardPage } from './WizardPage';

/**
 * One entry of the catalogue. Entries are made by the two builders below, which keep id and title
 * in step; an object written by hand would have to repeat that derivation itself.
 */
export interface Page {
  /** Its address is /gallery/<id>. */
  id: string;
  /**
   * Shown text and the source of the id at once: rewording a title also changes the address of its
   * page, and links to the former address then find nothing.
   */
  title: string;
  /**
   * Plays no part in the id or in the lookup, so it can be reworded freely.
   */
  about: string;
  /**
   * The component itself, not an element, so whoever draws the entry decides on its size and
   * colour.
   */
  Icon: IconComponent;
  /**
   * A function rather than the component, so the imported name is read when load is called and not
   * while the table is being built. That keeps the table sound even if a page's module imports
   * this one in a circle and is not yet evaluated at that moment. It returns the component at
   * once, not a promise. The component has to accept the props of the GalleryPage route, whichever
   * builder made the entry.
   */
  load: () => ScreenComponent<ScreenProps<'GalleryPage'>>;
  /** A whole screen under the app's own header, rather than sections on the gallery's paper. */
  isScreen: boolean;
}

/**
 * Derives the id by lower-casing the title and turning each run of characters other than a-z, 0-9
 * and underscore into one hyphen: 'Tabs and folds' becomes 'tabs-and-folds', and 'QR codes'
 * becomes 'qr-codes'. Letters outside ASCII count as such characters too, so 'Blå' would become
 * 'bl-', and two titles that differ only in punctuation or accents would end up with the same id.
 * Nothing here checks for that.
 */
const page = (title: string, about: string, Icon: IconComponent, load: Page['load']): Page => ({
  id: title.toLowerCase().replace(/\W+/g, '-'),
  title,
  about,
  Icon,
  load,
  isScreen: false,
});

/**
 * Takes the same arguments as page and reuses its id rule, then overrides the flag. The spread has
 * to come first, or the false from page would win. The choice of builder alone decides the flag,
 * not the component's name: Wizard and Filters load components whose names end in Page and are
 * still whole screens.
 */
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
    page('Choices', 'Marks, switches and segments', Icons.Checkmark, () => ChoicesPage),
    page('Tabs and folds', 'Tab bar items, pages and folding sections', Icons.Dashboard, () => TabsPage),
    page('Search', 'The search field', Icons.Search, () => SearchPage),
    page('Older generation', 'Texts and buttons that tables still use', Icons.Archive, () => OlderPage),
  ],
  Forms: [
    page('Fields', 'Texts and phone numbers', Icons.Edit, () => FormFieldsPage),
    page('Form rows', 'Links, switches and choices', Icons.Switch, () => FormRowsPage),
    page('Dates and times', 'Calendar, wheels and durations', Icons.Clock, () => FormTimesPage),
    screen('Invitees', 'People by their phone numbers', Icons.User, () => InviteesScreen),
  ],
  'Tables and older lists': [
    screen('Table rows', 'Sections, links, marks and cards', Icons.Filter, () => TableRowsScreen),
    screen('Table values', 'Rows that take or pick a value', Icons.Edit, () => TableValuesScreen),
    screen('Table phones', 'A number, and cards of invitees', Icons.User, () => TablePhonesScreen),
    screen('Picking people', 'A search that counts what is picked', Icons.Search, () => PickPeopleScreen),
    page('Cover field', 'A photo in a form', Icons.Picture, () => FormImagePage),
    page('Older lists', 'Rows, groups and titles', Icons.Archive, () => OlderListsPage),
    screen('Static list', 'Rows that the screen brings', Icons.Users, () => StaticListScreen),
    screen('Header list', 'Rows under a large title', Icons.Dashboard, () => HeaderListScreen),
  ],
  Content: [
    page('Illustrations', 'Drawings and animations', Icons.Picture, () => IllustrationsPage),
    page('Covers', 'Patterns, the logo and the cat', Icons.Flag, () => CoversPage),
    page('Avatars', 'People, units and pictures', Icons.Users, () => AvatarsPage),
    page('Badges', 'Counts and dots', Icons.Tag, () => BadgesPage),
    page('Faces', 'Rows and pairs of avatars', Icons.MultipleUsers, () => FacesPage),
    page('Labels', 'States and roles', Icons.Ribbon, () => LabelsPage),
    page('Bubbles', 'Tips and talk', Icons.Idea, () => BubblesPage),
    page('Rows', 'People, groups and anything else', Icons.Filter, () => RowsPage),
    page('Rich text', 'Read more, videos and translation', Icons.Link, () => RichTextPage),
    page('QR codes', 'Tickets and links to scan', Icons.QRCode, () => QRCodesPage),
    page('Posts', 'The like, and the older form’s state', Icons.Heart, () => PostsPage),
    page('Comments', 'Bubbles, pictures and selected people', Icons.Comment, () => CommentsPage),
    page('Cards', 'Headers, footers and the older white ones', Icons.Post, () => CardsPage),
    page('Snapping list', 'Pages and cards to swipe through', Icons.Calendar, () => SnapListPage),
    page('Feed cards', 'Help requests, events and groups', Icons.Latest, () => FeedCardsPage),
  ],
  Overlays: [
    page('Drawers', 'Menus, lists and option sheets', Icons.DisplayStyle, () => DrawersPage),
    page('Dialogs', 'Alerts, popups and snackbars', Icons.Message, () => DialogsPage),
    page('Composed trees', 'Prompts, steps and links from the server', Icons.Handshake, () => TreesPage),
    page('Menus', 'Small menus beside their trigger', Icons.Dots, () => MenusPage),
  ],
  Pickers: [
    page('Pictures', 'Choosing, framing and looking closely', Icons.Camera, () => PicturePickersPage),
    page('Places', 'The place search and the map', Icons.MapPin, () => PlacesPage),
    page('Long texts', 'Plain and formatted writing', Icons.Pencil, () => LongTextsPage),
  ],
  Screens: [
    page('Headers', 'Bars, titles and their actions', Icons.Dashboard, () => HeadersPage),
    screen('Long list', '2,000 rows under a large title', Icons.Users, () => LongListScreen),
    screen('List states', 'Sections, loading, empty and failed', Icons.Hourglass, () => ListStatesScreen),
    screen('Cover screen', 'A picture that gives way to a bar', Icons.Picture, () => CoverScreen),
    screen('Event comments', 'Comments under a cover', Icons.Comment, () => EventCommentsScreen),
    screen('Rich header', 'A cover with an avatar', Icons.Passport, () => RichHeaderScreen),
    screen('Folding header', 'A header that a list folds away', Icons.Expand, () => FoldingScreen),
    screen('Divided screen', 'A drawing above a form', Icons.Expand, () => DividedScreen),
    screen('Wizard', 'Three steps and a Publish button', Icons.Publish, () => WizardPage),
    screen('Screen states', 'Loading, missing and refused', Icons.Alert, () => StatesPage),
    screen('Filters', 'Chips, and the button that counts them', Icons.Filters, () => FiltersPage),
    screen('Many people', '2,000 rows to choose from', Icons.UserVerification, () => ManyRowsPage),
  ],
};

/**
 * Compares the whole id exactly, case included: 'long-list' gives the Long list entry, while
 * 'Long-list' gives undefined, as does any unknown id, so callers have to handle that. Chapters
 * are searched in the order they are written, and with two equal ids the later entry could never
 * be reached. The flattened list is built anew on each call, which is cheap for a table of this
 * size.
 */
export const findPage = (id: string) =>
  Object.values(chapters)
    .flat()
    .find((entry) => entry.id === id);
