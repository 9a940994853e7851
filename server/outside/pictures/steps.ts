// The steps in a picture's address, such as "c_crop,h_380,w_920,x_0,y_113/c_fill,h_450,w_1125".
import { invalid } from '../../lib/errors';

/**
 * Limits the sides of a filled picture, in pixels, whether asked for or worked out.
 */
const LONGEST_SIDE = 4096;

interface Size {
  width: number;
  height: number;
}

interface Region extends Size {
  left: number;
  top: number;
}

export interface Step {
  crop: boolean;
  /** 0 when not given. */
  w: number;
  h: number;
  x: number;
  y: number;
}

/**
 * Parts may come in any order, but one must name the kind of step. Only a crop takes x and y, and
 * a part that is not understood refuses the whole step. "w_99.6" is read as 100.
 */
export function readStep(text: string): Step {
  const parts = text.split(',');
  const step = { crop: parts.includes('c_crop'), w: 0, h: 0, x: 0, y: 0 };
  const words = step.crop ? ['c_crop', 'g_north_west'] : ['c_fill', 'c_thumb'];
  const sides = step.crop ? (['w', 'h', 'x', 'y'] as const) : (['w', 'h'] as const);
  const unknown = () => invalid('Unknown transformation');
  if (!parts.some((part) => words.includes(part))) throw unknown();

  for (const part of parts.filter((each) => !words.includes(each))) {
    // The exponent lets in tiny numbers as JavaScript prints them, such as 1e-7, which round to 0.
    const [, letter, number] = /^(\w)_(-?\d+(?:\.\d+)?(?:e-\d+)?)$/.exec(part) ?? [];
    const side = sides.find((each) => each === letter);
    if (!side) throw unknown();
    step[side] = Math.round(Number(number));
  }
  // A region may be as large as its picture; only what is made anew has a limit.
  const isTooLarge = !step.crop && Math.max(step.w, step.h) > LONGEST_SIDE;
  if (isTooLarge || step.w < 0 || step.h < 0) throw invalid('The size is out of range');
  return step;
}

const clamp = (value: number, least: number, most: number) =>
  Math.min(Math.max(value, least), most);

/** What one step keeps of a picture, and how large it makes that. */
function apply({ crop, w, h, x, y }: Step, { width, height }: Size): [Region, Size] {
  if (crop) {
    // The corner stays at least one pixel inside, so the region is never empty.
    const [left, top] = [clamp(x, 0, width - 1), clamp(y, 0, height - 1)];
    const size = {
      width: Math.min(w || width, width - left),
      height: Math.min(h || height, height - top),
    };
    return [{ left, top, ...size }, size];
  }
  // Without either side the scale would be 0 and divided by below. x and y are 0 here, so this
  // keeps the whole picture.
  if (!w && !h) return apply({ crop: true, w, h, x, y }, { width, height });
  // The larger scale covers both sides: 400 by 200 into 50 by 50 gives 0.25, which keeps 200 by
  // 200 from 100 on. A side that is not given counts as 0 and leaves the choice to the other.
  const scale = Math.max(w / width, h / height);
  const following = (side: number) => clamp(Math.round(side * scale), 1, LONGEST_SIDE);
  const size = { width: w || following(width), height: h || following(height) };
  const kept = { width: size.width / scale, height: size.height / scale };
  return [{ left: (width - kept.width) / 2, top: (height - kept.height) / 2, ...kept }, size];
}

/** However many steps there are, they come down to one region of the original and one size. */
export function combine(steps: Step[], original: Size) {
  let region: Region = { left: 0, top: 0, width: original.width, height: original.height };
  let size: Size = { width: original.width, height: original.height };
  for (const step of steps) {
    // Original pixels per pixel of the picture so far. After "c_fill,w_200" on a width of 400 this
    // is 2, so a crop at x_100 starts at 200.
    const [across, down] = [region.width / size.width, region.height / size.height];
    const [kept, next] = apply(step, size);
    size = next;
    region = {
      left: region.left + kept.left * across,
      top: region.top + kept.top * down,
      width: kept.width * across,
      height: kept.height * down,
    };
  }
  // Rounded only here, so that errors do not add up over the steps. The corner comes first,
  // because it bounds the sides.
  const left = clamp(Math.round(region.left), 0, original.width - 1);
  const top = clamp(Math.round(region.top), 0, original.height - 1);
  const width = clamp(Math.round(region.width), 1, original.width - left);
  const height = clamp(Math.round(region.height), 1, original.height - top);
  return { region: { left, top, width, height }, size };
}
