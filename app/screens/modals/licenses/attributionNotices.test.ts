/*
 * Checks the generated notices against the dependencies in package.json.
 */
import { dependencies } from '../../../../package.json';
import { rows } from './attributionNotices.json';

/**
 * A head with "product: a, b. " gives ['a', 'b']; the lazy match ends at the first full stop
 * followed by a space, and no match gives [].
 */
const namesIn = ({ head }: { head: string }) =>
  /product: (.*?)\. /.exec(head)?.[1]?.split(', ') ?? [];

test('every dependency and all artwork is named (else: npm run licenses)', () => {
  const named = rows.flatMap(namesIn);
  const wanted = [...Object.keys(dependencies), '@tabler/icons', 'lucide-static', 'circle-flags'];

  expect(wanted.filter((name) => !named.includes(name))).toEqual([]);
});

test('the font comes with its own licence, not only that of its package', () => {
  const font = rows.find((row) => namesIn(row).includes('@expo-google-fonts/figtree'));

  expect(font?.body).toContain('SIL OPEN FONT LICENSE');
});
