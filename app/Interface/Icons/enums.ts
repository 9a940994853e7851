/*
 * Builds two-way lookup tables for icon colours, variants and directions. The colours are listed
 * by hand, while the other tables take their names from the keys of the glyph data and so follow
 * it when a variant is added or removed.
 */
import glyphs from './glyphs.json';

/**
 * One object answers both ways: a name gives its number and a number gives its name.
 */
type Enum<Name extends string> = Record<Name, number> & Record<number, Name>;

/** Name to position and back. Icons take the name; these tables list what there is. */
const enumOf = <Name extends string>(names: Name[]) =>
  Object.fromEntries(
    names.flatMap((name, index) => [
      [name, index],
      [index, name],
    ]),
  ) as Enum<Name>;

/**
 * Positions follow the key order in the JSON, so reordering variants there renumbers them.
 */
const variantsOf = <Name extends string>(variants: Record<Name, unknown>) =>
  enumOf(Object.keys(variants) as Name[]);

const { varied } = glyphs;

/**
 * `IconColors.AlmostBlack` is 0 and `IconColors[0]` is 'AlmostBlack'; 'DarkBeige', the last, is
 * 13. A name inserted midway shifts all those after it.
 */
export const enums = {
  IconColors: enumOf([
    'AlmostBlack',
    'SecondaryGrey',
    'ActionBlue',
    'ContrastBlue',
    'White',
    'Placeholder',
    'Error',
    'Success',
    'Warning',
    'Salmon',
    'SalmonDarker',
    'SalmonDark',
    'SkyMid',
    'DarkBeige',
  ]),
  ArrowCircleDirections: variantsOf(varied.ArrowCircle),
  ArrowDirections: variantsOf(varied.Arrow),
  AttentionVariant: variantsOf(varied.Attention),
  CalendarVariant: variantsOf(varied.Calendar),
  ChevronDirections: variantsOf(varied.Chevron),
  ClockVariant: variantsOf(varied.Clock),
  CommentVariant: variantsOf(varied.Comment),
  DisplayStyleVariants: variantsOf(varied.DisplayStyle),
  FlashLightVariants: variantsOf(varied.FlashLight),
  GroupOwnerVariant: variantsOf(varied.GroupOwner),
  MapVariant: variantsOf(varied.Map),
  MultipleUsersVariant: variantsOf(varied.MultipleUsers),
  NotificationVariant: variantsOf(varied.Notification),
  PassportVariant: variantsOf(varied.Passport),
  PictureVariant: variantsOf(varied.Picture),
  RepeatVariant: variantsOf(varied.Repeat),
  SingleUserVariant: variantsOf(varied.SingleUser),
  SortVariants: variantsOf(varied.Sort),
  TextFormatVariant: variantsOf(varied.TextFormat),
  TicketVariant: variantsOf(varied.Ticket),
  TrendDirections: variantsOf(varied.Trend),
  UserVariant: variantsOf(varied.User),
};
