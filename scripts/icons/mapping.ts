// What every icon looks like. A bare path is a line drawing. Run `npm run icons` after a change.
import type { Glyph } from '../../app/Interface/Icons/types';
import {
  arc,
  box,
  circle,
  cross,
  dashes,
  dot,
  inset,
  lucide,
  minus,
  mirror,
  move,
  plus,
  shrink,
  tabler,
  turn,
} from './paths';

/**
 * `toGlyph` in `glyphTables.ts` turns the string form into a glyph with a stroke alone. The object
 * form is needed for a solid, a fill or a cut.
 */
export type Drawing = string | Glyph;

// Shapes that several icons share.

const ring = circle(12, 12, 9);
/**
 * Spans 3 to 21 both ways, so its middle is (12, 12) and its lower edge lies at y 21, where
 * `passportFigure` ends.
 */
const square = box(3, 3, 18, 18, 4);
/** The square, left open at its upper right corner. */
const openSquare = 'M12 3H7a4 4 0 0 0-4 4v10a4 4 0 0 0 4 4h10a4 4 0 0 0 4-4v-5';
/**
 * From (3, 3) to (21, 21). `NotificationFilled.Off` also uses it as a cut, moved by (1, -1), which
 * leaves a gap along the upper right side of the line.
 */
const slash = 'M3 3l18 18';
/**
 * Passes (4.5, 12.5), (9.5, 17.5) and (19.5, 7). That is close to centred on (12, 12), the point
 * that `shrink` scales around, so it stays centred on calendars and tickets.
 */
const check = 'M4.5 12.5l5 5l10-10.5';
/**
 * The `z` joins the end of the last subpath to its start, so that a stroke runs all the way round.
 * A fill would close by itself, but solids are stroked too.
 */
const heart = tabler('heart') + 'z';
/**
 * `inset` scales by 0.9 around the middle: a point at x 2 lands at (2 - 12) * 0.9 + 12 = 3.
 */
const star = inset(lucide('star'));
/**
 * The arc at the blunt end is a half circle: its chord from (15.8, 4.2) to (19.8, 8.2) is 5.66
 * long, twice the radius of 2.83.
 */
const pen = 'M4 20l1.2-5.2L15.8 4.2a2.83 2.83 0 0 1 4 4L9.2 18.8z';
/**
 * Takes part 0 alone, the outline, so that the mark can be a line in `Alert` and a cut in
 * `AlertFilled`.
 */
const octagon = tabler('alert-octagon', 0) + 'z';
/**
 * The line ends at y 12.75. The dot below is a stroke only 0.01 long, and shows as a dot because
 * line caps are round.
 */
const exclamation = 'M12 7.75v5' + dot(12, 16.25);
/**
 * A closed outline, so it works both as a line and as a solid. Its lower edge is at y 17, which
 * leaves a gap above the clapper at y 20.
 */
const bell =
  'M12 3a6 6 0 0 1 6 6v2.5c0 1.8.7 3 1.7 4.1a.85.85 0 0 1-.6 1.4H4.9a.85.85 0 0 1-.6-1.4C5.3 14.5 6 13.3 6 11.5V9a6 6 0 0 1 6-6z';
/**
 * Sweep flag 0 makes the arc hang down, to about y 21.2. It is open at the top, which is why
 * `TabNotification.Active` adds a `z` when it uses it in a solid.
 */
const clapper = 'M9.75 20a2.7 2.7 0 0 0 4.5 0';
const bubble = tabler('message-circle') + 'z';
/**
 * The body without its lens, since each icon adds its own. In `CameraFilled` the circle of radius
 * 4 is a hole; the solid's 1.5 stroke narrows it by 0.75 to 3.25, the radius of the lens in
 * `Camera`.
 */
const camera = tabler('camera', 0) + 'z';
/**
 * Already scaled by 0.9. `RequestAgreement` shrinks it again by 0.85, which comes to 0.765 of the
 * borrowed size.
 */
const handshake = inset(lucide('handshake'));
/**
 * Part 0 leaves out the borrowed check. `UnitAdminFilled` needs the shield and its mark apart, one
 * as solid and one as cut.
 */
const shield = inset(lucide('shield-check', 0));
/**
 * Runs through (9, 12), (11, 14) and (15, 10), so it is centred on (12, 12) and also fits the seal
 * of `GroupOwner`.
 */
const shieldCheck = 'M9 12l2 2l4-4';
const seal = tabler('rosette-discount-check', 0) + 'z';
/**
 * The arc goes 300 degrees clockwise, from 75 past 12 o'clock to 15, and the tip of the check at
 * (16.5, 8) leaves through the gap. The end is written as 375 because `arc` picks the long way
 * round only if `to - from` exceeds 180; with 15 it would be -60.
 */
