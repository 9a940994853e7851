/*
 * Checks `layOutSymbol` by the number of modules a side and by the modules that remain around an
 * image.
 */
import { layOutSymbol } from './symbol';

/** The dark modules of a path, as [x, y]. */
const modulesOf = (path: string) =>
  Array.from(path.matchAll(/M(\d+) (\d+)h(\d+)/g)).flatMap(([, x, y, length]) =>
    Array.from({ length: Number(length) }, (_, step) => [Number(x) + step, Number(y)] as const),
  );

// Version v has 17 + 4v modules a side: 21 for 1, 29 for 3. A `marginSize` of 2.7 is floored and
// outranks `includeMargin`, so 21 + 2 × 2 = 25.
test.each([
  [{}, 21],
  [{ includeMargin: true }, 29],
  [{ includeMargin: true, marginSize: 2.7 }, 25],
  [{ minVersion: 3 }, 29],
  [{ value: 'x'.repeat(60), minVersion: 2 }, 33],
  [{ value: 'x'.repeat(5000) }, 0],
])('case %#: covers the right number of modules', (options, side) => {
  expect(layOutSymbol({ value: 'Tuvo', ...options }).side).toBe(side);
});

test('clears the modules under and around a centre image, and no others', () => {
  const code = {
    value: 'Tuvo',
    level: 'H',
    minVersion: 5,
    size: 1024,
    includeMargin: true,
  } as const;
  // Version 5 has 37 modules, 45 with margins, so 204.8 of 1024 is 9 modules, from (37 − 9) / 2 =
  // 14. Padding clears 13 to 23, before the margin of 4.
  const imageSettings = { width: 204.8, height: 204.8, excavate: true, padding: 1 };
  const { path, image } = layOutSymbol({ ...code, imageSettings });

  const isCleared = (index: number) => index >= 4 + 13 && index < 4 + 24;
  const others = modulesOf(layOutSymbol(code).path).filter((place) => !place.every(isCleared));
  expect(modulesOf(path)).toEqual(others);
  expect(image).toEqual({ x: 18, y: 18, width: 9, height: 9 });
});
