/*
 * Holds the colour sets of the older round icons and action buttons, one for rest, one for pressed
 * and one for disabled. Each set is written as a short tuple, which `scheme` turns into objects
 * with named colours through `state`. The two tables are built once when the module loads and take
 * no theme, so their colours are the same in light and dark.
 */
import { palette as p } from './palette';

/**
 * A grey for disabled text and icons that the palette lacks: it lies between `grey4`, #b1b1b2, and
 * `grey5`, #636466.
 */
export const muted = '#9e9e9f';

/**
 * The order carries the meaning. All four are plain strings, so TypeScript won't notice a
 * background and a foreground that are swapped.
 */
type Colors = [background: string, foreground: string, outline?: string, border?: string];

/**
 * All four keys are set even when the tuple is shorter, so a missing outline or border is present
 * as `undefined`. Spread over other colours, it would replace them with `undefined`.
 */
function state([background, foreground, outline, border]: Colors) {
  return { background, foreground, outline, border };
}

/** The colours of an older control at rest, while pressed and when disabled. */
export function scheme(rest: Colors, active: Colors, disabled: Colors) {
  // No state borrows from another. `circleIcon.primaryInv` names an outline only at rest, so its
  // pressed and disabled states have none; an outline that should stay must be given three times.
  return { default: state(rest), active: state(active), disabled: state(disabled) };
}

/**
 * In the filled kinds the background alone tells the states apart: `primary` goes from #0078ff to
 * #006be6 when pressed and to #80bbff when disabled, with white on top each time.
 */
export const circleIcon = {
  uiwhite: scheme([p.white, p.cobalt10], [p.beige2, p.cobalt10], [p.beige3, p.grey5]),
  uigrey: scheme([p.grey1, p.grey6], [p.grey2, p.grey6], [p.grey1, muted]),
  uilight: scheme([p.beige6, p.cobalt10], [p.beige7, p.cobalt10], [p.beige4, p.grey5]),
  uidark: scheme([p.beige8, p.cobalt10], [p.beige9, p.cobalt10], [p.beige6, p.grey5]),
  primary: scheme([p.blue10, p.white], [p.blue11, p.white], [p.blue5, p.white]),
  primaryInv: scheme([p.white, p.blue10, p.blue11], [p.white, p.blue11], [p.white, p.blue5]),
  primaryLight: scheme(
    [p.blue1, p.cobalt10, p.blue2],
    [p.blue2, p.cobalt11, p.blue3],
    [p.blue1, p.cobalt8],
  ),
  positive: scheme([p.green4, p.white], [p.green5, p.white], [p.green3, p.white]),
  positiveInv: scheme([p.white, p.green4], [p.white, p.green5], [p.white, p.green3]),
  positiveInvBcg: scheme([p.green1, p.green4], [p.green2, p.green5], [p.green1, p.green3]),
  positiveLabel: scheme([p.green1, p.green5], [p.green2, p.green5], [p.green1, p.green4]),
  negative: scheme([p.red4, p.white], [p.red5, p.white], [p.red2, p.white]),
  negativeInv: scheme([p.white, p.red4], [p.white, p.red5], [p.white, p.red2]),
  negativeInvBcg: scheme([p.red1, p.red4], [p.red2, p.red5], [p.red1, p.red2]),
  negativeLabel: scheme([p.red1, p.red4], [p.red2, p.red5], [p.red1, p.red3]),
};

// prettier-ignore
export const actionButton = {
  primary: scheme([p.blue10, p.white, p.blue11], [p.blue11, p.white, p.blue11], [p.blue5, p.white, p.blue6]),
  primaryInv: scheme([p.white, p.blue10, p.blue1], [p.white, p.blue11, p.blue1], [p.white, p.blue5, p.blue1]),
  primaryAlt: scheme([p.blue1, p.blue10, p.blue1], [p.blue2, p.blue11, p.blue1], [p.blue1, p.blue5, p.blue1]),
  positive: scheme([p.green4, p.white, p.green5], [p.green5, p.white, p.green5], [p.green3, p.white, p.green4]),
  positiveInv: scheme([p.white, p.green5, p.green1], [p.white, p.green4, p.green1], [p.white, p.green3, p.green1]),
  negative: scheme([p.red4, p.white, p.red5], [p.red5, p.white, p.red5], [p.red2, p.white, p.red3]),
  negativeInv: scheme([p.white, p.red4, p.red1], [p.white, p.red5, p.red1], [p.white, p.red2, p.red1]),
  secondary: scheme([p.beige6, p.grey6, p.beige7], [p.beige7, p.grey6, p.beige8], [p.beige4, p.grey5, p.beige5]),
  secondaryDark: scheme([p.beige8, p.grey6, p.beige9], [p.beige9, p.grey6, p.beige10], [p.beige6, p.grey5, p.beige7]),
  secondaryAlt: scheme([p.grey1, p.grey6, p.grey2], [p.grey2, p.grey6, p.grey3], [p.grey0, p.grey5, p.grey1]),
  tableDestructive: scheme([p.red4, p.white, p.red5], [p.red5, p.white, p.red5], [p.red2, p.white, p.red3]),
  regular: scheme([p.salamon10, p.grey6, p.salamon11], [p.salamon11, p.grey6, p.salamon11], [p.salamon5, p.grey3, p.salamon6]),
  blue: scheme([p.blue10, p.white, p.blue11], [p.blue11, p.white, p.blue11], [p.blue5, p.white, p.blue6]),
  grey: scheme([p.grey1, p.grey6, p.grey2], [p.grey2, p.grey6, p.grey2], [p.grey1, p.grey4, p.grey2]),
  green: scheme([p.green4, p.beige3, p.green5], [p.green5, p.beige3, p.green5], [p.green3, p.beige3, p.green4]),
  red: scheme([p.red4, p.white, p.red5], [p.red5, p.white, p.red5], [p.red2, p.grey4, p.red3]),
  white: scheme([p.white, p.blue10, p.blue1], [p.blue0, p.blue10, p.blue1], [p.white, p.blue5, p.blue1]),
  beige: scheme([p.beige6, p.grey6, p.beige7], [p.beige6, p.grey6, p.beige6], [p.beige5, muted, p.beige6]),
  remove: scheme([p.beige5, p.red4, p.beige6], [p.beige6, p.red5, p.beige6], [p.beige5, muted, p.beige6]),
  removeAlt: scheme([p.beige3, p.red4, p.beige6, p.beige8], [p.beige4, p.red5, p.beige6, p.beige8], [p.beige3, muted, p.beige6, p.beige8]),
};