const verifiedMark = arc(75, 375, 5.5) + 'M9.75 11.5l2.25 2.25l4.5-5.75';
/**
 * Positions count from 0, so this leaves out the first part and keeps the next four.
 * `QRCodeScanner` fills the frame with squares of its own.
 */
const scanFrame = tabler('scan', 1, 2, 3, 4);
/**
 * Deliberately unfinished: it runs clockwise from the left wall over the roof and stops at (18.5,
 * 21), the lower right corner. What is appended must go on from that point without a new move.
 */
const house =
  'M3.5 10.3a2 2 0 0 1 .7-1.52l6.5-5.4a2 2 0 0 1 2.6 0l6.5 5.4a2 2 0 0 1 .7 1.52V19a2 2 0 0 1-2 2';
/**
 * The door is a notch in the outline, from x 14.75 to 9.25 and up to y 14.5. So the filled house
 * shows its door without needing a cut.
 */
const houseWithDoor =
  house + 'H14.75v-5a1.5 1.5 0 0 0-1.5-1.5h-2.5a1.5 1.5 0 0 0-1.5 1.5v5H5.5a2 2 0 0 1-2-2z';
/**
 * Goes on from (18.5, 21) to x 5.5 and up the left wall. The outline runs clockwise, so the
 * anticlockwise `circle` in `TabHome.Active` becomes a hole. Its radius of 3.75 less half the 1.5
 * stroke gives 3, as in the outline variant.
 */
const plainHouse = house + 'h-13a2 2 0 0 1-2-2z';

/**
 * Head and body are separate closed shapes: the head ends at y 10.75 and the body starts at y 14.
 * They do not overlap, so both fill although the circle runs the other way.
 */
const person =
  circle(12, 7, 3.75) +
  'M5 18.75C5 15.9 8.1 14 12 14s7 1.9 7 4.75c0 1.3-.9 2.25-2.2 2.25H7.2C5.9 21 5 20.05 5 18.75z';
/**
 * The body now spans x 2.25 to 16.25 instead of 5 to 19. That makes room for a sign centred on x
 * 19, which with radius 2.75 spans 16.25 to 21.75.
 */
const personAtLeft = move(person, -2.75, 0);
/**
 * The arrow covers x 16.25 to 21.75 at y 11, the same place as the plus in `User.Add`. Its head
 * starts with a relative move from the end of the shaft.
 */
const personRequest = personAtLeft + 'M16.25 11h5.5m-2.5-2.5l2.5 2.5l-2.5 2.5';
/**
 * The figure behind is only two open lines beside the front one. Its head matches the shrunk head
 * in front: radius 3.75 * 0.92 = 3.45, centred on y (7 - 12) * 0.92 + 12 = 7.4, halfway between
 * 4.1 and 10.7.
 */
const people =
  shrink(person, 0.92, 9, 12) +
  'M15.5 4.1a3.45 3.45 0 0 1 0 6.6M17.25 14.2c2.5.5 4.25 2 4.25 4c0 1.2-.8 2.08-2 2.08h-.75';
const twoUsers = shrink(tabler('users'), 0.9);
/**
 * Smaller than `twoUsers`, and with its middle at x 9.5, to make room for the plus or minus that
 * `MultipleUsers` draws from x 17 to 22.
 */
const twoUsersAtLeft = shrink(tabler('users'), 0.84, 9.5, 12);
/**
 * Moved without scaling; the signs of `SingleUser` then stand at x 16.25 to 21.75.
 */
const oneUserAtLeft = move(tabler('user'), -2.5, 0);
/**
 * The shoulders are open at the bottom and end at y 21, on the lower edge of `square` and
 * `openSquare`. That edge closes the figure, so the two must move together.
 */
const passportFigure = circle(12, 11, 2.75) + 'M6.75 21a5.4 5.4 0 0 1 10.5 0';

/**
 * Has no line under the header, because the arrows of `Calendar.Expand` need the whole page. The
 * two rings cross the upper edge at y 4.5.
 */
const calendarFrame = box(3.5, 4.5, 17, 16.5, 3) + 'M8 2.75v3.5M16 2.75v3.5';
/**
 * The line at y 9 leaves the days the space down to y 21. The middle of that space is y 15, where
 * the marks and signs of the variants are centred.
 */
const calendarPage = calendarFrame + 'M3.5 9h17';
/**
 * Three dots above two. `dayDots(8, 4)` puts them at x 8, 12 and 16, then at 8 and 12. The rows
 * are centred on the page only while `left + step` is 12.
 */
