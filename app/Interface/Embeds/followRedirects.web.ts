/** A browser doesn't tell a page where another site's link leads. */
export const followRedirects = async (_address: string): Promise<string | undefined> => undefined;
