/*
 * Builds the public icon set by passing glyph data to a factory for each kind of icon, then adding
 * the hand-written icons and the enum tables. Later entries win over earlier ones with the same
 * key, so a name in `plain` must not recur further down. `Calendar` and `CalendarAdd` share their
 * glyphs and differ only in the variant drawn by default. Where `variantIcon` gets a fourth
 * argument, an unknown variant draws that glyph; without it the canvas stays empty.
 */
import { directionIcon, plainIcons, tabIcon, variantIcon } from './createIcon';
import { enums } from './enums';
import glyphs from './glyphs.json';
import { CalendarGroup, House, Lock, MSLogo, PublicPages, Trend } from './specialIcons';

/**
 * `plain` and `debug` map a name straight to a glyph, `varied` has a further level for the variant
 * or state, and `unmarked` supplies fallbacks for unknown variants.
 */
const { plain, varied, unmarked, debug } = glyphs;

/** The icon set. Its drawings come from `scripts/icons`. */
export const Icons = {
  ...plainIcons(plain),

  Arrow: directionIcon('Arrow', varied.Arrow),
  ArrowCircle: directionIcon('ArrowCircle', varied.ArrowCircle),
  Chevron: directionIcon('Chevron', varied.Chevron),

  Attention: variantIcon('Attention', varied.Attention, 'Info', varied.Attention.Info),
  Calendar: variantIcon('Calendar', varied.Calendar, 'Default', unmarked.Calendar),
  CalendarAdd: variantIcon('CalendarAdd', varied.Calendar, 'Add', unmarked.Calendar),
  GroupOwnerFilled: variantIcon(
    'GroupOwnerFilled',
    varied.GroupOwnerFilled,
    'Default',
    varied.GroupOwnerFilled.Default,
  ),
  Ticket: variantIcon('Ticket', varied.Ticket, 'Default', unmarked.Ticket),
  Clock: variantIcon('Clock', varied.Clock, 'Default'),
  Comment: variantIcon('Comment', varied.Comment, 'Default'),
  DisplayStyle: variantIcon('DisplayStyle', varied.DisplayStyle, 'Default'),
  FlashLight: variantIcon('FlashLight', varied.FlashLight, 'Default'),
  GroupOwner: variantIcon('GroupOwner', varied.GroupOwner, 'Default'),
  Map: variantIcon('Map', varied.Map, 'Default'),
  MultipleUsers: variantIcon('MultipleUsers', varied.MultipleUsers, 'Default'),
  Notification: variantIcon('Notification', varied.Notification, 'Default'),
  NotificationFilled: variantIcon('NotificationFilled', varied.NotificationFilled, 'Default'),
  Passport: variantIcon('Passport', varied.Passport, 'Default'),
  Picture: variantIcon('Picture', varied.Picture, 'Default'),
  Repeat: variantIcon('Repeat', varied.Repeat, 'Default'),
  SingleUser: variantIcon('SingleUser', varied.SingleUser, 'Default'),
  Sort: variantIcon('Sort', varied.Sort, 'Default'),
  TextFormat: variantIcon('TextFormat', varied.TextFormat, 'Default'),
  User: variantIcon('User', varied.User, 'Default'),

  TabGroups: tabIcon('TabGroups', varied.TabGroups),
  TabHome: tabIcon('TabHome', varied.TabHome),
  TabMessage: tabIcon('TabMessage', varied.TabMessage),
  TabNotification: tabIcon('TabNotification', varied.TabNotification),
  TabOrganization: tabIcon('TabOrganization', varied.TabOrganization),
  TabUnits: tabIcon('TabUnits', varied.TabUnits),

  CalendarGroup,
  House,
  Lock,
  MSLogo,
  PublicPages,
  Trend,

  ...enums,
};

/**
 * Kept apart from `Icons`, so code that walks the icon set does not meet them.
 */
export const DebugIcons = plainIcons(debug);
