/*
 * Supplies made-up people and an inline drawing, coloured from the palette, for gallery examples.
 */
import { palette } from '@/Interface/Theme';

/**
 * The id is the lower-cased first name, so first names have to stay distinct.
 */
export const people = [
  ['Anna', 'Berg'],
  ['Bilal', 'Khan'],
  ['Clara', 'Moe'],
  ['David', 'Lund'],
  ['Eva', 'Strand'],
  ['Finn', 'Aas'],
  ['Guro', 'Vik'],
].map(([firstname = '', lastname = '']) => ({
  _id: firstname.toLowerCase(),
  firstname,
  lastname,
  avatar: null,
}));

/**
 * Keep to Latin-1 characters here: btoa throws on anything beyond them.
 */
const fjord = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 640 360" width="640" height="360">
  <path d="M0 0h640v360H0z" fill="${palette.salamon4}"/>
  <circle cx="380" cy="130" r="48" fill="${palette.SalmonDarker}"/>
  <path d="M0 190Q90 70 190 160T400 190T640 110V360H0z" fill="${palette.cobalt5}"/>
  <path d="M0 220Q120 150 260 230T640 190V360H0z" fill="${palette.cobalt9}"/>
  <path d="M0 285Q160 255 320 285T640 275V360H0z" fill="${palette.aqua7}"/>
</svg>`;

/** A picture that needs no server. */
export const picture = `data:image/svg+xml;base64,${btoa(fjord)}`;