const dayDots = (left: number, step: number) =>
  [0, 1, 2].map((day) => dot(left + day * step, 13.25)).join('') +
  [0, 1].map((day) => dot(left + day * step, 17)).join('');
/**
 * Expects a mark drawn for the whole grid: at 0.4, one 18 units wide becomes 7.2. Only the
 * geometry shrinks, since the stroke width is set when painting, so small marks look heavier.
 */
const onCalendar = (mark: string, factor = 0.4) => calendarPage + shrink(mark, factor, 12, 15);
/**
 * The curves at x 2.4 and 21.6 stand for more pages at either side. They mirror each other around
 * x 12, like the page itself, which spans 5 to 19.
 */
const calendarStack =
  box(5, 5, 14, 15, 2.5) +
  'M9 3.25v3.25M15 3.25v3.25M5 8.25h14M2.4 8.5c-.5 2.7-.5 5.3 0 8M21.6 8.5c.5 2.7.5 5.3 0 8';

/**
 * The notch at the left is a half circle of radius 2.25 between y 14.25 and 9.75. Its sweep flag
 * of 0, unlike the 1 of the corners, makes it bite inwards, to x 4.75.
 */
const ticket =
  'M5 5h14a2.5 2.5 0 0 1 2.5 2.5v9A2.5 2.5 0 0 1 19 19H5a2.5 2.5 0 0 1-2.5-2.5v-2.25a2.25 2.25 0 0 0 0-4.5V7.5A2.5 2.5 0 0 1 5 5z';
/**
 * Centred on x 13 rather than 12 because of the notch: the middle between 4.75 and the right edge
 * at 21.5 is about 13.1.
 */
const onTicket = (mark: string) => ticket + shrink(mark, 0.44, 13, 12);

/**
 * The outline is open from (21, 11.5) round to (11.5, 18.25), and the right fold stops at y 12.
 * `Map.Edit` and `Map.Refresh` put a small mark in that corner.
 */
const cutMap = 'M11.5 18.25L9 17l-6 3V7l6-3l6 3l6-3v7.5M9 4v13M15 7v5';
/**
 * `openSquare` runs from (12, 3) round to (21, 12). `Picture.Default` adds exactly the missing
 * corner between these points; the other variants put a sign there.
 */
const openPicture =
  openSquare + 'M3 16l3.6-3.6a2 2 0 0 1 2.8 0L15 18M13.5 16.5l1.1-1.1a2 2 0 0 1 2.8 0l3.2 3.2';
/**
 * The edges of the cards above and below, mirrored around y 12. They reach y 4 and 20, and the
 * variants draw whole cards between them.
 */
const cardRims =
  'M5 2.5c.4 1 1.3 1.5 2.5 1.5h9c1.2 0 2.1-.5 2.5-1.5M5 21.5c.4-1 1.3-1.5 2.5-1.5h9c1.2 0 2.1.5 2.5 1.5';
/**
 * Centred on (16.75, 7), where `PublicPages.On` adds the pupil and `PublicPages.Off` has the
 * middle of its slash.
 */
const eyeOnPage =
  'M11.5 7c1.3-2.2 3.1-3.4 5.25-3.4S20.7 4.8 22 7c-1.3 2.2-3.1 3.4-5.25 3.4S12.8 9.2 11.5 7z';
/**
 * Stops at (10, 4) and (18, 13.5), so the lines of the page stay clear of the eye at the upper
 * right.
 */
const pageBehindEye = 'M10 4H7a3 3 0 0 0-3 3v11a3 3 0 0 0 3 3h8a3 3 0 0 0 3-3v-4.5';
const longArrowDown = 'M17.5 4v16m-3.25-3.25L17.5 20l3.25-3.25';
/**
 * `y` is the top, and the letter is 6.5 high: `letterA(3.5)` ends at y 10 and `letterA(13.5)` at y
 * 20, level with the tip of the arrow.
 */
const letterA = (y: number) => `M4 ${y + 6.5}l3-6.5l3 6.5`;
/**
 * Only 6 high, so `AscName` starts it at 14 to end at y 20 as well. Both letters are centred on x
 * 7.
 */
const letterZ = (y: number) => `M4.25 ${y}h5.5l-5.5 6h5.5`;

/**
 * Takes a drawing that points right and derives the rest around the middle of the grid. Positive
 * turns are clockwise, so 90 points down. The order of the keys is the order of the variants; keep
 * it.
 */
