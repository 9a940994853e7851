/** In a browser links arrive through the address bar, which the container reads as it mounts. */
export function followAppLinks(): () => void {
  return () => {};
}
