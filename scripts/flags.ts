// Draws the round flags of the phone countries, from the MIT-licensed package circle-flags.
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { CountriesList } from '../app/Interface/Countries/CountriesList';
import { svgToPng } from './lib/svgToPng';

/** Sharp up to 32 points on the densest screens. */
const PIXELS = 96;

for (const iso2 of CountriesList.getKeys()) {
  const svg = readFileSync(require.resolve(`circle-flags/flags/${iso2}.svg`), 'utf8');
  const png = svgToPng(svg, { fitTo: { mode: 'width', value: PIXELS } });
  writeFileSync(join(__dirname, `../app/assets/flags/${iso2}.png`), png);
}
