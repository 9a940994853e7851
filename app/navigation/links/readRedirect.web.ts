/** A page may not read where a redirect leads, so it asks for the target as JSON. */
export async function readRedirect(address: string, signal: AbortSignal): Promise<string> {
  const response = await fetch(address, { headers: { Accept: 'application/json' }, signal });
  if (response.status === 404) return '';
  if (!response.ok) throw new Error(`Short link failed with ${response.status}`);
  const { url }: { url?: unknown } = await response.json();
  return typeof url === 'string' ? url : '';
}
