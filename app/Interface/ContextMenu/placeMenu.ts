/*
 * Works out a menu's position from three rectangles, without touching the screen. It picks a side,
 * lines up an edge, then clamps the result to the area.
 */
import type { LayoutRectangle } from 'react-native';

export const EDGE_MARGIN = 8;
const GAP = 4;

const between = (least: number, value: number, most: number) =>
  Math.max(least, Math.min(value, most));

/** Under its trigger where there is room, else above it, and always within `area`. */
export function placeMenu(
  menu: { width: number; height: number },
  trigger: LayoutRectangle,
  area: LayoutRectangle,
) {
  const right = area.x + area.width;
  const bottom = area.y + area.height;

  const below = trigger.y + trigger.height;
  // When neither side has room the menu counts as below, and the clamping then pushes it up over
  // the trigger.
  const isAbove = bottom - below < menu.height && trigger.y - area.y > menu.height;
  const y = isAbove ? trigger.y - menu.height : below;

  const fitsToTheRight = trigger.x + menu.width + EDGE_MARGIN <= right;
  // Otherwise the right edges line up: 340 + 40 - 200 = 180.
  const x = fitsToTheRight ? trigger.x : trigger.x + trigger.width - menu.width;

  return {
    x: between(area.x + EDGE_MARGIN, x, right - menu.width - EDGE_MARGIN),
    y: between(area.y + EDGE_MARGIN, y, bottom - menu.height - EDGE_MARGIN) + GAP,
    isAbove,
  };
}
