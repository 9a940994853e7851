/*
 * Follows a part through failure and retry, and the build check through the pages a server may
 * answer with. `fetch` is replaced throughout, since a failed load also looks for a new build.
 */
import { fetchMissingParts, latePart } from './latePart';
import { newBuild } from './newBuild';

const page = (script: string) => `<div id="root"></div><script src="/${script}.js"></script>`;

const serve = (answer: () => string) =>
  (globalThis.fetch = jest.fn(async () => ({ text: async () => answer() }) as Response));

test('a part is fetched once, and after a failure again when the line is back', async () => {
  serve(() => page('old'));
  const load = jest.fn().mockRejectedValueOnce(new Error('Offline')).mockResolvedValue('map');
  const map = latePart('the map', load);
  await expect(Promise.all([map.fetch(), map.fetch()])).rejects.toThrow('Offline');
  // Both calls shared one promise, hence a single load.
  expect([load.mock.calls.length, map.getState()]).toEqual([1, { hasFailed: true }]);

  fetchMissingParts();
  // The retry clears the failure at once, before the load has answered.
  expect(map.getState()).toEqual({});
  expect([await map.fetch(), map.getState()]).toEqual(['map', { part: 'map' }]);
  fetchMissingParts();
  expect(load).toHaveBeenCalledTimes(2);
});

// Each pair holds the answer of `look`, then that of `isThere`.
test.each([
  ['the same page', () => page('old'), [true, false]],
  ['that of another build', () => page('new'), [true, true]],
  ["a hotel's", () => '<script src="/pay.js"></script>', [false, false]],
  ['no answer', () => Promise.reject(new Error('Offline')) as never, [false, false]],
])('with %s from the server an open page knows where it stands', async (_, answer, expected) => {
  document.body.innerHTML = page('old');
  serve(() => page('old'));
  // The module keeps `isThere` between the rows; a look at the same page resets it to false.
  await newBuild.look();
  serve(answer);
  expect([await newBuild.look(), newBuild.isThere()]).toEqual(expected);
});
