/** Where a link redirects to, or "" if it does not. A phone follows it and tells where it ended. */
export async function readRedirect(address: string, signal: AbortSignal): Promise<string> {
  const response = await fetch(address, { method: 'HEAD', signal });
  if (response.url && response.url !== address) return response.url;
  if (response.status >= 500) throw new Error(`Short link failed with ${response.status}`);
  return '';
}
