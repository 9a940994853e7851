/** A browser makes no copy of a chosen file. */
export function discardPhotos() {}
