/*
 * Fails when the stored JSON and the freshly built tables differ in content.
 */
import shipped from '../../app/Interface/Icons/glyphs.json';
import { glyphTables } from './glyphTables';

test('the app ships what the mapping describes (else run `npm run icons`)', () => {
  expect(shipped).toEqual(glyphTables);
});
