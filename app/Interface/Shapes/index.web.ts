/** Bare elements, since a picture has a hundred of them and a browser needs no help to draw one. */
export const ClipPath = 'clipPath';
export const Defs = 'defs';
export const G = 'g';
export const Path = 'path';