const chevrons = (right: string) => ({
  Right: right,
  Left: mirror(right),
  Up: turn(right, -90),
  Down: turn(right, 90),
});
/**
 * `around` goes in front of each arrow as it is, neither turned nor mirrored. The diagonal is a
 * drawing of its own, because its head may differ from the straight arrow's, and only its left
 * twin is derived.
 */
const arrows = (right: string, upRight: string, around = '') => {
  const { Right, Left, Up, Down } = chevrons(right);
  return {
    Right: around + Right,
    Left: around + Left,
    Up: around + Up,
    Down: around + Down,
    UpRight: around + upRight,
    UpLeft: around + mirror(upRight),
  };
};

// The tab bar.

const continents = inset(
  lucide('earth', 0) +
    'A10 10 0 0 0 21.54 15z' +
    lucide('earth', 1) +
    'A10 10 0 0 0 7 3.34z' +
    lucide('earth', 2) +
    'A10 10 0 0 0 11 21.95z',
);
/**
 * Narrower than `person`: its body spans x 6.75 to 17.25, which leaves the margins to the
 * neighbours that `TabUnits` adds with `bothSides`.
 */
const frontFigure =
  circle(12, 7.75, 3.25) +
  'M6.75 17.9c0-2.4 2.3-4 5.25-4s5.25 1.6 5.25 4c0 1.05-.7 1.85-1.75 1.85h-7c-1.05 0-1.75-.8-1.75-1.85z';
/**
 * Mirrors x to 24 - x, so a line that starts at 17.5 gets a twin at 6.5. Pass only the right half;
 * a shape that crosses x 12 would overlap its twin.
 */
const bothSides = (right: string) => right + mirror(right);
const planet = circle(12, 12, 6.75);
/**
 * Passes in front of the planet from (2.9, 6.4) to (21.1, 17.8). `TabOrganization.Active` also
 * cuts a copy moved by (0.6, -0.9), so that a gap separates the line from the solid planet.
 */
const ringFront = 'M2.9 6.4c-.8 1.5 3.4 5.5 8 8.4s9.5 4.5 10.2 3';
/**
 * Two stubs that start at the ends of `ringFront` and stop at the planet's rim: (7.5, 6.8) and
 * (18.5, 13.8) are about 6.9 and 6.7 from the middle, against a radius of 6.75. The part between
 * is hidden behind the planet.
 */
const ringBack = 'M2.9 6.4c.4-.8 2.3-.6 4.6.4M21.1 17.8c.4-.8-.7-2.4-2.6-4';

