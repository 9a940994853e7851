/** A browser keeps no files of ours. */
export function discardPicture() {}
