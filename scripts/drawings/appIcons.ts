import { DISC, emblem } from '../../app/Interface/Illustrations/drawings/logo';
import { ink } from '../../app/Interface/Illustrations/kit';
import { svgToPng } from '../lib/svgToPng';
import { svgDocument, toSvg } from './toSvg';

/** The emblem in the middle of a square, of whose side it takes `share`. */
function icon(pixels: number, share: number, background?: string) {
  const side = (2 * DISC.radius) / share;
  const viewBox = `${DISC.x - side / 2} ${DISC.y - side / 2} ${side} ${side}`;
  return svgToPng(svgDocument(viewBox, toSvg(emblem(ink.white))), {
    background,
    fitTo: { mode: 'width', value: pixels },
  });
}

export const appIcons = () => ({
  'icon.png': icon(1024, 0.7, ink.navy),
  // Android cuts its own shape out of the middle two thirds.
  'adaptive-icon.png': icon(1024, 0.5),
  'favicon.png': icon(96, 0.97),
});