/** Icons with one drawing and no properties of their own. */
export const plain = {
  ActionWidget: bothSides('M16.5 6.5H19a3 3 0 0 1 3 3v5a3 3 0 0 1-3 3h-2.5') + plus(12, 12, 3.25),
  Add: tabler('plus'),
  Agenda: calendarPage + dot(7.75, 13.25) + dot(7.75, 17) + 'M11 13.25h5.5M11 17h5.5',
  Agreement: handshake,
  Alert: octagon + exclamation,
  AlertFilled: { solid: octagon, cut: exclamation },
  Analytics:
    square +
    'M7.5 17.5v-1.5M12 17.5v-3M16.5 17.5v-5M7.5 12c3.5-.5 6.5-2.3 8.75-5.25M13.25 6.5h3.25v3',
  Archive: tabler('archive'),
  Break: tabler('arrow-bar-both'),
  Bug: turn(shrink(tabler('bug'), 0.95), 45),
  Camera: camera + circle(12, 13, 3.25),
  CameraAdd: camera + plus(12, 13, 3),
  CameraFilled: { solid: camera + circle(12, 13, 4) },
  Checkmark: check,
  Circles: circle(7, 7, 3.5) + circle(17, 7, 3.5) + circle(7, 17, 3.5) + circle(17, 17, 3.5),
  Clean: inset(lucide('broom')) + circle(19, 16, 1.5) + dot(16, 20.5),
  Close: cross(12, 12, 6),
  Copy: turn(tabler('copy'), 180),
  Dashboard: box(3, 3, 18, 7.5, 2) + box(3, 13.5, 7.5, 7.5, 2) + box(13.5, 13.5, 7.5, 7.5, 2),
  Delete: ring + cross(12, 12, 3),
  DeleteFilled: { solid: ring, cut: cross(12, 12, 3) },
  Dots: { fill: circle(5, 12, 2) + circle(12, 12, 2) + circle(19, 12, 2) },
  Download: tabler('download'),
  DownloadFromCloud: tabler('cloud-download'),
  Edit: inset(lucide('pencil-line')),
  Exit: tabler('logout'),
  Expand: tabler('arrows-maximize'),
  ExternalLink: tabler('external-link'),
  Eye: tabler('eye', 1) + circle(12, 12, 2.5),
  EyeOff: tabler('eye-off'),
  Featured:
    box(3, 7, 14, 14, 3) +
    'M7.2 4.5A3 3 0 0 1 9.8 3H18a3 3 0 0 1 3 3v8.2a3 3 0 0 1-1.5 2.6' +
    shrink(star, 0.45, 10, 14),
  Filter: 'M3.5 6.5h17M6.75 12h10.5M10 17.5h4',
  Filters: tabler('adjustments'),
  Flag: tabler('flag'),
  Glasses: tabler('eyeglass'),
  Group: move(people, 0, -0.5),
  Handshake: tabler('heart-handshake'),
  Heart: heart,
  HeartFilled: { solid: heart },
  Help: tabler('lifebuoy'),
  Hourglass: tabler('hourglass-empty'),
  IdPorten: {
    fill:
      box(2.5, 3, 19, 18, 4.5) +
      circle(7.5, 8, 1.25) +
      'M6.5 10.5V17h2v-6.5zM10.5 7v10h3a5 5 0 0 0 0-10zM12.5 9h1a3 3 0 0 1 0 6h-1z',
  },
  Idea: tabler('bulb'),
  Invite:
    'M6 8.5l-2.2 1.6A2 2 0 0 0 3 11.7V19a2 2 0 0 0 2 2h14a2 2 0 0 0 2-2v-7.3a2 2 0 0 0-.8-1.6L18 8.5M3.2 11.2l7.7 4.9a2 2 0 0 0 2.2 0l7.7-4.9M6 13V5a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2v8' +
    shrink(heart, 0.35, 12, 9),
  Latest:
    box(2.5, 6.5, 19, 12, 3) +
    'M9 3.75h6M6.5 18.5l-1 2M17.5 18.5l1 2M6.25 10v5M18 10v5' +
    dot(9, 11.25) +
    dot(9, 13.75) +
    box(11.5, 10, 3.75, 5, 1.75),
  Licenses: tabler('stack-2'),
  Link: tabler('link'),
  Login: square + 'M7.5 8v8M17 12h-6.5m2.75-2.75L10.5 12l2.75 2.75',
  Logout: 'M9.5 4H7a3 3 0 0 0-3 3v10a3 3 0 0 0 3 3h2.5M10 12h11m-4-4l4 4l-4 4',
  Live: {
    solid: box(1.5, 11.5, 21, 9.5, 2),
    cut: 'M4 13.75v5h2.25M8.75 13.75v5M11.25 13.75l1.75 5l1.75-5M20 13.75h-2.75v5H20M17.25 16.25h2.25',
    stroke: 'M9.25 8.25a4.2 4.2 0 0 1 5.5 0M6.5 5.25a8.3 8.3 0 0 1 11 0',
  },
  Magic: tabler('wand'),
  Mail: tabler('mail'),
  MailOpen: tabler('mail-opened'),
  MailUnread: {
    stroke: 'M14 5H5a2 2 0 0 0-2 2v10a2 2 0 0 0 2 2h14a2 2 0 0 0 2-2v-6M3 7l9 6l4.3-2.9',
    fill: circle(19.5, 5.5, 3),
  },
  MapPin:
    circle(12, 7, 4) +
    'M12 11v6.5M8 14.5c-3 .6-5 1.8-5 3.1c0 1.9 4 3.4 9 3.4s9-1.5 9-3.4c0-1.3-2-2.5-5-3.1',
  MapPin2: tabler('map-pin'),
  MarkAll: tabler('checks'),
  Megaphone: tabler('speakerphone'),
  Message: bubble,
  MessageFilled: { solid: bubble },
  Minus: tabler('minus'),
  Move:
    'M3 12h18M12 3v18' +
    [0, 90, 180, 270].map((angle) => turn('M9.25 5.75L12 3l2.75 2.75', angle)).join(''),
  OnlineMeeting:
    box(3, 3.5, 18, 13.5, 2.5) +
    circle(12, 8.75, 2.25) +
    'M7.75 17a4.3 4.3 0 0 1 8.5 0M9.5 17v3.5M14.5 17v3.5M7 20.5h10',
  Pause: tabler('player-pause'),
  Pencil: tabler('pencil'),
  Permissions:
    box(3, 3, 18, 7.5, 3.75) +
    circle(6.75, 6.75, 3.75) +
    box(3, 13.5, 18, 7.5, 3.75) +
    circle(17.25, 17.25, 3.75),
  Phone: tabler('phone'),
  Position: tabler('location') + 'z',
  PositionFilled: { solid: tabler('location') + 'z' },
  Post: tabler('news'),
  PostAdd:
    'M12 4H5a1 1 0 0 0-1 1v12a3 3 0 0 0 3 3h11a2 2 0 0 0 2-2v-6h-4v6a2 2 0 0 0 2 2M8 8h3M8 12h4M8 16h4' +
    plus(18, 5.5, 3),
  Publish: check,
  Puzzle: tabler('puzzle'),
  QRCode: tabler('qrcode'),
  QRCodeScanner:
    scanFrame +
    box(6.75, 6.75, 4, 4, 1) +
    box(13.25, 6.75, 4, 4, 1) +
    box(6.75, 13.25, 4, 4, 1) +
    'M13.25 15v-1.75H15M17.25 15.5v1.75H15.5',
  Refresh: mirror(tabler('refresh')),
  RequestAgreement:
    shrink(handshake, 0.85, 12, 12.25) + 'M2 5a4.5 4.5 0 0 1 3.5-3M22 17.75a5.5 5.5 0 0 1-4 4.25',
  RequestPriority: tabler('clock-play'),
  Ribbon: tabler('award'),
  Save: inset(lucide('save')),
  Search: circle(10.75, 10.75, 7.25) + 'M16 16l4.5 4.5',
  SelfRegistration:
    circle(10, 7, 4) + 'M3.5 21v-2a4 4 0 0 1 4-4H10' + circle(17, 17, 4.5) + 'M17 15v2l1.25 1.25',
  Send: tabler('send-2'),
  Send2: tabler('circle-arrow-up'),
  Settings: tabler('settings'),
  Share: tabler('share-2'),
  SharedProfile:
    arc(0, 180) + dashes(180, 360, 4, 14) + circle(12, 9.5, 2.5) + 'M8 17a4.3 4.3 0 0 1 8 0',
  Shuffle: tabler('arrows-shuffle'),
  Star: star,
  StarFilled: { solid: star },
  Summation: square + 'M15.5 9V7.5h-7L12.5 12l-4 4.5h7V15',
  Support: inset(lucide('message-circle-question-mark')),
  Switch: 'M15.5 8H3.5m3.5-3.5L3.5 8L7 11.5M8.5 16h12M17 12.5l3.5 3.5l-3.5 3.5',
  Tag: tabler('tag'),
  Timer:
    'M6 11a7.5 7.5 0 1 1 7 10H3M2.5 14.25h4M4.5 17.6h4M13 13.5l3-3M13 6V3M10.75 3h4.5M18.4 8.1l1.4-1.4M7.6 8.1L6.2 6.7',
  Trash: tabler('trash'),
  Tuvo:
    ring +
    circle(10.75, 6.75, 0.75) +
    'M3.1 10.4c2.4-2 5.1-1.5 7.4 0s4.9 2.5 6.9.9c1.2-.9 2-1.7 3.2-2.1M3.2 14c5.5-3.2 7.3 2.5 11.5 2.5c3.2 0 4.4-2.7 6.3-3.7',
  UnitAdmin: shield + shieldCheck,
  UnitAdminFilled: { solid: shield, cut: shieldCheck },
  Unlink: bothSides('M15 8h2.5a4 4 0 0 1 0 8H15M13.75 5l.75-2M13.75 19l.75 2'),
  UserFilled: { solid: person },
  UserRequest: personRequest,
  UserVerification: tabler('user-scan'),
  Users: people,
  Verified: ring + verifiedMark,
  VerifiedFilled: { solid: ring, cut: verifiedMark },
  Wave: turn(shrink(lucide('hand'), 0.8), -25) + 'M17 2.5a6 6 0 0 1 4.25 4M2.5 17.5a6 6 0 0 0 4 4',
  World: tabler('globe'),
  Write: tabler('edit'),
  Zoom: tabler('zoom-in-area'),
} satisfies Record<string, Drawing>;

