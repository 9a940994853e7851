import { faces } from './faces';
import { scenes } from './scenes';
import { type Drawing, markup } from './shapes';

export type PictureName = keyof typeof scenes | `face${number}`;

/** The demo's pictures by the names in their addresses. */
export const drawings = new Map<string, Drawing>([
  ...Object.entries(scenes),
  ...faces.map((face, index) => [`face${index + 1}`, face] as const),
]);

/** The SVG of a demo picture. */
export function drawDemoPicture(name: string) {
  const drawing = drawings.get(name);
  if (!drawing) return undefined;
  const size = `width="${drawing.width}" height="${drawing.height}"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size}>${markup(drawing.draw())}</svg>`;
}
