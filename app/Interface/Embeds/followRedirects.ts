/** The address at which a short link ends, if it can be reached. */
export const followRedirects = (address: string): Promise<string | undefined> =>
  fetch(address).then(
    (response) => response.url,
    () => undefined,
  );
