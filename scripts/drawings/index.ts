// `npm run drawings [-- FOLDER]`: writes the app's icons, and contact sheets of all its drawings.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import * as illustrations from '../../app/Interface/Illustrations/drawings';
import { cat, catVariantNames } from '../../app/Interface/Illustrations/drawings/cats';
import { cover, coverPatterns } from '../../app/Interface/Illustrations/drawings/covers';
import { appIcons } from './appIcons';
import { avatarSheets } from './avatars';
import { contactSheet, type Sheet } from './contactSheet';

const root = join(__dirname, '../..');
/**
 * The first argument after the script's name. A relative folder is taken from the working
 * directory, the default from the project's root.
 */
const folder = process.argv[2] ?? join(root, 'dist/drawings');

/**
 * Each sheet is painted on both, so a drawing that vanishes against one of them shows.
 */
const GROUNDS = { light: '#FFF7F0', dark: '#1C1C1C' };

const sheets: Record<string, Sheet> = {
  illustrations: { drawings: Object.entries(illustrations), columns: 8, cell: [236, 236] },
  cats: {
    drawings: catVariantNames.map((name) => [name, cat(name)]),
    columns: 6,
    cell: [254, 192],
  },
  covers: {
    drawings: (['square', 'wide', 'ultra-wide'] as const).flatMap((mode) =>
      coverPatterns.map((_, index): Sheet['drawings'][number] => [`${index}`, cover(index, mode)]),
    ),
    columns: 9,
    cell: [180, 110],
  },
  ...avatarSheets,
};

// The icons go to the app's assets whatever folder was named: the argument moves only the sheets.
for (const [file, png] of Object.entries(appIcons())) {
  writeFileSync(join(root, 'app/assets', file), png);
}

// Only this folder is made when it is missing; `app/assets` must exist already.
mkdirSync(folder, { recursive: true });
for (const [name, sheet] of Object.entries(sheets)) {
  for (const [theme, ground] of Object.entries(GROUNDS)) {
    // The name carries sheet and ground, as in `cats-dark.png`. Sheets from an earlier run are
    // overwritten.
    writeFileSync(join(folder, `${name}-${theme}.png`), contactSheet(sheet, ground));
  }
}
console.log(`Wrote the icons to app/assets and the contact sheets to ${folder}`);
