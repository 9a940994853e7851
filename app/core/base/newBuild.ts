/** A phone has the whole of its build at hand. */
export const newBuild = {
  look: async () => true,
  isThere: () => false,
};
