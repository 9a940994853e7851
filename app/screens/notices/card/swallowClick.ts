/** On a phone, a swipe cancels the press by itself. */
export function swallowClick() {}
