/** The three numbers of "v1.2.3"; missing ones count as 0. */
export function readVersion(text: string) {
  return /^v?(\d+)(?:\.(\d+))?(?:\.(\d+))?(?:[-+ ].*)?$/i
    .exec(text.trim())
    ?.slice(1)
    .map((part) => Number(part ?? 0));
}

/** False when one of the two cannot be read. */
export function isOlder(version: string, than: string) {
  const [a, b] = [readVersion(version), readVersion(than)];
  if (!a || !b) return false;
  const differences = a.map((part, index) => part - (b[index] ?? 0));
  return (differences.find(Boolean) ?? 0) < 0;
}
