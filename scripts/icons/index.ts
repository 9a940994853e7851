// `npm run icons [-- SHEET.png]`: writes the app's glyph data and a contact sheet of all icons.
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { contactSheet } from './contactSheet';
import { glyphTables } from './glyphTables';

const root = join(__dirname, '../..');
const dataFile = join(root, 'app/Interface/Icons/glyphs.json');
const sheetFile = process.argv[2] ?? join(root, 'dist/icons.png');

writeFileSync(dataFile, `${JSON.stringify(glyphTables, null, 2)}\n`);
mkdirSync(dirname(sheetFile), { recursive: true });
writeFileSync(sheetFile, contactSheet(glyphTables));
console.log(`Wrote ${dataFile} and ${sheetFile}`);
