/**
 * Reads hex colours into channels from 0 to 255, calculates with them and writes them back as
 * text. Text that cannot be read gives undefined, and the callers differ in their answer to it:
 * withAlpha and IntensifyColor return the colour unchanged, while MixColors and getLuminance take
 * black. Shading goes through hue, saturation and lightness and back, and contrast builds on
 * luminance.
 */
export type Rgb = [red: number, green: number, blue: number];
export type Rgba = [...Rgb, alpha: number];

const BLACK: Rgb = [0, 0, 0];

/**
 * Returns a new triple, so BLACK is not altered, and keeps the length of three in the type, which
 * map() would lose.
 */
const mapChannels = (rgb: Rgb, change: (value: number, channel: 0 | 1 | 2) => number): Rgb => [
  change(rgb[0], 0),
  change(rgb[1], 1),
  change(rgb[2], 2),
];

/** The channels of a six-digit hex colour; nothing for any other text. */
export function HexToRgb(color: string): Rgb | undefined {
  // The number of pairs decides: "#fff" has one and "#11223344" has four, so both are refused.
  const pairs = color.match(/[\da-f]{2}/gi);
  if (pairs?.length !== 3) return undefined;
  // BLACK only lends its three places here; its values are ignored.
  return mapChannels(BLACK, (_, channel) => parseInt(pairs[channel] ?? '', 16));
}

function readColor(color: string) {
  if (color === 'white') return HexToRgb('#ffffff');
  return HexToRgb(color === 'black' ? '#000000' : color);
}

/** Also reads "white" and "black". */
export function HexToRgba(color: string, alpha = 1): Rgba | undefined {
  const rgb = readColor(color);
  return rgb && [...rgb, alpha];
}

/**
 * Expects whole numbers from 0 to 255. The padding keeps two digits for each channel, so 5 becomes
 * "05".
 */
export function RgbToHex(...rgb: Rgb): string {
  return `#${rgb.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

const rgbaText = (rgba: Rgba) => `rgba(${rgba.join(', ')})`;

/** A translucent form of a hex colour, ready for a style. Other colours stay as they are. */
export function withAlpha(color: string, alpha: number): string {
  // Text in rgb form must not reach the hex reader: "rgb(10, 20, 30)" holds three pairs of digits
  // and would be read as 16, 32, 48.
  const rgba = color.startsWith('rgb') ? undefined : HexToRgba(color, alpha);
  return rgba ? rgbaText(rgba) : color;
}

/** Lays the hex colour `overlay` over `base` with the opacity `weight`. Unreadable is black. */
export function MixColors(base: string, overlay: string, weight = 0.5): string {
  const above = HexToRgb(overlay) ?? BLACK;
  const mixed = mapChannels(readColor(base) ?? BLACK, (below, channel) =>
    Math.round(above[channel] * weight + below * (1 - weight)),
  );
  return rgbaText([...mixed, 1]);
}

/**
 * All three results are shares from 0 to 1, the hue being a share of a full turn.
 */
function toHsl(rgb: Rgb) {
  const [r, g, b] = mapChannels(rgb, (value) => value / 255);
  const max = Math.max(r, g, b);
  const min = Math.min(r, g, b);
  const lightness = (max + min) / 2;
  const spread = max - min;
  // A grey has no hue, and dividing by its spread of 0 would give NaN.
  if (spread === 0) return { hue: 0, saturation: 0, lightness };

  // The hue is counted in sixths of a turn, with red at 0, green at 2 and blue at 4. Adding 6 when
  // green is below blue avoids a negative hue: 255, 0, 51 gives -0.2 + 6 = 5.8.
  let sector = (r - g) / spread + 4;
  if (max === r) sector = (g - b) / spread + (g < b ? 6 : 0);
  else if (max === g) sector = (b - r) / spread + 2;
  const saturation = spread / (lightness > 0.5 ? 2 - max - min : max + min);
  return { hue: sector / 6, saturation, lightness };
}

function fromHsl(hue: number, saturation: number, lightness: number): Rgb {
  const high =
    lightness < 0.5
      ? lightness * (1 + saturation)
      : lightness + saturation - lightness * saturation;
  const low = 2 * lightness - high;
  // Gives one channel's level at its place on the wheel. The places lie a third of a turn apart
  // and can leave 0 to 1 by less than one turn, so a single correction is enough.
  const level = (turn: number) => {
    if (turn < 0) turn += 1;
    if (turn > 1) turn -= 1;
    if (turn < 1 / 6) return low + (high - low) * 6 * turn;
    if (turn < 1 / 2) return high;
    if (turn < 2 / 3) return low + (high - low) * (2 / 3 - turn) * 6;
    return low;
  };
  return mapChannels([hue + 1 / 3, hue, hue - 1 / 3], (turn) => Math.round(level(turn) * 255));
}

/** A darker, slightly richer shade of the colour; a negative amount gives a lighter one. */
export function IntensifyColor(color: string, amount = 0.3, saturationBoost = 0.1): string {
  const rgb = readColor(color);
  if (!rgb) return color;
  const { hue, saturation, lightness } = toHsl(rgb);
  // By default lightness is multiplied by 1 - 0.3 * 2.1 = 0.37 and saturation by 1.05. White thus
  // gets 0.37 * 255, rounded to 94 in each channel, "#5e5e5e".
  return RgbToHex(
    ...fromHsl(
      hue,
      Math.min(1, saturation * (1 + saturationBoost * 0.5)),
      Math.min(1, lightness * Math.max(0.1, 1 - amount * 2.1)),
    ),
  );
}

/** Relative luminance after WCAG 2.0, from 0 to 1. */
export function getLuminance(color: string): number {
  // Stored channel values are not proportional to light, so each is made linear before they are
  // weighted.
  const [red, green, blue] = mapChannels(readColor(color) ?? BLACK, (value) => {
    const share = value / 255;
    return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** Contrast after WCAG 2.0, from 1 to 21. */
export function getContrastRatio(first: string, second: string): number {
  const luminances = [getLuminance(first), getLuminance(second)];
  // Putting the lighter one on top makes the order of the arguments irrelevant. The 0.05 also
  // prevents a division by zero: white and black give 1.05 / 0.05 = 21.
  return (Math.max(...luminances) + 0.05) / (Math.min(...luminances) + 0.05);
}
