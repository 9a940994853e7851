/** On phones the list's own cells will do. */
export const ListCell = undefined;
