/*
 * Turns a picture into SVG text by recursion: lists are joined in order, a path becomes one
 * element, and a group wraps its inner art. `svgDocument` then adds the root element with round
 * caps and joins.
 */
import type { Art } from '../../app/Interface/Illustrations/kit';

/**
 * Counts on for the whole process, so clip ids stay distinct when several pictures share one
 * document.
 */
let clips = 0;

/** The markup of a picture, as `Picture` paints it in the app. */
export function toSvg(art: Art): string {
  if (!art) return '';
  if (Array.isArray(art)) return art.map(toSvg).join('');
  if ('d' in art) {
    const { d, fill = 'none', stroke = 'none', strokeWidth = 0 } = art;
    return `<path d="${d}" fill="${fill}" stroke="${stroke}" stroke-width="${strokeWidth}"/>`;
  }
  const { transform = '', opacity = 1, clip } = art;
  const group = `<g transform="${transform}" opacity="${opacity}"`;
  if (!clip) return `${group}>${toSvg(art.art)}</g>`;
  const id = `clip${clips++}`;
  return `<clipPath id="${id}"><path d="${clip}"/></clipPath>${group} clip-path="url(#${id})">${toSvg(art.art)}</g>`;
}

export const svgDocument = (viewBox: string, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}"
    stroke-linecap="round" stroke-linejoin="round">${content}</svg>`;
