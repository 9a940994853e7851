/** A mouse ends every drag with a click on what it held. Call this as the drag ends. */
export function swallowClick() {
  const stop = (event: Event) => event.stopPropagation();
  addEventListener('click', stop, true);
  setTimeout(() => removeEventListener('click', stop, true));
}
