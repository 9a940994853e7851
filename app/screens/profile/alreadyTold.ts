/** For the end of a chain whose failure the person has been told about already. */
export const alreadyTold = () => {};