/** Icons that choose among several drawings. The order of variants is that of their enum. */
export const varied = {
  Arrow: arrows('M3.5 12h17m-6-6l6 6l-6 6', 'M5.5 18.5l13-13M8.5 5.5h10v10'),
  ArrowCircle: arrows(
    'M7.75 12h8.5m-3.5-3.5l3.5 3.5l-3.5 3.5',
    'M9 15l5.7-5.7M10 9h4a1 1 0 0 1 1 1v4',
    ring,
  ),
  Attention: {
    Alert: plain.Alert,
    Help: tabler('help-circle'),
    Warning: tabler('alert-triangle'),
    Info: tabler('info-circle'),
    Check: tabler('circle-check'),
  },
  Calendar: {
    Default: calendarPage + dayDots(8, 4),
    Add: calendarPage + plus(12, 15, 3),
    Remove: calendarPage + minus(12, 15, 3),
    Checked: onCalendar(check, 0.45),
    Locked: calendarPage + box(9, 14.5, 6, 4, 1) + 'M10.25 14.5v-1.25a1.75 1.75 0 0 1 3.5 0v1.25',
    Blocked: onCalendar(ring + 'M5.7 5.7l12.6 12.6', 0.38),
    Heart: onCalendar(heart),
    Star: onCalendar(star),
    Start: calendarPage + 'M8.5 15h7M13 12.5l2.5 2.5l-2.5 2.5',
    End: calendarPage + 'M7.5 15h6M11 12.5l2.5 2.5l-2.5 2.5M16.5 12.25v5.5',
    Expand: calendarFrame + 'M8.5 17l7-7M12 10h3.5v3.5M8.5 13.5V17H12',
  },
  CalendarGroup: {
    Days: calendarStack + move(dayDots(8.75, 3.25), 0, -0.75),
    Blank: calendarStack,
  },
  Chevron: chevrons(tabler('chevron-right')),
  Clock: {
    Default: tabler('clock'),
    Quarter: arc(0, 90) + dashes(90, 360, 11, 4) + circle(12, 12, 1.5) + 'M12 10.5V6.5M13.5 12h4',
  },
  Comment: {
    Default: mirror(tabler('message', 2)) + 'M8 9h8M8 13h5',
    Disabled:
      'M8.5 4H18a3 3 0 0 1 3 3v8c0 .5-.1 1-.3 1.3M18 18h-2v3l-5-3H6a3 3 0 0 1-3-3V7c0-1.1.6-2 1.4-2.55M8 9h1M13.5 9H16M8 13h5' +
      slash,
  },
  DisplayStyle: {
    Default: cardRims + box(5, 7, 14, 10, 2.5),
    Compact: cardRims + box(5, 6.75, 14, 4, 1.5) + box(5, 13.25, 14, 4, 1.5),
  },
  FlashLight: { Default: inset(lucide('flashlight')), Off: inset(lucide('flashlight-off')) },
  GroupOwner: { Default: seal + shieldCheck, Remove: seal + cross(12, 12, 2.5) },
  GroupOwnerFilled: {
    Default: { solid: seal, cut: shieldCheck },
    Remove: { solid: seal, cut: cross(12, 12, 2.5) },
  },
  House: { Filled: { solid: houseWithDoor }, Outline: houseWithDoor },
  Lock: {
    Closed: box(4.5, 10.5, 15, 10.5, 3) + 'M12 14.75v2M8 10.5V7a4 4 0 0 1 8 0v3.5',
    Open: box(4.5, 10.5, 15, 10.5, 3) + 'M12 14.75v2M8 10.5V6.75a4 4 0 0 1 7.8-1.25',
  },
  Map: {
    Default: tabler('map'),
    Search: tabler('map-search'),
    Pin: tabler('map-pin-2'),
    Edit: cutMap + shrink(pen, 0.45, 18.25, 17.75),
    Off: tabler('map-off'),
    Refresh: cutMap + shrink(plain.Refresh, 0.47, 18.25, 18.25),
  },
  MultipleUsers: {
    Default: twoUsers,
    Add: twoUsersAtLeft + plus(19.5, 11.5, 2.5),
    Remove: twoUsersAtLeft + minus(19.5, 11.5, 2.5),
  },
  Notification: {
    Default: bell + clapper,
    Off:
      'M8.5 4.1A6 6 0 0 1 18 9v2.5c0 .8.1 1.4.4 2M17 17H4.9a.85.85 0 0 1-.6-1.4C5.3 14.5 6 13.3 6 11.5V9c0-.9.2-1.7.5-2.5' +
      clapper +
      slash,
  },
  NotificationFilled: {
    Default: { solid: bell, stroke: clapper },
    Off: { solid: bell, cut: move(slash, 1, -1), stroke: clapper + slash },
  },
  Passport: {
    Default: square + passportFigure,
    Wizard: openSquare + passportFigure + shrink(pen, 0.34, 19.25, 4.75),
  },
  Picture: {
    Default: openPicture + 'M12 3h5a4 4 0 0 1 4 4v5' + circle(15.5, 8.5, 1.5),
    Add: openPicture + plus(18.25, 5.75, 3),
    Upload: openPicture + 'M18.25 9V2.75M15.5 5.5l2.75-2.75L21 5.5',
  },
  PublicPages: {
    On: pageBehindEye + eyeOnPage + circle(16.75, 7, 0.6),
    Off: pageBehindEye + eyeOnPage + 'M12.5 2.75l8.5 8.5',
  },
  Repeat: { Default: tabler('repeat'), Number: tabler('repeat-once'), Off: tabler('repeat-off') },
  SingleUser: {
    Default: tabler('user'),
    Add: oneUserAtLeft + plus(19, 11, 2.75),
    Remove: oneUserAtLeft + minus(19, 11, 2.75),
  },
  Sort: {
    Default:
      'M6 10V4M3.5 6.5L6 4l2.5 2.5M6 14v6m-2.5-2.5L6 20l2.5-2.5M12 5.25h9M12 9.75h7.25M12 14.25h5.5M12 18.75h3.75',
    AscName: letterA(3.5) + letterZ(14) + longArrowDown,
    DescName: letterZ(4) + letterA(13.5) + longArrowDown,
  },
  TabGroups: { Outline: inset(lucide('earth')), Active: { solid: continents, stroke: ring } },
  TabHome: {
    Outline: plainHouse + circle(12, 13, 3),
    Active: { solid: plainHouse + circle(12, 13, 3.75) },
  },
  TabMessage: { Outline: bubble, Active: { solid: bubble } },
  TabNotification: { Outline: bell + clapper, Active: { solid: bell + clapper + 'z' } },
  TabOrganization: {
    Outline: planet + ringFront + ringBack,
    Active: { solid: planet, cut: move(ringFront, 0.6, -0.9), stroke: ringFront + ringBack },
  },
  TabUnits: {
    Outline:
      frontFigure +
      bothSides('M17.5 5.9a2.6 2.6 0 0 1 0 5.1M19 13.9c1.8.5 3 1.7 3 3.2c0 .8-.6 1.4-1.4 1.4h-.6'),
    Active: {
      solid:
        frontFigure +
        bothSides(
          'M17.5 5.9a2.6 2.6 0 0 1 0 5.1a7 7 0 0 0 0-5.1zM18.5 13.8c2.1.4 3.5 1.7 3.5 3.3c0 .8-.6 1.4-1.4 1.4h-.7c.1-1.8-.3-3.4-1.4-4.7z',
        ),
    },
  },
  TextFormat: {
    Default: '',
    Bold: tabler('bold'),
    Italic: tabler('italic'),
    Underline: tabler('underline'),
    Strikethrough: tabler('strikethrough'),
    BulletsList: tabler('list'),
    OrderedList: tabler('list-numbers'),
    Paragraph: tabler('pilcrow'),
    Header1: tabler('h-1'),
    Header2: tabler('h-2'),
    Header3: tabler('h-3'),
    Link: tabler('link'),
  },
  Ticket: {
    Default: ticket + 'M9 5v2.75M9 16.25V19',
    Checked: onTicket(check),
    Star: onTicket(star),
    Heart: onTicket(heart),
  },
  Trend: { Up: tabler('trending-up'), Down: tabler('trending-down') },
  User: {
    Default: person,
    Add: personAtLeft + plus(19, 11, 2.75),
    Request: personRequest,
    Remove: personAtLeft + cross(19, 11, 2.25),
  },
} satisfies Record<string, Record<string, Drawing>>;

