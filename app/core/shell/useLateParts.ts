/** A phone has everything at hand. */
export const useLateParts = (_isOnline: boolean) => {};
