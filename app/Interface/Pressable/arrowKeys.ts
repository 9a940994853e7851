/** For the view around a set of controls: in a browser, arrow keys move the focus among them. */
export const arrowKeys: (direction: 'row' | 'column') => object = () => ({});
