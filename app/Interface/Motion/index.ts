export { EasedView } from './EasedView';
export { Fade } from './Fade';
export { outOfReach } from './outOfReach';
export { SLIDE_DURATION } from './swipe';
export { SwipeRow } from './SwipeRow';
export { transition } from './transition';
export { useArchivePop } from './useArchivePop';
