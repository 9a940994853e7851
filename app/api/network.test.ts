/** With its ending: without it a browser's form would be found. */
const { Network }: typeof import('./network') = jest.requireActual('./network.ts');

test('asks nobody whether there is internet behind the network', async () => {
  const request = jest.fn(() => new Promise(() => {}));
  Object.assign(globalThis, { fetch: request });
  expect(await Network.isOnline()).toBe(true);
  expect(request).not.toHaveBeenCalled();
});
