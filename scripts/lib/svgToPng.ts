import { Resvg, type ResvgRenderOptions } from '@resvg/resvg-js';

const font = require.resolve('@expo-google-fonts/figtree/400Regular/Figtree_400Regular.ttf');

/** Texts are set in the app's own font, so the picture is the same on every machine. */
export const svgToPng = (svg: string, options: ResvgRenderOptions = {}) =>
  new Resvg(svg, { font: { fontFiles: [font], loadSystemFonts: false }, ...options })
    .render()
    .asPng();
