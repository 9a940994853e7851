import { DISC, emblem, logoColors } from '../../app/Interface/Illustrations/drawings/logo';
import { ink } from '../../app/Interface/Illustrations/kit';
import { svgToPng } from '../lib/svgToPng';
import { svgDocument, toSvg } from './toSvg';

/** The emblem in the middle of a square, of whose side it takes `share`. */
function icon(
  pixels: number,
  share: number,
  background?: string,
  content = toSvg(emblem(ink.white)),
) {
  const side = (2 * DISC.radius) / share;
  const viewBox = `${DISC.x - side / 2} ${DISC.y - side / 2} ${side} ${side}`;
  return svgToPng(svgDocument(viewBox, content), {
    background,
    fitTo: { mode: 'width', value: pixels },
  });
}

/** The land in white and the rest cut out: of a notification's icon, Android shows only the shape. */
function stencil() {
  const { mint, cobalt, blue, white } = logoColors;
  const shape = toSvg(emblem('black'))
    .replaceAll(white, 'black')
    .replaceAll(blue, 'black')
    .replaceAll(mint, 'white')
    .replaceAll(cobalt, 'white');
  return `<mask id="land">${shape}</mask><path d="M0 0H60V60H0Z" fill="white" mask="url(#land)"/>`;
}

export const appIcons = () => ({
  'icon.png': icon(1024, 0.7, ink.navy),
  // Android cuts its own shape out of the middle two thirds.
  'adaptive-icon.png': icon(1024, 0.5),
  'favicon.png': icon(96, 0.97),
  'notification-icon.png': icon(96, 0.92, undefined, stencil()),
});