/** What is left of these icons when their variant is unknown. */
export const unmarked = { Calendar: calendarPage, Ticket: ticket } satisfies Record<
  string,
  Drawing
>;

/** Only the older `Icon` has names for these. */
export const legacy = {
  connected: tabler('wifi'),
  disconnected: tabler('wifi-off'),
  exclamation: 'M12 5v9' + circle(12, 18.5, 0.5),
  sms: tabler('device-mobile-message'),
  spinner: arc(0, 270),
  toggle: tabler('toggle-right'),
} satisfies Record<string, Drawing>;

/** Icons that only the debug tools show. */
export const debug = {
  Atom: tabler('atom'),
  Cloud: tabler('cloud'),
  CloudOff: inset(lucide('cloud-moon')),
  Gallery: tabler('palette'),
  Lab: tabler('flask'),
  Language: tabler('language'),
  List: tabler('list-details'),
  Microphone: tabler('microphone'),
  MicrophoneOff: tabler('microphone-off'),
  Redirection: inset(lucide('signpost')),
  Rocket: tabler('rocket'),
  Stopwatch: tabler('stopwatch'),
  Structure: tabler('schema'),
  Tie: tabler('tie'),
  Toilet: inset(lucide('toilet')),
  UserBadge: tabler('military-award'),
} satisfies Record<string, Drawing>;
