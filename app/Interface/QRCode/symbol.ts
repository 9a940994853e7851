import { create } from 'qrcode';
import { VerboseLog } from '@/core/base/VerboseLog';

export interface ImageSettings {
  /** These four are in the units of the code's `size`. By default a tenth of it, in the middle. */
  width?: number;
  height?: number;
  x?: number;
  y?: number;
  opacity?: number;
  /** Clears the modules under the image, and `padding` modules around it. */
  excavate?: boolean;
  padding?: number;
}

export interface SymbolOptions {
  value: string;
  size?: number;
  /** How much damage the code survives; a centre image wants "H". */
  level?: 'L' | 'M' | 'Q' | 'H';
  minVersion?: number;
  /** Adds the usual quiet zone of 4 modules. */
  includeMargin?: boolean;
  /** The quiet zone in modules, in place of the usual one. */
  marginSize?: number;
  imageSettings?: ImageSettings;
}

export const DEFAULT_SIZE = 128;

/** Rows of modules from the top, true for dark. None for a text that is empty or too long. */
function encode({ value, level = 'L', minVersion = 1 }: SymbolOptions): boolean[][] {
  try {
    const smallest = create(value, { errorCorrectionLevel: level });
    const { modules } =
      smallest.version >= minVersion
        ? smallest
        : create(value, { errorCorrectionLevel: level, version: minVersion });
    const indexes = Array.from({ length: modules.size }, (_, index) => index);
    return indexes.map((row) => indexes.map((column) => !!modules.get(row, column)));
  } catch (error) {
    VerboseLog.warn('QRCode', 'Could not encode the text', error);
    return [];
  }
}

/** The image's place in modules, from the symbol's corner. */
function placeImage(settings: ImageSettings, size: number, symbolSide: number, side: number) {
  const scale = side / size;
  const width = (settings.width ?? Math.floor(size / 10)) * scale;
  const height = (settings.height ?? Math.floor(size / 10)) * scale;
  return {
    width,
    height,
    x: settings.x === undefined ? (symbolSide - width) / 2 : settings.x * scale,
    y: settings.y === undefined ? (symbolSide - height) / 2 : settings.y * scale,
  };
}

function excavate(rows: boolean[][], image: ReturnType<typeof placeImage>, padding = 0) {
  const isWithin = (index: number, start: number, length: number) =>
    index >= Math.floor(start - padding) && index < Math.ceil(start + length + padding);
  return rows.map((row, y) =>
    isWithin(y, image.y, image.height)
      ? row.map((isDark, x) => isDark && !isWithin(x, image.x, image.width))
      : row,
  );
}

/** One rectangle for each run of dark modules in a row. */
function generatePath(rows: boolean[][], margin: number) {
  const rectangles = rows.flatMap((row, y) =>
    Array.from(
      row.map(Number).join('').matchAll(/1+/g),
      ({ 0: run, index: x }) => `M${x + margin} ${y + margin}h${run.length}v1H${x + margin}z`,
    ),
  );
  return rectangles.join('');
}

/** What a code's drawing consists of, measured in modules. */
export function layOutSymbol(options: SymbolOptions) {
  const { size = DEFAULT_SIZE, includeMargin, marginSize, imageSettings } = options;
  const rows = encode(options);
  const margin = Math.max(Math.floor(marginSize ?? (includeMargin ? 4 : 0)), 0);
  const side = rows.length + 2 * margin;
  const image = imageSettings && placeImage(imageSettings, size, rows.length, side);
  const shown =
    image && imageSettings.excavate ? excavate(rows, image, imageSettings.padding) : rows;
  return {
    side,
    path: generatePath(shown, margin),
    image: image && { ...image, x: image.x + margin, y: image.y + margin },
  };
}
